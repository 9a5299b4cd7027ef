using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// A long knife goes through cooked meat, one swipe for each slice: boiled pork from the left to the right; roast duck to the
/// left, ten times, and it is turned in between.
/// </summary>
public sealed class SideSlicing : Craft
{
    // seconds
    private const float StrokeTime = 0.8f;
    private const float HintAfter = 1;
    private const float FallTime = 0.5f;
    private const float TurnTime = 0.5f;
    private const float ShiftTime = 0.2f;

    private const float LiftTime = 0.15f;

    private const int PorkSlices = 8;
    private const float Depth = 0.05f; // of the blade in the pork
    private const float Aside = 0.03f; // at most: a slice of pork shifts a little to either side
    private const float Forward = 0.02f; // towards the child
    private static readonly Vector3 thinner = new(1, 0.97f, 0.86f); // so that a gap shows where it was cut
    private const float HandWay = 300; // units of the screen
    private static readonly Vector3 throughPork = new(0.268f, -0.052f, -0.15f);
    private static readonly Vector3 fanfareOverDuck = new(-0.002f, 0.11f, -0.327f);

    private static readonly Vector3 awayFromDuck = new(0, 0.25f, 0);
    private static readonly Vector3 outsideThePicture = new(0.5f, 0, 0);

    private SceneObject cutsideTool = null!;
    private Vector3 toolPos; // before the stroke
    private Vector3 bladeRests; // within the tool
    private int num; // slices so far
    private int targetCutCount;

    private SceneObject Blade => cutsideTool.Children[0];
    private bool IsDuck => Board.currentDishName == CuttingBoardSubController.RoastDuck;

    public Routine Slice()
    {
        var step = Step;
        targetCutCount = step.Whole("targetChopCount");
        cutsideTool = Board.BringTool(step.Element("Tool")!)!;
        if (IsDuck)
            cutsideTool.Pose = Duck.Knife(cutsideTool.Scale, isThrough: false);
        bladeRests = Blade.At;
        SlideIn(cutsideTool, IsDuck ? outsideThePicture : -outsideThePicture);
        Screen.SwitchUICollection("CutSideStep");
        Refusal.On(Board.currentIngredient!, towards: IsDuck ? -Vector2.UnitX : Vector2.UnitX);
        After(HintAfter, ShowHow);
        if (IsDuck)
        {
            yield return Wait.Until(() => !cutsideTool.IsOn);
            Screen.SwitchAllUICollection(false);
            Board.PlaceFanfare(fanfareOverDuck);
        }
        else if (Board.currentDishName == CuttingBoardSubController.BoiledPork)
        {
            yield return Wait.Until(() => num >= targetCutCount);
            Screen.SwitchAllUICollection(false);
            cutsideTool.Destroy();
            yield return Wait.Seconds(Breath);
            var meat = Board.currentIngredient!;
            for (int i = 0; i < PorkSlices && meat.Children.Count > 0; i++)
                meat.Children[0].MoveUnder(Pieces);
            if (meat.Children.Count == 0)
                meat.DestroyNow();
        }
    }

    private void ShowHow()
    {
        var meat = Board.currentIngredient!;
        if (IsDuck)
            Screen.Ask(Glove.Swipe(meat, new(-HandWay, 0)), Lines.CarveTheDuck);
        else
            Screen.Ask(Glove.Swipe(meat, new(HandWay, 0), meat.ToLocal(OnNextSlice)), Lines.SliceTheMeat);
    }

    /// <summary>One slice. Until it is off the screen takes no other swipe.</summary>
    public void CutMeat(SlideInputReceiver finger)
    {
        toolPos = cutsideTool.At;
        Screen.StopAsking();
        Board.PlaySound(IsDuck ? Sfx.DuckIsCut : Sfx.PorkIsCut);
        Run(IsDuck ? CarveDuck() : CutPork());
    }

    private void LetCutAgain()
    {
        Screen.AllowSideSlice();
        ShowHow();
    }

    // ---- pork

