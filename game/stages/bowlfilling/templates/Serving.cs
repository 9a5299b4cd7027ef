using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.BowlFilling;

/// <summary>What the dishes have in common: a bowl with places for food, a plate that brings the food, a pan that pours.</summary>
internal static class Serving
{
    private const float PlateLift = 0.012f; // of its floor
    private const float Slim = 0.86f; // of its width, so that a narrow window shows all of it
    private const float Apart = 0.2f; // at most, of pieces on a plate
    private const float Long = 0.3f; // from the first to the last one

    /// <summary>Beside the bowl, also in a narrow window. The child looks along -z: -x is to the right.</summary>
    public static readonly Vector3 Beside = new(-0.325f, 0, 0.01f);
    public static readonly Vector3 Outside = new(-0.6f, 0, 0); // from there

    // ---- the bowl

    /// <summary>`foods` lie in the model where they will lie in the end. Each of them leaves a place in their order.</summary>
    public static Bowl Bowl(SceneObject model, float size, Vector3 reach, params string[] foods)
    {
        var bowl = Prepare(model, size, reach);
        return bowl.Add(
            new Bowl { fillPositions = [.. foods.Select(food => Place(bowl, food))], completeFx = Sparkle(bowl) }
        );
    }

    /// <summary>`reach`: a finger with food that comes so near has brought it.</summary>
    public static SceneObject Prepare(SceneObject model, float size, Vector3 reach)
    {
        model.Pose = Pose.None with { Scale = new(size) };
        model.Add(BoxCollider.StandingZone(reach));
        return model;
    }

    public static SceneObject Place(SceneObject bowl, string food)
    {
        var place = bowl.Add(new SceneObject("place of " + food) { Pose = bowl[food].Pose });
        bowl[food].MoveUnder(null);
        return place;
    }

    public static Particles Sparkle(SceneObject bowl)
    {
        var stars = bowl.Add("complete", new(0, 0.1f, 0));
        stars.Add(new SceneObject("stars") { Scale = new(0.5f) }).Add(Effects.Stars());
        return stars.Add(Effects.Sparkles());
    }

    // ---- what comes to it

    /// <summary>Pieces in a row on a long plate. Unless they are small, they are as large as they will be in the bowl.</summary>
    public static SceneObject Plate(string line, float size, params SceneObject[] pieces)
    {
        var plate = new SceneObject("plate") { At = Beside };
        var dish = plate.Add(Art.Place("long_plate"));
        (dish.Name, dish.Scale) = ("dish", new(Slim, 1, 1));
        plate.Add(new FillingIngredientMoveIn { moveOffset = Outside, soundKey = line });
        plate.Add(new FoodPlate());
        plate.Add(new NextPiece { Voice = line });
        for (int i = 0; i < pieces.Length; i++)
        {
            float along = (i - (pieces.Length - 1) / 2f) * Math.Min(Apart, Long / Math.Max(pieces.Length - 1, 1));
            pieces[i].Pose = pieces[i].Pose with { At = new(0, PlateLift, along), Scale = pieces[i].Scale * size };
            plate.Add(pieces[i]);
        }
        return plate;
    }

    /// <summary>Dropped, it takes the place with this number. `larger`: what is small waits so much larger on its plate.</summary>
    public static SceneObject Piece(string model, int place, float touch = 0.075f, float larger = 1)
    {
        var piece = Piece(Art.Place(model), new SingleFoodDragging { fillPositionIndex = place }, touch / larger);
        piece.Scale = new(larger);
        return piece;
    }

    /// <summary>`touch`: so far from its middle a finger still takes it.</summary>
    public static SceneObject Piece(SceneObject food, PlaneDragging carried, float touch = 0.075f)
    {
        food.Pose = Pose.None;
        food.Add(new BallCollider { Radius = touch, IsZone = true });
        food.Add(carried);
        var taken = food.Add(Taken());
        if (carried is ICondiment piece)
            piece.OnComplete += (_, _) => taken.Destroy(); // nobody can take it out again
        return food;
    }

    /// <summary>Whoever takes something hears it.</summary>
    public static TouchArea Taken() => new() { Pressed = _ => Sounds.Take() };
}
