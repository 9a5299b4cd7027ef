/*
 * Holds the steps that bring something to the jar, one routine for each way of doing it; StepFor
 * picks the routine by the step's type. A routine makes its object from the current step and ends
 * early if there is no such template. Otherwise it shows the object, waits for the child or an
 * animation, and leaves the content under the jar or under resultParentTransform. Movements for
 * the later mixing are added at rest, and AnimationStep collects and drives them. Steps that use
 * the plate park it first, which also clears away what the step before left there.
 */
using System.Xml.Linq;
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Pouring;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Egg;

namespace Kitchen.Stages.Mixer;

/// <summary>The jar is filled.</summary>
public sealed partial class MixerSubControllerV2
{
    private const string Flour = "MianFen"; // so large that no banner has room beside it

    // seconds
    private const float SlideTime = 0.5f;
    private const float FallTime = 1;
    private const float EggComes = 0.5f;
    private const float EggSpeaks = 0.4f;
    private const float ShellLeaves = 0.5f;
    /// <summary>
    /// Twice ShellLeaves, so the shell has finished rising before the egg gets its mixing
    /// movements.
    /// </summary>
    private const float ShellIsGone = 1;
    private const float BottleComes = 1;
    private const float CartonComes = 0.8f;
    private const float Shaken = 0.5f; // is enough
    private const float Poured = 2;
    private const float Rest = 0.5f;

    private const float JarRadius = 0.17f; // at its rim

    private static readonly Vector3 onPlate = new(0, 0, 0.09f);
    private static readonly Vector2 toTheLeft = new(-220, 0); // a swipe, in units of the screen
    private static readonly Vector3 besideCarton = new(-0.09f, 0.1f, 0.09f); // its middle, on the plate

    // ---- a plate of food

    private Routine AddIngredientStep()
    {
        // Has to come before the new plate is attached, because ParkPlate destroys all children of
        // ingredientPlateTransform but the first.
        AddIngredientReset();
        ingredientDroppingCollider.IsOn = true;
        var step = Step;
        if (MixerStores.Make(step) is not { } plate)
            yield break;
        Log.Fixed($"AddIngreidnetStep : {plate.Name}");
        BannerComponent.AddBannerComponent(step, plate.Children[0]);
        var food = plate.Add(new MixerIngredientController());
        food.Reset(ingredientDroppingCollider, Jar, ingredientDroppingPosition);
        plate.MoveUnder(ingredientPlateTransform);
        plate.Pose = Pose.None with { At = onPlate };
        ingredientPlateTransform.SlideIn();
        food.ingredientVoiceKey = Voice(step);
        var hand = Ask(Glove.Carry(plate, Opening), Voice(step));
        yield return Wait.Until(() => food.isDraggingSuccessful);

        hand.Destroy();
        ingredientDroppingCollider.IsOn = false;
        AudioManager.Play(Sfx.Ping, AudioPlayMode.Multiple);
        yield return Wait.Seconds(FallTime);
        // Gather brings the holder under the jar, so the food does not go with the plate when that
        // is destroyed below. As a direct child of the jar, the holder is also where TakeAll looks
        // for movements.
        LoadQPVMTweeners(Gather(food.selfIngredientParent), step, autoPlay: false);
        ingredientPlateTransform.SlideOut();
        // The plate may be destroyed only when it has slid out, or it would vanish in full view.
        yield return Wait.Seconds(SlideTime);
        plate.Destroy();
        yield return null;
    }

    /// <summary>The pieces stay as they have fallen, in a holder that turns about the jar's middle.</summary>
    private SceneObject Gather(SceneObject holder)
    {
        // A copy, since moving the pieces changes the holder's own list of children.
        SceneObject[] pieces = [.. holder.Children];
        foreach (var piece in pieces)
            piece.MoveUnder(Jar);
        holder.MoveUnder(Jar);
        // The pieces are out of the holder while its pose is reset, or they would be carried
        // along. With an unturned, unscaled holder at x 0.1, a piece at 0.02 within it lies at
        // 0.12 in the jar; afterwards the holder is at 0 and the piece at 0.12 within it.
        holder.Pose = Pose.None;
        foreach (var piece in pieces)
        {
            piece.MoveUnder(holder);
            piece.Get<Body>()?.IsHeld = true;
        }
        return holder;
    }

