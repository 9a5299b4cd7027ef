namespace Kelvo.Zanbo.Linqo;

[Flags]
public enum LinqoPlatform
{
    iOS = 1,
    Android = 2,
    All = 3,
}

/// <summary>A family of services that the call facade offers; a dot makes a branch of another one.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class LinqoModuleAttribute(string moduleName, string comment) : Attribute
{
    public string ModuleName => moduleName;
    public string Comment => comment;
}

/// <summary>One service of a family, wherever its method stands.</summary>
[AttributeUsage(AttributeTargets.Method, Inherited = false)]
public sealed class LinqoAttribute(Type moduleType, LinqoPlatform platform, string comment) : Attribute
{
    public Type ModuleType => moduleType;
    public LinqoPlatform Platform => platform;
    public string Comment => comment;
    public object? DefaultValue { get; set; } // answered where the service is missing
    public bool EditorOnly { get; set; }

    /// <summary>No default at all, as opposed to null.</summary>
    public readonly struct Null
    {
        public static Null Value => default;
    }
}

/// <summary>From this day on nobody should call it.</summary>
[AttributeUsage(AttributeTargets.Method, Inherited = false)]
public sealed class LinqoObsoleteAttribute(short year, short month, short day, string reason) : Attribute
{
    public short Year => year;
    public short Month => month;
    public short Day => day;
    public string Reason => reason;
}
