namespace Kitchen;

/// <summary>Says what to do when nobody has touched anything for long. Each time it waits twice as long: it never nags.</summary>
public sealed class Reminder : Component
{
    public required string Voice { get; init; }
    public float Patience { get; set; } = 9; // seconds
    public bool SpeaksFirst { get; init; }   // also as soon as it is there

    private float idle;

    protected override void SwitchedOn()
    {
        if (SpeaksFirst) Speak();
    }

    protected override void Update()
    {
        idle = Pointer.IsDown ? 0 : idle + Time.Delta;
        if (idle < Patience) return;
        Speak();
        Patience *= 2;
    }

    private void Speak()
    {
        AudioManager.Play("audio/voice/$/" + Voice);
        idle = 0;
    }
}
