/*
 * Slides a bowl in, waits until ingredientComponentParent has no pieces left, then celebrates and
 * sends the bowl off. ResultPlateStep runs the whole sequence and uses one position tween for both
 * ways, so its duration and curve are set before each. Hop plays separate tweens and serves both
 * the hint during a long wait and the joy at the end. ShowWay is left in Screen.LayLineAgain, so
 * the hint line can be laid anew.
 */
using System.Xml.Linq;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>A bowl comes for what has been cut, is proud once it is full, and leaves with it.</summary>
public sealed partial class CuttingBoardSubController
{
    // their bowl comes and goes in its own way
    private const string Shrimps = "XiaPlate";
    private const string Toast = "TuSi";
    private const string Slides = "TY00_03";
    private const string Rattles = "CJ03_03";
    private const string Full = "TY00_04";

    private const float HintAfter = 3; // seconds without success until the bowl wiggles
    private const float BowlRadius = 0.1f; // in a narrow window it stands nearer
    private const float ComeTime = 0.5f;
    private const float LeaveTime = 1.45f;
    private static readonly Curve comes = Curve.Through((0, 0), (0.6f, 1), (0.78f, 1.06f), (1, 1));
    private static readonly Curve leaves = Curve.Through((0, 0), (0.2f, 0.6f), (0.45f, 1.06f), (0.6f, 1), (1, 1)); // backwards: at first it is proud, then it takes a run-up
    private static readonly Vector3 effectSize = new(1, 0.7f, 0.4399855f);

    public required Particles Pride { get; init; } // stars over a full bowl

    private SceneObject? effect;

    public Routine ResultPlateStep()
    {
        Log.Error("展示盘 :XiaRen ");
        yield return Wait.Seconds(0.5f);
        var step = Step;
        // Cleared before loading, so a failed or unwanted load leaves null and not the model of an
        // earlier ingredient.
        currentIngredientResultPlate = null;
        if (!step.Has("useChoppedModel"))
        {
            Log.Error("Xia Ren :");
            LoadResultingIngredientDish(step.Text("resultPrefab"));
        }
        var slide = ingredientContainer.Get<QPVMTweenPosition>()!;
        (slide.duration, slide.animationXCurve) = (ComeTime, comes);
        // Needed before Play and before ShowWay, which reads it as the line's end. With
        // containerInside.X at 0.5 and the right edge at 0.45, the bowl stops at 0.35.
        slide.toValue = containerInside with
        {
            X = Math.Min(containerInside.X, BoardView.RightEdge(generalParent!, containerInside) - BowlRadius),
        };
        // For shrimps the bowl slides in at step index 2 and out at 14, so it stays for the steps
        // between. The bowl for toast slides in here but isn't sent away below.
        if (Prefab != Shrimps || currentStepIndex == 2)
            slide.Play();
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

        // Ends once the last piece has left ingredientComponentParent, or at once if there was
        // none. The bowl wiggles after each full HintAfter of this wait.
        for (float patience = HintAfter; ingredientComponentParent.Children.Count > 0; patience -= Time.Delta)
        {
            if (patience <= 0)
            {
                Wiggle();
                patience = HintAfter;
            }
            yield return null;
        }

        Screen.SwitchAllUICollection(false);
        effect.Alive()?.Destroy();
        yield return Wait.Seconds(0.5f);
        Praise();
        // The pieces settle first, for at most Tumbling seconds; held earlier, they could hang in
        // the air above the bowl.
        yield return Run(UntilAllRest(ingredientContainerPlate));
        foreach (var piece in ingredientContainerPlate.Children)
            Hold(piece); // on its way nothing slips out
        Hop();
        (slide.duration, slide.animationXCurve) = (LeaveTime, leaves);
        if (Prefab != Toast && (Prefab != Shrimps || currentStepIndex == 14))
            slide.PlayReverse();
        PlaySound(Slides);
        // The step ends while a leaving bowl is still on its way, after 0.5 of its 1.45 seconds.
        yield return Wait.Seconds(0.5f);
        ingredientComponentParent.Pose = Pose.None;
    }

    /// <summary>From the food to where the bowl will stand.</summary>
    private void ShowWay() =>
        Screen.ShowWay(
            GetIngredientsBound().Middle,
            generalParent!.ToWorld(ingredientContainer.Get<QPVMTweenPosition>()!.toValue)
        );

    private void PlaceEffect(XElement? place)
    {
        // Emptied first, so a step without an effect doesn't keep hold of the one before.
        effect = null;
        if (place == null || endEffectTemplate == null)
            return;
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

    /// <summary>
    /// These tweens sit on ingredientContainerPlate and the slide on ingredientContainer, so the
    /// bowl can hop while it slides.
    /// </summary>
    private void Hop()
    {
        ingredientContainerPlate.Get<QPVMTweenPosition>()!.Play();
        ingredientContainerPlate.Get<QPVMTweenRotation>()!.Play();
    }
}
