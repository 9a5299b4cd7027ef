using System.Xml.Linq;
using Kelvo.GoogleBannerLimit;
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Stirring;

/// <summary>Bottles: up to three on a tray, or a single one that a swipe tips over.</summary>
public sealed partial class StirStageSubMainController
{
    // seconds
    private const float PourTime = 0.5f; // from a bottle of the tray until it is enough
    private const float SlidPourTime = 2;
    private const float SlidBottleComes = 0.8f;
    private const float LastLook = 0.5f;

    private const float AnyWay = 30; // degrees that a bottle may be turned on its tray
    private const float OpeningRadius = 0.19f;
    private const float OpeningHeight = 0.11f;
    private static readonly Vector3 flyOff = new(0, 0.5f, 0),
        flyOffHigh = new(0, 1.2f, 0);

    private Vector3 Opening => container.ToWorld(new(0, OpeningHeight, 0));

    private Routine AddCondimentsStep()
    {
        AddCondimentsReset();
        var tray = condimentContainerController;
        int number = 0;
        foreach (var condiment in Step.Numbered("Condiment"))
        {
            if (Load(condiment.Text("prefab"), tray.Object) is not { } bottle)
                continue;
            var effects = SetUpCondiment(bottle, condiment);
            if (bottle.Get<CondimentV2Base>() != null) // nobody waits for what can't be emptied
                tray.SetCondiment(number++, bottle, effects);
        }
        tray.DisplayCondimentContainer();
        yield return null;

        tray.SwitchCondimentColliders(false);
        yield return Wait.Seconds(tray.Object.Get<QPVMTweenPosition>()!.duration);
        tray.SwitchCondimentColliders(true);
        condimentCollider.IsOn = true;

        SceneObject? prompt = null,
            next = null,
            asked = null;
        CondimentV2Base? carried = null;
        while (tray.leftOverCondimnetCount > 0)
        {
            if (carried.Alive() is { IsDragging: false } back)
            {
                carried = null;
                if (back.GetCurrentProgress() <= 1)
                    next = null; // it has gone home too early: the hand shows at once how
            }
            if (tray.Next != next)
            {
                prompt?.Destroy();
                next = tray.Next;
                prompt = next == null ? null : Ask(next, HandFor(next), VoiceOf(next), speaks: next != asked);
                asked = next;
            }
            tray.GetCurrentDraggingCondiment(out var dragged, out var effects);
            if (dragged?.Get<CondimentV2Base>() is { } bottle)
            {
                carried = bottle;
                foreach (var effect in effects ?? [])
                    effect.SetToPercentagePoint(bottle.GetCurrentProgress());
            }
            yield return null;
        }
        prompt?.Destroy();
        condimentCollider.IsOn = false;
        tray.HideCondimentContainer();
        yield return Wait.Seconds(LastLook);
    }

    public void AddCondimentsReset() => condimentContainerController.ResetCondimentContainer();

    /// <summary>Keeps a thing clear of the banner, whatever the game has decided about that.</summary>
    public void AddGoogleBanner(SceneObject ingredientComponentParent, Vector3 maxOffset)
    {
        var limit =
            ingredientComponentParent.Get<LimitLateUpdate>() ?? ingredientComponentParent.Add<LimitLateUpdate>();
        (limit.ScreenX, limit.ScreenY) = (maxOffset.X, maxOffset.Y);
    }

    /// <summary>Answers how its contents show in the bowl, as far as they do.</summary>
    private QPVMTweenBase[]? SetUpCondiment(SceneObject bottle, XElement condiment)
    {
        Put(bottle, condiment);
        var turn = condiment.Vector("localRotation");
        bottle.Angles = turn with { Y = turn.Y + Chance.Real(-AnyWay, AnyWay) };
        SetUpPouring(bottle, condiment);
        if (bottle.Get<CondimentV2Base>() is { } pouring)
            (pouring.autoDestroyWhenCompleted, pouring.CanDrag) = (true, false);

        QPVMTweenBase[]? movements = null;
        if (
            condiment.Element("Effect0") is { } described
            && Load(described.Text("prefab"), containerIngredientParent) is { } effect
        )
        {
            Put(effect, described);
            movements = CommonFunctions.AddBasicQPVMTweeners(effect, described, autoStart: false);
        }
        if (condiment.Has("offset"))
            AddGoogleBanner(bottle, condiment.Vector("offset"));
        return movements;
    }

