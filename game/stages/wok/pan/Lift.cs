namespace Kitchen.Stages.Wok;

/// <summary>What a finger carries rises over the pan's rim, in whose shadow it would turn dark. Below the finger it stays.</summary>
internal sealed class Lift
{
    private const float Height = 0.2f; // above the pan's bottom
    private const float Seconds = 0.3f;

    private float part; // 0 to 1

    public void Begin() => part = 0;

    public Vector3 Raise(Vector3 place, SceneObject pan, Camera view, float delta)
    {
        part = Math.Min(part + delta / Seconds, 1);
        var eye = view.Object.WorldAt;
        float height = float.Lerp(place.Y, pan.WorldAt.Y + Height, part);
        return Vector3.Lerp(place, eye, (height - place.Y) / (eye.Y - place.Y));
    }
}
