using Kitchen.Foundation;

namespace Kitchen.Stages.Wok;

/// <summary>The child turns the food round and round in the pan; meanwhile it doesn't hop. Ten rounds are enough.</summary>
public sealed class SpinManager : Component, IstirFryInterface
{
    private SceneObject _InitObj = null!;
    private Action? _CompleteAction;

    protected override void FirstFrame() => this.Hear(GNotify.CookRoom._spinTenRotate, EndPanOperator);

    public void StartSteps(Action OnComplete)
    {
        _InitObj = Scene.First<StirFryFoodCooking>()!.Object;
        DisableShakeObject(_InitObj);
        _CompleteAction = OnComplete;
    }

    public static void DisableShakeObject(SceneObject obj)
    {
        foreach (var piece in obj.Children)
            piece.Get<StirFryFoodShake>()?.IsOn = false;
    }

    public void EndPanOperator()
    {
        _CompleteAction?.Invoke();
        Object.Destroy();
    }
}
