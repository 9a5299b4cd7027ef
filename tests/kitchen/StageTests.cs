using System.Xml.Linq;

namespace Tests.Cooking;

public class StageTests
{
    private sealed class Chopping : CookingStageBaseController
    {
        public readonly List<string> Told = [];
        public bool Waits { get; init; }

        protected override Routine LoadStageStepList()
        {
            stageStepList = [Chop, null, Chop];
            yield break;
        }

        private Routine Chop()
        {
            Told.Add($"step {currentStepIndex}");
            try
            {
                yield return Waits ? Wait.Until(() => false) : null;
            }
            finally
            {
                Told.Add("cleaned");
            }
        }

        protected override void SwitchEndEffect(bool state)
        {
            if (state)
                Told.Add("fanfare");
        }
    }

    private sealed class Station : CookingStageMainControllerBase
    {
        public bool Waits { get; init; }
        public Chopping Work => (Chopping)subController!;

        public override void StartStage(DishesType dish, int stepIndex, Action onComplete)
        {
            subController = SceneObject
                .Create("chopping", Object)
                .Add(new Chopping { Waits = Waits, endEffectTemplate = null });
            base.StartStage(dish, stepIndex, onComplete);
        }
    }

    private static (Station, SceneObject InTheWay) Open(bool waits = false)
    {
        var inTheWay = SceneObject.Create("jar");
        return (SceneObject.Create("station").Add(new Station { hiddenObjects = [inTheWay], Waits = waits }), inTheWay);
    }

    /// <summary>A step of the procedure without a routine counts, too, or the next one would read the wrong data.</summary>
    [Fact]
    public void StepsRunInOrderThenTheFanfareThenTheNextStage()
    {
        using var play = new Playthrough();
        var (station, jar) = Open();
        int completed = 0;
        station.StartStage(DishesType.chaodan, 0, () => completed++);
        play.Wait(1.5f);
        Assert.False(jar.IsOn);
        Assert.Equal(0, completed); // the fanfare lasts
        play.Wait(1);
        Assert.Equal(1, completed);
        Assert.Equal(["step 0", "cleaned", "step 2", "cleaned", "fanfare"], station.Work.Told);
        station.CleanUp();
        Assert.True(jar.IsOn);
    }

    [Fact]
    public void AStageEndsInTheMiddleOfAStep()
    {
        using var play = new Playthrough();
        var (station, jar) = Open(waits: true);
        station.StartStage(DishesType.chaodan, 0, () => Assert.Fail("Nobody has cooked anything."));
        play.Wait(1);
        station.CleanUp();
        play.Wait(3);
        Assert.Equal(["step 0", "cleaned"], station.Work.Told);
        Assert.True(jar.IsOn);
        Assert.Empty(station.Object.Children);
    }

    [Fact]
    public void ItTellsOnlyOnceThatItIsDone()
    {
        using var play = new Playthrough();
        var (station, _) = Open();
        int completed = 0;
        station.StartStage(DishesType.chaodan, 0, () => completed++);
        station.Work.OnCleanUp();
        Assert.Equal(1, completed);
        play.Wait(3); // its steps and the fanfare end, too
        Assert.Equal(1, completed);
    }

    [Theory]
    [InlineData("0.5,1,-2", 0.5f, 1, -2)]
    [InlineData("1,2,3,4", 1, 2, 3)]
    [InlineData("1,2", 0, 0, 0)]
    [InlineData("1,two,3", 0, 0, 0)]
    public void PlacesAreReadFromAProcedure(string text, float x, float y, float z)
    {
        using var play = new Playthrough();
        Assert.Equal(new Vector3(x, y, z), CommonFunctions.ParseToVector3(text));
    }

    [Fact]
    public void AProcedureMovesThings()
    {
        using var play = new Playthrough();
        var thing = SceneObject.Create("thing");
        var step = XElement.Parse("""<Step0><QPVMTweenScale from="1,1,1" to="2,2,2" time="0.2" delay="0" /></Step0>""");
        CommonFunctions.AddBasicQPVMTweenersAutoDestroyComponent(thing, step, autoStart: true);
        play.Wait(0.3f);
        Assert.Equal(new Vector3(2), thing.Scale);
        Assert.Empty(thing.Components);
    }

    [Theory]
    [InlineData(170, -170, 20)]
    [InlineData(0, 360, 0)]
    [InlineData(-190, 10, 160)]
    public void DirectionsAreComparedTheShortWay(float a, float b, float difference) =>
        Assert.Equal(difference, CommonFunctions.CalculateDifferenceBetweenTwoAngles(a, b), 0.001f);
}
