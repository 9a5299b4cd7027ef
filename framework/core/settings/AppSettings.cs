namespace Kelvo.Zanbo;

/// <summary>A few small values that outlast the game. Each change is written at once; any thread may ask.</summary>
public static class AppSettings
{
    private static readonly Lock gate = new();
    private static readonly PerGame<IAppSettingsProvider?> _current = new();
    private static readonly PerGame<Type> providerType = new(() => typeof(BinaryDataStorage));
    private static readonly PerGame<AppSettingsPersistantProvider> persistProvider = new(() => new());

    /// <summary>What <see cref="Current"/> will be; too late once somebody has used it.</summary>
    public static Type DefaultAppSettingsProviderType
    {
        get => providerType.Value;
        set => providerType.Value = value;
    }
    public static AppSettingsPersistantProvider PersistProvider
    {
        get => persistProvider.Value;
        set => persistProvider.Value = value;
    }

    public static IAppSettingsProvider Current
    {
        get
        {
            lock (gate)
                return _current.Value ??= Open();
        }
    }

    private static IAppSettingsProvider Open()
    {
        if (!typeof(IAppSettingsProvider).IsAssignableFrom(DefaultAppSettingsProviderType))
            throw new InvalidCastException(
                "DefaultAppSettingsProviderType is not assignable from \"IAppSettingsProvider\""
            );
        var provider = (IAppSettingsProvider)Activator.CreateInstance(DefaultAppSettingsProviderType)!;
        provider.Load(PersistProvider);
        provider.OnSave += (_, _) => provider.Save(PersistProvider);
        return provider;
    }
}

/// <summary>Where the settings lie: one file and the one before it.</summary>
public class AppSettingsPersistantProvider
{
    private bool isBroken;

    /// <summary>The first that can be read or written is taken. The base takes them within <see cref="Files.Own"/>.</summary>
    public virtual IReadOnlyList<string> FilePaths => [$"{Files.Own.Root}/.appsettings"];

    /// <summary>The old file becomes the backup, unless it was of no use.</summary>
    public virtual bool Save(string filePath, byte[] bytes) =>
        Safely.Do(() =>
        {
            Files.Own.Write(filePath, bytes, keepOld: isBroken ? null : BackUpOf(filePath));
            isBroken = false;
        });

    /// <summary>The backup is asked for only when the file itself is missing or broken.</summary>
    public virtual byte[]? Load(string filePath, bool fromBackUp = false)
    {
        isBroken = fromBackUp;
        return Safely.Get(() => Files.Own.Read(fromBackUp ? BackUpOf(filePath) : filePath));
    }

    private static string BackUpOf(string filePath) => $"{filePath}.bak";
}
