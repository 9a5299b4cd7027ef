using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Egg;

/// <summary>Everything that the child plays with at the egg station.</summary>
public static class EggStirTemplate
{
    // the egg that waits for its taps
    private const float Large = 1.1f;
    private static readonly Vector3 aboveTheRim = new(0, 0.014f, 0.05f);

    private static readonly Colour eggWhite = Colour.Hex(0xFFF6E0),
        golden = Colour.Hex(0xFFD04A);

    public static SceneObject Create()
    {
        var stage = new SceneObject("egg");
        var general = stage.Add("GeneralParent");
        var bowl = general.Add(Art.Place("stations/egg/egg_bowl"));
        general.Add(Art.Place("stations/egg/egg_cup"));
        Wobble.On(bowl);
        var content = bowl["egg_content"];

        var egg = MakeEgg(general);
        var whisk = general.Add(Art.Place("stations/egg/whisk")).Add(new Whisk { Middle = content });
        stage.Add(
            new EggStirSubController
            {
                eggShellParent = egg,
                Mixture = MakeMixture(content),
                stirTool = whisk,
                stirInputDetector = MakeStirArea(stage),
                eggStirEffect = whisk.Object.Add(Splashes()),
                eggStirEffect2 = content.Add("bubbles", new(0, 0.055f, 0)).Add(Bubbles()),
                Shine = content
                    .Add(new SceneObject("shine") { At = new(0, 0.06f, 0), Scale = new(0.9f) })
                    .Add(Effects.Sparkles()),
                indicationUISetController = Prompt.OnCall(
                    stage,
                    Glove.Circle(content, radius: 105, offset: new(0, 0.05f, 0)),
                    Lines.WhiskIt
                ),
            }
        );
        return stage;
    }

    private static EggShellModelController MakeEgg(SceneObject general)
    {
        var (cup, aboveBowl) = (
            general.Add(Art.Place("stations/egg/egg_place")),
            general.Add(Art.Place("stations/egg/egg_crack"))
        );
        var egg = general.Add(Art.Place("egg"));
        var inBowl = general["egg_bowl"].At + general["egg_bowl/egg_content"].At;
        var waits = Pose.None with { At = aboveBowl.At + aboveTheRim, Scale = new(Large) };
        return EggToCrack.Make(egg, egg, cup, waits, aboveBowl, general, inBowl);
    }

    private static EggMixture MakeMixture(SceneObject content)
    {
        var mixture = content.Add("mixture", new(0, 0.046f, 0));
        foreach (string state in new[] { "egg_init", "egg_intermediate", "egg_result" })
            mixture.Add(Art.Place("egg_bowl/" + state)).At = Vector3.Zero;
        return mixture.Add(
            new EggMixture
            {
                eggInit = mixture["egg_init"],
                eggIntermediate = mixture["egg_intermediate"],
                eggResult = mixture["egg_result"],
                Splash = content.Add("splash", new(0, 0.04f, 0)).Add(Crown()),
            }
        );
    }

    /// <summary>All of the screen.</summary>
    private static SlideInputReceiver MakeStirArea(SceneObject stage)
    {
        var area = stage.Add("stir area");
        area.Add<Canvas>();
        return area.FeelSlides();
    }

    /// <summary>Drops of white all around the yolk.</summary>
    private static Particles Crown()
    {
        var crown = Effects.Splash(eggWhite);
        (crown.Source, crown.Size, crown.Speed) = (new(0.09f, 0, 0.09f), (0.008f, 0.02f), (0.4f, 0.7f));
        return crown;
    }

    /// <summary>As long as the child stirs.</summary>
    private static Particles Splashes()
    {
        var splashes = Effects.Splash(golden);
        (splashes.Burst, splashes.Rate, splashes.Loops, splashes.Size) = (0, 36, true, (0.007f, 0.018f));
        return splashes;
    }

    /// <summary>Air that the whisk beats in: they swell on the egg and burst.</summary>
    private static Particles Bubbles()
    {
        var bubbles = Effects.Splash(eggWhite);
        (bubbles.Picture, bubbles.Burst, bubbles.Rate, bubbles.Loops) = (Assets.Image("icons/fx/ring"), 0, 26, true);
        (bubbles.Source, bubbles.Speed, bubbles.Pull) = (new(0.07f, 0, 0.07f), (0, 0.01f), default);
        (bubbles.Size, bubbles.Life) = ((0.01f, 0.022f), (0.3f, 0.6f));
        return bubbles;
    }
}
