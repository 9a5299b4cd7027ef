using Kitchen;

namespace Tests.Wok;

/// <summary>What a child does at the wok, as it sees things come.</summary>
internal static class AtTheWok
{
    /// <summary>The next move of a child that knows what to do.</summary>
    public static void Move(Playthrough play)
    {
        var knob = play.Find<StirFryFireButton>();
        if (!knob.IsOn) return; // all is done
        if (knob.switchOffFx.IsOn) play.Tap("knob");
        else if (See<StirFryDragOil>() is { tour.IsOn: true }) play.Press("bottle").Rub(2.05f).Release();
        else if (See<SlideWan>() is { dragComplete: false } bowl) play.Drag(bowl.Object, Pan);
        else if (See<EggTearing>() is { IsOn: true }) play.Press(Pan).Rub(2.05f).Release();
        else if (See<DragCondimentBase>() is { CanDrag: true } food) play.Drag(food.Object, Pan);
        else if (play.Find<StirFryController>().tour.IsOn) play.Swipe(Pan, Pan + new Vector2(0, 150), 0.2f);
        else if (See<IngredientMergeControllerTag>() != null) play.Press(Pan).Rub(1).Release();
        else play.Press(Key.Space);
    }

    /// <summary>The pan's middle on the screen.</summary>
    public static Vector2 Pan => Scenes.Active.Camera.ToScreen(Scenes.Active.Named("above")!.WorldAt) is var at ? new(at.X, at.Y) : default;

    private static T? See<T>() where T : Component =>
        Scenes.Active.First<T>() is { } thing && Scenes.Active.Camera.ToViewport(thing.Object.WorldAt) is { X: < 0.95f, Y: < 0.95f } ? thing : null;
}
