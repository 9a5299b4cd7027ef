using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Stirring;

/// <summary>The tray with up to three bottles. What else stands on it nobody waits for.</summary>
public sealed class StirStageCondimentController : Component
{
    public required Mesh Coaster { get; init; } // what a single bottle stands on

    private readonly SceneObject?[] condiments = new SceneObject?[3];
    private readonly QPVMTweenBase[]?[] condimentEffects = new QPVMTweenBase[]?[3];

    private Mesh? tray; // for several

    public int leftOverCondimnetCount
    {
        get
        {
            int count = 0;
            foreach (var bottle in condiments)
                count += IsThere(bottle) ? 1 : 0;
            return count;
        }
    }

    /// <summary>The first bottle that still stands there or is carried.</summary>
    public SceneObject? Next => Array.Find(condiments, IsThere);

    public void SetCondiment(int index, SceneObject condiment, QPVMTweenBase[]? effects)
    {
        if (index >= 0 && index < condiments.Length)
            (condiments[index], condimentEffects[index]) = (condiment, effects);
    }

    public void DisplayCondimentContainer()
    {
        var seen = Object.Get<Renderer>()!;
        tray ??= seen.Mesh;
        seen.Mesh = leftOverCondimnetCount == 1 ? Coaster : tray;
        seen.IsOn = true; // until now it has no business in the picture
        Object.SlideIn();
    }

    public void HideCondimentContainer() => Object.SlideOut();

    public void ResetCondimentContainer()
    {
        CommonFunctions.DestroyAllChildren(Object);
        Object.At = Object.Get<QPVMTweenPosition>()!.fromValue;
    }

    public void SwitchCondimentColliders(bool state)
    {
        foreach (var bottle in condiments)
            bottle.Alive()?.Get<CondimentV2Base>()?.CanDrag = state;
    }

    public void GetCurrentDraggingCondiment(out SceneObject? condiment, out QPVMTweenBase[]? effects)
    {
        int i = Array.FindIndex(condiments, bottle => bottle.Alive()?.Get<CondimentV2Base>() is { IsDragging: true });
        (condiment, effects) = i < 0 ? (null, null) : (condiments[i], condimentEffects[i]);
    }

    private static bool IsThere(SceneObject? bottle) => bottle.Alive() is { IsActive: true };
}
