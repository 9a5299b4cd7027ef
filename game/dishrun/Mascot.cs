namespace Kitchen;

/// <summary>Pobbi as he comes running into his kitchen.</summary>
public static class Mascot
{
    private const float Size = 0.42f;

    public static SceneObject Create()
    {
        var whole = new SceneObject("mascot");
        var way = whole.Add(new SceneObject("way")).Add(BezierCurve.Through([new(-13.4f, 0.45f, 2.2f), new(-14f, 0.45f, 2.25f), new(-14.45f, 0.45f, 2.5f)]));
        var pobbi = whole.Add(Cast.Place("pobbi", names: new Dictionary<string, string> { ["kaichang"] = "opening" }));
        (pobbi.Scale, pobbi.At) = (new(Size), way.nodes[0].origin);

        var states = pobbi.Get<Animator>()!.States;
        states.Go(new("idle", "run") { When = animator => animator.IsSet("running") });
        states.Layers[0].Find(state => state.Name == "run")!.Clip!.At(0.05f, "PlayFootStep", 0).At(0.3f, "PlayFootStep", 1);

        pobbi.Add(new PobbiKitchen { wayCurve = way, movementTime = 2 });
        pobbi.Add(new PobbiFootsteps { footsteps = Steps(), aud = pobbi.Add<SoundSource>() });
        return whole;
    }

    private static SoundClip[] Steps() => [.. new[] { "", "~2" }.Select(take => Assets.Clip("sound/sfx/BB00_00" + take)).OfType<SoundClip>()];
}
