namespace Kitchen.Stages.Wok;

/// <summary>From now on the food in the pan doesn't hop: it swims.</summary>
public sealed class SoupShakeDisable : Component
{
    protected override void FirstFrame() => DisableShakeObject(Scene.First<StirFryFoodCooking>()!.Object);

    public static void DisableShakeObject(SceneObject obj) => SpinManager.DisableShakeObject(obj);
}
