namespace Kitchen;

/// <summary>Says what to do when nobody has touched anything for long. Each time it waits twice as long: it never nags.</summary>
public sealed class Reminder : Component
{
    public required string Voice { get; init; }
    public float Patience { get; set; } = 9; // seconds

    private float idle;

    protected override void Update()
    {
        idle = Pointer.IsDown ? 0 : idle + Time.Delta;
        if (idle < Patience) return;
        AudioManager.Play("audio/voice/$/" + Voice);
        (idle, Patience) = (0, Patience * 2);
    }
}
