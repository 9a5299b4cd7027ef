namespace Kelvo.Product;

/// <summary>The shell's window: its panel grows out of nothing and shrinks back. The game shows a `Dialog`.</summary>
public class ProductBasicWindow : ZanboWindow
{
    // seconds
    private const float OpenTime = 0.35f;
    private const float CloseTime = 0.25f;

    public required SceneObject windowContent { get; init; }

    protected override void PlayOpenAnimation(Action complete) =>
        windowContent.ScaleTo(1, OpenTime).With(ended: complete);

    protected override void PlayCloseAnimation(Action complete)
    {
        Tweens.Stop(windowContent);
        windowContent.ScaleTo(0, CloseTime).With(ended: complete);
    }
}
