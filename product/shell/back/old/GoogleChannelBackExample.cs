namespace Kelvo.Product;

/// <summary>Where another game on this shell begins. This one has its <see cref="GoogleChannelBack"/>.</summary>
public sealed class GoogleChannelBackExample : TikoEscapeInternationalModuleBase
{
    protected override void OnEscape(string sceneName) { }
}
