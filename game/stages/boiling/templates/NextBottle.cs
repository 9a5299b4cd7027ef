using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Boiling;

/// <summary>The hand shows how the next bottle of a tray is emptied, and its line is spoken.</summary>
internal sealed class NextBottle : Component
{
    /// <summary>On a bottle: what is said when its turn comes.</summary>
    public sealed class Line : Component
    {
        public required string Voice { get; init; }
    }

    public required CondimentPlate Plate { get; init; }
    public required Func<Vector3> Target { get; init; }

    private SceneObject? shown,
        prompt;

    protected override void Update()
    {
        SceneObject? next = null;
        foreach (var bottle in Plate.condiments)
            if (bottle.Alive()?.Get<CondimentV2Base>() is { } pours && (pours.CanDrag || pours.Object == shown))
            {
                next = bottle;
                break;
            }
        if (next == shown)
            return;
        Stop();
        shown = next;
        if (next?.Get<CondimentV2Base>() is { } now)
            prompt = Scene.Add(
                Prompt.Create(Glove.Pour(next, Target(), shakes: !now.isLiquidCondiment), next.Get<Line>()!.Voice)
            );
    }

    protected override void SwitchedOff() => Stop();

    private void Stop()
    {
        prompt.Alive()?.Destroy();
        (prompt, shown) = (null, null);
    }
}
