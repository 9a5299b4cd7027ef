using Kitchen.Blocks.Transition;

namespace Kelvo.Product;

/// <summary>A short note at the upper edge. A new one takes the place of the last.</summary>
public sealed class Toast : Component
{
    // seconds: in all no longer than "press again" is true
    private const float ShowTime = 1.5f;
    private const float FadeTime = 0.25f;
    private const float Room = 44; // at both ends of the text

    private static readonly PerGame<Toast?> last = new();

    private float time;

    public static object? Show(string text, float seconds = ShowTime)
    {
        last.Value.Alive()?.Object.Destroy();
        var thing = SceneObject.Create("toast");
        thing.KeepAcrossScenes();
        thing.Add(new Canvas { Order = Iris.Order - 1 });
        var note = thing.Add(Pieces.Pill(text, 0));
        var pill = note.Get<Element>()!;
        pill.Size = new(note["text"].Get<Label>()!.WishedSize.X + 2 * Room, pill.Size.Y);
        pill.PutAt(Align.Top, new(0, -76));
        last.Value = thing.Add(new Toast { time = seconds });
        return null;
    }

    protected override void Created()
    {
        var group = Object.Add(new Group { Alpha = 0, TakesFingers = false });
        Tweens
            .Sequence(Object)
            .Then(group.FadeTo(1, FadeTime))
            .Pause(time)
            .Then(group.FadeTo(0, FadeTime))
            .Call(() => Object.Destroy());
    }
}