    private void SetUpPouring(SceneObject bottle, XElement condiment)
    {
        switch (condiment.Attribute("pourType")?.Value, bottle.Get<CondimentV2Base>())
        {
            case ("Rotate", CondimentV2Rotate rotating):
                CommonFunctions.Reset(
                    rotating,
                    condimentCollider,
                    condiment.Vector("rotateAngles"),
                    condiment.Number("zOffset"),
                    condiment.Vector("effectRotation"),
                    flyOff,
                    PourTime
                );
                break;
            case ("Animation", CondimentV2Animation acting):
                CommonFunctions.Reset(
                    acting,
                    condimentCollider,
                    condiment.Number("zOffset"),
                    condiment.Vector("effectRotation"),
                    flyOff,
                    PourTime
                );
                break;
            case ("Tween", CondimentTween slid):
                (slid.targetCollider, slid.zOffset) = (condimentCollider, condiment.Number("zOffset"));
                (slid.flyOffVector, slid.completeDuration) = (flyOff, PourTime);
                slid.voiceKey = VoiceOf(bottle);
                return;
            default:
                Log.Info("type is invalid");
                if (bottle.Get<CondimentV2Base>() is { } pourer && pourer.targetCollider == null)
                    pourer.targetCollider = condimentCollider; // or nobody could ever empty it
                break;
        }
        bottle.Add(new PoursInto { Middle = Opening, Radius = OpeningRadius });
    }

    private static string VoiceOf(SceneObject bottle) => bottle.Get<CondimentVoice>()?.Key ?? Lines.PutItInTheBowl;

    private SceneObject HandFor(SceneObject bottle) =>
        bottle.Get<CondimentV2Base>() is CondimentTween
            ? Glove.Swipe(bottle, toTheBowl, fromTheBottle)
            : Glove.Pour(bottle, Opening, shakes: bottle.Get<CondimentV2Base>() is { isLiquidCondiment: false });

    // ---- a single bottle

    private Routine AddCondimentTweenStep()
    {
        AddCondimentsReset();
        if (
            Load(Bottles.Folder + Step.Text("prefab"), ingredientParent) is not { } bottle
            || bottle.Get<CondimentTween>() is not { } pouring
        )
            yield break;
        Put(bottle, Step);
        CommonFunctions.AddBasicQPVMTweenersAutoDestroyComponent(bottle, Step, autoStart: false);
        pouring.Reset(
            SlideDirection.left,
            SlidPourTime,
            Step.Vector("pourParticleRotation"),
            Step.Number("pourParticleDelay"),
            flyOffHigh,
            Step.Text("sound")
        );
        var parts = bottle.Children[0].Children;
        for (int i = 0; i < parts.Count; i++)
        {
            Log.Info($"{bottle.Name} i = {i}");
            if (Step.Element($"Effect{i}") is { } place)
                (parts[i].At, parts[i].Angles) = (place.Vector("localPosition"), place.Vector("localRotation"));
        }
        ingredientParent.SlideIn();
        yield return Wait.Seconds(SlidBottleComes);

        QPVMTweenBase[] begin = [];
        SceneObject? result = null;
        if (Step.Element("Result") is { } described)
        {
            result = Load($"{resourcesDirPath}/Result/{described.Text("prefab")}", containerIngredientParent);
            if (result != null)
            {
                Put(result, described);
                if (described.Element("Begin") is { } movements)
                    begin = CommonFunctions.AddBasicQPVMTweeners(result, movements, autoStart: false);
            }
        }
        var prompt = Ask(bottle, Glove.Swipe(bottle, toTheBowl, fromTheBottle), pouring.voiceKey);
        while (!pouring.isTweenStarted)
            yield return null;
        prompt.Destroy();
        foreach (var movement in begin)
            movement.Play();
        while (!pouring.isTweenFinished)
            yield return null;
        result?.Get<QPVMTweenPosition>()?.Destroy();
        result?.Get<QPVMTweenScale>()?.Destroy();
        result?.Get<QPVMTweenRotation>()?.Destroy();
        yield return Wait.Seconds(LastLook);
    }
}

/// <summary>What is said when a bottle of the tray is asked for.</summary>
public sealed class CondimentVoice : Component
{
    public required string Key { get; init; }
}