    // ---- an egg

    private Routine EggShellModelStep()
    {
        var step = Step;
        if (MixerStores.Make(step) is not { } egg)
            yield break;
        yield return null;
        egg.Tell("Reset");
        MixerStores.PutOn(Jar, egg, step);
        // Starts from the place that PutOn has just set, so PutOn must come first. The height
        // stays; only x and z move, to nearly the middle of the jar.
        egg.Add(new QPVMTweenPosition())
            .InitAutoDestroyComponent(egg.At, new(-0.0013f, egg.At.Y, 0.00831f), EggComes, 0, autoPlay: true);
        Sounds.Slide();
        yield return Wait.Seconds(EggSpeaks);
        if (Voice(step) is not "" and var voice)
            Sounds.Say(voice);
        var shell = egg.Get<EggShellModelController>()!;
        shell.eggLiquidFallingLocaiton = step.Vector("eggLiquidFallingLocaiton");
        yield return Wait.Until(() => shell.isEggAnimationFinished);

        var joint = shell.eggShellJoint;
        joint.Add(new QPVMTweenPosition()).Init(joint.At, joint.At + Vector3.UnitY, ShellLeaves, 0, autoPlay: true);
        Sounds.Slide();
        yield return Wait.Seconds(ShellIsGone);
        // The egg itself stays as a direct child of the jar and gets the step's movements, so that
        // the next mixing takes it along.
        LoadQPVMTweeners(egg, step, autoPlay: false);
    }

    // ---- bottles

    private Routine AddPowderCondimentStep()
    {
        AddCondimentReset();
        var step = Step;
        if (MixerStores.Make(step) is not { } shaker)
            yield break;
        shaker.MoveUnder(ingredientPlateTransform);
        Log.Fixed($"ingredientPlate : {shaker.Name}");
        BannerComponent.AddBannerComponent(step, shaker);
        MixerStores.PutOn(ingredientPlateTransform, shaker, step);
        var bottle = shaker.Get<CondimentV2Rotate>()!;
        CommonFunctions.Reset(
            bottle,
            condimentDroppingCollider,
            step.Vector("rotateAngles"),
            step.Number("zOffset"),
            step.Vector("effectRotation"),
            new(0, 1.5f, 0),
            Shaken
        );
        shaker.Add(new PoursInto { Middle = Opening, Radius = JarRadius });
        // Shared by the drag handler, the loop and ShowHow, so that at any time the current hand
        // is the one replaced or removed.
        SceneObject? hand = null;
        // No hand exists until the shaker has arrived, and it is destroyed once enough is poured,
        // so letting go at those times brings up nothing. Letting go at a progress of 0.4 swaps
        // the hand for a new, silent one.
        bottle.OnDragEnd += (_, _) =>
        {
            if (hand.Alive() != null && bottle.GetCurrentProgress() <= 1)
                ShowHow(speaks: false); // it has gone home too early
        };
        ingredientPlateTransform.SlideIn();
        yield return Wait.Seconds(BottleComes);

        condimentDroppingCollider.IsOn = true;
        ShowHow(speaks: true);
        var heap = Jar.Add(MixerResults.Grains(bottle.pouringParticles.From));
        // The heap grows with the pouring: a progress of 0.25 gives a quarter of the size.
        // Progress may run past 1, so it is capped, and the loop ends with a scale of exactly 1.
        for (float part = 0; part < 1; )
        {
            yield return null;
            part = Math.Min(bottle.GetCurrentProgress(), 1);
            heap.Scale = new(part);
        }
        // Only now, since the flattening starts from the scale that the loop has reached.
        MixerResults.GoesUnder(heap);
        hand.Alive()?.Destroy();
        // Enough is poured, but the child may still hold the shaker; a shaker that is gone counts
        // as released.
        yield return Wait.Until(() => bottle == null || !bottle.IsDragging);
        yield return Wait.Seconds(Rest);
        condimentDroppingCollider.IsOn = false;

        // Replaces the hand on show, if there is one, so two never stand side by side.
        void ShowHow(bool speaks)
        {
            hand.Alive()?.Destroy();
            hand = Ask(Glove.Pour(shaker, Opening), Voice(step), speaks);
        }
    }

