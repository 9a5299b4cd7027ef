using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Pouring;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Egg;

namespace Kitchen.Stages.Mixer;

/// <summary>The jar is filled.</summary>
public sealed partial class MixerSubController
{
    private const float Look = 0.5f; // seconds from one look at a drag or a pour to the next
    private static readonly Vector3 aboveJar = new(0, 0.125f, 0);

    private Routine AddIngredientStep()
    {
        AddCondimentReset();
        var step = Step;
        if (MixerStores.Make(step) is not { } plate)
            yield break;
        ingredientPlate = plate;
        plate.MoveUnder(ingredientParent);
        plate.Pose = Pose.None;
        Slide.Play();
        yield return Wait.Seconds(0.8f);

        var jar = containerParent.Get<Collider>()!;
        var holder = plate["IngredientParent"];
        List<SceneObject> pieces = [];
        var drag = plate.Add(new DragIngredient());
        drag.Reset(plate.Get<Collider>()!, jar, holder, containerParent, aboveJar, 0.8f, Camera, Taken, Dropped);
        while (!drag.isDraggingFinished)
            yield return Wait.Seconds(Look);

        foreach (var piece in containerParent.Children)
            piece.Get<Body>()?.IsHeld = false;
        Slide.PlayReverse();
        yield return Wait.Seconds(1);
        holder.MoveUnder(containerParent);
        holder.Pose = Pose.None;
        foreach (var piece in pieces)
        {
            piece.MoveUnder(holder);
            piece.Get<Body>()?.IsHeld = true; // or it would fall out of the whirl
        }
        CommonFunctions.AddBasicQPVMTweeners(holder, step, autoStart: false);
        plate.Destroy();

        void Taken()
        {
            jar.IsOn = true;
            foreach (var piece in holder.Children)
                piece.Get<Body>()?.IsHeld = true;
        }

        void Dropped()
        {
            jar.IsOn = false;
            holder.WorldAt = containerParent.Parent!["DroppingPoint"].WorldAt;
            while (holder.Children is [var piece, ..])
            {
                piece.Get<Body>()?.IsHeld = false;
                pieces.Add(piece);
                piece.MoveUnder(containerParent);
            }
            holder.At = default;
        }
    }

    /// <summary>Today's procedures only keep a place for it.</summary>
    private Routine AddLiquidIngredientStep()
    {
        var step = Step;
        if (!step.Has("prefab"))
            yield break;
        AddCondimentReset();
        if (MixerStores.Make(step) is not { } jug)
            yield break;
        ingredientPlate = jug;
        jug.MoveUnder(ingredientParent);
        jug.Pose = Pose.None;
        Slide.Play();
        yield return Wait.Seconds(1);

        List<QPVMTweenBase> tweens = [];
        foreach (var node in step.Numbered("Result"))
        {
            if (Templates.Create($"{MixerStores.Folder}/{node.Text("prefab")}") is not { } liquid)
                continue;
            MixerStores.PutOn(containerParent, liquid, node);
            tweens.AddRange(CommonFunctions.AddBasicQPVMTweeners(liquid, node, autoStart: false));
        }
        var pour = jug.Add(new PourIngredient());
        pour.Reset(
            Camera,
            jug.Get<Collider>()!,
            0.5f,
            2,
            PouringDirection.Left,
            () => tweens.ForEach(one => one.Play()),
            null
        );
        while (!pour.hasFinishedPouring)
            yield return Wait.Seconds(Look);

        Slide.PlayReverse();
        yield return Wait.Seconds(1);
        foreach (var tween in tweens)
            if (tween is QPVMTweenRotation)
                tween.Destroy();
            else
                TurnRound(tween);
        jug.Destroy();
    }

    /// <summary>What came goes back the same way while it is mixed.</summary>
    private static void TurnRound(QPVMTweenBase tween) =>
        (tween.fromValue, tween.toValue) = (tween.toValue, tween.fromValue);

