using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Fx;
using Kitchen.Foundation;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Orders;

namespace Kitchen.Restaurant.Guests;

/// <summary>The five guests, and what each of them brings along.</summary>
public static class GuestCast
{
    public const string ControlPath = "DiningHall/Charater/NpcControl";
    public const string WalkerPath = "DiningHall/Charater/BezierControl";

    private const float Size = 0.3f;
    private const float EffectSize = 2.2f;
    private static readonly Vector3 mouth = new(0, 0.62f, 0.36f),
        ear = new(0.3f, 0.78f, 0),
        crown = new(0, 1.02f, 0.15f); // its beaming face stays in view

    private static readonly IReadOnlyDictionary<string, string> gestures = new Dictionary<string, string>
    {
        ["Walk"] = "walk",
        [nameof(NpcState.走路)] = "walk",
        [nameof(NpcState.开心)] = "order",
        [nameof(NpcState.皱眉)] = "frown",
        [nameof(NpcState.生气)] = "angry",
        [nameof(NpcState.摇头)] = "shake_head",
        [nameof(NpcState.吃东西)] = "eat",
        [nameof(NpcState.付钱)] = "pay",
        [nameof(NpcState.好吃)] = "delicious",
    };

    private static readonly IReadOnlyDictionary<string, string> moments = new Dictionary<string, string>
    {
        ["order"] = "OnOrderEnter",
        ["pay"] = "OnPayment",
    };

    public static Func<SceneObject>[] All { get; } =
    [.. Enum.GetValues<AnimalsType>().Select<AnimalsType, Func<SceneObject>>(animal => () => Create(animal))];

    public static SceneObject Create(AnimalsType animal)
    {
        var guest = Cast.Place(animal.ToString(), gestures, moments);
        (guest.Scale, guest.Tag) = (new(Size), "Player");
        guest.Add<DressManager>();
        LetStepsBeHeard(guest.Get<Animator>()!);
        var npc = guest.Add(
            new Npc
            {
                animalId = (int)animal,
                Paw = guest["root/body/arm.R/fore.R/hand.R"],
                Mouth = guest.Add(new Mouth { Face = guest[$"{animal}_face"].Get<Renderer>()! }),
                Steps = guest.Add(new FootStepsSound { footsteps = [Sfx.Footstep, Sfx.Footstep] }),
                Body = guest.Add(
                    new CapsuleCollider
                    {
                        Middle = new(0, 0.55f, 0),
                        Radius = 0.42f,
                        Height = 1.2f,
                    }
                ),
                eatPoint = guest
                    .Add(new SceneObject("meal") { At = (Room.At("table_0") - Room.At("seat_0")) / Size, IsOn = false })
                    .Add(new EatPoint { id = (int)animal }),
                Effects = guest.Add(
                    new EffectPlay
                    {
                        effects =
                        [
                            Effect(
                                nameof(NpcState.生气),
                                (ear with { X = -ear.X }, 65, Effects.Huff()),
                                (ear, -65, Effects.Huff())
                            ),
                            Effect(Npc.Crumbs, (mouth, 0, Effects.Crumbs(Palette.Sun))),
                            Effect(nameof(NpcState.好吃), (crown, 0, Effects.Hearts())),
                        ],
                    }
                ),
            }
        );
        guest.Add(new Gaze { Guest = npc, Head = guest["root/body/head"] });
        guest.Add(new Temper { Guest = npc, Animator = guest.Get<Animator>()! });
        guest.Add<Wobble>();
        return guest;

        EffectPlay.Dress Effect(string name, params (Vector3 At, float Tilt, Particles What)[] sources)
        {
            var effect = guest.Add(new SceneObject(name) { IsOn = false });
            foreach (var (at, tilt, what) in sources)
                effect
                    .Add(
                        new SceneObject("source")
                        {
                            At = at,
                            Angles = new(0, 0, tilt),
                            Scale = new(EffectSize),
                        }
                    )
                    .Add(what)
                    .StartsAlone = true;
            return new(name, effect);
        }
    }

    private static void LetStepsBeHeard(Animator animator)
    {
        var walk = animator.States.Layers[0].Find(state => state.Name == "Walk")!.Clip!;
        for (int foot = 0; foot < 2; foot++)
            walk.At(foot * walk.Seconds / 2, nameof(FootStepsSound.PlayFootStep), foot);
    }

    /// <summary>The same ways for all animals, a curve for each seat.</summary>
    public static SceneObject CreateWalker()
    {
        var walker = new SceneObject("walker");
        var ways = Enumerable
            .Range(0, Room.Seats)
            .Select(seat => walker.Add($"way{seat}").Add(BezierCurve.Through(Room.Way(seat))))
            .ToArray();
        walker.Add(
            new BezierControl
            {
                bezier = [.. Enum.GetValues<AnimalsType>().Select(animal => new BezierGroup((int)animal, ways))],
            }
        );
        return walker;
    }

    public static SceneObject CreateControl()
    {
        var control = new SceneObject("control");
        control.Add(
            new NpcControl
            {
                showMenu = Bubbles.Create(control),
                foodMeessage = Meals.Table,
                timeConfigure = [.. Enum.GetValues<AnimalsType>().Select(Pace)],
            }
        );
        return control;
    }

    /// <summary>As long as the gestures last: three spoonfuls, delight, the coin in its hand, no, paying.</summary>
    private static TimeConfigure Pace(AnimalsType animal) =>
        new(animal, eatTime: 4.8f, happyTime: 2.4f, throwTime: 1.4f, angryTime: 1.4f, payTime: 3);
}
