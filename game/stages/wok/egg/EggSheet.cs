namespace Kitchen.Stages.Wok;

/// <summary>The egg in the pan as it is seen: it comes after the finger, and looks more torn after each tear.</summary>
public sealed class EggSheet : Component
{
    private const float Slowness = 0.1f; // seconds until it has come to the finger

    public required EggTearing Tearing { get; init; }
    public required SceneObject[] Sheets { get; init; }

    private Vector3 middle,
        way;
    private int shown;

    protected override void FirstFrame() => middle = Object.WorldAt;

    protected override void AfterUpdate()
    {
        if (shown != Tearing.curStage && Tearing.curStage < Sheets.Length)
        {
            Sheets[shown].IsOn = false;
            Sheets[shown = Tearing.curStage].IsOn = true;
        }
        way = Vector3.Lerp(way, Tearing.Object.WorldAt - middle, Math.Min(Time.Delta / Slowness, 1));
        Object.WorldAt = middle + way;
    }
}
