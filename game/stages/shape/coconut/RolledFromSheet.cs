namespace Kitchen.Stages.Shape;

/// <summary>The long roll comes out of the sheet of dough: wide and flat at first.</summary>
internal sealed class RolledFromSheet : Component
{
    private const float Seconds = 0.5f;
    private static readonly Vector3 sheet = new(1.1f, 0.35f, 4.6f);

    protected override void Created()
    {
        Object.Scale = sheet;
        Object.ScaleTo(1, Seconds, Ease.InOutSine);
    }
}
