using Kitchen.Blocks.Alive;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Sushi;

/// <summary>The line over the roll: a slide down and to the left cuts there. Three cuts make four slices.</summary>
public sealed class CutController : Component
{
    private const int Cuts = 3;
    private const float MoveTime = 0.5f; // seconds
    private const float SliceWidth = RollingMat.SliceWidth;

    // a slice that lies on its side and shows what is in it
    private const float ToppleTime = 0.35f; // seconds
    private const float SlicesApart = 0.112f;
    private const float SliceSinks = -0.012f; // it is wider than high

    // how far the first slice moves aside, and by how much less each further one
    private const float Gap = 0.03f;
    private const float LessGap = 0.01f;

    private static readonly PerGame<bool> finished = new();

    /// <summary>The child has cut, and the stage hasn't noticed yet.</summary>
    public static bool cutFinished
    {
        get => finished.Value;
        set => finished.Value = value;
    }

    public required SceneObject Roll { get; init; } // of its slices
    public required SceneObject[] Bamboo { get; init; } // the mat: it stays on the board when the slices leave

    public int count { get; private set; }

    public void OnCutLineSliderInputReceived(SlideInputReceiver inputReceiver)
    {
        var step = inputReceiver.lastDragDistance;
        Log.Info($"inputReceiver.lastDragDistance.x={step.X}");
        Log.Info($"inputReceiver.lastDragDistance.y={step.Y}");
        if (step.X >= 0 || step.Y >= 0 || !Object.IsOn)
            return;
        AudioManager.Play(Sfx.KnifeCuts, AudioPlayMode.Multiple);
        Log.Info("向下滑动");
        count++;
        Object.IsOn = false;
        if (count > Cuts)
            return;
        Object.MoveLocalTo(Object.At - new Vector3(SliceWidth, 0, 0), MoveTime); // +x is the child's left
        var slice = Roll.Children[count - 1];
        Log.Info($"count={count}");
        Log.Info($"s={slice.Name}");
        float aside = Gap - (count - 1) * LessGap;
        slice.MoveLocalTo(slice.At + new Vector3(aside, 0, 0), MoveTime).With(ended: GoOn);
        Quiver.Start(slice);
    }

    private void Topple(int number)
    {
        var slice = Roll.Children[number];
        var lying = slice.Pose with
        {
            At = new((Cuts / 2f - number) * SlicesApart, SliceSinks, 0),
            Turn = World.Turn(new(0, 0, 90)),
        };
        slice.MoveTo(lying, ToppleTime, Ease.OutBack);
    }

    private void GoOn()
    {
        Topple(count - 1);
        if (count == Cuts)
            Topple(count);
        if (count < Cuts)
        {
            Object.IsOn = true;
            return;
        }
        cutFinished = true;
        foreach (var part in Bamboo)
            part.MoveUnder(null);
    }
}
