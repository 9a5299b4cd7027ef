/*
 * Runs the two breaks in the grilling, first for sauce and then for spices. Each step stops the
 * clock through Pause, slides its tray in, waits until the work is done, slides the tray out and
 * lets the clock go on. The brush controller calls DragCondimentBrush, which renames each piece it
 * reaches and raises brushedCount; BrushStep waits for that count. CondimentStep waits until no
 * bottle is left on the plate.
 */
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Barbecue;

/// <summary>Sauce from a brush, then spices out of bottles; meanwhile nothing browns.</summary>
public sealed partial class BarbecueStageSubController
{
    /// <summary>
    /// It begins with the name of an unbrushed piece, so StartsWith finds both kinds and a
    /// comparison for equality tells them apart.
    /// </summary>
    private const string Brushed = BBQIngredientName + "Brushed";
    private const int BrushedEnough = 14;
    private const int NearlyAll = 19; // then no skewer turns any more by itself

    // seconds
    private const float VoiceAfter = 0.5f;
    private const float BrushComes = 1;
    private const float Look = 0.5f; // between two counts
    private const float LastLook = 0.2f;
    private const float Soaks = 1.5f;
    private const float PaintsOn = 1.5f; // after the last piece, until the child is told to let go
    private const float RunsOn = 0.25f; // from piece to piece
    private const float SlowTurn = 5;
    private const float OneAfterTheOther = 0.2f;
    private const float TurnsApart = 0.5f;

    private static readonly Vector3 white = Vector3.One,
        sauce = new(1, 191 / 255f, 122 / 255f),
        overTheGrill = new(0.05f, 0.05f, 0.05f),
        onTheHair = new(0, 0.094f, 0),
        onTheHandle = new(0, 0.22f, 0),
        platePlace = new(-0.11f, 0.07f, 0);

    private float lastBrushed;

    private Routine BrushStep()
    {
        Pause(true);
        condimentParent.SlideIn();
        Sounds.Say(Lines.BrushOnTheSauce, delay: VoiceAfter);
        yield return Wait.Seconds(BrushComes);

        var effect = Templates.Create(brushToolEffectPrefab, condimentBrush);
        effect.At = onTheHair;
        // This runs beside the step, which doesn't wait for it.
        Run(BrushStepRandomRotateToothpick());
        var hint = Object.Add(
            new Guide
            {
                Ways =
                [
                    new(
                        NextToBrush,
                        food => Glove.Carry(condimentBrush, food.WorldAt, onTheHandle),
                        Lines.BrushOnTheSauce
                    )
                    {
                        Speaks = false,
                    },
                ],
                WaitsForFinger = true,
            }
        );
        // With 20 pieces 14 are enough; with 10 it takes all 10, or the wait below would never
        // end.
        int enough = Math.Min(BrushedEnough, CountPieces()); // a child may come with fewer
        WaitingTool = condimentBrush;
        while (brushedCount < enough)
            yield return Wait.Seconds(Look);
        WaitingTool = null;
        hint.Destroy();
        bool isTold = false;
        // The tray doesn't leave while the finger still holds the brush. If no new piece has been
        // brushed for 1.5 seconds, the child is told once to let go.
        while (condimentBrush.Get<BarbecueStageBrushController>()!.IsPointerDown)
        {
            if (!isTold && Time.Now - lastBrushed > PaintsOn)
            {
                isTold = true;
                Scene.Add(Prompt.LetGo(condimentBrush, onTheHandle));
            }
            yield return null;
        }
        effect.Destroy();
        yield return Wait.Seconds(LastLook);

        SoakTheRest();
        condimentParent.SlideOut();
        yield return Wait.Seconds(TrayTime);
        Pause(false);
        // The tray has slid out by now, so nobody sees it emptied. CondimentStep puts the bottles
        // under the same parent.
        CommonFunctions.DestroyAllChildren(condimentParent);
    }

    private int CountPieces()
    {
        int count = 0;
        foreach (var skewer in ingredientParent.Children)
            count += skewer.Children.Count;
        return count;
    }

    /// <summary>The unbrushed piece that is farthest from the brush: on the way there lie others.</summary>
    private SceneObject? NextToBrush()
    {
        // The order of the children decides, and null means that every piece has been brushed.
        foreach (var skewer in ingredientParent.Children)
        foreach (var piece in skewer.Children)
            if (piece.Name == BBQIngredientName)
                return piece;
        return null;
    }

