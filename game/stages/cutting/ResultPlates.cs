using System.Xml.Linq;

namespace Kitchen;

/// <summary>
/// What has been cut goes into the bowl: a press on the board gathers it all below the finger, over the bowl it tumbles in.
/// At the end the full bowls stand in a row.
/// </summary>
public sealed partial class CuttingBoardSubController
{
    private const string Shrimps = "XiaPlate", Toast = "TuSi"; // their bowl comes and goes in its own way
    private const string Slides = "TY00_03", Rattles = "CJ03_03", TumblesIn = "CJ03_04", Stands = "CJ03_08", LastStands = "CJ03_07", Full = "TY00_04";

    private const float HintAfter = 3;                          // seconds without success until the bowl wiggles
    private const float Gathered = 0.5f, Waiting = 0.8f;        // sizes: of the food on the finger, of the bowl unless food comes
    private const float ResultSize = 0.7f, ResultHeight = 0.5f, TossHeight = 0.17f, TossTime = 0.12f;
    private const float BowlRadius = 0.1f;                      // in a narrow window it stands nearer
    private const float ComeTime = 0.5f, LeaveTime = 1.45f;
    private static readonly Curve comes = Curve.Through((0, 0), (0.6f, 1), (0.78f, 1.06f), (1, 1));
    private static readonly Curve leaves = Curve.Through((0, 0), (0.2f, 0.6f), (0.45f, 1.06f), (0.6f, 1), (1, 1)); // backwards: at first it is proud, then it takes a run-up
    private const float RowTime = 0.7f, RowStep = 0.2f;
    private static readonly Vector3 rowEntrance = new(0.691f, -0.017f, 0.136f), effectSize = new(1, 0.7f, 0.4399855f);

    private static readonly Vector3[][] rows =
    [
        [],
        [new(-0.027f, -0.066f, -0.044f)],
        [new(-0.136f, -0.066f, -0.044f), new(0.111f, -0.066f, -0.044f)],
        [new(-0.136f, -0.066f, -0.15f), new(-0.015f, -0.066f, 0.051f), new(0.111f, -0.066f, -0.15f)],
        [new(-0.136f, -0.066f, -0.15f), new(-0.136f, -0.066f, 0.08f), new(0.111f, -0.066f, -0.15f), new(0.111f, -0.066f, 0.08f)],
        [new(-0.229f, -0.066f, -0.15f), new(-0.229f, -0.066f, 0.08f), new(-0.015f, -0.066f, -0.029f), new(0.189f, -0.066f, -0.15f), new(0.189f, -0.066f, 0.08f)],
    ];

    public required Particles Pride { get; init; } // stars over a full bowl

    private SceneObject? effect;
    private Vector3 ingreidentComponentParentInitialLocation;
    private float ingredientGrabDistance;
    private bool isGrabbingIngredient;
    private Running? tossing;

    public Routine ResultPlateStep()
    {
        Log.Error("展示盘 :XiaRen ");
        yield return Wait.Seconds(0.5f);
        var step = Step;
        currentIngredientResultPlate = null;
        if (!step.Has("useChoppedModel"))
        {
            Log.Error("Xia Ren :");
            LoadResultingIngredientDish(step.Text("resultPrefab"));
        }
        var slide = ingredientContainer.Get<QPVMTweenPosition>()!;
        (slide.duration, slide.animationXCurve) = (ComeTime, comes);
        slide.toValue = containerInside with { X = Math.Min(containerInside.X, BoardView.RightEdge(generalParent!, containerInside) - BowlRadius) };
        if (Prefab != Shrimps || currentStepIndex == 2) slide.Play();
        PlaySound(Slides);
        PlaceEffect(step.Element("EndEffect"));
        Screen.SwitchUICollection("DragStep");
        (Screen.LayLineAgain = ShowWay)();
        (ingredientComponentParent.At, ingredientComponentParent.Scale) = (Vector3.Zero, Vector3.One);
        if (ingredientComponentParent.Children is [var first, ..])
        {
            Log.Error(first.Name);
            BannerComponent.AddBannerComponent(step, first);
        }

        for (float patience = HintAfter; ingredientComponentParent.Children.Count > 0; patience -= Time.Delta)
        {
            if (patience <= 0)
            {
                Wiggle();
                patience = HintAfter;
            }
            yield return null!;
        }

        Screen.SwitchAllUICollection(false);
        effect.Alive()?.Destroy();
        yield return Wait.Seconds(0.5f);
        Praise();
        yield return Run(UntilAllRest(ingredientContainerPlate));
        foreach (var piece in ingredientContainerPlate.Children) Hold(piece); // on its way nothing slips out
        Hop();
        (slide.duration, slide.animationXCurve) = (LeaveTime, leaves);
        if (Prefab != Toast && (Prefab != Shrimps || currentStepIndex == 14)) slide.PlayReverse();
        PlaySound(Slides);
        yield return Wait.Seconds(0.5f);
        ingredientComponentParent.Pose = Pose.None;
    }

    /// <summary>From the food to where the bowl will stand.</summary>
    private void ShowWay() => Screen.ShowWay(GetIngredientsBound().Middle, generalParent!.ToWorld(ingredientContainer.Get<QPVMTweenPosition>()!.toValue));

    private void PlaceEffect(XElement? place)
    {
        effect = null;
        if (place == null || endEffectTemplate == null) return;
        effect = Templates.Create(endEffectTemplate, generalParent);
        effect.Pose = new(place.Vector("localPosition"), Engine.World.Turn(place.Vector("localRotation")), effectSize);
    }

