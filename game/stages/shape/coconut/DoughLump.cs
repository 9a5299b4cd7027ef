using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>It becomes a sheet under the rolling pin.</summary>
internal static class DoughLump
{
    public static SceneObject Create()
    {
        var lump = new SceneObject("mianTuan");
        var model = lump.Add(Art.Place("dough_lump"));
        model.Pose = Pose.None with { Scale = new(1.2f, 1.1f, 1.2f) };
        var touch = model.Add(new BoxCollider { IsZone = true });
        lump.Add(
            new DoughMianTuan
            {
                changeableCollider = touch,
                originColliderCenter = new(0, 0.07f, 0),
                originColliderSize = new(0.46f, 0.14f, 0.26f),
                finalColliderCenter = new(0, 0.04f, 0),
                finalColliderSize = new(0.46f, 0.08f, 0.36f),
            }
        );
        lump.Add(new SoundSource { Key = Sfx.DoughIsKneaded });
        lump.Add(
            new DoughRolling
            {
                rollRange = new(0.06f, 0, 0.07f),
                rotateRange = default,
                maxRollDistance = 7,
                rollIntensity = 1,
                guideLine = model.Add(ThisWay()),
                voiceKey = Lines.RollOutTheDough,
            }
        );
        lump.Add(new RollingPin { Dough = model, Pin = "rolling_pin" });
        return lump;
    }

    /// <summary>An arrow on the free mat below the dough: it swings towards the child and back.</summary>
    private static SceneObject ThisWay()
    {
        var way = new SceneObject("this way");
        var arrow = Mat.Arrow(way, new(0, 0.02f, 0.148f), 0.05f);
        arrow.Add(
            new DoughRollingGuideLine
            {
                amplitude = 0.007f,
                frequency = 4,
                direction = Vector3.UnitZ,
            }
        );
        return way;
    }
}
