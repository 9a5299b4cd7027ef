namespace Kitchen.Restaurant;

/// <summary>Places in the dining room, as its model has them.</summary>
public static class Room
{
    public const int Seats = 3;
    public const int Plates = 5;

    private static readonly Lazy<IReadOnlyDictionary<string, Vector3>> marks = new(() =>
        Art.Place("restaurant").Children.ToDictionary(mark => mark.Name, mark => mark.At)
    );

    private static readonly Vector3[] outside = [new(-0.6f, 0, -0.6f), new(-0.36f, 0, -0.66f)]; // and round the corner

    public static Vector3 At(string mark) => marks.Value[mark];

    /// <summary>From a seat through the door and out of sight.</summary>
    public static Vector3[] Way(int seat) =>
        [.. Enumerable.Range(0, 5).Select(step => At($"walk_{seat}_{step}")), .. outside];

    /// <summary>A new object at each of some marks: seat_0, seat_1 ...</summary>
    public static SceneObject[] Marks(SceneObject parent, string name, int count) =>
        [.. Enumerable.Range(0, count).Select(i => parent.Add($"{name}{i}", At($"{name}{i}")))];
}