    private void Wiggle()
    {
        PlaySound(Rattles);
        Hop();
    }

    private void Praise()
    {
        PlaySound(Full);
        Pride.Object.WorldAt = ingredientContainerPlate.WorldAt;
        Pride.Play();
    }

    private void Hop()
    {
        ingredientContainerPlate.Get<QPVMTweenPosition>()!.Play();
        ingredientContainerPlate.Get<QPVMTweenRotation>()!.Play();
    }

    // ---- in the child's hand; places on the screen in pixels

    public void GrabIngredient(float x, float y)
    {
        if (isGrabbingIngredient || tossing is { HasEnded: false } || !cutboardCollider.Hit(Camera.Ray(new(x, y)), Camera.Far, out _)) return;
        effect.Alive()?.IsOn = false;
        isGrabbingIngredient = true;
        ingreidentComponentParentInitialLocation = ingredientComponentParent.At;
        ingredientGrabDistance = Vector3.Distance(Camera.Object.WorldAt, ingredientGrabPoint.WorldAt);
        Gather(() =>
        {
            ingredientComponentParent.Scale = new(Gathered);
            DragIngredient(x, y);
        });
        Wiggle();
        ingredientContainer.ScaleTo(1, TossTime);
    }

    public void DragIngredient(float x, float y)
    {
        if (isGrabbingIngredient) ingredientComponentParent.WorldAt = Camera.FromScreen(new(x, y, ingredientGrabDistance));
    }

    public void DropIngredient(float x, float y)
    {
        if (!isGrabbingIngredient) return;
        isGrabbingIngredient = false;
        var eye = Camera.Object.WorldAt;
        var towards = new Ray(eye, Vector3.Normalize(ingredientComponentParent.WorldAt - eye));
        if (ingredientContainer.Get<Collider>()!.Hit(towards, 2 * ingredientGrabDistance, out _)) tossing = Run(TumbleIn());
        else
        {
            ingredientContainer.ScaleTo(Waiting, TossTime);
            LayBack(PutBoardInOrder);
        }
        effect.Alive()?.IsOn = true;
    }

    private Routine TumbleIn()
    {
        PlaySound(TumblesIn);
        ingredientContainer.ScaleTo(Waiting, TossTime); // empty still: it would squeeze what lies in it
        yield return ingredientComponentParent.MoveTo(ingredientContainer.WorldAt + new Vector3(0, TossHeight, 0), TossTime);
        var pieces = currentIngredientResultPlate == null ? ingredientComponentParent : ReplaceByResult(currentIngredientResultPlate);
        while (pieces.Children is [var piece, ..])
        {
            Tweens.Stop(piece);
            piece.MoveUnder(ingredientContainerPlate);
            Free(piece);
        }
        currentIngredient = null;
        PutBoardInOrder();
    }

    private SceneObject ReplaceByResult(SceneObject result)
    {
        CommonFunctions.DestroyAllChildren(ingredientComponentParent);
        var pieces = result.Children[0];
        pieces.Scale = new(ResultSize);
        pieces.WorldAt = ingredientContainer.WorldAt + new Vector3(0, ResultHeight, 0);
        foreach (var piece in pieces.Children) piece.Get<Renderer>()?.Material.Set("_Degree", 0); // raw
        return pieces;
    }

    private void PutBoardInOrder() => (ingredientComponentParent.At, ingredientComponentParent.Scale) = (ingreidentComponentParentInitialLocation, Vector3.One);

    // ---- the row of full bowls

    public Routine CacheResultPlateStep()
    {
        yield return Wait.Seconds(1);
        SceneObject[] food = [.. ingredientContainerPlate.Children]; // moves over: nobody needs it twice
        foreach (var piece in food) piece.MoveUnder(ingredientResultCacheParent);
        var kept = ingredientContainer.Copy(ingredientResultCacheParent);
        kept.WorldAt = ingredientContainer.WorldAt;
        kept.Turn = Quaternion.Identity;
        kept["Colliders"].DestroyNow();
        var plate = kept["IngredientParent"];
        StopMoving(kept);
        StopMoving(plate);
        foreach (var piece in food)
        {
            piece.Get<Body>()?.DestroyNow();
            piece.Get<Collider>()?.DestroyNow();
            piece.MoveUnder(plate);
        }
        kept.IsOn = false;
    }

    public Routine DisplayResultPlates()
    {
        yield return Wait.Seconds(0.5f);
        var plates = ingredientResultCacheParent.Children;
        int count = Math.Min(plates.Count, rows.Length - 1);
        if (currentIngredientIndex >= 0 && Prefab == Toast)
        {
            if (count > 0) Slide(ingredientContainer, plates[0].At, rows[count][0], 0);
        }
        else
        {
            ingredientResultCacheParent.IsOn = true;
            for (int i = 0; i < count; i++)
            {
                plates[i].Scale = new(Waiting);
                plates[i].IsOn = true;
                Slide(plates[i], rowEntrance, rows[count][i], RowStep * i);
                PlaySound(i == count - 1 ? LastStands : Stands, RowStep * i);
            }
        }
        yield return Wait.Seconds(RowTime + RowStep * plates.Count);
    }

    private static void Slide(SceneObject plate, Vector3 from, Vector3 to, float delay)
    {
        plate.At = from;
        plate.Add<QPVMTweenPosition>().InitAutoDestroyComponent(from, to, RowTime, delay, autoPlay: true);
    }
}
