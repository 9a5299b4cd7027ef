using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Native;

namespace Kitchen.Stages.Shape;

/// <summary>The pan of garlic sauce: let go over the dish, it pours by itself.</summary>
public sealed class SuanNiCondiment : Component
{
    private const float PourTime = 1; // seconds

    public required SceneObject pourFx { get; init; }

    // from the middle of the dish
    public required Vector3 pourPositionOffset { get; init; }
    public required Vector3 pourFinalOffset { get; init; }

    private IngredientDragDropArea area = null!;

    protected override void FirstFrame()
    {
        area = Object.Get<IngredientDragDropArea>()!;
        area.OnDrop += Pour;
    }

    private void Pour(object? sender, EventArgs args)
    {
        area.OnDrop -= Pour;
        BannerComponent.ShowBanner(false);
        Tweens.Stop(Object);
        var middle = area.targetRegion!.Bounds.Middle with { Y = Object.WorldAt.Y };
        var held = Object.WorldAt;
        Object.WorldAt = middle + pourPositionOffset;
        Object.FlyFrom(held);
        pourFx.IsOn = true;
        Object.Get<Animator>()!.Trigger("Play");
        // not a movement of the object: whoever is dropped loses those
        Tweens.Value(
            middle + pourPositionOffset,
            middle + pourFinalOffset,
            PourTime,
            at => Object.WorldAt = at,
            Ease.Linear,
            owner: this
        );
        area.Draggable = false;
    }
}

/// <summary>Sets one value of the look of a whole dish.</summary>
public sealed class DoughTextureChanging : Component
{
    public required Renderer[] rends { get; init; }
    public bool sharedMaterial { get; init; }
    public required string propertyName { get; init; }

    public void SetValue(float value)
    {
        foreach (var seen in rends)
            (sharedMaterial ? seen.Shared : seen.Material).Set(propertyName, value);
    }
}
