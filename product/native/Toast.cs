/*
 * Builds a pill with a text on its own canvas, then lets it fade in, wait, fade out and destroy
 * itself. `last` remembers the newest one so that the next can remove it.
 */
using Kitchen;

namespace Kelvo.Product;

/// <summary>A short note at the lower edge. A new one takes the place of the last.</summary>
public sealed class Toast : Component
{
    private const float ShowTime = 2, FadeTime = 0.25f, TextSize = 34, Room = 50; // seconds; units

    private static readonly PerGame<Toast?> last = new();

    public static object? Show(string text)
    {
        // The last note may have destroyed itself already, hence the question whether it is still
        // alive.
        last.Value.Alive()?.Object.Destroy();
        var thing = SceneObject.Create("toast");
        thing.KeepAcrossScenes();
        thing.Add(new Canvas { Order = Iris.Order - 1 });
        var note = SceneObject.Create("note", thing);
        var pill = note.Add(new Picture { Image = Assets.Image("icons/ui/pill"), Edge = 60 });
        var label = SceneObject.Create("text", note).Add(new Label { Text = text, TextSize = TextSize });
        // The pill grows with its text: a label 300 wide gives 300 + 2 * 50 = 400.
        pill.Size = new(label.WishedSize.X + 2 * Room, 96);
        pill.PutAt(Align.Bottom, new(0, 110));
        last.Value = thing.Add<Toast>();
        return null;
    }

    protected override void Created()
    {
        var group = Object.Add(new Group { Alpha = 0 });
        Tweens.Sequence().Then(group.FadeTo(1, FadeTime)).Pause(ShowTime).Then(group.FadeTo(0, FadeTime)).Call(() => Object.Destroy());
    }
}
