using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>While the finger draws the knife along the line, juice sprays and squelches and the food opens behind it.</summary>
public sealed class Sawing : Craft
{
    private const float Stroke = 0.12f; // of the line: so far the knife goes from one spray to the next

    public required Opening Opening { get; init; }

    private float touched,
        sprayed,
        deepest; // along the line, 0 to 1: where the knife came in, sprayed last, and has been
    private Pose? ajar; // where the part that comes off has got to

    public void Begin(float along) => touched = sprayed = deepest = along;

    /// <summary>Each frame, while the finger is on the line.</summary>
    public void Saw(float along, Vector2 tip, Vector2 end, Plane cut)
    {
        if (!The<RoundFood>().IsStanding() || along <= deepest)
            return;
        deepest = along;
        var food = Board.currentIngredient.Alive();
        if (food != null)
            Opening.Follow(food, cut, InFood(tip), InFood(end), touched, deepest);
        else
            food = FoodBelow(InFood(Vector2.Lerp(tip, end, along)));
        if (food == null || along < sprayed + Stroke)
            return;
        sprayed = along;
        Board.PlaySound(Sfx.KnifeSaws);
        The<Juiciness>().Spray(food, The<SwipeTrail>().Knife.Object.WorldAt);
    }

    /// <summary>The finger has gone, or the food is cut.</summary>
    public void End() => ajar = Opening.Close();

    /// <summary>What comes off goes on from where the knife has pushed it.</summary>
    public void GoOn(SceneObject piece)
    {
        if (ajar is { } place)
            piece.Place = place;
        ajar = null;
    }

    public void Forget() => ajar = null;

    /// <summary>Also ready slices, which are only pushed apart.</summary>
    private static SceneObject? FoodBelow(Vector3 point) =>
        Rays.First(new(point + Vector3.UnitY, -Vector3.UnitY), out var hit) && hit.Object.Get<Juice>() != null
            ? hit.Object
            : null;

    private Vector3 InFood(Vector2 pixel)
    {
        var middle = Things.WorldAt;
        return Camera.Ray(pixel).Meet(new(Vector3.UnitY, -middle.Y)) ?? middle;
    }
}
