using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Tools and traces that procedures ask for by name.</summary>
public static class BoardTools
{
    public const int Stains = 8; // kinds of juice
    private const int Puddles = 3; // pictures of it
    private const float StainTime = 3; // seconds until it has dried
    private const float LightHeight = 0.001f; // above the juice
    private const float TapUnit = 0.001f; // of the world

    // on the grater's blade, from its middle up: not all of it has to be rubbed
    private const float StrokeBegins = 0.025f;
    private const float StrokeEnds = -0.05f;

    private const float EyeAngle = 49; // the camera looks down at the board like this

    private static readonly Curve dries = Curve.Through((0, 0), (0.75f, 0), (1, 1)); // half dry it would look like dirt
    private static readonly Vector3 slim = new(0.8f, 0.4f, 0.25f); // of a shred
    private static readonly Vector2 tapArea = new(1600, 1000); // all of the board: small fingers tap the food as well
    private static readonly Vector3 edge = new(0, -0.155f, 0.122f); // where the knife meets the board, from what moves it

    public static void Register()
    {
        Add("Dao", TapKnife);
        Add("XiaoDao", Knife);
        Add("CaSiQi", Grater);
        Add("HuLuoBoSi", CarrotShreds);
        Add("NaiLaoSi", CheeseShred);
        for (int i = 1; i <= Stains; i++)
        {
            int kind = i;
            Add($"Effect/zhiye0{i}", () => Stain(kind));
        }
    }

    private static void Add(string name, Func<SceneObject> make) =>
        Templates.Add($"{CuttingBoardSubController.resourcesParentDirPath}/{name}", make);

    /// <summary>A knife whose edge stands at its object's place.</summary>
    public static SceneObject Knife()
    {
        var knife = new SceneObject("Knife");
        knife.Add(Art.Place("knife")).At = new(-0.12f, -0.006f, -0.055f);
        return knife;
    }

    private static SceneObject TapKnife()
    {
        var tool = new SceneObject("Dao");
        var knife = tool.Add(Knife());
        (knife.At, knife.Turn) = (edge, Engine.World.Turn(new(80, -90, 0)));

        var taps = tool.Add(
            new SceneObject("TapInputReceiver")
            {
                At = edge,
                Angles = new(EyeAngle, 0, 0),
                Scale = new(TapUnit),
            }
        );
        taps.Add(new Canvas { Kind = CanvasKind.World, Units = tapArea });
        var receiver = taps.Add(new TapInputReceiver());
        var area = taps.Add("Area");
        area.Add(new Element()).Cover();
        area.Add(new TapInputDetector());
        var beckoning = tool.Add("Beckoning");
        beckoning.Add(new Beckon { Thing = knife });

        var controller = tool.Add(
            new CuttingBoardKnifeModelController { tapEffect = beckoning, tapInputReceiver = receiver }
        );
        receiver.onTapInputReceivedCallBack = controller.OnTapInputReceived;
        tool.Add(
            new Gesture { Kind = GestureKind.Tap, Way = _ => Scenes.Active.Camera.ToScreen(taps.WorldAt).AsVector2() }
        );
        return tool;
    }

    // ---- grating

    /// <summary>Small hands slip off, so a finger counts beside its face, too.</summary>
    private static SceneObject Grater()
    {
        var tool = new SceneObject("CaSiQi");
        tool.Add(Art.Place("grater")).Turn = Engine.World.Turn(new(90, 0, 0));
        var (start, end) = (
            tool.Add("start", new(0, StrokeBegins, 0.012f)),
            tool.Add("end", new(0, StrokeEnds, 0.012f))
        );
        var face = tool.Add("collider").Add(BoxCollider.Zone(new(9, 9, 0.002f)));
        var cut = tool.Add(
            new SceneObject("CutPointParent")
            {
                Turn = Quaternion.Inverse(Shredding.GraterPlace.Turn), // level
            }
        );
        cut.Add("CutPoint0");
        cut.Add("CutPoint1", Vector3.UnitZ);
        cut.Add("CutPoint2", Vector3.UnitX);
        tool.Add(
            new Grater
            {
                Start = start,
                End = end,
                Face = face,
                Grip = tool.Add("grip", new(0, 0.01f, 0.143f)),
                CutPoints = cut,
            }
        );
        return tool;
    }

    /// <summary>They fall one by one.</summary>
    private static SceneObject CarrotShreds()
    {
        var bundle = Art.Place("carrot_shreds");
        foreach (var shred in bundle.Children)
            MakeShred(shred);
        return bundle;
    }

    private static SceneObject CheeseShred()
    {
        var shred = new SceneObject("NaiLaoSi");
        shred.Add(new Scatter { Model = "cheese_shreds/cheese_shred_", Kinds = 3 });
        return shred;
    }

    internal static void MakeShred(SceneObject shred)
    {
        FoodInParts.Centre(shred);
        shred.Add(new BoxCollider { Size = shred.Get<Renderer>()!.Mesh.Bounds.Size * slim }); // or they would push each other away
        shred.Add(new Body { IsHeld = true });
    }

    /// <summary>Juice on the board. It has its colour from the procedure, shines, and dries.</summary>
    private static SceneObject Stain(int kind)
    {
        var stain = new SceneObject("Stain");
        stain.Add(FlatPicture.Create($"icons/fx/juice_{kind % Puddles}"));
        stain.Add(Drying());
        var lights = stain.Add("lights", new(0, LightHeight, 0));
        lights.Add(FlatPicture.Create($"icons/fx/juice_light_{kind % Puddles}"));
        lights.Add(Drying()).autoPlay = true;
        return stain;
    }

    private static QPVMTweenMaterialColorAlpha Drying() =>
        new()
        {
            alphaFromValue = 1,
            alphaToValue = 0,
            duration = StainTime,
            animationXCurve = dries,
        };
}
