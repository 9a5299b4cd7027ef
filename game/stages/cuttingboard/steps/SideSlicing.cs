using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>
/// A long knife goes through cooked meat, one swipe for each slice: boiled pork from the left to the right; roast duck to the
/// left, ten times, and it is turned in between.
/// </summary>
public sealed class SideSlicing : Craft
{
    private const string DuckIsCut = "CJ19_02";
    private const string SliceLands = "CJ19_03";
    private const string PorkIsCut = "CJ18_01";
    private const string CutTheDuck = "31590";
    private const string CutTheMeat = "31391";

    // seconds
    private const float StrokeTime = 0.8f;
    private const float HintAfter = 1;
    private const float FallTime = 0.5f;
    private const float TurnTime = 0.5f;
    private const float ShiftTime = 0.2f;

    private const int PorkSlices = 8;
    private const float Aside = 0.03f; // a slice of pork shifts up to so far to either side...
    private const float Forward = 0.02f; // ...and towards the child
    private const float HandWay = 300; // units of the screen
    private static readonly Vector3 throughPork = new(0.268f, -0.052f, -0.15f);
    private static readonly Vector3 fanfareOverDuck = new(-0.002f, 0.11f, -0.327f);

    /// <summary>Where the knife ends, for each slice of the duck.</summary>
    private static readonly Vector3[] throughDuck =
    [
        new(-0.0321f, 0.1673f, -0.2797f),
        new(-0.0246f, 0.1675f, -0.2771f),
        new(-0.0343f, 0.1581f, -0.2795f),
        new(-0.0379f, 0.1578f, -0.2787f),
        new(-0.0802f, 0.1433f, -0.2492f),
        new(-0.077f, 0.1645f, -0.2386f),
        new(-0.0725f, 0.1955f, -0.2494f),
        new(-0.0555f, 0.1735f, -0.2645f),
        new(-0.0183f, 0.1541f, -0.3051f),
        new(-0.0344f, 0.1424f, -0.3003f),
    ];

    /// <summary>How knife and duck stand for the next slice. Where the duck turns, both wait until the last slice lies.</summary>
    private static readonly (Vector3 Knife, Vector3? KnifeAngles, Vector3? DuckAngles, Vector3? Duck)[] next =
    [
        default, // as the procedure says
        (new(0.0495f, 0.1712f, -0.2798f), null, null, null),
        (new(0.0275f, 0.1468f, -0.2654f), new(-23.246f, -196.968f, 190.711f), new(50.233f, 0, 0), null),
        (new(0.0179f, 0.1479f, -0.2661f), null, null, null),
        (
            new(-0.0193f, 0.1532f, -0.2755f),
            new(-16.07f, -153.955f, 171.506f),
            new(80.673f, 0, 0),
            new(-0.018f, 0.174912f, -0.222f)
        ),
        (new(-0.008f, 0.1756f, -0.269f), null, null, null),
        (
            new(0.0042f, 0.187f, -0.282f),
            new(-63.558f, -168.997f, 192.815f),
            new(95.26099f, -1.525879f, -1.525879f),
            null
        ),
        (new(0.0263f, 0.1697f, -0.2664f), new(-36.58f, -180.662f, 183.237f), null, null),
        (
            new(0.0398f, 0.1821f, -0.286f),
            new(-24.074f, -186.2f, 152.994f),
            new(133.278f, -0.1459961f, -0.1919861f),
            null
        ),
        (new(0.0515f, 0.1838f, -0.2721f), null, null, null),
    ];
    private static readonly Vector3 done = new(0.0635f, 0.4489f, -0.2702f);
    private static readonly Vector3 seventhSlice = new(-0.05f, 0.1146152f, -0.04302446f); // it would hang in the duck

    private SceneObject cutsideTool = null!;
    private Vector3 toolPos; // before the stroke
    private int num; // slices so far
    private int targetCutCount;