    private Routine AddCondimentTweenStep()
    {
        AddCondimentReset();
        var step = Step;
        if (MixerStores.Make(step) is not { } carton)
            yield break;
        MixerStores.PutOn(ingredientPlateTransform, carton, step);
        var bottle = MixerStores.Open(carton, step, Poured, Voice(step));
        ingredientPlateTransform.SlideIn();
        yield return Wait.Seconds(CartonComes);

        condimentDroppingCollider.IsOn = true;
        // The result is put into the jar before the swipe, with its movements at rest, so they can
        // start together with the pouring.
        var (result, begin) = MixerStores.BeginPoured(step, Jar);
        var hand = Ask(Glove.Swipe(ingredientPlateTransform, toTheLeft, besideCarton), Voice(step));
        yield return Wait.Until(() => bottle.isTweenStarted);

        hand.Destroy();
        if (Voice(step) is not "" and var voice)
            Sounds.Say(voice);
        foreach (var tween in begin)
            tween.Play();
        yield return Wait.Until(() => bottle.isTweenFinished);

        // Takes the pouring movements off and adds those of the node's "End". If they stayed,
        // TakeAll would collect them and the pouring would play again during the mixing.
        MixerStores.EndPoured(result, step);
        yield return Wait.Seconds(Rest);
        condimentDroppingCollider.IsOn = false;
    }

    // ---- bags and cups

    private Routine AddIngredientAnimationStep()
    {
        AddIngredientReset();
        var step = Step;
        if (MixerStores.Make(step) is not { } bag)
            yield break;
        // Shown again at the end of the step, for other bags as well, where it makes no
        // difference.
        if (bag.Name.Contains(Flour))
            BannerComponent.ShowBanner(false);
        MixerStores.PutOn(ingredientPlateTransform, bag, step);
        var model = bag.Get<MixerModelAnimationController>()!;
        ingredientPlateTransform.SlideIn();
        yield return Wait.Seconds(SlideTime);
        // The model gets its pouring movements before it may be dragged, as dragging can set the
        // animation off.
        if (step.Element("Begin") is { } begin)
            foreach (var tween in MixerStores.FromHere(bag, begin))
                model.AddToPourTweenList(tween);
        yield return null;

        model.draggable = true;
        yield return Wait.Until(() => model.hasAnimationStarted);
        if (Voice(step) is not "" and var voice)
            Sounds.Say(voice);
        yield return Wait.Seconds(Rest);
        if (step.Element("Result") is { } node && MixerStores.Make(node) is { } result)
        {
            // Not into the jar yet: TakeAll moves it there when the next mixing begins.
            result.MoveUnder(resultParentTransform);
            // Waits until the result has grown, so the pouring effect is not switched off too
            // soon.
            yield return Run(Appear(result, node));
        }

        model.SwitchEffect(false);
        model.EndAnimation();
        bag.At = default;
        ingredientPlateTransform.SlideOut();
        yield return Wait.Seconds(SlideTime);
        bag.Destroy();
        BannerComponent.ShowBanner();
    }

    /// <summary>It grows while the bag pours, then it is ready to be mixed.</summary>
    private static Routine Appear(SceneObject result, XElement node)
    {
        if (node.Element("Begin") is { } begin)
        {
            float time = 0;
            // Waits for the movement that ends last: 1 second after a delay of 0.5 outlasts 1.2
            // seconds without delay, so the time is 1.5.
            foreach (var tween in CommonFunctions.AddBasicQPVMTweeners(result, begin, autoStart: true))
                time = Math.Max(time, tween.duration + tween.startDelay);
            yield return Wait.Seconds(time);
            // Removes the growing movements one per frame until none is found, or the mixing would
            // run them again beside those of "End".
            while (result.Get<QPVMTweenBase>() is { } tween)
            {
                tween.DestroyNow();
                yield return null;
            }
        }
        if (node.Element("End") is not { } end)
            yield break;
        if (end.Element(nameof(QPVMTweenScale)) != null)
            Log.Info("adding tween scale at end");
        // Called after the growth, because the movements start from the present place, size and
        // turn. The list it returns is not needed, as TakeAll finds the movements on the object.
        MixerStores.FromHere(result, end);
    }
}
