/*
 * Builds the trays with salt and soy sauce, each with a bottle to carry over the pan. Both public
 * methods set up the falling drops first and hand them to Tray, which puts them at the bottle's
 * mouth and makes the place for pouring. SoySauce then adds a stream to the same drops.
 */
using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Condiments;
using Kitchen.Blocks.Hints;

namespace Kitchen.Stages.Wok;

/// <summary>Salt and soy sauce.</summary>
internal static class CondimentSteps
{
    private const string ALittleSalt = "02014";
    private const string ALittleSoySauce = "02015";
    private const float PourHeight = 0.1f; // above the food
    public const float BottleSize = 0.75f; // of the models, so that three of them fit beside the pan

    public static SceneObject Salt()
    {
        var grains = Drops.Of(Colour.White);
        (grains.Rate, grains.Size, grains.Source) = (90, (0.008f, 0.014f), new(0.03f, 0, 0.03f));
        return Tray("salt_shaker", mouth: 0.27f, tilt: -150, ALittleSalt, grains, "CJ04_10");
    }

    public static SceneObject SoySauce()
    {
        var drops = Drops.Of(Colour.Hex(0x8A4226));
        var tray = Tray("soy_bottle", mouth: 0.35f, tilt: -125, ALittleSoySauce, drops, "CJ04_11");
        // Has to follow Tray, which puts the drops on the object at the mouth; the stream hangs
        // there too.
        var stream = drops.Object.Add(Art.Place("soy_bottle/soy_bottle_stream"));
        drops.Object.Add(
            new Stream
            {
                Liquid = stream,
                Length = 0.4f,
                Flows = () => drops.IsEmitting,
            }
        );
        return tray;
    }

    /// <summary>`mouth`: how high up on the model it is. There `content` comes out, once the bottle leans by `tilt`.</summary>
    private static SceneObject Tray(string name, float mouth, float tilt, string voice, Particles content, string sound)
    {
        var tray = new SceneObject("condiments") { At = StoveSpots.Bottles };
        // Half the height of the mouth: 0.27 for the salt gives 0.101.
        var opening = new Vector3(0, mouth * BottleSize / 2, 0); // above the middle, about which it turns
        var bottle = tray.Add(new SceneObject(name) { At = opening });
        bottle.Add(new BallCollider { Radius = 0.17f, IsZone = true });
        bottle.Add(new Overhead { Height = opening.Y });
        var model = bottle.Add(Art.Place($"{name}/{name}"));
        // Moved down by as much as the bottle was moved up, so its foot stands on the tray.
        model.Pose = Pose.None with { At = -opening, Scale = new(BottleSize) };
        // On the model, because Shaking looks for the sound on its own object.
        model.Add(new SoundSource { Clip = Assets.Clip("sound/sfx/" + sound), Loop = true });
        model.Add(new Shaking { While = content });

        bottle.Add(new SceneObject("content") { At = opening }).Add(content);
        var pouring = bottle.Add(new DragCondiment { effect = content, angel = tilt });
        // A model without a cap is simply left as it is.
        pouring.OnPour += (_, _) => model.Find(name + "_cap")?.IsOn = false;
        bottle.Add<Wobble>();

        // The bottle's middle is put where the tilted opening ends up at PourHeight above
        // AbovePan. Salt tilted by -150 has its opening 0.088 below the middle, so the middle goes
        // that much higher.
        var pour =
            StoveSpots.AbovePan + PourHeight * Vector3.UnitY - Vector3.Transform(opening, World.Turn(new(0, 0, tilt)));
        // `pour` is a place in the world, and a child's place counts from the tray.
        tray.Add(new CondimentControl { endPoint = tray.Add(new SceneObject("pour") { At = pour - tray.At }) });
        tray.Add(new OnShelf.Taken { Bottle = name });
        tray.Add(Prompt.Create(Glove.Carry(bottle, StoveSpots.AbovePan), voice)).Add(new Beckon { Thing = model });
        return tray;
    }
}
