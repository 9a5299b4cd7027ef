using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Pouring;

/// <summary>
/// Bags and cups that pour to the left, for every stage. They stand on their place; a stage brings them over its bowl while
/// they tip: then the mouth is at <see cref="MixerMianFenController.Mouth"/>.
/// </summary>
public static class Bags
{
    private const string Pour = "Pour";

    private const float Tilt = 124; // degrees: less would lay the bag on the rim of a high jar
    private const float TipTime = 0.45f; // seconds
    private const float BackTime = 0.35f; // seconds
    private const float Shake = 5; // degrees, while it pours
    private const float ShakeSpeed = 26;
    private static readonly Vector2 swipe = new(-220, 0); // units of the screen
    private static readonly Vector3 left = new(-0.09f, 0, 0); // the swipe begins on the bag, also at the edge of a narrow window
    private static readonly Colour powder = Colour.Hex(0xFFFDF6),
        yoghurt = Colour.Hex(0xFFF3D6);

    public static SceneObject Flour(string voice) => Bag("flour_bag", voice);

    public static SceneObject Coconut(string voice) => Bag("coconut_bag", voice);

    public static SceneObject Yoghurt(string voice)
    {
        var (cup, model, hint) = Stand("yoghurt_cup", voice);
        var effect = cup.Add("yoghurt", MixerMianFenController.Mouth);
        effect.Add(Drops(yoghurt));
        cup.Add(
            new MixerSuanNaiController
            {
                animator = Acts(cup, model),
                effect = effect,
                triggerCollider = cup.Get<Collider>()!,
                initialTriggerName = Pour,
                voiceKey = voice,
                Hint = hint,
                effectSoundKey = Sounds.BareKey(Sfx.LiquidPours),
            }
        );
        return cup;
    }

    private static SceneObject Bag(string name, string voice)
    {
        var (bag, model, hint) = Stand(name, voice);
        var effect = bag.Add("powder");
        effect.Add(Powder());
        bag.Add(
            new MixerMianFenController
            {
                animator = Acts(bag, model),
                effect = effect,
                triggerCollider = bag.Get<Collider>()!,
                initialTriggerName = Pour,
                voiceKey = voice,
                Hint = hint,
            }
        );
        return bag;
    }

    private static (SceneObject Thing, SceneObject Model, SceneObject Hint) Stand(string name, string voice)
    {
        var thing = new SceneObject(name);
        var seen = thing.Add("seen");
        seen.Add(new GlidesAfter());
        var model = seen.Add(Art.Place($"{name}/{name}"));
        var middle = model[name + "_mouth"].At / 2;
        model.Add(new Overhead { Middle = middle, Height = middle.Y });
        thing.Add(BoxCollider.Zone(new(0.26f, 2.2f * middle.Y, 0.26f), at: middle));
        return (thing, model, thing.Add(Prompt.Create(Glove.Swipe(thing, swipe, middle + left), voice)));
    }

    private static Animator Acts(SceneObject thing, SceneObject model)
    {
        var stands = model.Pose;
        float high = model[model.Name + "_mouth"].At.Y;
        var turn = World.Turn(new(0, 0, Tilt));
        var tipped = new Pose(
            MixerMianFenController.Mouth - Vector3.Transform(Vector3.UnitY * high, turn),
            turn,
            Vector3.One
        );
        return thing.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Still("stands")
                    .Add(new Clip("pours", 10, (_, time) => Tip(time)))
                    .Add(new Clip("back", BackTime, (_, time) => StandUp(time)))
                    .Go("stands", "pours", trigger: Pour)
                    .Go(
                        new("pours", "back")
                        {
                            When = animator => animator.IsSet(PouringModel.IsPourFinished),
                            Fade = 0,
                        }
                    ),
            }
        );

        void Tip(float time)
        {
            model.Pose = Pose.Blend(stands, tipped, Ease.InOutSine.At(time / TipTime));
            float shakes = Math.Clamp(time - TipTime, 0, 1);
            model.Turn *= World.Turn(new(0, 0, Shake * shakes * MathF.Sin(time * ShakeSpeed)));
        }

        void StandUp(float time) => model.Pose = Pose.Blend(tipped, stands, Ease.InOutSine.At(time / BackTime));
    }

    /// <summary>Soft puffs and crumbs that fall straight down.</summary>
    private static Particles Powder() =>
        new()
        {
            Pictures = [Assets.Image("icons/fx/smoke"), Assets.Image("icons/fx/glow")],
            Rate = 90,
            Life = (0.32f, 0.42f),
            Speed = (0, 0.06f),
            Size = (0.035f, 0.07f),
            Spread = 180,
            Source = new(0.03f, 0.006f, 0.03f),
            Angle = (0, 360),
            Pull = new(0, -3.2f, 0),
            From = powder,
            To = powder,
        };

    private static Particles Drops(Colour colour) =>
        new()
        {
            Pictures = [Assets.Image("icons/fx/bead")],
            Rate = 150,
            Life = (0.32f, 0.42f),
            Speed = (0, 0.01f),
            Size = (0.03f, 0.04f),
            Spread = 180,
            Source = new(0.012f, 0.004f, 0.012f),
            Pull = new(0, -3.2f, 0),
            From = colour,
            To = colour,
        };
}
