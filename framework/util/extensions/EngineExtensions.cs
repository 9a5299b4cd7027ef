/*
 * Adds short forms for setting the layout of elements and the colour of pictures and labels, and
 * for copying and destroying objects. The setters replace one part of a value and write the whole
 * back. The methods for a Living accept an object or one of its components, and ObjectOf leads
 * from either to the object.
 */
namespace Kelvo;

public static class RectTransformExtension
{
    public static void CopyFrom(this Element rectTransform, Element other)
    {
        // Of the other's At only Z is taken. Anchors and pivot follow before place and size, so
        // whatever setting them does to those two is overwritten.
        rectTransform.Object.SetLocalZ(other.Object.At.Z);
        (rectTransform.AnchorLow, rectTransform.AnchorHigh, rectTransform.Pivot) = (
            other.AnchorLow,
            other.AnchorHigh,
            other.Pivot
        );
        (rectTransform.Place, rectTransform.Size, rectTransform.Object.Scale) = (
            other.Place,
            other.Size,
            other.Object.Scale
        );
    }

    /// <summary>
    /// `with` makes a changed copy, which has to be assigned back to take effect; Y stays as it
    /// was.
    /// </summary>
    public static void SetAnchoredX(this Element rectTransform, float x) =>
        rectTransform.Place = rectTransform.Place with { X = x };

    public static void SetAnchoredY(this Element rectTransform, float y) =>
        rectTransform.Place = rectTransform.Place with { Y = y };

    public static void SetWidth(this Element rectTransform, float width) =>
        rectTransform.Size = rectTransform.Size with { X = width };

    public static void SetHeight(this Element rectTransform, float height) =>
        rectTransform.Size = rectTransform.Size with { Y = height };
}

public static class GraphicExtension
{
    /// <summary>
    /// Leaving out `a` sets it to 1 and doesn't keep the present one.
    /// </summary>
    public static void SetColor(this Picture graphic, float r, float g, float b, float a = 1) =>
        graphic.Colour = new(r, g, b, a);

    public static void SetColor(this Label graphic, float r, float g, float b, float a = 1) =>
        graphic.Colour = new(r, g, b, a);
}

public static class MotraEngineObjectExtensions
{
    /// <summary>A copy that keeps the name of its template; of a component with its whole object.</summary>
    public static T DoInstantiate<T>(
        this Living _,
        T template,
        SceneObject? parent = null,
        bool worldPositionStays = false
    )
        where T : Living
    {
        // The whole object is copied even for a component, since the copy needs an object to sit
        // on.
        var original = ObjectOf(template);
        var copy = original.Copy();
        copy.Name = original.Name;
        copy.MoveUnder(parent, worldPositionStays);
        // The copied component is found by its place: if the template is third in the list of its
        // object, the third of the copy is returned. This relies on Copy keeping the order. The
        // step through Living is needed because C# allows no direct cast from these classes to T.
        return (T)
            (Living)(
                template is Component component
                    ? copy.Components[original.Components.ToList().IndexOf(component)]
                    : copy
            );
    }

    /// <summary>
    /// Of a component only the component itself goes; DestoryGameObject takes the object with it.
    /// </summary>
    public static void DoDestroy(this Living _, Living target)
    {
        if (target is SceneObject thing)
            thing.Destroy();
        else
            ((Component)target).Destroy();
    }

    public static void DoDestory(this Living any, Living target) => any.DoDestroy(target);

    /// <summary>Of a component its whole object.</summary>
    public static void DestoryGameObject(this Living target) => target.DoDestroy(ObjectOf(target));

    /// <summary>
    /// A Living that is neither an object nor a component makes the cast throw.
    /// </summary>
    private static SceneObject ObjectOf(Living thing) => thing as SceneObject ?? ((Component)thing).Object;
}
