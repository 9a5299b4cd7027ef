/*
 * Passes one call on to each animator of a list, so that a group can be driven like a single one.
 * The overloads that take a name do the work through Each; those that take a number turn it into a
 * name with Animator.NameOf and call the overload for names. A change in behaviour therefore
 * belongs in the overload for names, and the other follows.
 */
namespace Kelvo;

/// <summary>The same for many animators, by name or by <see cref="Animator.Number"/>.</summary>
public static class AnimatorExtensions
{
    public static void CrossFade(
        this IReadOnlyList<Animator> anims,
        string state,
        float transitionDuraiton,
        int layer = 0,
        float normalizedTime = 0
    ) => Each(anims, one => one.CrossFade(state, transitionDuraiton, layer, normalizedTime));

    /// <summary>
    /// Differs from CrossFade only in the method called on each animator, CrossFadeSeconds, which
    /// gets the same four values in the same order.
    /// </summary>
    public static void CrossFadeInFixedTime(
        this IReadOnlyList<Animator> anims,
        string state,
        float transitionDuration,
        int layer = 0,
        float normalizedTime = 0
    ) => Each(anims, one => one.CrossFadeSeconds(state, transitionDuration, layer, normalizedTime));

    public static void Play(
        this IReadOnlyList<Animator> anims,
        string state,
        int layer = 0,
        float normalizedTime = 0
    ) => Each(anims, one => one.Play(state, layer, normalizedTime));

    /// <summary>
    /// Goes to PlaySeconds, so the last value is a fixed time and not a normalized one.
    /// </summary>
    public static void PlayInFixedTime(
        this IReadOnlyList<Animator> anims,
        string state,
        int layer = 0,
        float fixedTime = 0
    ) => Each(anims, one => one.PlaySeconds(state, layer, fixedTime));

    public static void SetTrigger(this IReadOnlyList<Animator> anims, string name) =>
        Each(anims, one => one.Trigger(name));

    /// <summary>
    /// Takes back a trigger by way of Forget, the counterpart of Trigger in SetTrigger.
    /// </summary>
    public static void ResetTrigger(this IReadOnlyList<Animator> anims, string name) =>
        Each(anims, one => one.Forget(name));

    /// <summary>
    /// This and the next two all end in Set; the type of `value` picks the overload there, so it
    /// must stay bool, float or int.
    /// </summary>
    public static void SetBool(this IReadOnlyList<Animator> anims, string name, bool value) =>
        Each(anims, one => one.Set(name, value));

    public static void SetFloat(this IReadOnlyList<Animator> anims, string name, float value) =>
        Each(anims, one => one.Set(name, value));

    public static void SetInteger(this IReadOnlyList<Animator> anims, string name, int value) =>
        Each(anims, one => one.Set(name, value));

    /// <summary>
    /// The name is looked up once for the whole list, before the loop, and so even when the list is
    /// empty.
    /// </summary>
    public static void CrossFade(
        this IReadOnlyList<Animator> anims,
        int state,
        float transitionDuraiton,
        int layer = 0,
        float normalizedTime = 0
    ) => anims.CrossFade(Animator.NameOf(state), transitionDuraiton, layer, normalizedTime);

    public static void CrossFadeInFixedTime(
        this IReadOnlyList<Animator> anims,
        int state,
        float transitionDuration,
        int layer = 0,
        float normalizedTime = 0
    ) => anims.CrossFadeInFixedTime(Animator.NameOf(state), transitionDuration, layer, normalizedTime);

    public static void Play(this IReadOnlyList<Animator> anims, int state, int layer = 0, float normalizedTime = 0) =>
        anims.Play(Animator.NameOf(state), layer, normalizedTime);

    public static void PlayInFixedTime(
        this IReadOnlyList<Animator> anims,
        int state,
        int layer = 0,
        float fixedTime = 0
    ) => anims.PlayInFixedTime(Animator.NameOf(state), layer, fixedTime);

    /// <summary>
    /// NameOf gives a string, so this reaches the overload for names and doesn't call itself.
    /// </summary>
    public static void SetTrigger(this IReadOnlyList<Animator> anims, int id) => anims.SetTrigger(Animator.NameOf(id));

    public static void ResetTrigger(this IReadOnlyList<Animator> anims, int id) =>
        anims.ResetTrigger(Animator.NameOf(id));

    public static void SetBool(this IReadOnlyList<Animator> anims, int id, bool value) =>
        anims.SetBool(Animator.NameOf(id), value);

    public static void SetFloat(this IReadOnlyList<Animator> anims, int id, float value) =>
        anims.SetFloat(Animator.NameOf(id), value);

    public static void SetInteger(this IReadOnlyList<Animator> anims, int id, int value) =>
        anims.SetInteger(Animator.NameOf(id), value);

    /// <summary>
    /// Goes in the order of the list and does nothing for an empty one. If the action throws for
    /// one animator, those after it are left out.
    /// </summary>
    private static void Each(IReadOnlyList<Animator> anims, Action<Animator> action)
    {
        foreach (var one in anims)
            action(one);
    }
}
