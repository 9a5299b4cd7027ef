using System.Xml.Linq;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Pouring;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Stirring;

/// <summary>What pours itself once it has been slid towards the bowl.</summary>
public sealed partial class StirStageSubMainController
{
    // seconds
    private const float BagComes = 0.5f;
    private const float BagTips = 0.5f;
    private const float BagLeaves = 0.5f;
    private const float BottleComes = 0.5f;
    private const float LiquidFalls = 0.3f;
    private const float BannerWaits = 1;

    // for the hand: its way in units of the screen, and where the middle of that is, so that it begins on the bottle
    private static readonly Vector2 toTheBowl = new(-230, 0);
    private static readonly Vector3 fromTheBottle = new(0.1f, 0, 0);

    private Routine AddIngredientAnimationStep()
    {
        AddIngredientReset();
        if (
            Load($"{resourcesDirPath}/{Step.Text("prefab")}", ingredientParent) is not { } model
            || model.Get<MixerModelAnimationController>() is not { } pouring
        )
            yield break;
        Put(model, Step);
        pouring.voiceKey = Step.Text("sound");
        ingredientParent.SlideIn();
        yield return Wait.Seconds(BagComes);

        if (Step.Element("Begin") is { } begin)
        {
            AddPourMovement<QPVMTweenPosition>(pouring, begin, model.At);
            AddPourMovement<QPVMTweenScale>(pouring, begin, model.Scale);
            AddPourMovement<QPVMTweenRotation>(pouring, begin, model.Angles);
        }
        yield return null;
        pouring.draggable = true;
        while (!pouring.hasAnimationStarted)
            yield return null;
        yield return Wait.Seconds(BagTips);

        if (
            Step.Element("Result") is { } described
            && Load($"{resourcesDirPath}/Result/{described.Text("prefab")}", containerIngredientParent) is { } result
        )
        {
            Put(result, described);
            float longest = 0;
            if (described.Element("Begin") is { } appears)
                foreach (
                    var movement in CommonFunctions.AddBasicQPVMTweenersAutoDestroyComponent(result, appears, true)
                )
                    longest = Math.Max(longest, movement.startDelay + movement.duration);
            yield return Wait.Seconds(longest);
        }
        pouring.SwitchEffect(false);
        pouring.EndAnimation();
        model.At = Vector3.Zero;
        model.MoveUnder(null);
        model.Add<QPVMTweenPosition>().Init(model.At, model.At + Vector3.UnitY, BagLeaves, delay: 0, autoPlay: true);
        ingredientParent.SlideOut();
        yield return Wait.Seconds(BagLeaves);
        model.Destroy();
        BannerComponent.ShowBanner();
    }

    /// <summary>From how it stands now to what the element says; it plays when the pouring begins.</summary>
    private static void AddPourMovement<T>(MixerModelAnimationController pouring, XElement begin, Vector3 now)
        where T : QPVMTweenBase, new()
    {
        if (begin.Element(typeof(T).Name) is { } way)
            pouring.AddToPourTweenList(
                pouring
                    .Object.Add<T>()
                    .InitAutoDestroyComponent(now, way.Vector("to"), way.Number("time"), way.Number("delay"))
            );
    }

    private Routine AddLiquidIngredientStep()
    {
        AddIngredientReset();
        if (
            Load(Step.Text("prefab"), ingredientParent) is not { } bottle
            || bottle.Get<StirStageLiquidIngredientController>() is not { } pouring
        )
            yield break;
        currentIngredientPlate = bottle;
        Put(bottle, Step);
        foreach (var part in bottle[SlidingTray.Food].Children)
        {
            part.Get<Body>()?.IsHeld = true;
            part.Get<Collider>()?.IsOn = false;
        }
        ingredientParent.SlideIn();
        pouring.voiceKey = Step.Text("sound");
        yield return Wait.Seconds(BottleComes);

        var prompt = Ask(bottle, Glove.Swipe(bottle, toTheBowl, fromTheBottle), pouring.voiceKey);
        while (!pouring.hasStartedPouring)
            yield return null;
        prompt.Destroy();
        yield return Wait.Seconds(LiquidFalls);
        foreach (var described in Step.Numbered("Effect"))
            ShowLiquid(described);
        while (!pouring.isAddIngredientAnimationFinished)
            yield return null;
        ingredientParent.SlideOut();
        bottle.Destroy();
        Tweens.Call(BannerWaits, () => BannerComponent.ShowBanner(), this);
    }

    private void ShowLiquid(XElement described)
    {
        if (Load(described.Text("prefab"), containerIngredientParent) is not { } liquid)
            return;
        (liquid.Angles, liquid.Scale) = (described.Vector("localRotation"), described.Vector("localScale"));
        Move(liquid, described);
    }
}
