using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Dragging;

/// <summary>A thing is at its goal at once, where a finger finds it; what is seen of it still flies there.</summary>
public static class Flying
{
    public const float Seconds = 0.25f;

    /// <summary>Let go beside its goal. `home`: its place within its parent, which may still be on its way.</summary>
    public static void FlyBack(this SceneObject thing, Vector3 home)
    {
        var from = thing.WorldAt;
        thing.At = home;
        thing.FlyFrom(from);
        Sounds.GoesHome();
    }

    /// <summary>`place`: where it was until now.</summary>
    public static void FlyFrom(this SceneObject thing, Vector3 place)
    {
        var seen = thing.AllBelow<Renderer>();
        if (seen.Count == 0)
            return;
        Stop(seen);
        var way = place + seen[0].Aside - thing.WorldAt;
        Show(1);
        Tweens.Value(1, 0, Seconds, Show, Ease.OutQuad, owner: seen[0]);

        void Show(float part)
        {
            foreach (var one in seen)
                one.Aside = way * part;
        }
    }

    /// <summary>From now on somebody else decides where these are seen.</summary>
    public static void Stop(List<Renderer> seen)
    {
        if (seen.Count > 0)
            Tweens.Stop(seen[0]);
    }
}
