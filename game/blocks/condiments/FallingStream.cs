using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>A liquid on its way from a bottle into the pan. It begins at the mouth, and its end falls after the rest.</summary>
public sealed class FallingStream : Component
{
    private const float FallTime = 0.15f;

    public required SceneObject Liquid { get; init; } // its pivot is the upper end
    public required float Length { get; init; } // so much of the model
    public required Func<bool> Flows { get; init; }

    private SoundSource? sound;
    private float tall; // the whole model
    private float head,
        tail; // shares of the way down

    protected override void FirstFrame()
    {
        sound = Object.Get<SoundSource>();
        tall = Liquid.Get<Renderer>()!.Mesh.Bounds.Size.Y;
        Show();
    }

    protected override void Update()
    {
        bool flows = Flows();
        if (flows)
        {
            if (tail > 0)
                (head, tail) = (0, 0);
        }
        else if (head > 0)
            tail = Math.Min(tail + Time.Delta / FallTime, 1);
        sound.Alive()?.PlayWhile(flows);
        if (flows || tail > 0)
            head = Math.Min(head + Time.Delta / FallTime, 1);
        Show();
    }

    private void Show()
    {
        Liquid.IsOn = head > tail;
        Liquid.At = new(0, -tail * Length * tall, 0);
        Liquid.Scale = new(1, (head - tail) * Length, 1);
    }
}
