using Kitchen.Blocks.Bending;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Shape;

/// <summary>It takes the filling and is folded over it from both sides: a pouch that is open at the far end.</summary>
internal static class Pancake
{
    private const float FoldTime = 0.65f; // seconds
    private const float Crease = 0.042f; // from the middle
    private const float Spread = 0.27f; // radians by which the creases lean outwards
    private const float Bend = 0.015f;
    private const float Above = 0.004f; // the second rim lies on the first
    private const float Over = 3.2f; // radians
    private const float Size = 1.3f;

    public static SceneObject Create(SceneObject course, Vector3 at)
    {
        var pancake = course.Add("mianpi", at);
        var model = pancake.Add(Art.Place("pancake"));
        model.Pose = Pose.None with { Scale = new(Size, 1, Size) };
        var sheet = model.Add(new SoftSheet { Bend = FoldRims });
        pancake.Add(BoxCollider.Zone(new(0.34f, 0.05f, 0.34f), at: new(0, 0.02f, 0)));
        pancake.Add(new DoughIngredientContainer { startOffset = Mat.FromBelow });
        var folding = pancake.Add(new DoughKaoYaFolding { tourDelay = 0.5f });
        var finger = pancake.Add(new LiftsWithFinger { Asked = Way, Show = part => FoldOver(folding.Asked, part) });
        Refusal.On(pancake).Quiver = finger.Beckon;
        pancake.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Still("flat")
                    .Add("fold_right", FoldTime, part => FoldOver(0, finger.GoOn(part)))
                    .Add("fold_left", FoldTime, part => FoldOver(1, finger.GoOn(part))),
            }
        );
        return pancake;

        void FoldOver(int number, float part) => sheet.Progress = number + Ease.InOutSine.At(part);
        Vector2 Way() =>
            folding.Asked switch
            {
                0 => Vector2.UnitX,
                1 => -Vector2.UnitX,
                _ => default,
            };
    }

    /// <summary>
    /// It lies with its own right to the child's right, and z points away from the child. First the left rim is turned over,
    /// then the right one on top of it. Far from the child the creases are further apart: there the filling looks out.
    /// </summary>
    private static Vector3 FoldRims(Vector3 point, float folds)
    {
        bool isLeft = point.X < 0;
        float side = isLeft ? -1 : 1,
            angle = Over * Math.Clamp(isLeft ? folds : folds - 1, 0, 1);
        var (sin, cos) = MathF.SinCos(Spread);
        float across = side * point.X * cos - point.Z * sin - Crease,
            down = side * point.X * sin + point.Z * cos;
        var (along, high) = Fold.Over(across, point.Y, angle, isLeft ? Bend : Bend + Above);
        along += Crease;
        return new(side * (along * cos + down * sin), high, down * cos - along * sin);
    }
}
