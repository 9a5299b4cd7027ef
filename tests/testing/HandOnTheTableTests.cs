using Tests.Cooking;

namespace Tests.Testing;

public class HandOnTheTableTests
{
    private const int Child = 1,
        Hand = 5; // fingers

    private const float TakesWhole = 300; // seconds for one stage
    private const int Grid = 40; // places along the window's shorter side
    private const float Free = 0.08f; // of it, around the hand

    /// <summary>A child plays with one finger, the other hand lies in the middle of the table from beginning to end.</summary>
    [Theory]
    [MemberData(nameof(WildHandsTests.FirstOfEachKind), MemberType = typeof(WildHandsTests))]
    public void AStillFingerInTheMiddleOfTheTableChangesNothing(DishesType dish, int stage)
    {
        using var play = Cook.Enter($"{dish}", stage);
        play.Until(() => ControlUV.Ins is { plane.Object.IsOn: false } && FindTable() != null, atMost: 20);
        play.Game.Hand.Press(Hand, FindTable()!.Value);
        play.Wait(0.1f);
        SceneObject.Create("child").Add(new Copycat { IsQuick = true, Finger = Child });
        play.Until(() => Scenes.Active.Name == "餐厅", TakesWhole);
    }

    /// <summary>The other one works meanwhile, whatever the first one has laid itself on: a jug, a skewer, the next slice.</summary>
    [Theory]
    [MemberData(nameof(WildHandsTests.FirstOfEachKind), MemberType = typeof(WildHandsTests))]
    public void OneHandHoldsWhatTheOtherOneWants(DishesType dish, int stage)
    {
        using var play = Cook.Enter($"{dish}", stage);
        var child = SceneObject.Create("child").Add(new Copycat { IsQuick = true, Finger = Child });
        Gesture? held = null;
        var at = Vector2.Zero;
        for (float start = Time.Real; Scenes.Active.Name != "餐厅"; play.Step())
        {
            Assert.True(Time.Real - start < TakesWhole, $"Nothing comes of it while {held?.Kind} is held.");
            var asked = Scenes.Active.All<IndicationUISetController>().Find(hint => hint.Asked != null)?.Asked;
            if (asked == null || asked == held || child.IsDown)
                continue;
            play.Game.Hand.LetGo(Hand, at);
            (held, at) = (asked, asked.Way(0));
            play.Game.Hand.Press(Hand, at);
        }
    }

    /// <summary>The place nearest to the picture's middle at which only the table answers.</summary>
    private static Vector2? FindTable()
    {
        var (aim, below) = (new Aim(), new List<Aimed>());
        float unit = Math.Min(Window.Size.X, Window.Size.Y);
        return Enumerable
            .Range(0, Grid * Grid)
            .Select(i => Window.Size / 2 + unit / Grid * new Vector2(i % Grid - Grid / 2, i / Grid - Grid / 2))
            .OrderBy(at => Vector2.Distance(at, Window.Size / 2))
            .Where(IsTable)
            .Where(at =>
                Enumerable
                    .Range(0, 8)
                    .All(i =>
                        IsTable(
                            at + Free * unit * new Vector2(MathF.Sin(i * MathF.Tau / 8), MathF.Cos(i * MathF.Tau / 8))
                        )
                    )
            )
            .Cast<Vector2?>()
            .FirstOrDefault();

        bool IsTable(Vector2 at)
        {
            aim.Find(at, below);
            return below.Find(one => one.Object.Get<Collider>() != null) is { Object: { } thing }
                && below.TrueForAll(one => one.Object.GetAbove<ITaken>() == null)
                && TouchKind.Press.Handler(thing)?.Get<IBackground>() != null;
        }
    }
}
