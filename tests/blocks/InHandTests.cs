using Kitchen.Blocks.Dragging;

namespace Tests.Blocks;

public class InHandTests
{
    private static readonly Vector3 lay = new(0, 0.2f, 0);

    [Theory]
    [InlineData("bowl", 0, true)]
    [InlineData("table", 0, false)]
    [InlineData("bowl", 1, false)] // another finger has lifted there
    public void OnlyItsOwnFingerBringsItToItsGoal(string to, int finger, bool arrives)
    {
        using var play = new Playthrough();
        SceneObject.Create("camera").Add(new Camera { IsMain = true }).Object.At = new(0, 0, -5);
        var bowl = SceneObject.Create("bowl").Add(new BallCollider { Radius = 0.2f });
        bowl.Object.At = new(1, 0, 0);
        SceneObject.Create("table").At = new(-1, 0, 0);
        var plate = SceneObject.Create("plate");
        var bread = plate.Add("bread", lay);
        var hand = new InHand();

        hand.Take(bread, Finger(0, plate));
        hand.Follow(Finger(0, bowl.Object));
        hand.Follow(Finger(1, plate));
        var (at, goal) = (Scenes.Active.Camera.ToScreen(bread.WorldAt), Scenes.Active.Camera.ToScreen(bowl.Object.At));
        Assert.Equal(goal.X, at.X, 0.1f);
        Assert.True(at.Z < goal.Z); // it hangs over the others
        plate.At += Vector3.UnitX; // the plate goes on meanwhile

        Assert.Equal(arrives, hand.LetGo(Finger(finger, play.Named(to)), bowl));
        Assert.Equal(finger != 0, hand.IsHeld);
        Assert.Equal(to == "table", bread.At.IsNear(lay));

        static Touch Finger(int number, SceneObject at) =>
            new(number, Scenes.Active.Camera.ToScreen(at.WorldAt).AsVector2(), default, at, default);
    }
}