    private Routine CutPork()
    {
        Tweens.Stop(Blade); // it may still be on its way back
        Blade.MoveLocalTo(bladeRests + Within(cutsideTool, BehindNextSlice - toolPos), LiftTime);
        yield return cutsideTool.MoveLocalTo(throughPork, StrokeTime);
        GenerateMeatPian();
        var blade = Blade.WorldAt;
        cutsideTool.At = toolPos;
        Blade.WorldAt = blade;
        Blade.MoveLocalTo(bladeRests, ToolTime);
        if (num < targetCutCount)
            LetCutAgain();
    }

    /// <summary>The knife is seen there, wherever its tool is.</summary>
    private Vector3 BehindNextSlice
    {
        get
        {
            var top = Things.ToLocal(OnNextSlice);
            return new(toolPos.X, top.Y - Depth, top.Z + NextSlice.Size.Z / 2);
        }
    }

    private Vector3 OnNextSlice => NextSlice.Middle with { Y = NextSlice.High.Y };
    private Bounds NextSlice => Board.currentIngredient!.Children[num].Around!.Value;

    public void GenerateMeatPian()
    {
        var slice = Board.currentIngredient!.Children[num++];
        var to = slice.At - new Vector3(Chance.Real(-Aside, Aside), 0, Forward);
        slice.Add<QPVMTweenPosition>().InitAutoDestroyComponent(slice.At, to, ShiftTime, 0, autoPlay: true);
        slice.ScaleTo(slice.Scale * thinner, ShiftTime);
    }

    // ---- duck

    private Routine CarveDuck()
    {
        var (duck, number) = (Duck, num);
        var slice = duck.Next;
        var grown = slice.Pose;
        Tweens.Value(0, 1, StrokeTime, part => duck.Cut(number, slice, grown, part), Ease.InOutSine, slice);
        yield return cutsideTool.MoveLocalTo(NextMovePos(toolPos), StrokeTime);
        GenerateKaoYaoPian();
        yield return Run(StartPos());
    }

    private CarvedDuck Duck => Board.currentIngredient!.Get<CarvedDuck>()!;

    public Vector3 NextMovePos(Vector3 otherwise) =>
        num < CarvedDuck.Slices ? Duck.Knife(cutsideTool.Scale, isThrough: true).At : otherwise;

    /// <summary>Falls onto the plate and stays there.</summary>
    public void GenerateKaoYaoPian()
    {
        var (duck, plate) = (Duck, Board.kaoYaPlate!);
        var slice = duck.Next;
        slice.MoveUnder(plate);
        var (from, to) = (slice.Pose, duck.Lies(num, slice.Scale));
        num++;
        Tweens.Value(0, 1, FallTime, part => slice.Pose = CarvedDuck.Hop(from, to, part), Ease.Linear, slice);
        After(FallTime, () => Board.PlaySound(Sfx.DuckSliceLands));
    }

    /// <summary>Knife and duck for the next slice. Where the duck turns, both wait until the last slice lies.</summary>
    public Routine StartPos()
    {
        if (num >= CarvedDuck.Slices)
        {
            yield return cutsideTool.MoveLocalTo(cutsideTool.At + awayFromDuck, FallTime);
            cutsideTool.IsOn = false;
            yield break;
        }
        if (num % 2 == 0)
        {
            yield return Wait.Seconds(FallTime);
            var (duck, now, from) = (Duck.Object, Duck.Object.Pose, cutsideTool.Pose);
            var turned = duck.Pose = Duck.Turned(num);
            var to = Duck.Knife(cutsideTool.Scale, isThrough: false);
            duck.Pose = now;
            // it leaves first, or the breast would rise through the blade
            Tweens.Value(0, 1, TurnTime, part => cutsideTool.Pose = CarvedDuck.Hop(from, to, part), owner: cutsideTool);
            Tweens.Value(duck.At, turned.At, TurnTime, at => duck.At = at, Ease.InOutSine, duck);
            yield return duck.TurnTo(turned.Turn, TurnTime, Ease.InOutSine);
        }
        cutsideTool.Pose = Duck.Knife(cutsideTool.Scale, isThrough: false);
        LetCutAgain();
    }
}
