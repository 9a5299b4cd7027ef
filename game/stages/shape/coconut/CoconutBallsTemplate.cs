using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation;

namespace Kitchen.Stages.Shape;

/// <summary>Golden dough, a rolling pin, a dish of coconut, a plate with paper cups. Places count from the mat.</summary>
internal static class CoconutBallsTemplate
{
    private const string RollItOut = "31050";
    private const string CutHere = "31051";
    private const string RollBalls = "31052";
    private const string RollItInCoconut = "02083";

    private const int Pieces = 5;
    private const float Long = 0.085f; // a piece of the long roll
    private const float Apart = 0.107f; // their middles, once they are cut
    private const float High = 0.036f; // their middles over the mat
    private const int Board = 1; // a layer for nothing but the mat
    private const int Coconut = 3; // and one for the dish

    private static readonly Vector3 middle = new(0, 0, 0.03f);
    private static readonly Vector3 dishStands = new(0.18f, 0, 0.085f);
    private static readonly Vector3 outside = new(0, 0, 0.9f);
    private static readonly Vector3 plateWaits = new(-0.95f, 0, 0);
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

    public static SceneObject Create()
    {
        var course = new SceneObject("yerongqiu");
        var mat = course.Add(new SceneObject("mat") { Layer = Board });
        mat.Add(
            new BoxCollider
            {
                Middle = new(0, -0.01f, 0),
                Size = new(1.6f, 0.02f, 1.2f),
                IsZone = true,
            }
        );
        var roller = Roller(course);
        var dip = Dipping(course);
        var flow = course.Add(
            new YeRongDoughRolling
            {
                boardCollider = mat.Get<Collider>()!,
                centerTrans = course.Add(new SceneObject("center") { At = middle }),
                rawDoughPf = Lump,
                longDoughPf = LongRoll,
                multipleRoller = roller,
                dipCtrl = dip,
            }
        );
        course.Add(
            new Guide
            {
                Ways =
                [
                    new(
                        () => flow.rawDough is { IsOperating: true } dough ? dough.Object : null,
                        _ => Glove.Rub(flow.centerTrans, new(0, 210), new(0, 0.1f, 0)),
                        RollItOut
                    )
                    {
                        Speaks = false, // the dough does
                    },
                    new(
                        () => flow.longDough is { IsOperating: true } roll ? roll.guideLine.Object : null,
                        line => Glove.Swipe(line, new(0, -210)),
                        CutHere
                    ),
                    new(() => roller.Unfinished, piece => Glove.Circle(piece, 50), RollBalls),
                    new(() => dip.Next, ball => Glove.Brush(ball, dip.dishTar.WorldAt, new(200, 0)), RollItInCoconut)
                    {
                        Speaks = false, // the dish does
                    },
                ],
            }
        );
        return course;
    }

    // ---- the lump

    private static SceneObject Lump()
    {
        var lump = new SceneObject("mianTuan");
        var model = lump.Add(Art.Place("dough_lump"));
        model.Pose = Pose.None with { Scale = new(1.2f, 1.1f, 1.2f) };
        var touch = model.Add(new BoxCollider { IsZone = true });
        lump.Add(
            new DoughMianTuan
            {
                changeableCollider = touch,
                originColliderCenter = new(0, 0.07f, 0),
                originColliderSize = new(0.36f, 0.14f, 0.26f),
                finalColliderCenter = new(0, 0.04f, 0),
                finalColliderSize = new(0.46f, 0.08f, 0.36f),
            }
        );
        lump.Add(new SoundSource { Key = "audio/sfx/CJ07_10" });
        lump.Add(
            new DoughRolling
            {
                rollRange = new(0.05f, 0, 0.1f),
                rotateRange = default,
                maxRollDistance = 13,
                rollIntensity = 1,
                guideLine = lump.Add(ThisWay()),
                voiceKey = RollItOut,
            }
        );
        lump.Add(new RollingPin { Dough = model, Pin = "rolling_pin" });
        return lump;
    }

    /// <summary>An arrow that swings towards the child and back.</summary>
    private static SceneObject ThisWay()
    {
        var way = new SceneObject("this way");
        var arrow = way.Add(new SceneObject("arrow") { At = new(0.26f, 0.06f, 0), Scale = new(0.07f) });
        arrow.Add(FlatPicture.Create("icons/ui/arrow_down")).HasShadow = false;
        arrow.Add(
            new DoughRollingGuideLine
            {
                amplitude = 0.07f,
                frequency = 4,
                direction = Vector3.UnitZ,
            }
        );
        return way;
    }

    // ---- the long roll

    private static SceneObject LongRoll()
    {
        const float Cut = 0.16f; // how long a line is
        var roll = new SceneObject("long dough");
        roll.Add<RolledFromSheet>();
        var pieces = new SceneObject[Pieces];
        for (int i = 0; i < Pieces; i++)
            pieces[i] = roll.Add(Piece(new((2 - i) * Long, High, 0)));
        float stays = pieces[^2].At.X;

        var line = roll.Add(new SceneObject("cut here"));
        var dashes = line.Add(new SceneObject("dashes") { At = new(0, 0.08f, 0), Scale = new(Cut / 6, 1, Cut) });
        dashes.Add(FlatPicture.Create("icons/ui/cut_line")).HasShadow = false;
        var arrow = line.Add(new SceneObject("arrow") { Scale = new(0.055f) });
        arrow.Add(FlatPicture.Create("icons/ui/arrow_down")).HasShadow = false;
        return roll.Add(
            new LongDoughChopping
            {
                doughPieces = pieces,
                guideLine = line.Add(
                    new DoughCuttingGuideLine
                    {
                        arrow = arrow,
                        originTrans = line.Add(new SceneObject("from") { At = new(0, 0.085f, -Cut / 2) }),
                        targetTrans = line.Add(new SceneObject("to") { At = new(0, 0.085f, Cut / 2) }),
                        moveDuration = 0.9f,
                    }
                ),
                guideLinePositions =
                [
                    .. Enumerable.Range(0, Pieces - 1).Select(i => new Vector3((1.5f - i) * Long, 0, 0)),
                ],
                piecesMoveApartVectors =
                [
                    .. new[] { 3, 2, 1, -1 }.Select(i => new Vector3(stays + i * Apart, High, 0)),
                ],
                chopTolerance = new(0.05f, 1, 0.14f),
                selfCollider = roll.Add(
                    new BoxCollider
                    {
                        Middle = new(0, 0.025f, 0),
                        Size = new(Pieces * Long, 0.05f, 0.07f),
                        IsZone = true,
                    }
                ),
            }
        ).Object;
    }

