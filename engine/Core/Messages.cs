using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Operations called by name, as data and animations ask for them. An operation that a class lacks is no error.</summary>
internal static class Messages
{
    private static readonly ConcurrentDictionary<(Type, string, Type?), MethodInfo?> known = new();

    /// <summary>False if it can't do that.</summary>
    public static bool Call(object target, string operation, object? argument)
    {
        if (
            known.GetOrAdd(
                (target.GetType(), operation, argument?.GetType()),
                static key => Find(key.Item1, key.Item2, key.Item3)
            )
            is not { } method
        )
            return false;
        try
        {
            method.Invoke(target, method.GetParameters().Length == 0 ? null : [argument]);
        }
        catch (TargetInvocationException error)
        {
            Log.Escaped(error.InnerException!);
        }
        return true;
    }

    private static MethodInfo? Find(Type type, string operation, Type? argument)
    {
        const BindingFlags All =
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
        {
            MethodInfo? without = null;
            foreach (var method in at.GetMethods(All))
            {
                if (method.Name != operation)
                    continue;
                var wanted = method.GetParameters();
                if (wanted.Length == 0)
                    without = method;
                else if (
                    wanted.Length == 1
                    && (
                        argument == null
                            ? !wanted[0].ParameterType.IsValueType
                            : wanted[0].ParameterType.IsAssignableFrom(argument)
                    )
                )
                    return method;
            }
            if (without != null)
                return without;
        }
        return null;
    }
}
