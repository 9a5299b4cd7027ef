/*
 * Extension methods that change one part of a SceneObject's placement or work on the objects
 * directly or deeply below it. The setters read a whole vector, replace one component in a copy
 * and write it back, because the property hands over all three together. Those with Local in their
 * name use At, Angles or Scale, the others WorldAt. The rest walk Children or Parent, and nothing
 * is kept between calls.
 */
namespace Kelvo;

/// <summary>Places, names and children of objects.</summary>
public static class TransformExtension
{
    public static void SetX(this SceneObject thing, float x) => thing.WorldAt = thing.WorldAt with { X = x };

    public static void SetY(this SceneObject thing, float y) => thing.WorldAt = thing.WorldAt with { Y = y };

    public static void SetZ(this SceneObject thing, float z) => thing.WorldAt = thing.WorldAt with { Z = z };

    /// <summary>
    /// X and Y come from position, its Z is dropped: with (1, 2, 3) and a thing at world Z 9 the
    /// result is (1, 2, 9).
    /// </summary>
    public static void SetXY(this SceneObject thing, Vector3 position) =>
        thing.WorldAt = position with { Z = thing.WorldAt.Z };

    public static void SetXZ(this SceneObject thing, Vector3 position) =>
        thing.WorldAt = position with { Y = thing.WorldAt.Y };

    public static void SetLocalX(this SceneObject thing, float x) => thing.At = thing.At with { X = x };

    public static void SetLocalY(this SceneObject thing, float y) => thing.At = thing.At with { Y = y };

    public static void SetLocalZ(this SceneObject thing, float z) => thing.At = thing.At with { Z = z };

    public static void SetLocalAngleX(this SceneObject thing, float x) => thing.Angles = thing.Angles with { X = x };

    public static void SetLocalAngleY(this SceneObject thing, float y) => thing.Angles = thing.Angles with { Y = y };

    public static void SetLocalAngleZ(this SceneObject thing, float z) => thing.Angles = thing.Angles with { Z = z };

    public static void SetLocalScaleX(this SceneObject thing, float x) => thing.Scale = thing.Scale with { X = x };

    public static void SetLocalScaleY(this SceneObject thing, float y) => thing.Scale = thing.Scale with { Y = y };

    public static void SetLocalScaleZ(this SceneObject thing, float z) => thing.Scale = thing.Scale with { Z = z };

    /// <summary>
    /// Counts direct children by their own IsOn; neither deeper objects nor the state of the parent
    /// matter.
    /// </summary>
    public static int GetActiveChildCount(this SceneObject thing) => thing.Children.Count(child => child.IsOn);

    /// <summary>
    /// Climbs by recursion to the object without a parent, whose bare name begins the path. C below
    /// B below A gives "A/B/C", with no slash in front.
    /// </summary>
    public static string GetPath(this SceneObject thing) =>
        thing.Parent == null ? thing.Name : $"{thing.Parent.GetPath()}/{thing.Name}";

    public static int IndexInParent(this SceneObject thing) => thing.Parent == null ? -1 : thing.Index;

    public static void SetActiveInChildren(this SceneObject thing, bool value)
    {
        // Works on a copy, so whatever reacts to the switch may add or remove children without
        // upsetting the loop.
        foreach (var child in thing.Children.ToArray())
            child.IsOn = value;
    }

    /// <summary>Whether all below have the same names in the same order.</summary>
    public static bool EqualsInHierarchy(this SceneObject thing, SceneObject other) =>
        thing.Children.Count == other.Children.Count
        && thing
            .Children.Zip(other.Children)
            .All(pair => pair.First.Name == pair.Second.Name && pair.First.EqualsInHierarchy(pair.Second));

    public static void DestroyChildren(this SceneObject thing)
    {
        foreach (var child in thing.Children)
            child.Destroy();
    }

    /// <summary>All below it; its own layer stays.</summary>
    public static void SetChildrenLayer(this SceneObject thing, int layer)
    {
        foreach (var child in thing.Children)
            child.SetLayer(layer, below: true);
    }

    /// <summary>
    /// Walks from the last place down; a place that has been filled isn't drawn for again. With
    /// fewer than two children nothing happens.
    /// </summary>
    public static void Shuffle(this SceneObject itemContainer)
    {
        for (int n = itemContainer.Children.Count - 1; n > 0; n--)
        {
            int i = Chance.Whole(n + 1);
            // Both children are looked up before either is moved, since the first move can change
            // what stands at i and n.
            SceneObject a = itemContainer.Children[i],
                b = itemContainer.Children[n];
            // If moving a child lets the others close up, P Q R S with i = 1 and n = 3 becomes P R
            // S Q here and P S R Q after the next line: a plain swap.
            a.Index = n;
            b.Index = i;
        }
    }

    /// <summary>
    /// Takes at most one component from each direct child; a child without a T leaves no gap or
    /// null in the list.
    /// </summary>
    public static List<T> GetComponentsInFirstHierarchyChildren<T>(this SceneObject thing, bool includeInactive = true)
        where T : class =>
        [.. thing.Children.Where(child => includeInactive || child.IsOn).Select(child => child.Get<T>()).OfType<T>()];

    /// <summary>
    /// The name compared is that of the object holding the component. The first match in the order
    /// of AllBelow wins, and null means there was none.
    /// </summary>
    public static T? GetComponentInChildrenWithName<T>(this SceneObject thing, string name)
        where T : Component => thing.AllBelow<T>().Find(one => one.Object.Name == name);
}
