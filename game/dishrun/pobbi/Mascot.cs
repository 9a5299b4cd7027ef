using Kitchen.Foundation.Sound;

namespace Kitchen.DishRun.Pobbi;

/// <summary>Pobbi as he comes running into the kitchen's hall.</summary>
public static class Mascot
{
    private const float Size = 0.6f;

    public static SceneObject Create()
    {
        var whole = new SceneObject("mascot");
        var way = whole
            .Add("way")
            .Add(
                BezierCurve.Through([
                    .. Enumerable.Range(0, 5).Select(i => Art.Place($"stations/hall/hall_way_{i}").At),
                ])
            );
        var pobbi = whole.Add(Cast.Place("pobbi", names: new Dictionary<string, string> { ["kaichang"] = "opening" }));
        (pobbi.Scale, pobbi.At) = (new(Size), way.nodes[0].origin);

        var states = pobbi.Get<Animator>()!.States;
        states.Go(new("idle", "run") { When = animator => animator.IsSet("running") });
        states
            .Layers[0]
            .Find(state => state.Name == "run")!
            .Clip!.At(0.05f, "PlayFootStep", 0)
            .At(0.3f, "PlayFootStep", 1);

        pobbi.Add(new PobbiKitchen { wayCurve = way, Stand = whole.Add(Art.Place("stations/hall/hall_stand")) });
        pobbi.Add(new PobbiFootsteps { footsteps = [Sfx.Footstep, Sfx.Footstep], aud = pobbi.Add<SoundSource>() });
        return whole;
    }
}
