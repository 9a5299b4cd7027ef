using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>Beaten egg in its bowl, the sheet that it becomes in the pan, and the pieces that the sheet is torn into.</summary>
internal static class EggStep
{
    private const float BowlSize = 0.8f;
    private const float PieceSize = 1.2f;
    private const float Gap = 0.17f; // between the middle of the sheet and the pan's edge, at least
    private const float OmeletteGap = 0.17f; // it fills the pan, and crumples at its wall
    private const float LargerLook = 0.1f; // after each tear the rest is seen so much larger than it counts
    private static readonly Colour golden = Colour.Hex(0xFFB224, 0.5f); // fried egg never gets brown
    private static readonly Colour beaten = Colour.Hex(0xFFC63A);

    public static SceneObject Create()
    {
        var step = new SceneObject("egg");
        step.Add(Bowl(step));

        var model = Art.Place("egg_sheet");
        SceneObject[] sheets = [model["egg_sheet"], model["egg_sheet_torn_1"], model["egg_sheet_torn_2"]];
        var tearing = Sheet(step, sheets, Pieces(step, model.Children.Except(sheets)));
        var steam = step.Add("steam", StoveSpots.Pan).Add(PanContent.Steam());
        step.Add(
            new StirFryEggControl
            {
                dragEgg = tearing,
                eggLiquid = step.Add("liquid").Add(new LiquidEggTransition { eggModel = sheets[0], particle = steam }),
            }
        );
        return step;
    }

    /// <summary>Only the bowl, and the first of the egg in the pan.</summary>
    public static SceneObject Pour()
    {
        var step = new SceneObject("egg");
        var bowl = step.Add(Bowl(step)).Get<SlideWan>()!;
        bowl.StartPlay += step.Add(new FirstDrops { Egg = Runny(step) }).Fall;
        step.Add(new BeginsBelow());
        return step;
    }

    /// <summary>It runs about the pan and sets.</summary>
    public static SceneObject Spread()
    {
        var step = new SceneObject("spreading egg");
        var steam = step.Add("steam", StoveSpots.Pan).Add(PanContent.Steam());
        step.Add(new EggLiquid { eggLiquid = Runny(step), effect = steam });
        return step;
    }

    /// <summary>An omelette that falls into strips while it is led about.</summary>
    public static SceneObject Omelette()
    {
        var step = new SceneObject("omelette");
        var egg = step.Add("sheet", StoveSpots.Pan);
        foreach (var part in Art.Place("omelette").Children.ToArray())
        {
            egg.Add(part).AsFood("egg").Get<Renderer>()!.Material.Set(LookValue.Coat1, golden);
            if (!part.Name.StartsWith("element3")) // they are loose
                part.Add<LiesInPan>();
        }
        Runny(egg).Add<Sets>();
        var anywhere = Anywhere(step);
        egg.Add(
            new DragEgg
            {
                meshCollider = anywhere,
                guide = step.Add(Prompt.Create(Glove.Circle(anywhere, radius: 120), Lines.MixItUp)),
                dis = OmeletteGap,
            }
        );
        step.Add(new BeginsBelow());
        return step;
    }

    private static SceneObject Runny(SceneObject step)
    {
        var egg = step.Add(RunnyEgg.Create("omelette/element0-0"));
        egg.WorldAt = StoveSpots.Pan;
        return egg;
    }

    /// <summary>In the pan: small hands needn't aim.</summary>
    private static SceneObject Anywhere(SceneObject step)
    {
        var anywhere = step.Add("anywhere");
        anywhere.WorldAt = StoveSpots.AbovePan;
        anywhere.Add(new BallCollider { Radius = 0.22f, IsZone = true });
        return anywhere;
    }

    private static SceneObject Pieces(SceneObject step, IEnumerable<SceneObject> models)
    {
        var pieces = step.Add("pieces", StoveSpots.Pan);
        foreach (var piece in models.ToArray())
        {
            pieces.Add(piece).AsFood("egg").Get<Renderer>()!.Material.Set(LookValue.Coat1, golden);
            piece.Scale *= PieceSize;
            piece.IsOn = false;
        }
        return pieces;
    }

    private static EggTearing Sheet(SceneObject step, SceneObject[] models, SceneObject pieces)
    {
        var sheet = step.Add("sheet", StoveSpots.Pan);
        var anywhere = Anywhere(step);
        var hint = step.Add(Prompt.Create(Glove.Circle(anywhere, radius: 120), Lines.MixItUp));
        hint.IsOn = false;
        var tearing = sheet.Add(
            new EggTearing
            {
                meshCollider = anywhere,
                guide = hint,
                eggShardContainer = pieces,
                dragGap = Gap,
            }
        );

        var look = sheet.Add("look");
        look.Add(new EggSheet { Tearing = tearing, Sheets = models });
        for (int i = 0; i < models.Length; i++)
        {
            look.Add(models[i]).Get<Renderer>()!.SetLook(Material.Food);
            models[i].Add<LiesInPan>();
            (models[i].Scale, models[i].IsOn) = (new(1 + LargerLook * i), i == 0);
        }
        models[0].Add(RunnyEgg.Create("egg_sheet/egg_sheet", models[0].Get<Renderer>()));
        return tearing;
    }

    private static SceneObject Bowl(SceneObject step)
    {
        var bowl = new SceneObject("egg_bowl")
        {
            At = StoveSpots.Beside,
            Scale = new(BowlSize),
            IsOn = false,
        };
        var model = bowl.Add(Art.Place("egg_bowl/bowl"));
        model["egg_init"].IsOn = model["egg_intermediate"].IsOn = false;
        bowl.Add(model["egg_result"]).Name = "dj_jidanyeti";

        var stream = step.Add(new SceneObject("stream") { IsOn = false });
        stream.Add(model["egg_stream"]).Pose = Pose.None with { Scale = new(1.4f, 0.8f, 1.4f) };
        var drops = stream.Add("drops", new(0, -0.2f, 0)).Add(Drops.Of(beaten));

        bowl.Add(
            new BallCollider
            {
                Radius = 0.22f,
                Middle = new(0, 0.08f, 0),
                IsZone = true,
            }
        );
        bowl.Add(new Overhead { Height = 0.1f });
        bowl.Add(new Wobble { Answer = Sounds.Take });
        bowl.Add(new Animator { States = new BowlActs(bowl, stream).States() });
        var prompt = bowl.Add(
            Prompt.Create(Glove.Carry(bowl, StoveSpots.AbovePan, new(0, 0.12f, 0)), Lines.PourInTheEgg)
        );
        prompt.Add(new Beckon { Thing = model });
        bowl.Add(
            new SlideWan
            {
                effect = drops,
                voiceKey = Lines.PourInTheEgg,
                StartPlay = () => prompt.IsOn = false,
            }
        );
        return bowl;
    }
}
