using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>What procedures and the screen ask for by name, and which craft does it.</summary>
public sealed partial class CuttingBoardSubController
{
    // ---- food comes, waits aside, comes back

    public Vector3 currentIngredientWorldPosition { get; private set; }

    public Routine LoadIngredientStep() => The<Landing>().LetFall();

    public Routine LoadPlateStep() => The<PlateOfFood>().LetChoose();

    public void LoadResultingIngredientDish(string ingredientName) => The<BoardBowl>().LoadResult(ingredientName);

    public Routine DuplicateCurrentIngredientToCacheStep() => The<LayingAside>().Duplicate();

    public Routine CacheFirstStep() => The<LayingAside>().CacheFirst();

    public Routine CacheLastStep() => The<LayingAside>().CacheLast();

    public Routine RetrieveCachedIngredient() => The<LayingAside>().Retrieve();

    public Routine CalculateCurrentIngredientWorldPosition()
    {
        var sum = Vector3.Zero;
        foreach (var piece in ingredientComponentParent.Children)
            sum += piece.WorldAt;
        currentIngredientWorldPosition = sum / Math.Max(ingredientComponentParent.Children.Count, 1);
        yield return null;
    }

    public Routine WaitStep()
    {
        yield return Wait.Seconds(Step.Number("time"));
    }

    public Routine RotateStep()
    {
        yield return null;
        var angles = Step.Vector("localRotation");
        foreach (var piece in ingredientComponentParent.Children)
            piece.Angles = angles;
    }

    // ---- it is cut

    public Routine ChopStep() => The<Slicing>().ByTaps();

    public Routine ChopCutStep() => The<Slicing>().BySwipes();

    public void ChopIngredient() => The<Slicing>().ChopIngredient();

    public Routine RandomChopStep() => The<Dicing>().Dice();

    public Routine CutLineStep() => The<LineCutting>().CutAlongLine();

    public void CutIngredient(Vector2 start, Vector2 end, bool kinetic, bool move) =>
        The<LineCutting>().CutIngredient(start, end, kinetic, move);

    public Routine FalseCutStep() => The<ReadySlices>().TakeOff();

    public bool CutLineValidationCheck(Vector2 targetTip, Vector2 targetEnd, Vector2 actualTip, Vector2 actualEnd) =>
        Swiping.Follows(targetTip, targetEnd, actualTip, actualEnd);

    /// <summary>From now on cuts show another part of the food's inside, if the step says so.</summary>
    public void ChangeUVMap()
    {
        if (Step.Element("CapRegion") is { } region && currentIngredient.Alive()?.Get<CapRegion>() is { } inside)
            (inside.Start, inside.Size) = (region.Pair("start"), region.Pair("size"));
    }

    /// <summary>Around all pieces, in the world.</summary>
    public Bounds GetIngredientsBound()
    {
        Bounds? all = null;
        foreach (var piece in ingredientComponentParent.Children)
            if (piece.Around is { } one)
                all = all?.With(one) ?? one;
        return all ?? default;
    }

    public Routine CutSideStep() => The<SideSlicing>().Slice();

    public void CutMeat(SlideInputReceiver finger) => The<SideSlicing>().CutMeat(finger);

    public Vector3 NextMovePos(Vector3 otherwise) => The<SideSlicing>().NextMovePos(otherwise);

    public void StartPos() => Run(The<SideSlicing>().StartPos());

    public void GenerateKaoYaoPian() => The<SideSlicing>().GenerateKaoYaoPian();

    public void GenerateMeatPian() => The<SideSlicing>().GenerateMeatPian();

    public Routine CutSanMingZhiStep() => The<Halving>().Cut();

    // ---- or handled in another way

    /// <summary>A shrimp has lost its head, then its shell, then it is done.</summary>
    public Action? OnLeftSlider { get; set; }
    public Action? OnRightSlider { get; set; }
    public Action? OnFinalSlider { get; set; }

    public Routine HandleShrimp() => The<Peeling>().Peel();

    public void Handle(SlideInputReceiver finger) => The<Peeling>().Handle(finger);

    public Routine WireBrushStep() => The<Grating>().Rub();

    public Routine ShredStep() => The<Shredding>().Shred();

    public Routine AnimationStep() => The<Acting>().LetActAndGoOn();

    public Routine AnimationControllerStep() => The<Acting>().LetAct();

    // ---- it goes into the bowl

    public Routine ResultPlateStep() => The<BoardBowl>().TakeAll();

    public Routine CacheResultPlateStep() => The<FullBowls>().Keep();

    public Routine DisplayResultPlates() => The<FullBowls>().ShowAll();

    /// <summary>Places on the screen in pixels, here and below.</summary>
    public void GrabIngredient(float x, float y) => The<Carrying>().Grab(new(x, y));

    public void DragIngredient(float x, float y) => The<Carrying>().Drag(new(x, y));

    public void DropIngredient(float x, float y) => The<Carrying>().Drop();

    public void CuttingBoardReset() => currentIngredientResultPlate = null;

    public void SwitchResultDishParent(bool state) => ingredientResultDishParent.IsOn = state;

    public void CleanUpResultIngreidnets() => CommonFunctions.DestroyAllChildren(ingredientContainerPlate);

    // ---- the bright trail behind the finger

    public void SwitchCuttingEffect(bool state) => The<SwipeTrail>().Switch(state);

    public void SetCuttingEffectPosition2(Vector2 screenPosition) => The<SwipeTrail>().Follow(screenPosition);

    public void JumpCuttingEffect(Vector2 screenPosition) => The<SwipeTrail>().Jump(screenPosition);

    // ---- what is heard

    public void PlayVoice(string voiceKey, float delay = 0) => Sounds.Say(voiceKey, delay: delay);

    /// <summary>A bare key, or a name in `Sfx`.</summary>
    public void PlaySound(string soundKey, float delay = 0) =>
        AudioManager.Play("audio/sfx/" + Sounds.BareKey(soundKey), AudioPlayMode.Multiple, delay: delay);

    public void PlayChopSound() => PlaySound(Sfx.KnifeTaps);

    /// <summary>1: a tip, an end or a long line; 2 and 3 in turns: slice after slice.</summary>
    public void PlayCutSound(int index, float delay = 0)
    {
        if (index is >= 1 and <= 3)
            PlaySound(
                index == 1 ? Sfx.KnifeCuts
                    : index == 2 ? Sfx.Chop
                    : Sfx.ChopAgain,
                delay
            );
    }
}