    private static SceneObject Piece(Vector3 at)
    {
        var piece = new SceneObject("piece") { At = at };
        var model = piece.Add(new SceneObject("mover")).Add(Art.Place("dough_piece"));
        model.Pose = Pose.None;
        piece.Add(
            new BallCollider
            {
                Radius = 0.062f,
                IsZone = true,
                IsOn = false,
            }
        );
        piece.Add(new SoundSource { Key = "audio/sfx/CJ07_10" });
        piece.Add(new DoughYeRong { rotatorTrans = model });
        return piece;
    }

    // ---- balls

    private static YeRongDoughRollingMultiple Roller(SceneObject course)
    {
        var places = new SceneObject[Pieces];
        for (int i = 0; i < Pieces; i++)
            places[i] = course.Add(
                new SceneObject("ball rests")
                {
                    At = new((2 - i) * 0.108f, 0.042f * YeRongDoughRollingMultiple.Grown, -0.147f),
                }
            );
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
            .Add(FlatPicture.Create("icons/fx/rays"))
            .HasShadow = false;
        return course.Add(
            new YeRongDoughRollingMultiple
            {
                IsOn = false,
                completeYeRongPf = Ball,
                completePositions = places,
                rollRange = new(0.008f, 0, 0.045f),
                rotateRange = new(0, 900, 0),
                maxRollDistance = 2.4f, // one go of a calm hand
                rollIntensity = 1,
                guideLine = glow,
            }
        );
    }

    private static SceneObject Ball()
    {
        var ball = Art.Place("coconut_ball");
        ball.Pose = Pose.None;
        var skin = ball.Get<Renderer>()!;
        skin.SetLook("glazed");
        skin.Material.Set("_Coat1", Colour.Hex(0xFFFCF2));
        skin.Material.Set("_Degree", 0);
        ball.Add(new BallCollider { Radius = 0.06f, IsZone = true });
        ball.Add(new Rising { Shape = "fur" });
        return ball;
    }

    // ---- coconut

    private static YeRongDipController Dipping(SceneObject course)
    {
        var dish = course.Add(new SceneObject("coconut") { At = dishStands + outside });
        dish.Add(Art.Place("coconut_dish")).Pose = Pose.None;
        dish.Add(new SceneObject("reach") { Layer = Coconut })
            .Add(
                new BoxCollider
                {
                    Middle = new(0, 0.03f, 0),
                    Size = new(0.33f, 0.06f, 0.33f),
                    IsZone = true,
                }
            );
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
        spinning.Add(spark).Add(FlatPicture.Create("icons/fx/sparkle")).HasShadow = false;
        return course.Add(
            new YeRongDipController
            {
                IsOn = false,
                dish = dish,
                dishTar = course.Add(new SceneObject("dish in") { At = dishStands }),
                dishOut = course.Add(new SceneObject("dish out") { At = dishStands + outside }),
                plate = Plate(course),
                dipPlaneTrans = course.Add(new SceneObject("over the coconut") { At = new(0, 0.068f, 0) }),
                dipSpd = 75,
                dipParticle = course.Add(new SceneObject("flakes")).Add(flakes),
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
                creamAud = dish.Add(new SoundSource { Key = "audio/sfx/CJ09_03" }),
            }
        );
    }

    private static YeRongCompletePlate Plate(SceneObject course)
    {
        const float Bottom = 0.014f;
        var plate = course.Add(new SceneObject("plate") { At = plateWaits, Layer = Layers.Number("Water") });
        plate.Add(Art.Place("dishes/yerongqiu/plate")).Pose = Pose.None;
        plate.Add(
            new BoxCollider
            {
                Middle = new(0, 0.04f, 0),
                Size = new(0.4f, 0.08f, 0.4f),
                IsZone = true,
            }
        );
        var places = new SceneObject[Pieces];
        for (int i = 0; i < Pieces; i++)
        {
            var cup = plate.Add(Art.Place("paper_cup"));
            cup.Pose = Pose.None with { At = new(served[i].X, Bottom, served[i].Y) };
            cup.Get<Renderer>()!.Material.Colour = cups[i];
            places[i] = plate.Add(new SceneObject("place") { At = cup.At + new Vector3(0, 0.051f, 0) });
        }
        return plate.Add(
            new YeRongCompletePlate
            {
                targetTransform = course.Add(new SceneObject("plate in") { At = new(-0.2f, 0, 0.085f) }),
                shakeVector = new(0.012f, 0, 0), // flat on the mat
                shakeRotationVector = new(0, 8, 0),
                shakeCurve = Curve.Through((0, 0), (0.15f, 1), (0.4f, -0.8f), (0.65f, 0.5f), (0.85f, -0.2f), (1, 0)),
                completePositions = places,
            }
        );
    }
}
