namespace Engine;

/// <summary>
/// For every static member whose value changes: each running game has its own. So `KitchenBell.Instance` stays a plain static
/// property, yet a fresh game in the same process finds it empty, and tests run side by side.
/// </summary>
public sealed class PerGame<T>(Func<T>? first = null)
{
    private readonly int slot = Game.NewSlot();

    public T Value
    {
        get
        {
            ref object? place = ref Game.Current.Slot(slot);
            if (place is Box box)
                return box.Value;
            Interlocked.CompareExchange(ref place, new Box { Value = first == null ? default! : first() }, null);
            return ((Box)place).Value;
        }
        set
        {
            ref object? place = ref Game.Current.Slot(slot);
            if (place == null)
                Interlocked.CompareExchange(ref place, new Box(), null);
            ((Box)place).Value = value;
        }
    }

    private sealed class Box
    {
        public T Value = default!;
    }
}
