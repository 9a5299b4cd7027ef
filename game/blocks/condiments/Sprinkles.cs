namespace Kitchen.Blocks.Condiments;

/// <summary>Grains that stay on food: sesame, pepper. They lie where the food looks up.</summary>
public sealed class Sprinkles : Component
{
    private const float Pause = 0.03f; // between two grains
    private const float Upwards = 0.75f; // so far up a place must look
    private const int Tries = 40;

    public required Colour Colour { get; init; }
    public required Func<SceneObject> On { get; init; } // its children are the food
    public int Count { get; init; } = 28;
    public float Delay { get; init; } = 0.7f; // until the first one is down

    protected override void FirstFrame() => Object.Get<DragCondimentBase>()?.OnPour += (_, _) => Run(Fall(On()));

    private Routine Fall(SceneObject pan)
    {
        yield return Wait.Seconds(Delay);
        for (int i = 0; i < Count && pan.Children.Count > 0; i++)
        {
            if (Chance.Of(pan.Children).GetBelow<Renderer>() is { } food)
                LayOn(food, Colour);
            yield return Wait.Seconds(Pause);
        }
    }

    /// <summary>One grain, where the food looks up.</summary>
    public static void LayOn(Renderer food, Colour colour, float size = 1)
    {
        var vertices = food.Mesh.Vertices;
        for (int i = 0; i < Tries; i++)
        {
            var vertex = vertices[Chance.Whole(vertices.Length)];
            if (Vector3.Transform(vertex.Normal, food.Object.WorldTurn).Y < Upwards)
                continue;
            var grain = food.Object.Add(Art.Place("grain/grain"));
            grain.Pose = Pose.None with
            {
                At = vertex.At,
                Turn = World.Turn(new(0, Chance.Real(0, 360), 0)),
                Scale = new(size),
            };
            grain.Get<Renderer>()!.Material.Colour = colour;
            return;
        }
    }
}
