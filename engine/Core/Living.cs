namespace Engine;

/// <summary>What can be destroyed: from then on it equals null. `?.`, `??` and `is null` can't know that, so ask <see cref="LivingExtensions.Alive{T}"/> first.</summary>
public abstract class Living
{
    public bool IsDestroyed { get; private protected set; }

    /// <summary>It goes at the end of the frame. Until then it is still there, but begins nothing; an object is no longer drawn.</summary>
    internal bool IsLeaving { get; set; }

    public static bool operator ==(Living? a, Living? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDestroyed : b is null && a.IsDestroyed);

    public static bool operator !=(Living? a, Living? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}

public static class LivingExtensions
{
    /// <summary>For `?.` and `??`: a true null once the thing is destroyed, as in `bell.Alive()?.Ring()`.</summary>
    public static T? Alive<T>(this T? thing)
        where T : Living => thing is null || thing.IsDestroyed ? null : thing;
}
