namespace Kitchen.Stages.Shape;

/// <summary>
/// The pin from the worktop lies on the dough, which follows the finger and gives way. The pin goes farther, so it rolls over it.
/// </summary>
public sealed class RollingPin : Component
{
    private const float Thick = 0.034f; // half of it
    private const float High = 0.096f; // the lump; and the sheet
    private const float Low = 0.024f;
    private const float Farther = 0.6f; // of the dough's way
    private const float DentTime = 0.15f; // seconds
    private const float Aside = 0.04f; // then a dent is all on that side
    private const float FetchTime = 0.5f;

    public required SceneObject Dough { get; init; }
    public required string Pin { get; init; } // its name at the station

    private SceneObject? pin;
    private Pose rest;
    private Vector3 start;
    private DoughRolling rolling = null!;
    private DoughMianTuan sheet = null!;
    private Renderer skin = null!;
    private float dent,
        fetched;

    protected override void FirstFrame()
    {
        (rolling, sheet) = (Object.Get<DoughRolling>()!, Object.Get<DoughMianTuan>()!);
        (start, skin) = (Object.At, Dough.Get<Renderer>()!);
        for (var above = Object; pin == null && above != null; above = above.Parent)
            pin = above.FindBelow(Pin);
        rest = pin.Alive()?.Place ?? Pose.None;
    }

    protected override void AfterUpdate()
    {
        if (Dough.Alive()?.Parent != Object)
            return; // it becomes something else already
        var way = Object.At - start;
        dent = Math.Clamp(dent + Time.Delta / DentTime * (rolling.IsRolling ? 1 : -1), 0, 1);
        float deep = 100 * dent * (1 - sheet.Progress),
            side = Math.Clamp(way.X / Aside, -1, 1);
        skin.SetShape("left", deep * Math.Max(side, 0));
        skin.SetShape("right", deep * Math.Max(-side, 0));
        skin.SetShape("middle", deep * (1 - Math.Abs(side)));
        if (pin == null)
            return;
        fetched = Math.Min(fetched + Time.Delta / FetchTime, 1);
        float height = High + (Low - High) * MathF.Sqrt(sheet.Progress) - 0.02f * dent * (1 - sheet.Progress) + Thick;
        var on = new Pose(
            Object.WorldAt + new Vector3(0, height, Farther * way.Z),
            World.Turn(new(way.Z / Thick * 180 / MathF.PI, 0, 0)),
            rest.Scale
        );
        pin.Place = Pose.Blend(rest, on, Ease.InOutSine.At(fetched));
    }

    protected override void Destroyed()
    {
        if (pin.Alive() is not { } mine)
            return;
        mine.MoveTo(rest.At, FetchTime);
        mine.TurnWorldTo(rest.Turn, FetchTime);
    }
}
