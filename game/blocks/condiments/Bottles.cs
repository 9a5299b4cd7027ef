using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>Something to pour or to shake: its model, named like its file, and what comes out of it.</summary>
public sealed record BottleKind(string Model, Colour Content)
{
    public required Vector3 Mouth { get; init; } // on the model
    public required float Tilt { get; init; } // degrees about z until it pours well
    public bool IsLiquid { get; init; } // others are shaken
    public bool IsClear { get; init; } // its contents are seen, and white in the model
    public string Sound { get; init; } = Sfx.SaucePours; // of a measured gush
    public string LoopedSound { get; init; } = Sfx.SauceFlows; // as long as a finger pours
    public float Size { get; init; } = 0.75f; // of the model, so that three of them fit beside a pan
    public float Reach { get; init; } = 0.05f; // so far from its middle a finger takes it; no farther, or it hides its neighbours
}

/// <summary>
/// All that stands about in bottles and shakers, a row for each. Stages that let a child carry them take them by name:
/// "Kitchen/Condiments/CondimentV2/Soy".
/// </summary>
public static class Bottles
{
    public const string Folder = "Kitchen/Condiments/CondimentV2/";

    public static readonly BottleKind Oil = Bottle("oil_bottle", 0xFFDD6A) with
    {
        Sound = Sfx.OilPours,
        LoopedSound = Sfx.OilFlows,
    };
    public static readonly BottleKind Soy = Bottle("soy_bottle", 0x8A4226);
    public static readonly BottleKind Chili = Bottle("chili_bottle", 0xE8412B);
    public static readonly BottleKind Salt = Shaker("salt_shaker", 0xFFFFFF);
    public static readonly BottleKind Pepper = Shaker("pepper_shaker", 0x4A3B32);
    public static readonly BottleKind Sesame = Shaker("sesame_shaker", 0xFFE9B8);
    public static readonly BottleKind Sugar = Shaker("sugar_shaker", 0xFFFFFF);
    public static readonly BottleKind Cocoa = Shaker("cocoa_shaker", 0x8A4B28);
    public static readonly BottleKind Sprinkles = Shaker("sprinkles_shaker", 0xFF8FB0);

    public static readonly BottleKind Milk = Bottle("milk_carton", 0xFFFDF6) with
    {
        Mouth = new(0, 0.25f, 0),
        Size = 0.9f,
    };

    private static readonly (string Name, BottleKind Kind)[] carried =
    [
        ("Oil", Oil),
        ("Soy", Soy),
        ("Chili", Chili),
        ("Salt", Salt),
        ("Pepper", Pepper),
        ("Sesame", Sesame),
        ("Sugar", Sugar),
        ("Cocoa", Cocoa),
        ("Sprinkles", Sprinkles),
    ];

    /// <summary>A jug of whatever has this colour: water, stock, a sauce.</summary>
    public static BottleKind Jug(int content) =>
        new("jug", Colour.Hex(content))
        {
            Mouth = new(0.115f, 0.2f, 0),
            Tilt = -62,
            IsLiquid = true,
            IsClear = true,
            Size = 0.9f,
            Reach = 0.11f,
        };

    public static void Register()
    {
        foreach (var (name, kind) in carried)
            Templates.Add(Folder + name, () => Carried(kind));
        Templates.Add(Folder + "NiuNai", SlidBottle.Milk);
    }

    private static BottleKind Bottle(string model, int content) =>
        new(model, Colour.Hex(content))
        {
            Mouth = new(0, 0.35f, 0),
            Tilt = -125,
            IsLiquid = true,
        };

    private static BottleKind Shaker(string model, int content) =>
        new(model, Colour.Hex(content))
        {
            Mouth = new(0, 0.27f, 0),
            Tilt = -150,
            Sound = Sfx.SaltTrickles,
            LoopedSound = Sfx.ShakerFlows,
        };

    /// <summary>A bottle for a finger that pours while it is held over something. Stages say over what, and how long.</summary>
    public static SceneObject Carried(BottleKind kind)
    {
        var bottle = Stand(kind, out var content);
        bottle.Add(
            new CondimentV2Rotate
            {
                pouringParticles = content,
                isLiquidCondiment = kind.IsLiquid,
                rotateAngles = new(0, 0, kind.Tilt),
                pourParticlesDelay = CondimentV2Rotate.TiltTime,
            }
        );
        bottle.Add(new CondimentV2TargetColliderAdapter());
        return bottle;
    }

    /// <summary>
    /// The bottle turns about its middle, half its height above its foot; `content` falls straight down from its mouth.
    /// `isHeard`: not by whoever pours it.
    /// </summary>
    public static SceneObject Stand(BottleKind kind, out Particles content, bool isHeard = true)
    {
        var mouth = kind.Mouth * kind.Size;
        var middle = new Vector3(0, mouth.Y / 2, 0);
        var bottle = new SceneObject(kind.Model);
        bottle.Add(
            new CapsuleCollider
            {
                Radius = kind.Reach,
                Height = mouth.Y,
                IsZone = true,
            }
        );
        var model = bottle.Add(Art.Model($"{kind.Model}/{kind.Model}", -middle, size: kind.Size));

        if (kind.IsClear)
            model[kind.Model + "_liquid"].Get<Renderer>()!.Material.Colour = kind.Content;

        content = Content(kind);
        var opening = bottle.Add("content", mouth - middle);
        opening.Add(content);
        opening.Add<Plumb>();
        if (isHeard)
            model.Add(new SoundSource { Key = kind.LoopedSound, Loop = true });
        model.Add(new Overhead { Middle = kind.Mouth / 2, Height = middle.Y });
        model.Add(new Shaking { While = content, Jumps = !kind.IsLiquid });
        if (model.Find(kind.Model + "_cap") is { } cap)
            bottle.Add(new Uncorks { Cap = cap, While = content });
        if (kind.IsLiquid)
            opening.Add(Stream(kind, content));
        return bottle;
    }

    private static Particles Content(BottleKind kind)
    {
        var drops = Drops.Of(kind.Content);
        if (!kind.IsLiquid)
            (drops.Rate, drops.Size, drops.Source) = (90, (0.008f, 0.014f), new(0.03f, 0, 0.03f));
        return drops;
    }

    private static FallingStream Stream(BottleKind kind, Particles content)
    {
        var stream = content.Object.Add(Art.Place($"{kind.Model}/{kind.Model}_stream"));
        if (kind.IsClear)
            stream.Get<Renderer>()!.Material.Colour = kind.Content;
        return new()
        {
            Liquid = stream,
            Length = 0.4f,
            Flows = () => content.IsEmitting,
        };
    }
}

/// <summary>The cap is off as soon as the bottle leans, or something comes out.</summary>
internal sealed class Uncorks : Component
{
    private const float Upright = 0.9f; // of its height is left when it leans a little

    public required SceneObject Cap { get; init; }
    public required Particles While { get; init; }

    protected override void Update()
    {
        if (While.IsEmitting || Vector3.Transform(Vector3.UnitY, Object.WorldTurn).Y < Upright)
            Cap.IsOn = false;
    }
}

/// <summary>Hangs straight down, however the bottle above it leans.</summary>
internal sealed class Plumb : Component
{
    protected override void AfterUpdate() => Object.WorldTurn = Quaternion.Identity;
}
