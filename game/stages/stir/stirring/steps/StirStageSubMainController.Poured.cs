/*
 * Runs the recipe step in which a bottle is swiped towards the bowl and then empties itself.
 * AddLiquidIngredientStep reads the step's XML, slides the bottle in and goes on over many frames.
 * It learns how far the pouring has come only by reading two flags on the bottle's controller, one
 * for its start and one for its end. Between the two, ShowLiquid is called once for each numbered
 * Effect of the step.
 */
using System.Xml.Linq;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Stirring;

/// <summary>What pours itself once it has been slid towards the bowl.</summary>
public sealed partial class StirStageSubMainController
{
    private const float BottleComes = 0.5f;
    private const float LiquidFalls = 0.3f;
    private const float BannerWaits = 1;
    private static readonly Vector2 toTheBowl = new(-230, 0); // for the hand, in units of the screen

    private Routine AddLiquidIngredientStep()
    {
        AddIngredientReset();
        // Without a bottle that carries its controller the step ends here, before anything slides
        // in, and no banner follows.
        if (
            Load(Step.Text("prefab"), ingredientParent) is not { } bottle
            || bottle.Get<StirStageLiquidIngredientController>() is not { } pouring
        )
            yield break;
        currentIngredientPlate = bottle;
        Put(bottle, Step);
        foreach (var part in bottle["IngredientParent"].Children)
        {
            part.Get<Body>()?.IsHeld = true;
            part.Get<Collider>()?.IsOn = false;
        }
        SlideIn(ingredientParent);
        // Set before the prompt is made, because the prompt takes its voice from this same field.
        pouring.voiceKey = Step.Text("sound");
        yield return Wait.Seconds(BottleComes);

        var prompt = Ask(Glove.Swipe(bottle, toTheBowl), pouring.voiceKey);
        while (!pouring.hasStartedPouring)
            yield return null;
        prompt.Destroy();
        yield return Wait.Seconds(LiquidFalls);
        foreach (var described in Step.Numbered("Effect"))
            ShowLiquid(described);
        while (!pouring.isAddIngredientAnimationFinished)
            yield return null;
        SlideOut(ingredientParent);
        bottle.Destroy();
        // The routine doesn't wait for this: it is over at once, and the banner comes a second
        // later.
        Tweens.Call(BannerWaits, () => BannerComponent.ShowBanner(), this);
    }

    private void ShowLiquid(XElement described)
    {
        if (Load(described.Text("prefab"), containerIngredientParent) is not { } liquid)
            return;
        (liquid.Angles, liquid.Scale) = (described.Vector("localRotation"), described.Vector("localScale"));
        // An effect without this element stays where it was loaded; the XML then gives only its
        // angles and scale.
        if (described.Element("QPVMTweenPosition") is { } way)
            liquid
                .Add<QPVMTweenPosition>()
                .InitAutoDestroyComponent(
                    way.Vector("from"),
                    way.Vector("to"),
                    way.Number("time"),
                    way.Number("delay"),
                    autoPlay: true
                );
    }
}
