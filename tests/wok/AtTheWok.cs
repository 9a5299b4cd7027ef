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

    /// <summary>The running wok of a dish, with its fire lit. Its own steps don't come.</summary>
    public static Playthrough Lit()
    {
        var play = Enter();
        play.Tap("knob");
        play.Step(2); // now the clock runs
        play.Find<StirFryTimeControl>().StopTimer();
        return play;
    }

    public static Func<bool> Begin(Func<SceneObject> step)
    {
        bool isDone = false;
        var thing = Templates.Create(step);
        if (thing.Get<IParentToPan>() != null)
            thing.MoveUnder(Scenes.Active.First<StirFryDragFoodIndex>()!.Object);
        thing
            .Get<IstirFryInterface>()!
            .StartSteps(() =>
            {
                Assert.False(isDone);
                isDone = true;
            });
        return () => isDone;
    }

    public static void PutIn(this Playthrough play, Func<SceneObject> step, string food = "food")
    {
        var isIn = Begin(step);
        play.Wait(1.2f);
        play.Drag(food, Pan);
        play.Until(isIn, atMost: 1);
    }

    /// <summary>
    /// Round and round in the pan as the hand shows it, until it has been enough. `way` -1: to the left. `aside`: so many pixels
    /// beside the pan's middle.
    /// </summary>
    public static void Stir(
        this Playthrough play,
        float rounds,
        int way = 1,
        Func<bool>? isEnough = null,
        float aside = 0
    )
    {
        float radius = aside == 0 ? 90 : 50;
        var middle = Pan + new Vector2(aside, 0);
        var finger = play.Press(middle + new Vector2(0, radius));
        for (float turn = 0; turn < rounds && isEnough?.Invoke() != true; turn += 0.05f)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            finger.MoveTo(middle + radius * new Vector2(way * sin, cos), 0.02f);
        }
        finger.Release();
    }

    /// <summary>The pan's middle on the screen.</summary>
    public static Vector2 Pan =>
        Scenes.Active.Camera.ToScreen(Scenes.Active.Named("above")!.WorldAt) is var at ? new(at.X, at.Y) : default;
}