    public void DragCondimentBrush(Vector2 currentPosition, Vector2 previousPosition)
    {
        // The ray is used twice: on the grill's collider for the place of the brush, and on
        // whatever lies first in its way for the food. Beside the grill the brush stays where it
        // was last.
        var ray = Camera.Ray(currentPosition);
        if (!barbecueCollider.Hit(ray, Camera.Far, out var place))
            return;
        condimentBrush.WorldAt = place.Point + overTheGrill;
        if (!Rays.First(ray, out var hit) || !hit.Object.Name.StartsWith(BBQIngredientName))
            return;
        // Touching food that already has its sauce counts as a success for the hint too, but not
        // for brushedCount.
        Refusal.On(condimentBrush).Succeeded();
        if (hit.Object.Name == Brushed)
            return;
        Soak(hit.Object);
        // The new name keeps a piece from being soaked and counted a second time.
        hit.Object.Name = Brushed;
        brushedCount++;
        lastBrushed = Time.Now;
    }

    private static void Soak(SceneObject piece, float delay = 0) =>
        piece
            .Add(new QPVMTweenColor { alphaFromValue = 1, alphaToValue = 1 })
            .Init(white, sauce, Soaks, delay, autoPlay: true);

    /// <summary>The sauce runs on to what the child has left out, one piece after the other.</summary>
    private void SoakTheRest()
    {
        // The delay grows only for pieces without sauce: the first starts after 0.25 seconds, the
        // second after 0.5, however many brushed ones lie between them.
        float delay = 0;
        foreach (var skewer in ingredientParent.Children)
        foreach (var piece in skewer.Children)
            if (piece.Name == BBQIngredientName)
                Soak(piece, delay += RunsOn);
    }

    /// <summary>While the child brushes, the skewers show it their other side.</summary>
    private Routine BrushStepRandomRotateToothpick()
    {
        var brush = condimentBrush.Get<BarbecueStageBrushController>()!;
        for (int direction = 1; brush != null && (brushedCount <= NearlyAll || brush.IsPointerDown); )
        {
            if (!brush.IsPointerDown)
            {
                yield return null;
                continue;
            }
            var skewers = ingredientParent.Children;
            // The skewers start 0.2 seconds apart. With five of them the last starts at 0.8 and
            // ends at 5.8 seconds.
            for (int i = 0; i < skewers.Count; i++)
                skewers[i]
                    .Get<BarbecueStageRotateToothpick>()!
                    .RotateToothpick(direction * 180, SlowTurn, i * OneAfterTheOther);
            direction = -direction;
            // For five skewers this is 5 + 1 + 0.5 = 6.5 seconds. A shorter wait could meet
            // skewers that still turn, and RotateToothpick would pass over them.
            yield return Wait.Seconds(SlowTurn + skewers.Count * OneAfterTheOther + TurnsApart);
        }
    }

    // ---- bottles

    private Routine CondimentStep()
    {
        Pause(true);
        condimentPlate.MoveUnder(condimentParent, keepPlace: false);
        condimentPlate.At = platePlace;
        condimentPlate.IsOn = true;
        condimentParent.SlideIn();
        SceneObject? asked = null,
            prompt = null;
        // The time is taken only once, so the first prompt waits for the tray to arrive, and each
        // later one comes as soon as another bottle is first on the plate.
        for (float since = Time.Now; condimentPlate.Children.Count > 0; )
        {
            if (condimentPlate.Children[0] != asked && Time.Now - since > TrayTime)
            {
                prompt.Alive()?.Destroy();
                asked = WaitingTool = condimentPlate.Children[0];
                prompt = Object.Add(AskFor(asked));
            }
            yield return null;
        }
        prompt.Alive()?.Destroy();
        WaitingTool = null;
        condimentParent.SlideOut();
        yield return Wait.Seconds(TrayTime);
        Pause(false);
    }

    /// <summary>
    /// Only a bottle that is known not to be liquid is shown with shaking.
    /// </summary>
    private SceneObject AskFor(SceneObject bottle) =>
        Prompt.Create(
            Glove.Pour(
                bottle,
                barbecueCollider.Bounds.Middle,
                shakes: bottle.Get<CondimentV2Base>() is { isLiquidCondiment: false }
            ),
            bottle.Get<CondimentV2VoiceReminder>()?.voiceKey ?? ""
        );

    /// <summary>No skewer turns because a bottle passes over it.</summary>
    public void CheckCanIngredientFreeRotate()
    {
        // The flag starts as true, and a single carried bottle is enough to take it back.
        canIngredientFreeRotate = true;
        foreach (var bottle in condimentPlate.Children)
            if (bottle.Get<BarbecueStageCondimentController>() is { isDragging: true })
                canIngredientFreeRotate = false;
    }

    private void Pause(bool state)
    {
        // The clock of the food and the progress bar run separately, so both must stop and go on
        // together or the bar would no longer match the browning.
        isBeingBarbecued = !state;
        ProgressBar.Instance?.SetSpeed(state ? 0 : 1);
    }
}
