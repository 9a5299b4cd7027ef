namespace Kelvo.Product;

/// <summary>Gives the back key, which is Escape here, the module that suits the shop's edition.</summary>
public sealed class TikoAndroidEscapeController : Component
{
    private const string GameModule = "GoogleChannelBack"; // each game on this shell brings its own

    private static readonly PerGame<TikoEscapeModuleBase?> currentInstance = new();

    public static TikoEscapeModuleBase? CurrentInstance
    {
        get => currentInstance.Value;
        set => currentInstance.Value = value;
    }

    protected override void FirstFrame() => SelectChaneelBack();

    private void SelectChaneelBack()
    {
        if (Device.IsIOS)
            return; // such a device has no back key
        var module = BasicEntryInternalExt.IsChannelInternational()
            ? ReflectionUtil.FindSubTypesInAllAssemblies<TikoEscapeModuleBase>().Find(type => type.Name == GameModule)
                ?? typeof(TikoEscapeEmpty)
            : typeof(TikoEscapeAndroid);
        CurrentInstance = (TikoEscapeModuleBase)Object.Add(module);
        CurrentInstance.InitEscape();
    }
}
