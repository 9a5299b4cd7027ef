using System.Collections.Frozen;
using System.Reflection;
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Product;

/// <summary>
/// Calls a service by module, type and method name. One that is missing or fails gives the caller's default, so a build may
/// leave any service out.
/// </summary>
public static class Linqo
{
    private const BindingFlags Own =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private const string Shell = "game-main";

    private static readonly FrozenDictionary<string, Assembly> modules = new Dictionary<string, Assembly>
    {
        ["kv-zanbo"] = typeof(ULog).Assembly,
        ["kv-zanbo-internal"] = typeof(ULog).Assembly,
        [Shell] = typeof(Linqo).Assembly,
    }.ToFrozenDictionary();

    private static readonly PerGame<Dictionary<string, MethodInfo?>> _methodCache = new(() => []);

    /// <summary>A function of the facade that was made for another platform does nothing.</summary>
    public static bool IsPlatform(int platform) => platform == (int)LinqoPlatform.Android;

    public static object? ReflectInvoke(
        string asmName,
        string typeName,
        string methodName,
        object?[]? args = null,
        Type[]? parameterTypes = null,
        Type[]? genericTypes = null,
        object? defaultVal = null
    )
    {
        if (genericTypes is [])
            genericTypes = null;
        string key =
            $"{asmName}|{typeName}|{methodName}|{GetArgsKey(parameterTypes)}{(genericTypes == null ? "" : $"<{GetArgsKey(genericTypes)}>")}";
        Tell($"正在使用Linqo调用接口：{key}");
        if (!_methodCache.Value.TryGetValue(key, out var method))
            _methodCache.Value[key] = method = Find(
                asmName,
                typeName,
                methodName,
                parameterTypes ?? [],
                genericTypes ?? []
            );
        return Answer(method == null ? null : Invoke, defaultVal, IsSecret(asmName, typeName));

        object? Invoke() =>
            (genericTypes == null ? method! : method!.MakeGenericMethod(genericTypes)).Invoke(
                null,
                BindingFlags.DoNotWrapExceptions,
                null,
                args,
                null
            );
    }

    /// <summary>
    /// The same for a service without arguments. It may be asked each frame: from the second time on nothing is left to
    /// collect.
    /// </summary>
    public static T? Ask<T>(string asmName, string typeName, string methodName, T? defaultVal = default)
    {
        if (Game.IsForDevelopers)
            Tell($"正在使用Linqo调用接口：{asmName}|{typeName}|{methodName}|()");
        var known = Questions<T>.All.Value;
        if (!known.TryGetValue((asmName, typeName, methodName), out var question))
            known[(asmName, typeName, methodName)] = question = Find(asmName, typeName, methodName, [], [])
                ?.CreateDelegate<Func<T?>>();
        return Answer(question, defaultVal, IsSecret(asmName, typeName));
    }

    private static class Questions<T>
    {
        public static readonly PerGame<Dictionary<(string, string, string), Func<T?>?>> All = new(() => []);
    }

    /// <summary>Both ways end here, in developers' games and in players'. What the log makes of an answer never changes it.</summary>
    private static T? Answer<T>(Func<T?>? service, T? defaultVal, bool isSecret)
    {
        if (service == null)
        {
            if (Game.IsForDevelopers)
                Tell($"终端接口不存在，返回默认值:{defaultVal}");
            return defaultVal;
        }
        T? answer;
        try
        {
            answer = service();
        }
        catch (Exception error)
        {
            Log.Exception(error);
            Tell($"终端接口调用出现异常，返回默认值:{defaultVal}");
            return defaultVal;
        }
        if (Game.IsForDevelopers)
            Tell($"接口调用成功,返回值:{(isSecret ? "..." : Describe(answer))}");
        return answer;
    }

    /// <summary>The shell's answers may be about the child, the build's settings hold keys to servers.</summary>
    private static bool IsSecret(string asmName, string typeName) =>
        asmName == Shell || typeName.Contains(nameof(ZanboCfg));

    /// <summary>Some answers can't be written as JSON, such as a sound that knows its channel.</summary>
    private static string Describe(object? answer)
    {
        try
        {
            return KVJson.Serialize(answer);
        }
        catch (Exception)
        {
            return answer!.GetType().Name;
        }
    }

    private static MethodInfo? Find(
        string asmName,
        string typeName,
        string methodName,
        Type[] parameterTypes,
        Type[] genericTypes
    )
    {
        foreach (var method in modules.GetValueOrDefault(asmName)?.GetType(typeName)?.GetMethods(Own) ?? [])
            if (
                method.Name == methodName
                && method.GetGenericArguments().Length == genericTypes.Length
                && ParametersMatches(method, parameterTypes)
            )
                return method;
        return null;
    }

    private static bool ParametersMatches(MethodInfo mi, Type[] types)
    {
        var wanted = mi.GetParameters();
        if (wanted.Length != types.Length)
            return false;
        for (int i = 0; i < types.Length; i++)
            if (
                !wanted[i].ParameterType.ContainsGenericParameters
                && !wanted[i].ParameterType.IsAssignableFrom(types[i])
            )
                return false;
        return true;
    }

    private static string GetArgsKey(Type[]? types) =>
        types is null or [] ? "()" : string.Join(',', types.Select(type => type.FullName ?? type.Name));

    private static void Tell(string text)
    {
        if (Game.IsForDevelopers)
            Log.Info(text);
    }
}
