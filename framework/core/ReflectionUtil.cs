/*
 * Scans the assemblies loaded in the current AppDomain and picks types by full name or by what
 * they can be assigned to; the subclass methods also create an instance of what they find. Type
 * lookups end in GetTypes(Assembly), which turns a failed load into an empty result and notes the
 * assembly in skipAsms, so one unreadable assembly doesn't end a scan. The methods that look for
 * several names return lazy queries, which scan again on each enumeration, while the subtype
 * methods return finished lists. ZanboCfg relies on the subtype search to find its loader.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Kelvo.Zanbo;

/// <summary>Finds classes among the assemblies that are loaded, in the order of loading and declaration.</summary>
public static partial class ReflectionUtil
{
    /// <summary>
    /// Full names of assemblies whose types could not be read. Nothing here takes an entry out
    /// again.
    /// </summary>
    private static readonly PerGame<HashSet<string>> skipAsms = new(() => []);

    /// <summary>The platform's own assemblies and those of our libraries.</summary>
    public static readonly IReadOnlyList<Regex> CommonAsmExceptions = [Platform(), Libraries()];

    /// <summary>
    /// Matches by prefix, since no end is anchored: "System" covers "System.Linq" as well as any
    /// other name that begins so.
    /// </summary>
    [GeneratedRegex("^(System|Microsoft|mscorlib|netstandard|WindowsBase|Anonymously)")]
    private static partial Regex Platform();

    /// <summary>
    /// Only "Engine" is matched to its end, so "Engine.Tools" would still be searched; the others
    /// are prefixes.
    /// </summary>
    [GeneratedRegex("^(Engine$|ppy|SDL|Silk|Skia|HarfBuzz|Svg|SharpGLTF|Jitter2|NVorbis|xunit|testhost)")]
    private static partial Regex Libraries();

    // ---- by name

    public static IEnumerable<Type> GetTypes(IEnumerable<Assembly> assemblies) => assemblies.SelectMany(GetTypes);
    public static IEnumerable<Type> GetTypes(IEnumerable<string> assemblyNames) => GetTypes(Named(assemblyNames));

    /// <summary>None for an assembly that can't tell; that is logged once.</summary>
    public static IEnumerable<Type> GetTypes(Assembly assembly)
    {
        if (skipAsms.Value.Contains(assembly.FullName!)) return [];
        try
        {
            // Throws as soon as one type can't be loaded, so the assembly's readable types are
            // given up as well.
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
    /// Without exceptions the test compares null with true, which differs, and every assembly
    /// stays. A match on the simple name gives true and drops it.
    /// </summary>
    public static IEnumerable<Assembly> GetAssemblies(IEnumerable<Regex>? exceptions = null) =>
        AppDomain.CurrentDomain.GetAssemblies().Where(assembly => exceptions?.Any(one => one.IsMatch(assembly.GetName().Name!)) != true);

    /// <summary>
    /// Results come in the order of the scan, not of the names, and a name without a match adds
    /// nothing. The names are gone through for each type, so pass a collection rather than a costly
    /// query.
    /// </summary>
    public static IEnumerable<Type> FindTypes(IEnumerable<Assembly> assemblies, params IEnumerable<string> fullNames) => GetTypes(assemblies).Where(type => fullNames.Contains(type.FullName));
    public static IEnumerable<Type> FindTypes(IEnumerable<string> assemblyNames, params IEnumerable<string> fullNames) => FindTypes(Named(assemblyNames), fullNames);
    public static IEnumerable<Type> FindTypes(Assembly assembly, params IEnumerable<string> fullNames) => FindTypes([assembly], fullNames);
    public static IEnumerable<Type> SearchTypes(IEnumerable<string> fullNames, IEnumerable<Regex>? exceptions = null) => FindTypes(GetAssemblies(exceptions), fullNames);

    public static Type? FindType(IEnumerable<Assembly> assemblies, string fullName) => FindTypes(assemblies, fullName).FirstOrDefault();
    public static Type? FindType(IEnumerable<string> assemblyNames, string fullName) => FindTypes(assemblyNames, fullName).FirstOrDefault();
    public static Type? FindType(Assembly assembly, string fullName) => FindTypes(assembly, fullName).FirstOrDefault();
    public static Type? FindType(string assemblyName, string fullName) => FindType([assemblyName], fullName);
    public static Type? SearchType(string fullName, IEnumerable<Regex>? exceptions = null) => SearchTypes([fullName], exceptions).FirstOrDefault();

    /// <summary>
    /// An enum reports the type code of its underlying number, hence the separate test. Char and
    /// bool lie below SByte and DateTime above Decimal; int? reports Object and is no number
    /// either.
    /// </summary>
    public static bool IsNumber(Type type) => !type.IsEnum && Type.GetTypeCode(type) is >= TypeCode.SByte and <= TypeCode.Decimal;

    // ---- by what they can do

    /// <summary>Abstract classes included.</summary>
    public static List<Type> FindSubTypesInAllAssemblies<T>() => FindSubTypesInAssemblies<T>(AppDomain.CurrentDomain.GetAssemblies(), CommonAsmExceptions);
    public static List<Type> FindSubTypesInTypeAssembly<T>() => FindSubTypesInAssemblies<T>([typeof(T).Assembly]);

    public static List<Type> FindSubTypesInAssemblies<T>(Assembly[] assemblies, IEnumerable<Regex>? exceptions = null) =>
        [.. assemblies
            .Where(assembly => exceptions?.Any(one => one.IsMatch(assembly.GetName().Name!)) != true)
            .SelectMany(GetTypes)
            .Where(type => !type.IsInterface && type != typeof(T) && typeof(T).IsAssignableFrom(type))];

    /// <summary>A new one of each class that can be made.</summary>
    public static List<T> FindSubClassesInAllAssemblies<T>() => Create<T>(FindSubTypesInAllAssemblies<T>());
    public static List<T> FindSubClassesInTypeAssembly<T>() => Create<T>(FindSubTypesInTypeAssembly<T>());
    public static List<T> FindSubClassesInAssemblies<T>(Assembly[] assemblies, IEnumerable<Regex>? exceptions = null) => Create<T>(FindSubTypesInAssemblies<T>(assemblies, exceptions));

    /// <summary>
    /// Each creation has its own try, so a class without a public parameterless constructor is
    /// logged and left out while the rest are still made.
    /// </summary>
    private static List<T> Create<T>(List<Type> types)
    {
        var made = new List<T>();
        foreach (var type in types.Where(type => !type.IsAbstract))
            try { made.Add((T)Activator.CreateInstance(type)!); }
            catch (Exception error) { ULog.Exception(error); }
        return made;
    }

    /// <summary>
    /// Compares simple names, without version or culture and with regard to case. A name that isn't
    /// loaded is passed over; nothing is loaded for it.
    /// </summary>
    private static IEnumerable<Assembly> Named(IEnumerable<string> names) => GetAssemblies().Where(assembly => names.Contains(assembly.GetName().Name));
}
