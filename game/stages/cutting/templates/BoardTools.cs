using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Tools and traces that procedures ask for by name.</summary>
public static class BoardTools
{
    public const int Stains = 8; // kinds of juice
    private const float StainTime = 4; // seconds until it has dried
    private const float TapUnit = 0.001f; // of the world
    private const float EyeAngle = 49; // the camera looks down at the board like this

    private static readonly Vector2 tapArea = new(1600, 1000); // all of the board: small fingers tap the food as well
    private static readonly Vector3 edge = new(0, -0.155f, 0.122f); // where the knife meets the board, from what moves it

    public static void Register()
    {
        Templates.Add($"{CuttingBoardSubController.resourcesParentDirPath}/Dao", TapKnife);
        for (int i = 1; i <= Stains; i++)
        {
            int kind = i;
            Templates.Add($"{CuttingBoardSubController.resourcesParentDirPath}/Effect/zhiye0{i}", () => Stain(kind));
        }
    }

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
        var area = taps.Add(new SceneObject("Area"));
        area.Add(new Element()).Cover();
        area.Add(new TapInputDetector());
        var hand = tool.Add(Prompt.Create(Glove.Tap(taps), "", speaks: false));

        var controller = tool.Add(
            new CuttingBoardKnifeModelController { tapEffect = hand, tapInputReceiver = receiver }
        );
        receiver.onTapInputReceivedCallBack = controller.OnTapInputReceived;
        tool.Add(new Gesture { Kind = GestureKind.Tap, Way = hand.GetBelow<Gesture>()!.Way }); // also while the hand is away
        return tool;
    }

    /// <summary>Juice on the board. It lies flat, has its colour from the procedure, and dries.</summary>
    private static SceneObject Stain(int kind)
    {
        var stain = new SceneObject("Stain");
        stain.Add(FlatPicture.Create($"icons/fx/splash_{kind % 3}", turned: kind * 0.8f));
        stain.Add(
            new QPVMTweenMaterialColorAlpha
            {
                alphaFromValue = 0.8f,
                alphaToValue = 0,
                duration = StainTime,
            }
        );
        return stain;
    }
}
