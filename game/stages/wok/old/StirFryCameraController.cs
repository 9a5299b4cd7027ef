using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Wok;

/// <summary>A camera of the wok's own, one at a time. The stage looks through the kitchen's pose instead.</summary>
public sealed class StirFryCameraController : CookingStageCameraBaseController
{
    private static readonly PerGame<StirFryCameraController?> live = new();

    public static StirFryCameraController? instance => live.Value.Alive();

    protected override void Created()
    {
        if (instance != null)
        {
            Object.Destroy();
            return;
        }
        live.Value = this;
        base.Created();
    }
}
