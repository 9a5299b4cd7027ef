using Kitchen.Blocks.Noodles;

namespace Kitchen.Stages.Wok;

/// <summary>How noodles move in the pan: they follow a finger that pulls at them and slide back, go round, and leap when the pan is tossed.</summary>
internal sealed class NoodleActs(NoodleNest nest)
{
    // seconds
    private const float PullTime = 0.9f;
    private const float StirTime = 0.7f;
    private const float RollTime = 0.95f;

    // how far
    private const float Aside = 0.055f;
    private const float Up = 0.03f; // the pan's wall rises
    private const float Twirl = 140; // degrees

    private Animator? leads;
    private float from; // degrees

    /// <summary>Adds the animator to the thing that answers the child.</summary>
    public void LeadBy(SceneObject noodles) =>
        leads = noodles.Add(
            new Animator
            {
                States = new AnimatorStates()
                    .Add(
                        new("normal", new("normal", PullTime, (_, time) => Pull(time / PullTime))) { SpeedFrom = "spd" }
                    )
                    .Add(
                        "stir",
                        StirTime,
                        part => nest.Turned = from + Twirl * Ease.InOutSine.At(part),
                        entered: () => from = nest.Turned
                    )
                    .Add("roll", RollTime, part => nest.Tossed = part, left: () => nest.Tossed = 0)
                    .Go("stir", "normal")
                    .Go("roll", "normal"),
            }
        );

    /// <summary>Half over they are pulled furthest: there a finger holds them.</summary>
    private void Pull(float part)
    {
        float strength = MathF.Sin(Math.Clamp(part, 0, 1) * MathF.PI);
        var way = new Vector2(Math.Clamp(leads!.Real("dirX"), -1, 1), Math.Clamp(leads.Real("dirY"), -1, 1)) * strength;
        nest.Pulled = new(-Aside * way.X, Up * way.Length(), -Aside * way.Y);
    }
}
