using Kitchen.Foundation.Stage;

namespace Kitchen.Blocks.Condiments;

/// <summary>How the stages' procedures set up a bottle.</summary>
public static class SetUp
{
    extension(CommonFunctions)
    {
        public static void Reset(
            CondimentV2Rotate bottle,
            Collider target,
            Vector3 rotateAngles,
            float zOffset,
            Vector3 particleRotation,
            Vector3 flyOffOffset,
            float completeDuration
        )
        {
            bottle.rotateAngles = rotateAngles;
            Prepare(bottle, target, zOffset, particleRotation, flyOffOffset, completeDuration);
        }

        public static void Reset(
            CondimentV2Animation bottle,
            Collider target,
            float zOffset,
            Vector3 particleRotation,
            Vector3 flyOffOffset,
            float completeDuration
        ) => Prepare(bottle, target, zOffset, particleRotation, flyOffOffset, completeDuration);
    }

    private static void Prepare(
        CondimentV2Base bottle,
        Collider target,
        float zOffset,
        Vector3 particleRotation,
        Vector3 flyOffOffset,
        float completeDuration
    )
    {
        (bottle.targetCollider, bottle.zOffset) = (target, zOffset);
        bottle.pouringParticles.Object.Angles = particleRotation;
        (bottle.flyOffOffset, bottle.completeDuration) = (flyOffOffset, completeDuration);
    }
}
