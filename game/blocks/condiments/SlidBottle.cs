using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>Bottles that a swipe sends on their way: they fly over the food, pour, and leave.</summary>
public static class SlidBottle
{
    private const float FlyTime = 0.5f;
    private const float PourTime = 1.2f;

    /// <summary>`over`: from where it stands to where it pours.</summary>
    public static SceneObject Create(BottleKind kind, Vector3 over)
    {
        var bottle = Stand(kind, out var content, out var opening);
        bottle.Add(
            new CondimentTween
            {
                pouringParticles = content,
                pouringParticle = opening,
                effectSoundKey = Sounds.BareKey(kind.Sound),
                duration = PourTime,
                pourParticleDelay = FlyTime,
            }
        );
        bottle.Add(
            new QPVMTweenPosition
            {
                useRelativeValueBasedOnStartingValue = true,
                toValue = over,
                duration = FlyTime,
            }
        );
        bottle.Add(new QPVMTweenRotation { toValue = new(0, 0, kind.Tilt), duration = FlyTime });
        return bottle;
    }

    /// <summary>The stage's procedure says which way it goes.</summary>
    public static SceneObject Milk()
    {
        var bottle = Stand(Bottles.Milk, out var content, out var opening);
        bottle.Add(
            new NiuNaiCondimentTween
            {
                pouringParticles = content,
                pouringParticle = opening,
                effectSoundKey = Sounds.BareKey(Bottles.Milk.Sound),
            }
        );
        return bottle;
    }

    /// <summary>What comes out of it stands first: a stream, and drops.</summary>
    private static SceneObject Stand(BottleKind kind, out Particles content, out SceneObject opening)
    {
        var bottle = new SceneObject(kind.Model);
        var inner = bottle.Add(Bottles.Stand(kind, out content, isHeard: false));
        opening = content.Object;
        var drops = inner.Add("drops", opening.At);
        drops.Add(Drops.Of(kind.Content)).StartsAlone = true;
        (opening.Index, drops.Index) = (0, 1);
        return bottle;
    }
}
