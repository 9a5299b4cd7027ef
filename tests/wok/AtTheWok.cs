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

    /// <summary>The pan's middle on the screen.</summary>
    public static Vector2 Pan =>
        Scenes.Active.Camera.ToScreen(Scenes.Active.Named("above")!.WorldAt) is var at ? new(at.X, at.Y) : default;
}
