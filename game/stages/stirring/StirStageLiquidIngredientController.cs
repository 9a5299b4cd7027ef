/*
 * Pours from a bottle once a pressed finger moves to the left. Pressed keeps the starting point,
 * Dragged compares with it and calls PlayAddIngredientAnimation, which switches the colliders off
 * and runs Pour. Pour plays the movements and particles and sets hasStartedPouring and
 * isAddIngredientAnimationFinished, by which others can follow it. ResetIngredient clears both
 * flags and gathers the movements anew.
 */
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Stirring;

/// <summary>A bottle beside the bowl. A finger that goes left from it lets it pour.</summary>
public sealed class StirStageLiquidIngredientController : Component, IPressed, IDragged
{
    private const float SoundDelay = 0.5f;

    public string voiceKey { get; set; } = "";
    public required string effectSoundKey { get; init; }
    public required Collider triggerCollider { get; init; }
    public float animationTime { get; init; } = 2;
    public float pourDelay { get; init; } = 0.5f;

    public bool isAddIngredientAnimationFinished { get; private set; }
    public bool hasStartedPouring { get; private set; }

    private SceneObject ingredientParent = null!,
        effectParent = null!;
    private readonly List<QPVMTweenBase> containerTweeners = [],
        ingredientParentTweeners = [];
    private Vector2 pointerDownPosition;
    private bool isPointerDown;

    protected override void Created()
    {
        ingredientParent = Object[SlidingTray.Food];
        effectParent = Object["EffectParent"];
        ResetIngredient();
    }

    /// <summary>
    /// The path has to be the one that PlayAddIngredientAnimation plays, so that a bottle taken
    /// away in the middle of pouring does not go on sounding.
    /// </summary>
    protected override void Destroyed() => Sounds.FadeOut("audio/sfx/" + effectSoundKey);

    public void ResetIngredient()
    {
        hasStartedPouring = isAddIngredientAnimationFinished = false;
        Object.Angles = Vector3.Zero;
        ingredientParent.Pose = Pose.None;
        // Pour plays what these lists hold, so a movement added to the bottle later is left out
        // until the next reset.
        containerTweeners.Clear();
        containerTweeners.AddRange(Object.Components.OfType<QPVMTweenBase>());
        ingredientParentTweeners.Clear();
        ingredientParentTweeners.AddRange(ingredientParent.Components.OfType<QPVMTweenBase>());
    }

    void IPressed.Pressed(Touch touch)
    {
        // With a start at X 400, a second touch at 300 changes nothing, but one at 500 becomes the
        // new start, and a drag to 450 then pours.
        if (!isPointerDown || touch.At.X > pointerDownPosition.X) // the rightmost touch counts: any stroke to the left pours
            pointerDownPosition = touch.At;
        Sounds.Take();
        Object.Rise();
        Refusal.On(Object, -Vector2.UnitX).Begin();
        // Further touches lift the bottle and sound again, but the voice answers only the first.
        if (isPointerDown)
            return;
        isPointerDown = true;
        Sounds.Answer(voiceKey);
    }

    void IDragged.Dragged(Touch touch)
    {
        if (!isPointerDown || touch.At.X >= pointerDownPosition.X)
            return;
        // The rest of the same stroke must not start the pouring again.
        isPointerDown = false;
        Refusal.On(Object).Succeeded();
        PlayAddIngredientAnimation();
    }

    public void PlayAddIngredientAnimation()
    {
        AudioManager.Play("audio/sfx/" + effectSoundKey, AudioPlayMode.Multiple, delay: SoundDelay);
        triggerCollider.IsOn = false;
        Object.Get<Collider>()?.IsOn = false;
        if (!isAddIngredientAnimationFinished)
            Run(Pour());
    }

    private Routine Pour()
    {
        BannerComponent.ShowBanner(false);
        foreach (var movement in containerTweeners)
            movement.Play();
        foreach (var movement in ingredientParentTweeners)
            movement.Play();
        foreach (var effect in effectParent.AllBelow<Particles>())
            effect.Play();
        yield return Wait.Seconds(pourDelay);
        hasStartedPouring = true;
        // animationTime counts from the beginning of the pouring and must not be shorter than
        // pourDelay: with 2 and 0.5 the flags are set after 0.5 and 2 seconds.
        yield return Wait.Seconds(animationTime - pourDelay);
        isAddIngredientAnimationFinished = true;
        BannerComponent.ShowBanner();
    }
}
