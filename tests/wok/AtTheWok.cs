namespace Tests.Wok;

/// <summary>What a child does at the wok, as it sees things come.</summary>
internal static class AtTheWok
{
    public static Playthrough Enter(DishesType dish = DishesType.chaodan)
    {
        var play = Cooking.Cook.Enter($"{dish}", stage: 3);
        play.Wait(0.5f);
        return play;
    }

    /// <summary>Goes on as a quick child would, a move each half second.</summary>
    public static void CookUntil(this Playthrough play, Func<bool> condition, float atMost = 120)
    {
        for (float end = play.Game.Time.Now + atMost; !condition(); play.Wait(0.5f))
        {
            if (play.Game.Time.Now > end)
                throw new TimeoutException($"It didn't come within {atMost} s.");
            Move(play);
        }
    }

    /// <summary>The next move of a child that knows what to do.</summary>
    public static void Move(Playthrough play)
    {
        var knob = play.Find<StirFryFireButton>();
        if (!knob.IsOn)
            return; // all is done
        if (knob.switchOffFx.IsOn)
            play.Tap("knob");
        else if (See<StirFryDragOil>() is { tour.IsOn: true })
            play.Press("bottle").Rub(2.05f).Release();
        else if (See<SlideWan>() is { dragComplete: false } bowl)
            play.Drag(bowl.Object, Pan);
        else if (See<EggTearing>() is { IsOn: true })
            play.Press(Pan).Rub(2.05f).Release();
        else if (See<DragCondimentBase>() is { CanDrag: true } food)
            play.Drag(food.Object, Pan);
        else if (play.Find<StirFryController>().tour.IsOn)
            play.Swipe(Pan, Pan + new Vector2(0, 150), 0.2f);
        else if (See<IngredientMergeControllerTag>() != null)
            play.Press(Pan).Rub(1).Release();
        else if (!play.Find<StirFryController>().moveDisabled)
            play.Press(Key.Space);
    }

    /// <summary>The pan's middle on the screen.</summary>
    public static Vector2 Pan =>
        Scenes.Active.Camera.ToScreen(Scenes.Active.Named("above")!.WorldAt) is var at ? new(at.X, at.Y) : default;

    /// <summary>What isn't wholly in the picture yet can't be touched.</summary>
    private static T? See<T>()
        where T : Component =>
        Scenes.Active.First<T>() is { } thing
        && Scenes.Active.Camera.ToViewport(thing.Object.WorldAt) is { X: < 0.95f, Y: < 0.95f }
            ? thing
            : null;
}
