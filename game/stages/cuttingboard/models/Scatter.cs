namespace Kitchen.Stages.CuttingBoard;

/// <summary>Many shreds are made at one place: each is of another kind, and falls a little beside the others.</summary>
public sealed class Scatter : Component
{
    private const float Wide = 0.07f;
    private const float Deep = 0.035f;
    private const float High = 0.05f;
    private static readonly Vector3 slim = new(0.75f, 1, 0.75f); // or they would push each other off the board

    public required string Model { get; init; } // and a number
    public required int Kinds { get; init; }

    protected override void Created()
    {
        if (Object.Children.Count > 0)
            return; // a copy: its shred has come with it
        var shred = Object.Add(Art.Place(Model + Chance.Whole(Kinds)));
        shred.Pose = new(
            new(Chance.Real(-Wide, Wide), Chance.Real(0, High), Chance.Real(-Deep, Deep)),
            World.Turn(new(0, Chance.Real(0, 360), 0)),
            Vector3.One
        );
        Object.MakeOnePiece();
        Object.Get<BoxCollider>()!.Size *= slim;
    }
}
