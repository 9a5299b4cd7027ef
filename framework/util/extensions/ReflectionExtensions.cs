/*
 * Wraps a target once with Reflection() and then calls methods or reads and writes fields and
 * properties on it by name. The wrapper decides between static and instance members; the lookups
 * find the member, Known deals with a missing one and As turns the result into T. Methods and
 * fields are searched class by class up the family, because reflection doesn't show the private
 * members of a base class when asked for the derived one. Constructors work on a Type directly,
 * without the wrapper.
 */
using System.Reflection;

namespace Kelvo;

/// <summary>
/// Reaches members by name, private ones too; of a type its static ones. What is missing gives null, or an error if asked
/// for. Never for names that come from outside.
/// </summary>
public static class ReflectionExtensions
{
    /// <summary>
    /// Says nothing of static or instance; a lookup with neither finds nothing, so each use has to
    /// add one.
    /// </summary>
    private const BindingFlags Any = BindingFlags.Public | BindingFlags.NonPublic;

    public sealed class ReflectionExtensionsObject(object target)
    {
        public object Target => target;
        internal Type Type => target as Type ?? target.GetType();
        /// <summary>
        /// Null for a type, as reflection expects for static members.
        /// </summary>
        internal object? Instance => target is Type ? null : target;
        internal BindingFlags Kind => Any | (target is Type ? BindingFlags.Static : BindingFlags.Instance);
    }

    /// <summary>
    /// A struct is boxed here, so setting its fields changes the box in Target and not the caller's
    /// variable.
    /// </summary>
    public static ReflectionExtensionsObject Reflection(this object o) => new(o);

    // ---- methods

    public static object? Invoke(this ReflectionExtensionsObject o, string methodName, params object?[]? args) =>
        o.InvokeEx(methodName, false, args);

    public static object? Invoke(this ReflectionExtensionsObject o, string methodName, Type?[] types, object?[] args) =>
        o.InvokeEx(methodName, types, false, args);

    public static T? Invoke<T>(this ReflectionExtensionsObject o, string methodName, params object?[]? args) =>
        o.InvokeEx<T>(methodName, false, args);

    public static T? Invoke<T>(this ReflectionExtensionsObject o, string methodName, Type?[] types, object?[] args) =>
        o.InvokeEx<T>(methodName, types, false, args);

    /// <summary>
    /// Takes the parameter types from the arguments at run time. A null argument has no type, and
    /// GetMethod then goes by name alone.
    /// </summary>
    public static object? InvokeEx(
        this ReflectionExtensionsObject o,
        string methodName,
        bool throwExceptionIfNull,
        params object?[]? args
    ) => o.InvokeEx(methodName, [.. (args ?? []).Select(value => value?.GetType())], throwExceptionIfNull, args);

    /// <summary>
    /// Throws only for a missing method; a null result is returned as it is. What the method itself
    /// throws arrives wrapped in a TargetInvocationException.
    /// </summary>
    public static object? InvokeEx(
        this ReflectionExtensionsObject o,
        string methodName,
        Type?[] types,
        bool throwExceptionIfNull,
        object?[]? args
    ) => Known(o.Type.GetMethod(methodName, types, o.Kind), throwExceptionIfNull)?.Invoke(o.Instance, args);

    /// <summary>
    /// The inner call doesn't throw for a missing method, so As sees null both then and when the
    /// method returned null, and with the switch on both throw.
    /// </summary>
    public static T? InvokeEx<T>(
        this ReflectionExtensionsObject o,
        string methodName,
        bool throwExceptionIfNull,
        params object?[]? args
    ) => As<T>(o.Invoke(methodName, args), throwExceptionIfNull);

    public static T? InvokeEx<T>(
        this ReflectionExtensionsObject o,
        string methodName,
        Type?[] types,
        bool throwExceptionIfNull,
        object?[] args
    ) => As<T>(o.Invoke(methodName, types, args), throwExceptionIfNull);

    /// <summary>By its parameters, else by name alone; the nearest class in the family wins.</summary>
    public static MethodInfo? GetMethod(this Type t, string methodName, Type?[] types, BindingFlags bindingAttr)
    {
        for (var at = t; at != null; at = at.BaseType)
        {
            // The calls here have the flags before the types and so reach the method of Type
            // itself, not this one. In each class the name alone is tried before going up, so it
            // wins over a match by parameters that only a class further up would give. If the name
            // has several overloads there, that lookup throws an AmbiguousMatchException.
            var found = types.Contains(null) ? null : at.GetMethod(methodName, bindingAttr, types!);
            if ((found ?? at.GetMethod(methodName, bindingAttr)) is { } method)
                return method;
        }
        return null;
    }

