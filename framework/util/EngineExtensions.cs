/*
 * Small helpers that extend the engine's types. The animator methods hand one call to each
 * animator through Each; the element methods read a value, change one part and write it back. The
 * object methods copy or destroy scene objects, and the destroying ones meet in DoDestroy, which
 * chooses by the type of its target.
 */
namespace Kelvo;

/// <summary>The same for many animators.</summary>
public static class AnimatorExtensions
{
    public static void CrossFade(this IReadOnlyList<Animator> anims, string state, float transitionDuraiton, int layer = 0) => Each(anims, one => one.CrossFade(state, transitionDuraiton, layer));
    public static void CrossFadeInFixedTime(this IReadOnlyList<Animator> anims, string state, float transitionDuration, int layer = 0) => Each(anims, one => one.CrossFadeSeconds(state, transitionDuration, layer));
    public static void Play(this IReadOnlyList<Animator> anims, string state, int layer = 0, float normalizedTime = 0) => Each(anims, one => one.Play(state, layer, normalizedTime));
    public static void SetTrigger(this IReadOnlyList<Animator> anims, string name) => Each(anims, one => one.Trigger(name));
    public static void ResetTrigger(this IReadOnlyList<Animator> anims, string name) => Each(anims, one => one.Forget(name));
    public static void SetBool(this IReadOnlyList<Animator> anims, string name, bool value) => Each(anims, one => one.Set(name, value));
    /// <summary>
    /// The value reaches Set as a float even if the caller writes a whole number such as 1.
    /// </summary>
    public static void SetFloat(this IReadOnlyList<Animator> anims, string name, float value) => Each(anims, one => one.Set(name, value));
    public static void SetInteger(this IReadOnlyList<Animator> anims, string name, int value) => Each(anims, one => one.Set(name, value));

    /// <summary>
    /// Goes in list order. An empty list does nothing, a null one throws, and an exception from one
    /// animator keeps the call from those after it.
    /// </summary>
    private static void Each(IReadOnlyList<Animator> anims, Action<Animator> action)
    {
        foreach (var one in anims) action(one);
    }
}

public static class RectTransformExtension
{
    /// <summary>
    /// Copies layout and scale only; parent, rotation and content of the target stay as they are.
    /// </summary>
    public static void CopyFrom(this Element rectTransform, Element other)
    {
        (rectTransform.AnchorLow, rectTransform.AnchorHigh, rectTransform.Pivot) = (other.AnchorLow, other.AnchorHigh, other.Pivot);
        (rectTransform.Place, rectTransform.Size, rectTransform.Object.Scale) = (other.Place, other.Size, other.Object.Scale);
    }

    /// <summary>
    /// Changes X in a copy of Place and assigns the whole, so Y keeps its value. The next three
    /// work alike.
    /// </summary>
    public static void SetAnchoredX(this Element rectTransform, float x) => rectTransform.Place = rectTransform.Place with { X = x };
    public static void SetAnchoredY(this Element rectTransform, float y) => rectTransform.Place = rectTransform.Place with { Y = y };
    public static void SetWidth(this Element rectTransform, float width) => rectTransform.Size = rectTransform.Size with { X = width };
    public static void SetHeight(this Element rectTransform, float height) => rectTransform.Size = rectTransform.Size with { Y = height };
}

public static class GraphicExtension
{
    /// <summary>
    /// Leaving out a sets alpha to 1; it does not keep the alpha that the picture had.
    /// </summary>
    public static void SetColor(this Picture graphic, float r, float g, float b, float a = 1) => graphic.Colour = new(r, g, b, a);
}

public static class MotraEngineObjectExtensions
{
    /// <summary>A copy that keeps the name of its template.</summary>
    public static SceneObject DoInstantiate(this Living _, SceneObject template, SceneObject? parent = null, bool worldPositionStays = false)
    {
        var copy = template.Copy();
        copy.Name = template.Name;
        // Comes last, when the copy already bears its final name. With worldPositionStays left at
        // false the copy is not asked to keep its place in the world.
        copy.MoveUnder(parent, worldPositionStays);
        return copy;
    }

    /// <summary>
    /// For a component this calls the component's own Destroy; use DestoryGameObject to pass its
    /// object instead. Any other kind of Living fails at the cast, and null throws as well.
    /// </summary>
    public static void DoDestroy(this Living _, Living target)
    {
        if (target is SceneObject thing) thing.Destroy();
        else ((Component)target).Destroy();
    }

    public static void DoDestory(this Living any, Living target) => any.DoDestroy(target);

    /// <summary>Of a component its whole object.</summary>
    public static void DestoryGameObject(this Living target) => target.DoDestroy(target is Component component ? component.Object : target);
}
