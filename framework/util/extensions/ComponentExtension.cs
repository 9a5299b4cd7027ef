/*
 * Adds searches below an object, the copying of values between components, and delayed calls to
 * Component. The searches begin at the children, which is how the component's own object is left
 * out. Most delayed calls come down to a small routine that waits, acts and is started with Run on
 * the component; the one for a single delay in seconds uses After.
 */
using System.Reflection;

namespace Kelvo;

public static class ComponentExtension
{
    public static Element? GetRectTransform(this Component component) => component.Object.Get<Element>();

    /// <summary>The first one below, its own object left out.</summary>
    public static T? GetComponentOnlyInChildren<T>(this Component component, bool includeInactive = false)
        where T : class
    {
        // Asks the children in their order; the first that finds something ends the search.
        foreach (var child in component.Object.Children)
            if (child.GetBelow<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Null, not an empty list, if there is none.</summary>
    public static List<T>? GetComponentsOnlyInChildren<T>(this Component component, bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        // All children add to the same list.
        foreach (var child in component.Object.Children)
            child.AllBelow(found, includeInactive);
        return found.Count > 0 ? found : null;
    }

    /// <summary>Takes over all values of another component of the same class, else null.</summary>
    public static T? GetCopyOf<T>(this T component, T other)
        where T : Component
    {
        // With nothing to copy from, the component comes back as it is; null is the answer only to
        // different classes.
        if (component == null || other == null)
            return component;
        // Compares the classes at run time, not T, so two different subclasses of T don't match.
        if (component.GetType() != other.GetType())
            return null;
        const BindingFlags All = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (var property in component.GetType().GetProperties(All).Where(IsItsOwn).Where(one => one.CanWrite))
            try
            {
                property.SetValue(component, property.GetValue(other));
            }
            catch (Exception) { } // what can't be read or written stays
        // Comes after the properties, so the fields end up equal even where a setter changed them.
        // References are taken over as they are, so both components then share the objects behind
        // them.
        foreach (var field in component.GetType().GetFields(All).Where(IsItsOwn))
            field.SetValue(component, field.GetValue(other));
        return component;

        // Leaves out what Component or a class above it declares, so that only members of the
        // classes derived from it are copied.
        static bool IsItsOwn(MemberInfo member) => !member.DeclaringType!.IsAssignableFrom(typeof(Component));
    }
}

/// <summary>Delayed calls that end with their component.</summary>
public static class MonoBehaviourExtension
{
    /// <summary>
    /// Without an action nothing is started and there is no Running to stop.
    /// </summary>
    public static Running? InvokeWaitForSeconds(this Component component, Action? action, float time) =>
        action == null ? null : component.After(time, action);

    public static Running? InvokeRepeatingWaitForSeconds(
        this Component component,
        Action? action,
        float time,
        int count = 268435455
    )
    {
        return action == null ? null : component.Run(Repeat());

        Routine Repeat()
        {
            // Waits before each call, the first included: with a count of 3 the action runs after
            // one, two and three waits. A count of 0 runs nothing.
            for (int i = 0; i != count; i++)
            {
                yield return Wait.Seconds(time);
                action();
            }
        }
    }

    public static void InvokeWaitForEndOfFrame(this Component component, Action? action) =>
        component.InvokeWaitForYieldInstruction(action, Wait.EndOfFrame);

    public static void InvokeWaitForFixedUpdate(this Component component, Action? action) =>
        component.InvokeWaitForYieldInstruction(action, Wait.FixedStep);

    /// <summary>
    /// The lambda drops the object waited for. It also takes care of a null action, for which the
    /// wait still runs.
    /// </summary>
    public static void InvokeWaitForYieldInstruction(this Component component, Action? action, Wait yieldInstruction) =>
        component.InvokeWaitForYieldInstruction<Wait>(_ => action?.Invoke(), yieldInstruction);

    /// <summary>`action` gets what was waited for.</summary>
    public static void InvokeWaitForYieldInstruction<T>(
        this Component component,
        Action<T?>? action,
        Wait yieldInstruction
    )
        where T : Wait
    {
        component.Run(WaitFirst());

        Routine WaitFirst()
        {
            yield return yieldInstruction;
            // Gives null if the wait is not a T.
            action?.Invoke(yieldInstruction as T);
        }
    }

    public static SceneObject InstantiateAndSetParent(
        this Component _,
        SceneObject template,
        SceneObject? parent,
        Vector3 localPosition,
        bool resetRotationAndScale = false,
        bool setSameLayer = false
    )
    {
        var copy = template.Copy(parent);
        // Without a parent the copy is returned as it came, and neither the position nor the two
        // switches are used.
        if (parent == null)
            return copy;
        // Both ways set the position; they differ in whether rotation and scale start from
        // Pose.None or stay those of the copy.
        copy.Pose = resetRotationAndScale
            ? Pose.None with
            {
                At = localPosition,
            }
            : copy.Pose with
            {
                At = localPosition,
            };
        if (setSameLayer)
            copy.Layer = parent.Layer;
        return copy;
    }
}
