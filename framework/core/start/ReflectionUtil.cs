/*
 * Looks through the assemblies already loaded, by full type name or by base type. GetAssemblies or
 * Named chooses the assemblies, GetTypes opens them, and the Find and Search methods filter the
 * result. Searches by name are lazy, so a search for one type stops at the first match; those by
 * contract return finished lists. The FindSubClasses methods go one step further and create an
 * instance of each class found.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Kelvo.Zanbo;

/// <summary>
/// Finds classes by name or by what they can do, in the order of loading and declaration. Assemblies whose simple names
/// match one of the `exceptions` are passed over.
/// </summary>
public static class ReflectionUtil
{
    /// <summary>
    /// Full names of assemblies whose types couldn't be read, so later searches neither try nor log
    /// them again.
    /// </summary>
    private static readonly PerGame<HashSet<string>> skipAsms = new(() => []);

    /// <summary>The libraries below the game: nobody there knows its contracts.</summary>
    public static IReadOnlyList<string> CommonAsmExceptions { get; } =
    [
        @"^System(\.|$)",
        @"^Microsoft\.",
        "^netstandard$",
        "CoreLib",
        "^(Engine$|SDL3)",
        @"^Silk\.",
        "^(Skia|HarfBuzz|Svg|ShimSkia|ExCSS)",
        "^(SharpGLTF|NVorbis|Jitter)",
        "^(xunit|testhost|Newtonsoft|NuGet)",
    ];

    /// <summary>
    /// A pattern may match anywhere in the name unless anchored: "CoreLib" covers
    /// System.Private.CoreLib, while "^System(\.|$)" covers System.Xml but not Systematic. Without
    /// patterns no assembly is passed over.
    /// </summary>
    public static IEnumerable<Assembly> GetAssemblies(IEnumerable<string>? exceptions = null) =>
        AppDomain
            .CurrentDomain.GetAssemblies()
            .Where(assembly => exceptions?.Any(pattern => Regex.IsMatch(assembly.GetName().Name!, pattern)) != true);

    /// <summary>None for an assembly that can't tell; that is logged once.</summary>
    public static IEnumerable<Type> GetTypes(Assembly assembly)
    {
        if (skipAsms.Value.Contains(assembly.FullName!))
            return [];
        try
        {
            // Throws if even one type can't be loaded; then the whole assembly is given up,
            // readable types included.
            return assembly.GetTypes();
        }
        catch (Exception error)
        {
            ULog.Info($"无法加载程序集内的类： {assembly.FullName}");
            ULog.Exception(error);
            skipAsms.Value.Add(assembly.FullName!);
            return [];
        }
    }

    /// <summary>
    /// An assembly is opened only when the enumeration gets to it.
    /// </summary>
    public static IEnumerable<Type> GetTypes(IEnumerable<Assembly> assemblies) => assemblies.SelectMany(GetTypes);

    public static IEnumerable<Type> GetTypes(IEnumerable<string> assemblyNames) => GetTypes(Named(assemblyNames));

    // ---- by full name

    public static IEnumerable<Type> FindTypes(IEnumerable<Assembly> assemblies, params IEnumerable<string> fullNames) =>
        GetTypes(assemblies).Where(type => fullNames.Contains(type.FullName));

    public static IEnumerable<Type> FindTypes(
        IEnumerable<string> assemblyNames,
        params IEnumerable<string> fullNames
    ) => FindTypes(Named(assemblyNames), fullNames);

    public static IEnumerable<Type> FindTypes(Assembly assembly, params IEnumerable<string> fullNames) =>
        FindTypes([assembly], fullNames);

    /// <summary>
    /// Without exceptions this covers the system libraries too.
    /// </summary>
    public static IEnumerable<Type> SearchTypes(
        IEnumerable<string> fullNames,
        IEnumerable<string>? exceptions = null
    ) => FindTypes(GetAssemblies(exceptions), fullNames);

    /// <summary>
    /// If two assemblies hold the same full name, the one loaded or listed first wins. A nested
    /// class is written with a plus sign, as Outer+Inner.
    /// </summary>
    public static Type? FindType(IEnumerable<Assembly> assemblies, string fullName) =>
        FindTypes(assemblies, fullName).FirstOrDefault();

    public static Type? FindType(IEnumerable<string> assemblyNames, string fullName) =>
        FindTypes(assemblyNames, fullName).FirstOrDefault();

    public static Type? FindType(Assembly assembly, string fullName) => FindType([assembly], fullName);

    public static Type? FindType(string assemblyName, string fullName) => FindType([assemblyName], fullName);

    public static Type? SearchType(string fullName, IEnumerable<string>? exceptions = null) =>
        SearchTypes([fullName], exceptions).FirstOrDefault();

    // ---- by contract

    /// <summary>Abstract classes included.</summary>
    public static List<Type> FindSubTypesInAllAssemblies<T>() =>
        FindSubTypesInAssemblies<T>(GetAssemblies(CommonAsmExceptions));

    public static List<Type> FindSubTypesInTypeAssembly<T>() => FindSubTypesInAssemblies<T>([typeof(T).Assembly]);

    /// <summary>
    /// Intersect keeps the order of the given assemblies, drops repeated ones and those not loaded
    /// or excluded. T itself and interfaces are left out.
    /// </summary>
    public static List<Type> FindSubTypesInAssemblies<T>(
        IEnumerable<Assembly> assemblies,
        IEnumerable<string>? exceptions = null
    ) =>
        [
            .. GetTypes(assemblies.Intersect(GetAssemblies(exceptions)))
                .Where(type => !type.IsInterface && type != typeof(T) && typeof(T).IsAssignableFrom(type)),
        ];

    /// <summary>A new one of each class that can be made.</summary>
    public static List<T> FindSubClassesInAllAssemblies<T>() =>
        FindSubClassesInAssemblies<T>(GetAssemblies(CommonAsmExceptions));

    public static List<T> FindSubClassesInTypeAssembly<T>() => FindSubClassesInAssemblies<T>([typeof(T).Assembly]);

    /// <summary>
    /// Each class needs a public constructor without parameters. One that can't be created is left
    /// out and the others are still made.
    /// </summary>
    public static List<T> FindSubClassesInAssemblies<T>(
        IEnumerable<Assembly> assemblies,
        IEnumerable<string>? exceptions = null
    )
    {
        var made = new List<T>();
        foreach (var type in FindSubTypesInAssemblies<T>(assemblies, exceptions).Where(type => !type.IsAbstract))
            Safely.Do(() => made.Add((T)Activator.CreateInstance(type)!));
        return made;
    }

    /// <summary>
    /// The number codes lie side by side from SByte, 5, to Decimal, 15; bool and char lie below,
    /// dates and texts above. Enums share the code of their underlying number and are excluded
    /// first. A nullable number gives false.
    /// </summary>
    public static bool IsNumber(Type type) =>
        !type.IsEnum && Type.GetTypeCode(type) is >= TypeCode.SByte and <= TypeCode.Decimal;

    /// <summary>
    /// Compares the exact simple name, case included, and loads nothing: an unknown name just adds
    /// no assembly. The result follows the order of loading, not that of the names.
    /// </summary>
    private static IEnumerable<Assembly> Named(IEnumerable<string> names) =>
        AppDomain.CurrentDomain.GetAssemblies().Where(assembly => names.Contains(assembly.GetName().Name));
}
