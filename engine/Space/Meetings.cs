using Jitter2.Dynamics;

namespace Engine;

/// <summary>Who has come to touch whom, for those who listen.</summary>
internal sealed class Meetings
{
    private readonly ColliderList colliders;
    private readonly Action<Arbiter> begun;
    private HashSet<(Collider, Collider)> before = [],
        now = [];
    private readonly List<(Collider, Collider)> news = [];

    public Meetings(ColliderList colliders) => (this.colliders, begun) = (colliders, Add);

    /// <summary>It may touch and bounce off within one step.</summary>
    public Solid Watch(Solid solid)
    {
        solid.Inner.BeginCollide += begun;
        return solid;
    }

    /// <summary>After a step.</summary>
    public void Tell()
    {
        foreach (var one in colliders.All)
        {
            if (!IsHeard(one))
                continue;
            if (one.Solid != null)
                foreach (var contact in one.Solid.Inner.Contacts)
                    Add(contact);
            foreach (var other in colliders.All)
                if ((one.IsZone || other.IsZone) && one.Carrier != other.Carrier && Overlap(one, other))
                    Add(one, other);
        }
        foreach (var pair in now)
            if (!before.Contains(pair))
                news.Add(pair);
        (before, now) = (now, before);
        now.Clear();

        foreach (var (a, b) in news)
        {
            Enter(a, b);
            Enter(b, a);
        }
        news.Clear();
    }

    private void Add(Arbiter contact)
    {
        if (contact.Body1.Tag is not Solid first || contact.Body2.Tag is not Solid second)
            return;
        var key = contact.Handle.Data.Key;
        if (
            first.Owner(key.Key1, key.Key2) is { } one
            && second.Owner(key.Key1, key.Key2) is { } other
            && (IsHeard(one) || IsHeard(other))
        )
            Add(one, other);
    }

    private void Add(Collider one, Collider other) => now.Add(one.Born < other.Born ? (one, other) : (other, one));

    private static bool IsHeard(Collider one) => one.IsHeard || one.Carrier is { IsHeard: true };

    private static bool Overlap(Collider one, Collider other) =>
        one.Bounds.Meets(other.Bounds) && Forms.Overlap(one, other);

    private static void Enter(Collider mine, Collider other)
    {
        if (!mine.IsDestroyed && !other.IsDestroyed)
            mine.Enter(other);
        if (mine.Carrier.Alive() is { } body && !other.IsDestroyed)
            body.Enter(other);
    }
}
