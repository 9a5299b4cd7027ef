using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Wok;

/// <summary>For a camera of the wok's own. There is only one at a time.</summary>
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
