using Kitchen.Blocks.Alive;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Hints;

/// <summary>
/// "Not like that, try again!" A stroke of which nothing comes is answered: the thing quivers, and a soft sound is heard. Not
/// before the finger itself lifts, for a child may still saw to and fro; and never for a hand that only lies there.
/// </summary>
public sealed class Refusal : Component
{
    private const float Seconds = 0.45f;
    private const float Together = 0.2f; // seconds: so long one answer is enough, whoever else has seen the stroke
    private const int Sways = 3;
    private const float Share = 0.08f; // of its width, to either side
    private const float Least = 0.008f; // less wouldn't be seen
    private const float Most = 0.02f; // a wide thing would leave its place
    private const int Nudges = 2;
    private const float Farther = 1.8f; // than a sway

    /// <summary>For what has a movement of its own. The sound is heard with it.</summary>
    public Action? Quiver { get; set; }

    /// <summary>The way on the screen that it wants to be moved: it nudges there instead of swaying.</summary>
    public Vector2 Towards { get; set; }

    private bool isTrying,
        hasLifted;
    private float quietUntil;

    /// <summary>The one of this thing.</summary>
    public static Refusal On(SceneObject thing) => thing.Get<Refusal>() ?? thing.Add(new Refusal());

    /// <summary>The same, for a thing that wants to be moved this way.</summary>
    public static Refusal On(SceneObject thing, Vector2 towards)
    {
        var refusal = On(thing);
        refusal.Towards = towards;
        return refusal;
    }

    /// <summary>
    /// A finger has been pressed to do something with it. One that was busy already when the step began isn't scolded, nor is
    /// anybody who plays with both hands.
    /// </summary>
    public void Begin() => (isTrying, hasLifted) = (!Pointer.BeganAnew && Pointer.Count == 1, false);

    /// <summary>
    /// The same, for a finger that comes down anywhere: who taps something else, or pulls that, is shown what to touch. Toys that
    /// stand about have their own answer.
    /// </summary>
    public void BeginAnywhere()
    {
        if (!StandsAbout.IsPressed)
            Begin();
    }

    /// <summary>Something has come of the stroke, whatever else the finger does until it lifts.</summary>
    public void Succeeded() => (isTrying, hasLifted) = (false, false);

    /// <summary>At once, for a step that knows itself when a finger has tried in vain.</summary>
    public void Answer()
    {
        if (Time.Now < quietUntil)
            return;
        quietUntil = Time.Now + Together;
        Sounds.Wobble();
        if (Quiver != null)
            Quiver();
        else
            Sway();
    }

    protected override void SwitchedOff() => Succeeded();

    /// <summary>A fast stroke is understood a frame after its end.</summary>
    protected override void AfterUpdate()
    {
        if (hasLifted)
        {
            hasLifted = false;
            Answer();
        }
        if (!isTrying || Pointer.IsDown)
            return;
        (isTrying, hasLifted) = (false, Pointer.WasLifted);
    }

    private void Sway()
    {
        float width = 0;
        foreach (var one in Object.AllBelow<Renderer>())
            width = Math.Max(width, one.Bounds.Size.X);
        var eye = Camera.Object;
        var way = Math.Clamp(Share * width, Least, Most) * eye.Right;
        if (Towards == default)
        {
            Fidget.Start(Object, Seconds, part => (1 - part) * MathF.Sin(part * Sways * MathF.Tau) * way);
            return;
        }
        way = Farther * way.Length() * (Towards.X * eye.Right + Towards.Y * eye.Up);
        Fidget.Start(Object, Seconds, part => (1 - part) * MathF.Abs(MathF.Sin(part * Nudges * MathF.PI)) * way);
    }
}