    // ---- fields and properties

    public static object? GetFieldValue(
        this ReflectionExtensionsObject reo,
        string name,
        bool throwExceptionIfNull = false
    ) => Known(GetField(reo.Type, name, reo.Kind), throwExceptionIfNull)?.GetValue(reo.Instance);

    /// <summary>
    /// A field that holds null counts as missing here: the switch throws for both, and without it
    /// an int gives 0.
    /// </summary>
    public static T? GetFieldValue<T>(
        this ReflectionExtensionsObject o,
        string name,
        bool throwExceptionIfNull = false
    ) => As<T>(o.GetFieldValue(name), throwExceptionIfNull);

    public static void SetFieldValue(
        this ReflectionExtensionsObject reo,
        string name,
        object? value,
        bool throwExceptionIfNull = false
    ) => Known(GetField(reo.Type, name, reo.Kind), throwExceptionIfNull)?.SetValue(reo.Instance, value);

    /// <summary>
    /// The first hit on the way up wins, so a field hides one of the same name in a base class.
    /// </summary>
    public static FieldInfo? GetField(Type t, string name, BindingFlags bindingAttr)
    {
        for (var at = t; at != null; at = at.BaseType)
            if (at.GetField(name, bindingAttr) is { } field)
                return field;
        return null;
    }

    /// <summary>Not those that only a base class sees.</summary>
    public static object? GetPropertyValue(
        this ReflectionExtensionsObject reo,
        string name,
        bool throwExceptionIfNull = false
    ) =>
        Known(reo.Type.GetProperty(name, Any | BindingFlags.Static | BindingFlags.Instance), throwExceptionIfNull)
            ?.GetValue(reo.Instance);

    public static T? GetPropertyValue<T>(
        this ReflectionExtensionsObject o,
        string name,
        bool throwExceptionIfNull = false
    ) => As<T>(o.GetPropertyValue(name), throwExceptionIfNull);

    /// <summary>
    /// A property without a setter is found, but SetValue then throws an ArgumentException.
    /// </summary>
    public static void SetPropertyValue(
        this ReflectionExtensionsObject reo,
        string name,
        object? value,
        bool throwExceptionIfNull = false
    ) =>
        Known(reo.Type.GetProperty(name, Any | BindingFlags.Static | BindingFlags.Instance), throwExceptionIfNull)
            ?.SetValue(reo.Instance, value);

    /// <summary>
    /// Unlike the two above, this climbs through the base classes and so reaches their private
    /// properties too.
    /// </summary>
    public static PropertyInfo? GetProperty(Type t, string propName, BindingFlags bindingAttr)
    {
        for (var at = t; at != null; at = at.BaseType)
            if (at.GetProperty(propName, bindingAttr) is { } property)
                return property;
        return null;
    }

    // ---- constructors

    public static object? InvokeConstructor(this Type type, Type[]? paramTypes = null, object?[]? paramValues = null) =>
        type.InvokeConstructor(false, paramTypes, paramValues);

    public static object? InvokeConstructor(
        this Type type,
        bool throwExceptionIfNull,
        Type[]? paramTypes = null,
        object?[]? paramValues = null
    )
    {
        // Types and values belong together: if either is null, both are dropped and the
        // constructor without parameters is used.
        if (paramTypes == null || paramValues == null)
            (paramTypes, paramValues) = ([], []);
        return Known(type.GetConstructor(Any | BindingFlags.Instance, paramTypes), throwExceptionIfNull)
            ?.Invoke(paramValues);
    }

    public static T? InvokeConstructor<T>(this Type type, Type[]? paramTypes = null, object?[]? paramValues = null) =>
        (T?)type.InvokeConstructor(paramTypes, paramValues);

    public static T? InvokeConstructor<T>(
        this Type type,
        bool throwExceptionIfNull,
        Type[]? paramTypes = null,
        object?[]? paramValues = null
    ) => (T?)type.InvokeConstructor(throwExceptionIfNull, paramTypes, paramValues);

    /// <summary>
    /// Turns a missing member into an exception or lets null through, which the `?.` behind each
    /// call then passes on as the result.
    /// </summary>
    private static T? Known<T>(T? found, bool throwExceptionIfNull)
        where T : class => found == null && throwExceptionIfNull ? throw new NullReferenceException() : found;

    /// <summary>
    /// Null becomes the default of T, such as 0 for an int. The cast unboxes and doesn't convert,
    /// so a boxed int asked for as a long throws an InvalidCastException.
    /// </summary>
    private static T? As<T>(object? value, bool throwExceptionIfNull) =>
        value == null
            ? throwExceptionIfNull
                ? throw new NullReferenceException()
                : default
            : (T)value;
}
