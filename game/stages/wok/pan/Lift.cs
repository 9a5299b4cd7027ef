using Kitchen.Blocks.Dragging;

namespace Kitchen.Stages.Wok;

/// <summary>What a finger carries is seen above the pan's rim, in whose shadow it would turn dark. Below the finger it stays.</summary>
internal sealed class Lift
{
    private const float Height = 0.2f; // above the pan's bottom
    private const float Seconds = 0.3f;

    private readonly List<Renderer> seen = [];
    private float part; // 0 to 1

    public void Begin(SceneObject thing)
    {
        part = 0;
        seen.Clear();
        thing.AllBelow(seen);
        Flying.Stop(seen);
    }

    public void Raise(Vector3 place, SceneObject pan, Camera view, float delta)
    {
        part = Math.Min(part + delta / Seconds, 1);
        var way = view.Object.WorldAt - place;
        var aside = way * (part * (pan.WorldAt.Y + Height - place.Y) / way.Y);
        foreach (var one in seen)
            one.Aside = aside;
    }
}
