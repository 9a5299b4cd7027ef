namespace Engine;

/// <summary>What an object does. The hooks run in the order of <see cref="Game.Frame"/>.</summary>
public abstract class Component : Living
{
    private List<Running>? routines;
    private bool isDying;
    private Complaint complaint;
    private Action? whenGone;

    internal Hooks Traits { get; }
    internal int Born { get; private set; } // among equals, the older one comes first
    internal bool IsCreated { get; private set; }
    internal bool HasStarted { get; set; }

    protected Component() => Traits = Hooks.Of(GetType());

    public SceneObject Object { get; internal set; } = null!;
    public Scene Scene =>
        Object.Scene
        ?? throw new InvalidOperationException($"{Object.Name} isn't in a scene yet: use it from Created on.");

    /// <summary>Its own flag. Off: its hooks rest, its operations and routines go on.</summary>
    public bool IsOn
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Refresh();
        }
    } = true;

    /// <summary>Whether its hooks run: it and all objects above it are on.</summary>
    public bool IsActive { get; private set; }

    protected GameTime Time => Game.Current.Time;
    protected Camera Camera => Scene.Camera;

    protected virtual void Created() { }

    protected virtual void SwitchedOn() { }

    protected virtual void SwitchedOff() { }

    protected virtual void FirstFrame() { }

    protected virtual void FixedStep() { }

    protected virtual void Update() { }

    protected virtual void AfterUpdate() { }

    protected virtual void Destroyed() { }

    /// <summary>Animators, clips, then particles move here, between tweens and <see cref="AfterUpdate"/>.</summary>
    private protected virtual void Act() { }

    /// <summary>It was added to its object, or the object hangs under another parent; `keptPlace`: where it was in the world.</summary>
    internal virtual void Hung(bool keptPlace) { }

    /// <summary>A copy of `original` was made, its public values are set. Here the engine's own parts take over more.</summary>
    internal virtual void CopiedFrom(Component original) { }

    /// <summary>
    /// Runs a routine: at once up to its first `yield return`, then on. It ends with this object, when that is switched
    /// off, or by an error; `pauses`: it stands still instead while this or its object is off.
    /// </summary>
    public Running Run(Routine routine, bool pauses = false)
    {
        var running = new Running(routine, this, pauses);
        routines ??= [];
        routines.RemoveAll(static one => one.HasEnded);
        routines.Add(running);
        Game.Current.Start(running);
        return running;
    }

    public void StopRoutines() => StopRoutines(alsoPausing: true);

    /// <summary>A call on scaled time that ends like a routine.</summary>
    public Running After(float seconds, Action action) => Run(Delayed(seconds, action, again: false));

    public Running Every(float seconds, Action action) => Run(Delayed(seconds, action, again: true));

    /// <summary>At the end of the frame, or after some seconds of scaled time. The object stays.</summary>
    public void Destroy(float after = 0) => Game.Current.Remove(this, after);

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        Object.Release(this);
        Die();
    }

    /// <summary>What it has to give back, whatever its own `Destroyed` does.</summary>
    public void WhenGone(Action action) => whenGone += action;

    internal void Refresh()
    {
        bool active = IsOn && IsCreated && !IsDestroyed && Object.IsActive;
        if (active == IsActive)
            return;
        IsActive = active;
        if (Traits.IsSeen)
            Game.Current.Sight.Change(this, active);
        if (active)
        {
            if (!HasStarted)
                Game.Current.Welcome(this);
            if (Traits.SwitchedOn)
                Guard(static one => one.SwitchedOn());
        }
        else if (Traits.SwitchedOff)
            Guard(static one => one.SwitchedOff());
    }

    internal void Create()
    {
        if (IsCreated || IsDestroyed)
            return;
        IsCreated = true;
        Born = Game.Current.NextBirth();
        if (Traits.Created)
            Guard(static one => one.Created());
    }

    internal void ObjectWentOff() => StopRoutines(alsoPausing: false);

    private void StopRoutines(bool alsoPausing)
    {
        for (int i = (routines?.Count ?? 0) - 1; i >= 0; i--)
            if (i < routines!.Count && (alsoPausing || !routines[i].Pauses))
                routines[i].Stop(); // its clean-up may start others
    }

    internal void Die()
    {
        if (IsDestroyed || isDying)
            return;
        isDying = true; // its own hooks may ask for it again
        if (IsActive)
        {
            IsActive = false;
            if (Traits.IsSeen)
                Game.Current.Sight.Change(this, false);
            if (Traits.SwitchedOff)
                Guard(static one => one.SwitchedOff());
        }
        StopRoutines();
        if (IsCreated && Traits.Destroyed)
            Guard(static one => one.Destroyed());
        whenGone.Tell();
        IsDestroyed = true;
    }

    internal void Start()
    {
        HasStarted = true;
        if (Traits.FirstFrame)
            Guard(static one => one.FirstFrame());
    }

    /// <summary>An error in something that is done each frame.</summary>
    internal void Report(Exception error) => complaint.Write(error);

    internal void RunFixedStep() => FixedStep();

    internal void RunUpdate() => Update();

    internal void RunAfterUpdate() => AfterUpdate();

    internal void RunAct() => Act();

    private void Guard(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception error)
        {
            Log.Escaped(error);
        }
    }

    private static Routine Delayed(float seconds, Action action, bool again)
    {
        do
        {
            yield return Wait.Seconds(seconds);
            action();
        } while (again);
    }

    /// <summary>Which hooks a class has, found once. Nobody calls the empty ones.</summary>
    internal sealed class Hooks
    {
        private static readonly System.Collections.Concurrent.ConcurrentDictionary<Type, Hooks> known = new();

        public readonly int Order;
        public readonly bool Created,
            SwitchedOn,
            SwitchedOff,
            FirstFrame,
            FixedStep,
            Update,
            AfterUpdate,
            Act,
            Destroyed;
        public readonly bool IsSeen; // a part of the picture

        private Hooks(Type type)
        {
            Order = type.GetCustomAttributes(typeof(OrderAttribute), inherit: true) is [OrderAttribute order, ..]
                ? order.Order
                : 0;
            Created = Has(nameof(Created));
            SwitchedOn = Has(nameof(SwitchedOn));
            SwitchedOff = Has(nameof(SwitchedOff));
            FirstFrame = Has(nameof(FirstFrame));
            FixedStep = Has(nameof(FixedStep));
            Update = Has(nameof(Update));
            AfterUpdate = Has(nameof(AfterUpdate));
            Act = Has(nameof(Act));
            Destroyed = Has(nameof(Destroyed));
            IsSeen = Sight.Wants(type);

            // a game class may have an operation of the same name: only overrides of the hook count
            bool Has(string hook)
            {
                for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
                    foreach (
                        var method in at.GetMethods(
                            System.Reflection.BindingFlags.Instance
                                | System.Reflection.BindingFlags.Public
                                | System.Reflection.BindingFlags.NonPublic
                                | System.Reflection.BindingFlags.DeclaredOnly
                        )
                    )
                        if (method.Name == hook && method.GetBaseDefinition().DeclaringType == typeof(Component))
                            return true;
                return false;
            }
        }

        public static Hooks Of(Type type) => known.GetOrAdd(type, static type => new(type));
    }
}