    private Routine AddIngredientAnimationStep()
    {
        AddCondimentReset();
        var step = Step;
        if (MixerStores.Make(step) is not { } bag)
            yield break;
        MixerStores.PutOn(ingredientParent, bag, step);
        var model = bag.Get<MixerModelAnimationController>()!;
        model.draggable = true; // our bags wait until somebody lets them
        Slide.Play();
        yield return Wait.Seconds(0.5f);
        if (step.Element("Begin") is { } begin)
            foreach (var tween in MixerStores.FromHere(bag, begin))
                model.AddToPourTweenList(tween);
        yield return Wait.Until(() => model.hasAnimationStarted);

        yield return Wait.Seconds(0.5f);
        if (step.Element("Result") is { } node && MixerStores.Make(node) is { } result)
        {
            result.MoveUnder(containerParent);
            float time = 0;
            if (node.Element("Begin") is { } first)
                foreach (var tween in CommonFunctions.AddBasicQPVMTweeners(result, first, autoStart: true))
                    time = Math.Max(time, tween.duration + tween.startDelay);
            yield return Wait.Seconds(time);
            MixerStores.Still(result); // two movements of one kind would quarrel
            if (node.Element("End") is { } last)
                MixerStores.FromHere(result, last);
        }
        model.SwitchEffect(false);
        model.EndAnimation();
        bag.At = default;
        Slide.PlayReverse();
        yield return Wait.Seconds(0.5f);
        bag.Destroy();
    }

    private Routine AddCondimentTweenStep()
    {
        AddCondimentReset();
        var step = Step;
        if (MixerStores.Make(step) is not { } carton)
            yield break;
        ingredientPlate = carton;
        MixerStores.PutOn(ingredientParent, carton, step);
        var bottle = MixerStores.Open(carton, step, seconds: 2, step.Text("sound"));
        Slide.Play();
        yield return Wait.Seconds(0.8f);

        condimentDroppingCollider.IsOn = true;
        var (result, begin) = MixerStores.BeginPoured(step, containerParent);
        yield return Wait.Until(() => bottle.isTweenStarted);
        foreach (var tween in begin)
            tween.Play();
        yield return Wait.Until(() => bottle.isTweenFinished);
        MixerStores.EndPoured(result, step);
        yield return Wait.Seconds(0.5f);
        condimentDroppingCollider.IsOn = false;
    }

    private Routine AddPowderCondimentStep()
    {
        AddCondimentReset();
        var step = Step;
        if (MixerStores.Make(step) is not { } shaker)
            yield break;
        ingredientPlate = shaker;
        MixerStores.PutOn(ingredientParent, shaker, step);
        var bottle = shaker.Get<CondimentV2Rotate>()!;
        var (angles, turn) = (step.Vector("rotateAngles"), step.Vector("effectRotation"));
        var target = condimentDroppingCollider;
        CommonFunctions.Reset(bottle, target, angles, step.Number("zOffset"), turn, new(0, 1.5f, 0), 0.5f);
        Slide.Play();
        yield return Wait.Seconds(1);

        target.IsOn = true;
        var (result, begin) = MixerStores.BeginPoured(step, containerParent);
        while (bottle.GetCurrentProgress() < 1)
        {
            foreach (var tween in begin)
                tween.SetToPercentagePoint(bottle.GetCurrentProgress());
            yield return null;
        }
        yield return Wait.Until(() => !bottle.IsDragging);
        MixerStores.EndPoured(result, step);
        yield return Wait.Seconds(0.5f);
        target.IsOn = false;
        shaker.Destroy();
    }

    private Routine EggShellModelStep()
    {
        var step = Step;
        if (MixerStores.Make(step) is not { } egg)
            yield break;
        yield return null;
        egg.Tell("Reset");
        MixerStores.PutOn(containerParent, egg, step);
        egg.Add(new QPVMTweenPosition())
            .InitAutoDestroyComponent(egg.At, new(-0.0013f, egg.At.Y, 0.00831f), 0.5f, 0, autoPlay: true);
        var shell = egg.Get<EggShellModelController>()!;
        yield return Wait.Until(() => shell.isEggAnimationFinished);
        var joint = shell.eggShellJoint;
        joint.Add(new QPVMTweenPosition()).Init(joint.At, joint.At + Vector3.UnitY, 0.5f, 0, autoPlay: true);
        yield return Wait.Seconds(1);
        CommonFunctions.AddBasicQPVMTweeners(egg, step, autoStart: false);
    }
}
