namespace Tests.Wok;

/// <summary>Whatever is moved about in the pan, any natural stroke there gets on.</summary>
public class StrokeTests
{
    private const float Radius = 90; // pixels
    private const float Seconds = 0.5f; // for each stroke
    private const float Patience = 15;

    private static readonly Vector2 right = new(Radius, 0),
        up = new(0, Radius);

    private static readonly Dictionary<string, Vector2[]> strokes = new()
    {
        ["round and round"] = Circle(1, default),
        ["the other way round"] = Circle(-1, default),
        ["small circles near the child"] = Circle(0.4f, -0.8f * up),
        ["small circles on the right"] = Circle(-0.4f, right),
        ["to and fro"] = [-right, right, -right],
        ["up and down"] = [-up, up, -up],
        ["to the right again and again"] = [-right, right],
        ["down again and again"] = [up, -up],
    };

    private static Vector2[] Circle(float size, Vector2 middle) =>
        [
            .. Enumerable
                .Range(0, 17)
                .Select(i => MathF.SinCos(Math.Sign(size) * i * MathF.Tau / 16))
                .Select(at => middle + Math.Abs(size) * (at.Sin * right + at.Cos * up)),
        ];

    public static IEnumerable<object[]> All() =>
        from step in (string[])["oil", "butter", "scrambled egg", "omelette", "rice"]
        from stroke in strokes.Keys
        select new object[] { step, stroke };

    [Theory]
    [MemberData(nameof(All))]
    public void AnyStrokeGetsOn(string step, string stroke)
    {
        using var play = AtTheWok.Lit();
        var isDone = Begin(play, step);
        for (float start = play.Game.Time.Now; !isDone(); )
        {
            Assert.True(play.Game.Time.Now - start < Patience, "nothing comes of it");
            var way = strokes[stroke];
            var finger = play.Press(AtTheWok.Pan + way[0]);
            foreach (var next in way[1..])
                finger.MoveTo(AtTheWok.Pan + next, Seconds / (way.Length - 1));
            finger.Release();
        }
    }

    private static Func<bool> Begin(Playthrough play, string name)
    {
        switch (name)
        {
            case "scrambled egg":
                var isTorn = AtTheWok.Begin(EggStep.Create);
                play.Wait(2);
                play.Drag("egg_bowl", AtTheWok.Pan);
                play.Until(() => play.Find<EggTearing>().IsOn);
                return isTorn;
            case "rice":
                play.PutIn(RiceSteps.Ball, "rice_dish_food");
                play.PutIn(DishSteps.Vegetables);
                return AtTheWok.Begin(RiceSteps.RubInVegetables);
        }
        var isDone = AtTheWok.Begin(
            name switch
            {
                "oil" => OilStep.Create,
                "butter" => OilStep.Butter,
                _ => EggStep.Omelette,
            }
        );
        play.Wait(1.2f);
        return isDone;
    }
}
