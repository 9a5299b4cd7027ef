/*
 * Strews copies over a mesh by casting rays at its middle from chance directions, one slice of the
 * turn per frame. FirstFrame starts this if autoStart is set, and StartGeneratingObjects starts it
 * again from an empty parent. Generate asks GetPointOnMesh for each place and hands the hits to
 * Put, while generationLock holds it between slices.
 */
namespace Kitchen.Blocks.Scatter;

/// <summary>Covers food with copies of a small thing, slice by slice. The game's sprinkles have their places in the models.</summary>
public sealed class RandomObjectOnMeshGenerator : Component
{
    private const int Names = 99;

    public required SceneObject generateTarget { get; init; }
    public GenerationDirection generationDirection { get; set; }

    // degrees
    public float startingPlaneMinTheta { get; set; }
    /// <summary>
    /// Around the X axis, 0 to 180 together with a full turn reaches all directions. Around Y or Z
    /// the same range gives only rays from the positive side of that axis, because the sine is not
    /// negative there.
    /// </summary>
    public float startingPlaneMaxTheta { get; set; } = 180;
    public float startingAxisTheta { get; set; }
    public float targetTotalAxisRotation { get; set; } = 360;

    public int timeSliceCount { get; set; } = 10; // one a frame
    public int objectCountPerTimeSlice { get; set; } = 30;
    public bool positiveDirection { get; set; } = true;
    public bool autoStart { get; set; } = true;

    public SceneObject randomObjectParent { get; private set; } = null!;

    private MeshCollider meshCollider = null!;
    private Running? generatorRoutine;
    private bool generationLock;

    protected override void Created()
    {
        randomObjectParent = SceneObject.Create($"RandomObjectsParent{1 + Chance.Whole(Names)}", Object);
        meshCollider = Object.Get<MeshCollider>()!;
    }

    protected override void FirstFrame()
    {
        if (autoStart)
            StartGeneratingObjects();
    }

    /// <summary>Anew: the copies of the last time go.</summary>
    public void StartGeneratingObjects()
    {
        // Stopped before the clearing, so that the old routine adds nothing to the new copies.
        generatorRoutine?.Stop();
        while (randomObjectParent.Children is [.., var last])
            last.DestroyNow();
        // Otherwise a start after a pause would wait for a resume.
        generationLock = false;
        generatorRoutine = Run(Generate());
    }

    /// <summary>
    /// Takes hold at the next slice: a slice is finished within its frame.
    /// </summary>
    public void PauseGeneratingObjects() => generationLock = true;

    public void ResumeGeneratingObjects() => generationLock = false;

    /// <summary>Null where the ray misses.</summary>
    public Vector3? GetPointOnMesh((float From, float To) axis, (float From, float To) plane) =>
        MeshRain.Land(meshCollider, Object.WorldAt, generationDirection, axis, plane);

    private Routine Generate()
    {
        // Fixed for the whole run: 360 degrees in 10 slices make 36 each, negative when it goes
        // the other way round.
        float angle = startingAxisTheta,
            step = targetTotalAxisRotation / timeSliceCount * (positiveDirection ? 1 : -1);
        for (int slice = 0; slice < timeSliceCount; slice++)
        {
            while (generationLock)
                yield return null;
            for (int i = 0; i < objectCountPerTimeSlice; i++)
                if (GetPointOnMesh((angle, angle + step), (startingPlaneMinTheta, startingPlaneMaxTheta)) is { } point)
                    Put(point, $"clone{i + slice * objectCountPerTimeSlice}");
            angle += step;
            yield return null;
        }
        generatorRoutine = null;
    }

    private void Put(Vector3 point, string name)
    {
        var copy = generateTarget.Copy(randomObjectParent);
        (copy.Name, copy.WorldAt) = (name, point);
        // Turned from its place on the surface towards the middle of the food.
        copy.WorldTurn = World.Facing(Object.WorldAt - point);
    }
}
