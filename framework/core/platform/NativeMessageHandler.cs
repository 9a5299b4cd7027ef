using System.Reflection;

namespace Kelvo.Zanbo;

public static class NativeMessageHandlerConsts
{
    public const string GAME_OBJECT_NAME = "NativePluginEventHandler";
}

/// <summary>Names the message of the host that a method answers.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true, Inherited = false)]
public sealed class HandleNativeMessageAttribute(string messageName) : Attribute
{
    public string MessageName => messageName;
}

/// <summary>
/// Hands messages of the host to static methods, of listed classes only. This game lists none: the shell has a receiver of its
/// own.
/// </summary>
public sealed class NativeMessageHandler : Component
{
    private readonly Dictionary<string, MethodInfo> methodsDict = [];

    internal Dictionary<string, Type> typesDict { get; } = [];

    internal void InvokeMessageHandler(string className, string methodName, string? data = null)
    {
        if (!typesDict.TryGetValue(className, out var type))
            return;
        string key = $"{className}|{methodName}";
        try
        {
            if (!methodsDict.TryGetValue(key, out var method))
            {
                const BindingFlags Static = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
                method = type.GetMethod(methodName, Static | BindingFlags.IgnoreCase);
                if (method == null)
                    return;
                methodsDict[key] = method;
            }
            method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, data == null ? [] : [data], null);
        }
        catch (Exception error)
        {
            ULog.Exception(error);
        }
    }
}

/// <summary>Puts the handler onto the object that gets the host's messages.</summary>
public sealed class NativeMesasgeHandlerInitializer : IAppInitializer
{
    public void Initialize()
    {
        const string Name = NativeMessageHandlerConsts.GAME_OBJECT_NAME;
        var receiver = Scenes.Kept.Named(Name, withInactive: true) ?? Scenes.Active.Named(Name, withInactive: true);
        if (receiver == null)
        {
            receiver = SceneObject.Create(Name);
            receiver.KeepAcrossScenes();
        }
        receiver.Add<NativeMessageHandler>();
    }
}
