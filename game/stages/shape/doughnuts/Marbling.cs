namespace Kitchen.Stages.Shape;

/// <summary>The glaze comes as it was stirred, all chocolate. Then it turns, and ribbons of pink and white are drawn into it.</summary>
internal sealed class Marbling : Component
{
    // seconds
    private const float Delay = 0.6f; // until the child sees it
    private const float Seconds = 2;

    private const float Turn = 240; // degrees

    private static readonly Colour milky = new(1.43f, 1.65f, 1.7f); // against the chocolate of its ribbons

    protected override void FirstFrame()
    {
        var glaze = Object.Get<Renderer>()!;
        Show(0);
        Tweens.Value(0, 1, Seconds, Show, owner: this).With(delay: Delay);

        void Show(float part)
        {
            glaze.Material.Colour = Colour.Blend(milky, Colour.White, part);
            glaze.SetShape("plain", 100 * (1 - part));
            Object.Turn = World.Turn(new(0, Turn * (part - 1), 0));
        }
    }
}
