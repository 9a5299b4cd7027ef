using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>Golden dough, a rolling pin, a dish of coconut, a plate with paper cups. Places count from the mat.</summary>
internal static class CoconutBallsTemplate
{
    private const int Board = 1; // a layer for nothing but the mat

    private static readonly Vector3 middle = new(0, 0, 0),
        overTheDough = new(0, 0.1f, 0);
    private static readonly Vector2 downwards = new(0, -210); // units of the screen

    public static SceneObject Create()
    {
        var course = new SceneObject("yerongqiu");
        var mat = course.Add(new SceneObject("mat") { Layer = Board });
        mat.Add(BoxCollider.Zone(new(1.6f, 0.02f, 2.4f), at: new(0, -0.01f, 0)));
        var roller = PiecesToRoll.Create(course);
        var dip = CoconutDish.Create(course);
        var flow = course.Add(
            new YeRongDoughRolling
            {
                boardCollider = mat.Get<Collider>()!,
                centerTrans = course.Add("center", middle),
                rawDoughPf = DoughLump.Create,
                longDoughPf = LongRoll.Create,
                multipleRoller = roller,
                dipCtrl = dip,
            }
        );
        course.Add(
            new Guide
            {
                Ways = // dough and dish speak by themselves
                [
                    new(Dough, _ => Glove.Rub(flow.centerTrans, -downwards, overTheDough), Lines.RollOutTheDough)
                    {
                        Speaks = false,
                    },
                    new(Uncut, _ => Glove.Swipe(flow.longDough!.guideLine.Object, downwards), Lines.CutItHere),
                    new(() => roller.Unfinished, piece => Glove.Circle(piece, 50), Lines.RollLittleBalls),
                    new(() => dip.Next, InCoconut, Lines.RollItInTheCoconut) { Speaks = false },
                ],
            }
        );
        return course;

        SceneObject? Dough() => flow.rawDough.Alive() is { IsOperating: true } dough ? dough.Object : null;
        SceneObject? Uncut() => flow.longDough.Alive()?.NextPiece;
        SceneObject InCoconut(SceneObject ball) => Glove.Brush(ball, dip.dishTar.WorldAt, new(200, 0));
    }
}
