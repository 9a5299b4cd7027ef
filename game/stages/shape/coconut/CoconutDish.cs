using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>Flakes of coconut in which the balls are turned.</summary>
internal static class CoconutDish
{
    private const int Coconut = 3; // a layer for nothing but the dish

    private static readonly Vector3 stands = new(0.18f, 0, 0.085f);

    public static YeRongDipController Create(SceneObject course)
    {
        var dish = course.Add("coconut", stands + Mat.FromBelow);
        dish.Add(Art.Model("coconut_dish"));
        dish.Add(new SceneObject("reach") { Layer = Coconut }).Add(BoxCollider.StandingZone(new(0.33f, 0.06f, 0.33f)));
        var flakes = Effects.Crumbs(Colour.White);
        (flakes.Burst, flakes.Rate, flakes.Loops) = (0, 26, true);
        (flakes.Speed, flakes.Life) = ((0.15f, 0.4f), (0.3f, 0.45f));
        var spinning = dish.Add(
            new SceneObject("round and round")
            {
                At = new(0, 0.07f, 0),
                Turn = World.Turn(new(-90, 0, 0)),
                IsOn = false,
            }
        );
        spinning.Add(new DoughSpiningGuide { spinSpd = 240 });
        var spark = new SceneObject("spark")
        {
            At = new(0.135f, 0, 0),
            Turn = World.Turn(new(90, 0, 0)),
            Scale = new(0.06f),
        };
        spinning.Add(spark).Add(FlatPicture.Create("icons/fx/sparkle"));
        return course.Add(
            new YeRongDipController
            {
                IsOn = false,
                dish = dish,
                dishTar = course.Add("dish in", stands),
                dishOut = course.Add("dish out", stands + Mat.FromBelow),
                plate = PlateWithCups.Create(course),
                dipPlaneTrans = course.Add("over the coconut", new(0, 0.068f, 0)),
                dipSpd = 75,
                dipParticle = course.Add("flakes").Add(flakes),
                scalingTour = course.Add(
                    new YeRongDipScalingTour
                    {
                        IsOn = false,
                        scaleVal = 1.18f * YeRongDoughRollingMultiple.Grown,
                        scaleCurve = Curve.Through((0, 0), (0.3f, 1), (0.6f, 0), (0.8f, 0.6f), (1, 0)),
                    }
                ),
                spinningTour = course.Add(new YeRongDipCreamingTour { spiningTour = spinning }),
                completeFx = Sparkles.Over(course),
                finale = new(course),
                creamAud = dish.Add(new SoundSource { Key = Sfx.BrushStroke }),
            }
        );
    }
}
