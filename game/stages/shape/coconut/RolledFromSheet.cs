namespace Kitchen.Stages.Shape;

/// <summary>The sheet of dough is pushed together, and the long roll rises out of it.</summary>
internal sealed class RolledFromSheet : Component
{
    private const float Seconds = 0.5f;

    private static readonly Vector3 below = new(1, 0.1f, 0.8f), // the roll's first size, hidden by the sheet
        within = new(1, 2, 0.16f); // the sheet's last size, hidden by the roll

    public void Begin(SceneObject sheet)
    {
        sheet.MoveUnder(Object.Parent);
        sheet.MoveTo(Object.Pose with { Scale = within }, Seconds, Ease.InOutSine).With(ended: () => sheet.Destroy());
        Object.Scale = below;
        Object.ScaleTo(1, Seconds, Ease.InOutSine);
    }
}
