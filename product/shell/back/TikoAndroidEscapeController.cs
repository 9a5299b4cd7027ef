namespace Kelvo.Product;

/// <summary>Gives the back key, which is Escape here, the module that suits the shop's edition.</summary>
public sealed class TikoAndroidEscapeController : Component
{
    private static readonly PerGame<TikoEscapeModuleBase?> currentInstance = new();

    public static TikoEscapeModuleBase? CurrentInstance { get => currentInstance.Value; set => currentInstance.Value = value; }

    protected override void FirstFrame() => SelectChaneelBack();

    private void SelectChaneelBack()
    {
        CurrentInstance = BasicEntryInternalExt.IsChannelInternational() ? Object.Add<GoogleChannelBack>() : Object.Add<TikoEscapeAndroid>();
        CurrentInstance.InitEscape();
    }
}
