using Kitchen.Blocks.Food;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Stirring;

/// <summary>The bowl, its whisk, and where things come in from the right.</summary>
internal static class StirTemplate
{
    private const float SlideTime = 0.5f;
    private const float WhiskRadius = 0.1f;
    private const float WhiskTurn = -105; // degrees, from how it lies beside the egg

    /// <summary>From where things stand beside the bowl to where they pour.</summary>
    public static readonly Vector3 OverTheBowl = new(0.23f, 0.17f, 0);

    // +x is to the left, +z towards the child
    private static readonly Vector3 bowlAt = new(-0.32f, 0.46f, 2.55f),
        besideBowl = new(-0.66f, 0.455f, 2.58f),
        beyondPicture = new(-0.7f, 0, 0),
        whiskAt = bowlAt + new Vector3(0.15f, 0.03f, 0.25f);

    /// <summary>Radius and height of the bowl's inside.</summary>
    private static readonly Vector2[] inside =
    [
        new(0.08f, 0.024f),
        new(0.138f, 0.041f),
        new(0.174f, 0.072f),
        new(0.191f, 0.112f),
    ];
    private static readonly Vector2 aboveBowl = new(0.26f, 0.6f);

    public static SceneObject Create()
    {
        var stage = new SceneObject("stir");
        var general = stage.Add("GeneralParent");
        var container = general.Add("Container", bowlAt);
        container.Add(Art.Place("stir_bowl/stir_bowl"));
        container.Add(VesselWalls.Round(inside, aboveBowl));
        var food = container.Add(SlidingTray.Food, new(0, inside[0].Y, 0));
        var middle = container.Add("ResultParent", food.At); // it stays there, while food sinks
        var dropped = Region(container, "DropCollider");
        var poured = Region(container, "CondimentCollider");
        var stirArea = StirArea(container);
        var beefArea = BeefArea.AddTo(container, food);

        var tray = general.Add(Art.Place("stir_tray/stir_tray"));
        tray.Name = "CondimentContainer";
        tray.Get<Renderer>()!.IsOn = false;
        var bottles = tray.Add(
            new StirStageCondimentController { Coaster = Art.Place("stir_tray/stir_coaster").Get<Renderer>()!.Mesh }
        );
        tray.Add(ComesIn());
        var plate = general.Add("IngredientParent");
        plate.Add(ComesIn());

        var whisk = general.Add(Art.Place("whisk/whisk"));
        whisk.Name = "dadanqi";
        var lies = Art.Place("stations/egg/whisk").Pose;
        whisk.Pose = lies with { At = whiskAt, Turn = World.Turn(new(0, WhiskTurn, 0)) * lies.Turn };
        var stirrer = whisk.Add(new StirStageStirrerController { IsOn = false });

        stage.Add(Bar());
        stage.Add(
            new StirStageSubMainController
            {
                container = container,
                containerIngredientParent = food,
                containerResultParent = middle,
                dropCollider = dropped,
                condimentCollider = poured,
                condimentContainerController = bottles,
                ingredientParent = plate,
                stirrerController = stirrer,
                stirInputReceiver = stirArea,
                indicationUISetController = Prompt.OnCall(
                    stage,
                    Glove.Circle(middle, radius: 150, offset: new(0, 0.05f, 0)),
                    Lines.WhiskIt
                ),
                beefInputReceiver = beefArea,
                dragPlane = general.Add("drag plane", bowlAt + new Vector3(0, 0.16f, 0)),
                Whisk = whisk.Add(new Whisk { Middle = middle, Radius = WhiskRadius }),
            }
        );
        return stage;
    }

    /// <summary>Over the whole bowl and as high as a hand holds things.</summary>
    private static Collider Region(SceneObject container, string name) =>
        container
            .Add(name)
            .Add(
                new BoxCollider
                {
                    Middle = new(0, 0.2f, 0),
                    Size = new(0.46f, 0.4f, 0.44f),
                    IsZone = true,
                    IsOn = false,
                }
            );

    /// <summary>Small hands draw large circles: wherever they are, they turn about the bowl.</summary>
    private static SceneObject StirArea(SceneObject container)
    {
        var area = container.Add(new SceneObject("StirInputReceiver") { IsOn = false });
        var detector = area.Add("detector");
        detector.Add(BoxCollider.Zone(new(4, 0.01f, 4)));
        detector.Add(new SpinInputDetector { spinDirection = SpinDirection.both, rotationLimitation = float.MaxValue });
        area.Add(new StirStageStirInputReceiver());
        return area;
    }

    private static QPVMTweenPosition ComesIn() =>
        new()
        {
            fromValue = besideBowl + beyondPicture,
            toValue = besideBowl,
            duration = SlideTime,
        };

    private static SceneObject Bar()
    {
        var canvas = new SceneObject("bar");
        canvas.Add(new Canvas { Order = 5 });
        canvas.Add(ProgressBar2.Create());
        return canvas;
    }
}
