using Kitchen.Foundation.Sound;

namespace Kitchen.Restaurant.Orders;

/// <summary>Feels when an order bubble is tapped: it squeezes and tells its guest.</summary>
public sealed class UiClick : Component
{
    public const string Bubble = "xuqiudiban"; // and the seat's number

    /// <summary>A bubble's size at rest.</summary>
    public const float Rest = 0.65f;

    // tapped: sizes, and seconds until it has each of them
    private const float Squeezed = Rest * 0.85f;
    private const float Swollen = Rest * 1.1f;
    private const float SqueezeTime = 0.3f;
    private const float SwellTime = 0.3f;
    private const float RestTime = 0.2f;

    private readonly List<Touch> raycastResults = [];
    private bool blockTime;

    /// <summary>Bubbles don't answer now.</summary>
    public bool IsBlockUi { get; set; }

    public static void BlockAll(bool block)
    {
        foreach (var one in Scenes.Active.All<UiClick>())
            one.IsBlockUi = block;
    }

    protected override void Update()
    {
        if (blockTime || IsBlockUi || !Pointer.WentDown)
            return;
        Pointer.Hits(raycastResults);
        if (
            raycastResults is not [{ Object: { IsActive: true } hit }, ..]
            || hit.Name is not (Bubble + "1" or Bubble + "2" or Bubble + "3")
        )
            return;
        Sounds.Tap();
        Run(Squeeze(hit));
    }

    private Routine Squeeze(SceneObject bubble)
    {
        blockTime = true;
        yield return bubble.ScaleTo(Squeezed, SqueezeTime, Ease.Linear);
        yield return bubble.ScaleTo(Swollen, SwellTime, Ease.Linear);
        yield return bubble.ScaleTo(Rest, RestTime, Ease.Linear);
        bubble.Alive()?.GetAbove<INotifys>()?.Notifiers();
        blockTime = false;
    }
}
