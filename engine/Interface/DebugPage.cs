namespace Engine;

public sealed partial class Game
{
    /// <summary>In developers' builds: a line over the picture, for one frame. Whoever wants it to stay asks in each `Update`.</summary>
    public static void DebugLine(string text)
    {
        if (IsForDevelopers) DebugPage.Ours.Add(text);
    }
}

/// <summary>What developers want to see over the picture. It shows what was asked for in this frame.</summary>
[Order(int.MaxValue)]
internal sealed class DebugPage : Component
{
    private static readonly PerGame<DebugPage?> ours = new();

    private readonly List<string> wishes = [];
    private readonly List<Label> lines = [];
    private int frame;

    public static DebugPage Ours
    {
        get
        {
            if (ours.Value.Alive() is { } page) return page;
            var thing = SceneObject.Create("developers");
            thing.KeepAcrossScenes();
            thing.Add(new Canvas { Order = int.MaxValue });
            return ours.Value = thing.Add(new DebugPage());
        }
    }

    public void Add(string text)
    {
        if (frame != Time.Frame) wishes.Clear();
        frame = Time.Frame;
        wishes.Add(text);
    }

    protected override void AfterUpdate()
    {
        if (frame != Time.Frame) wishes.Clear();
        while (lines.Count < wishes.Count)
        {
            lines.Add(SceneObject.Create("line", Object).Add(new Label { TextSize = 28, Colour = new(1, 0, 0) }));
            lines[^1].PutAt(Align.Bottom);
        }
        for (int i = 0; i < lines.Count; i++)
        {
            lines[i].Object.IsOn = i < wishes.Count;
            if (i >= wishes.Count) continue;
            lines[i].Text = wishes[i];
            lines[i].Place = new(0, 20 + 36 * (wishes.Count - 1 - i));
        }
    }
}
