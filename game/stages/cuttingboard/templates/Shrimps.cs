using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Five shrimps on a plate. Each acts by itself when it is peeled.</summary>
internal static class Shrimps
{
    private const int Count = 5;
    private const float OnPlate = 0.6f; // their size there
    private const float InBowl = 0.46f; // five of them fit
    private const float Size = 1.12f; // of the model
    private const float PlateSize = 0.86f;
    private const float Circle = 0.125f; // they lie on
    private const float HeadTime = 0.35f;
    private const float ShellTime = 0.8f;
    private const float HopTime = 0.4f;
    private const float OutOfPicture = 0.8f; // of that time
    private static readonly Vector3 headGoes = new(0.9f, 0.1f, 0.1f), // the shrimp lies with its back to the screen's left
        shellGoes = new(-0.8f, 0.16f, 0);

    private static readonly Vector3 outside = new(-1.2f, BoardTemplate.Surface, -0.02f),
        aside = new(-0.46f, BoardTemplate.Surface, -0.02f);

    public static void Register()
    {
        string folder = CuttingBoardSubController.resourcesParentDirPath;
        Templates.Add($"{folder}/XiaPlate", Plate);
        Templates.Add($"{folder}/Results/YaoGuoXiaRen_CuttingBoardResult_XiaRen", Peeled);
    }

    private static SceneObject Plate()
    {
        var plate = new SceneObject("XiaPlate");
        plate.Add(Art.Place("duck_plate")).Scale = new(PlateSize);
        plate.Add(new BoxCollider { Size = new(0.36f, 0.02f, 0.36f), Middle = new(0, 0.005f, 0) });
        plate.Add(
            new QPVMTweenPosition
            {
                duration = 0.6f,
                fromValue = outside,
                toValue = new(-0.23f, BoardTemplate.Surface, -0.02f),
                animationXCurve = Curve.Through((0, 0), (0.7f, 1.03f), (1, 1)),
            }
        );
        plate.Add<WaitsAside>();
        for (int i = 0; i < Count; i++)
        {
            float round = -(float)i / Count; // the last ones lie on the right: they are seen while the plate waits aside
            var (sin, cos) = MathF.SinCos(round * MathF.Tau);
            plate.Add(Shrimp()).Pose = new(
                new(Circle * sin, 0.02f, Circle * cos),
                Engine.World.Turn(new(0, 360 * round + 200, 0)),
                new(OnPlate)
            );
        }
        return plate;
    }

    private static SceneObject Shrimp()
    {
        var shrimp = new SceneObject("shrimp");
        var model = shrimp.Add(Art.Place("whole_shrimp"));
        (model.Name, model.Scale) = ("model", new(Size));
        shrimp
            .Add(new SceneObject("touch") { Tag = MeshCutter.FoodTag })
            .Add(BoxCollider.StandingZone(new(0.24f, 0.1f, 0.24f)));
        shrimp.Add(new Animator { States = Acts() });
        return shrimp;
    }

    private static AnimatorStates Acts() =>
        new AnimatorStates()
            .Still("whole")
            .Add(new("head", FlyOff("shrimp_head", headGoes, HeadTime)))
            .Add(new(Peeling.HeadIsOff, Without("shrimp_head")))
            .Add(new("shell", FlyOff("shrimp_shell", shellGoes, ShellTime)))
            .Add(new("bare", Without("shrimp_shell")))
            .Add(new Clip("done", HopTime, LoseString))
            .Add(new("clean", Without("shrimp_string")))
            .Go("whole", "head", trigger: "leftSlider")
            .Go("head", Peeling.HeadIsOff)
            .Go(Peeling.HeadIsOff, "shell", trigger: "rightSlider")
            .Go("shell", "bare")
            .Go("bare", "done", trigger: "upSlider")
            .Go("done", "clean");

    private static Clip FlyOff(string part, Vector3 way, float seconds) =>
        new(
            part,
            seconds,
            (shrimp, time) =>
            {
                var piece = shrimp["model"][part];
                piece.At = way * Ease.InQuad.At(time / seconds);
            }
        );

    private static Clip Without(string part) => new(part, 1, (shrimp, _) => shrimp["model"][part].IsOn = false);

    /// <summary>It is glad to be rid of it.</summary>
    private static void LoseString(SceneObject shrimp, float time)
    {
        var model = shrimp["model"];
        model.At = new(0, 0.06f * MathF.Sin(time / HopTime * MathF.PI), 0);
        var thread = model["shrimp_string"];
        thread.At = shellGoes * Ease.InQuad.At(time / HopTime);
        thread.IsOn = time < OutOfPicture * HopTime; // on a slow computer the bowl may come before it has landed
    }

    /// <summary>What lies in the bowl in the end.</summary>
    private static SceneObject Peeled()
    {
        var (result, pieces) = (new SceneObject("XiaRen"), new SceneObject("pieces"));
        result.Add(pieces);
        var shrimp = pieces.Add(FoodInParts.Piece(Art.Place("whole_shrimp"), "shrimp_meat", Colour.Hex(0xFBDACB)));
        shrimp.Scale = new(InBowl);
        shrimp.Add<LiesInRing>();
        return result;
    }

    /// <summary>Falls to its place in the bowl. There they lie with their tails to the middle, and can be counted.</summary>
    private sealed class LiesInRing : Component
    {
        private const float FallTime = 0.2f;
        private const int First = 2; // at the back, where the rim hides nothing
        private static readonly Vector3 place = new(0, 0.088f, 0.058f); // of one in front
        private static readonly Quaternion lies =
            Engine.World.Turn(new(30, 0, 0)) * Engine.World.Turn(new(0, 0, 30)) * Engine.World.Turn(new(0, 70, 0));

        protected override void Update()
        {
            if (Object.Parent != CuttingBoardSubController.instance?.ingredientContainerPlate)
                return;
            var round = Engine.World.Turn(new(0, 360f / Count * (First + Object.Index), 0));
            var there = new Pose(Vector3.Transform(place, round), round * lies, Object.Scale);
            Object.Hold();
            Object.MoveTo(there, FallTime, Ease.InQuad);
            Destroy();
        }
    }

    /// <summary>While one is peeled the others wait half in view; only the empty plate leaves.</summary>
    private sealed class WaitsAside : Component
    {
        protected override void Update()
        {
            var slide = Object.Get<QPVMTweenPosition>()!;
            if (slide.isTweenerPlaying)
                return;
            int shrimps = 0;
            for (int i = 0; i < Object.Children.Count; i++)
                if (Object.Children[i].Get<Animator>() != null)
                    shrimps++;
            if (Object.At.IsNear(slide.toValue))
                slide.fromValue = shrimps == 1 ? outside : aside;
            else if (shrimps == 0 && Object.At.IsNear(aside)) // a quick child took the last one before the plate stood still
            {
                (slide.fromValue, slide.toValue) = (outside, aside);
                slide.PlayReverse();
            }
        }
    }
}
