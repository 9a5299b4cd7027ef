using Kitchen.Foundation;

namespace Kitchen.Stages.Shape;

/// <summary>The plate for the white balls, with a paper cup for each.</summary>
internal static class PlateWithCups
{
    private const float Bottom = 0.014f;

    private static readonly Vector3 waits = new(-0.95f, 0, 0);
    private static readonly Colour[] cups =
    [
        Palette.Coral,
        Palette.Sun,
        Palette.Teal,
        Colour.Hex(0xFF8FA0),
        Palette.Leaf,
    ];
    private static readonly Vector2[] served =
    [
        new(0.094f, -0.034f),
        new(0, -0.074f),
        new(-0.094f, -0.034f),
        new(0.05f, 0.058f),
        new(-0.05f, 0.058f),
    ];

    public static YeRongCompletePlate Create(SceneObject course)
    {
        var plate = course.Add(new SceneObject("plate") { At = waits, Layer = Layers.Number(Layers.Water) });
        plate.Add(Art.Model("dishes/yerongqiu/plate"));
        plate.Add(BoxCollider.StandingZone(new(0.4f, 0.08f, 0.4f)));
        var places = new SceneObject[LongRoll.Pieces];
        for (int i = 0; i < LongRoll.Pieces; i++)
        {
            var cup = plate.Add(Art.Model("paper_cup", new(served[i].X, Bottom, served[i].Y)));
            cup.Get<Renderer>()!.Material.Colour = cups[i];
            places[i] = plate.Add("place", cup.At + new Vector3(0, 0.051f, 0));
        }
        return plate.Add(
            new YeRongCompletePlate
            {
                targetTransform = course.Add("plate in", new(-0.2f, 0, 0.085f)),
                shakeVector = new(0.012f, 0, 0), // flat on the mat
                shakeRotationVector = new(0, 8, 0),
                shakeCurve = Curve.Through((0, 0), (0.15f, 1), (0.4f, -0.8f), (0.65f, 0.5f), (0.85f, -0.2f), (1, 0)),
                completePositions = places,
            }
        );
    }
}