    private bool IsDuck => Board.currentDishName == CuttingBoardSubController.RoastDuck;

    public Routine Slice()
    {
        var step = Step;
        targetCutCount = step.Whole("targetChopCount");
        cutsideTool = Board.BringTool(step.Element("Tool")!)!;
        Screen.SwitchUICollection("CutSideStep");
        After(HintAfter, ShowHow);
        if (IsDuck)
        {
            yield return Wait.Until(() => !cutsideTool.IsOn);
            Screen.SwitchAllUICollection(false);
            Board.PlaceFanfare(fanfareOverDuck);
        }
        else if (Board.currentDishName == "SuanNiBaiRou1")
        {
            yield return Wait.Until(() => num >= targetCutCount);
            Screen.SwitchAllUICollection(false);
            cutsideTool.Destroy();
            yield return Wait.Seconds(0.5f);
            var meat = Board.currentIngredient!;
            for (int i = 0; i < PorkSlices && meat.Children.Count > 0; i++)
                meat.Children[0].MoveUnder(Pieces);
            if (meat.Children.Count == 0)
                meat.DestroyNow();
        }
    }

    private void ShowHow() =>
        Screen.Ask(
            Glove.Swipe(Board.currentIngredient!, new(IsDuck ? -HandWay : HandWay, 0)),
            IsDuck ? CutTheDuck : CutTheMeat
        );

    /// <summary>One slice. Until it is off the screen takes no other swipe.</summary>
    public void CutMeat(SlideInputReceiver finger)
    {
        toolPos = cutsideTool.At;
        Screen.StopAsking();
        Board.PlaySound(IsDuck ? DuckIsCut : PorkIsCut);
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
        yield return cutsideTool.MoveLocalTo(throughPork, StrokeTime);
        GenerateMeatPian();
        cutsideTool.At = toolPos;
        LetCutAgain();
    }

    public void GenerateMeatPian()
    {
        var slice = Board.currentIngredient!.Children[num++];
        var to = slice.At - new Vector3(Chance.Real(-Aside, Aside), 0, Forward);
        slice.Add<QPVMTweenPosition>().InitAutoDestroyComponent(slice.At, to, ShiftTime, 0, autoPlay: true);
    }

    // ---- duck

    private Routine CarveDuck()
    {
        yield return cutsideTool.MoveLocalTo(NextMovePos(toolPos), StrokeTime);
        GenerateKaoYaoPian();
        yield return Run(StartPos());
    }

    public Vector3 NextMovePos(Vector3 otherwise) => num < throughDuck.Length ? throughDuck[num] : otherwise;

    /// <summary>Falls onto the plate and stays there.</summary>
    public void GenerateKaoYaoPian()
    {
        var slice = Board.currentIngredient!.Children[0].Children[1];
        if (num == 6)
            slice.At = seventhSlice;
        num++;
        var body = slice.GetBelow<Body>();
        slice.MoveUnder(Object);
        body?.IsHeld = false;
        After(
            FallTime,
            () =>
            {
                slice.MoveUnder(Board.kaoYaPlate);
                Board.PlaySound(SliceLands);
                body?.IsHeld = true;
            }
        );
    }

    public Routine StartPos()
    {
        if (num >= next.Length)
        {
            yield return cutsideTool.MoveLocalTo(done, FallTime);
            cutsideTool.IsOn = false;
            yield break;
        }
        var (place, angles, duckAngles, duckPlace) = next[num];
        if (duckAngles != null)
            yield return Wait.Seconds(FallTime);
        cutsideTool.At = place;
        cutsideTool.Angles = angles ?? cutsideTool.Angles;
        if (duckAngles is { } turn)
        {
            var duck = Board.currentIngredient!;
            duck.At = duckPlace ?? duck.At;
            yield return duck.TurnTo(Engine.World.Turn(turn), TurnTime);
        }
        LetCutAgain();
    }
}
