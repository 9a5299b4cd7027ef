using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.BowlFilling;

/// <summary>What a child does with a finished sandwich: cut it and carry it onto a plate.</summary>
internal static class SandwichCut
{
    private const float Length = 0.17f; // of the cut, from the middle
    private const float Hovers = 0.15f; // the knife
    private const float HandWay = 380; // units of the screen

    /// <summary>All of that on the lowest layer. Heights: its upper side, the dressing. `plate`: where that stands.</summary>
    public static void Prepare(SceneObject bread, float top, float dressing, Vector3 plate)
    {
        var cutter = Controls(bread, top, dressing);
        var area = bread.Add(new SceneObject(CutSanMingZhi.Carrying) { IsOn = false });
        LetCarry(area, cutter, Served(bread, cutter, plate, area), plate);
    }

    /// <summary>The line to cut along, with the knife; off until all layers lie there.</summary>
    private static CutSanMingZhi Controls(SceneObject bread, float top, float dressing)
    {
        var controls = bread.Add(new SceneObject(CutSanMingZhi.Controls) { IsOn = false });
        var cutter = controls.Add(
            new CutSanMingZhi
            {
                ingredientTipTransform = controls.Add("tip", new(Length, Hovers, 0)),
                ingredientEndTransform = controls.Add("end", new(-Length, Hovers, 0)),
            }
        );
        var knife = controls.Add(new SceneObject("knife") { At = new(Length, Hovers, 0), IsOn = false });
        knife.Add(Art.Place("knife/knife")).Turn = World.Turn(new(90, 180, 0)); // its edge down, its tip to the right
        var line = controls.Add(new SceneObject("line") { At = new(0, top, 0), Scale = new(0.28f, 1, 0.022f) });
        line.Add(FlatPicture.Create("icons/ui/cut_line_long", turned: MathF.PI / 2));
        controls.Add(
            new KnifeOverSandwich
            {
                Cutter = cutter,
                Knife = knife,
                Dressing = dressing,
            }
        );
        controls.Add(
            new Asks
            {
                Prompt = () =>
                    Prompt.Create(
                        Glove.Swipe(controls, new(HandWay, 0), offset: new(0, 0.1f, 0)),
                        Lines.CutTheSandwich
                    ),
            }
        );
        return cutter;
    }

    /// <summary>Where the cut sandwich is taken.</summary>
    private static void LetCarry(SceneObject area, CutSanMingZhi cutter, SceneObject served, Vector3 plate)
    {
        area.Add(BoxCollider.StandingZone(new(0.3f, 0.14f, 0.3f)));
        var drag = area.Add(new DragSanMingZhi { Cutter = cutter, Served = served });
        area.Add(new Refusal { Quiver = () => Quiver.Start(cutter.sanmingzhi) });
        drag.Finger = area.FeelCarrying(drag.GrabIngredient, drag.DragIngredient, drag.DropIngredient);
        area.Add(
            new Asks
            {
                Prompt = () =>
                    Prompt.Create(
                        Glove.Carry(area, area.Parent!.ToWorld(plate), offset: new(0, 0.1f, 0)),
                        Lines.PutItOnThePlate
                    ),
            }
        );
    }

    /// <summary>It appears where the plate was (`from`), and then goes to the middle; what is seen hangs lower.</summary>
    private static SceneObject Served(SceneObject bread, CutSanMingZhi cutter, Vector3 from, SceneObject drag)
    {
        Vector3 lower = new(0, -0.099f, -0.01f),
            back = new(0.012f, 0.014f, -0.03f),
            front = new(-0.012f, 0.014f, 0.1f);
        var served = bread.Add(new SceneObject(CutSanMingZhi.Served) { At = from - lower, IsOn = false });
        var plate = served.Add(Art.Place("sandwich_plate/sandwich_plate"));
        plate.At = lower;
        served.Add(
            new ServedSandwich
            {
                Cutter = cutter,
                DragUI = drag,
                Places = [Half(back, 6), Half(front, 172)],
                Picks = [Pick("leaf", back), Pick("coral", front)],
            }
        );
        return served;

        SceneObject Half(Vector3 at, float turn) =>
            plate.Add(
                new SceneObject("half")
                {
                    At = at,
                    Turn = World.Turn(new(0, turn, 0)),
                    Scale = new(0.85f),
                }
            );

        SceneObject Pick(string colour, Vector3 half)
        {
            var pick = plate.Add(Art.Place("sandwich_plate/pick_" + colour));
            pick.At = half + new Vector3(0, 0.102f, -0.05f);
            return pick;
        }
    }
}
