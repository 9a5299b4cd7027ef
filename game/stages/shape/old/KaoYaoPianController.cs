namespace Kitchen.Stages.Shape;

/// <summary>Measures a slice of duck. The course of the duck has its sizes in <see cref="DuckTemplate"/>.</summary>
public sealed class KaoYaoPianController : Component
{
    protected override void FirstFrame() => Object.Add<BoxCollider>();

    protected override void Update()
    {
        var size = Object.Get<Renderer>()!.Bounds.Size;
        Log.Info($"x={size.X}");
        Log.Info($"y={size.Y}");
        Log.Info($"z={size.Z}");
    }
}
