using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;

namespace Kitchen.Stages.Shape;

/// <summary>What turns the pieces of dough into balls, and the places where these rest.</summary>
internal static class PiecesToRoll
{
    private static readonly Vector3 rest = new(0, 0.042f * YeRongDoughRollingMultiple.Grown, -0.055f); // the middle ball

    public static YeRongDoughRollingMultiple Create(SceneObject course)
    {
        var places = new SceneObject[LongRoll.Pieces];
        for (int i = 0; i < LongRoll.Pieces; i++)
            places[i] = course.Add("ball rests", rest + new Vector3((2 - i) * 0.108f, 0, 0));
        var glow = course.Add(new SceneObject("this one") { IsOn = false });
        var spins = glow.Add(
            new SceneObject("spins")
            {
                At = new(0, -0.03f, 0),
                Turn = World.Turn(new(-90, 0, 0)),
                Scale = new(0.2f),
            }
        );
        spins.Add(new DoughSpiningGuide { spinSpd = 60 });
        spins
            .Add(new SceneObject("rays") { Turn = World.Turn(new(90, 0, 0)) })
            .Add(FlatPicture.Create("icons/fx/rays"));
        return course.Add(
            new YeRongDoughRollingMultiple
            {
                IsOn = false,
                completeYeRongPf = Ball,
                completePositions = places,
                rollRange = new(0.02f, 0, 0.045f),
                rotateRange = new(0, 900, 0),
                maxRollDistance = 2.4f, // one go of a calm hand
                rollIntensity = 1,
                guideLine = glow,
            }
        );
    }

    private static SceneObject Ball()
    {
        var ball = Art.Model("coconut_ball");
        var skin = ball.Get<Renderer>()!;
        skin.SetLook("glazed");
        skin.Material.Set(LookValue.Coat1, Colour.Hex(0xFFFCF2));
        skin.Material.Set(LookValue.Degree, 0);
        ball.Add(new BallCollider { Radius = 0.06f, IsZone = true });
        ball.Add(new Rising { Shape = "fur" });
        return ball;
    }
}
