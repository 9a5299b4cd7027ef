using Kitchen.Foundation.Helpers;

namespace Kitchen.Stages.Wok;

/// <summary>A ball of rice. Rubbed about the pan it takes in whatever lies there, once for each `StartMerge`.</summary>
public sealed class FantuanMerge : Component, IIngredientMerger
{
    public int stages { get; set; } = 1; // it merges once more than this
    public required Collider collider { get; init; }
    public required Renderer rend { get; init; }
    public float mergeSpeed { get; init; } // a second of rubbing

    private Material mat = null!;
    private Vector2 lastPosition;
    private int currentStage = -1;
    private float currentProgress;

    /// <summary>Nothing more goes in after the last time: then all is mixed already.</summary>
    public float Progress => currentStage > stages ? 1 : currentProgress;

    protected override void FirstFrame()
    {
        stages = Math.Max(stages, 1);
        mat = rend.Material;
    }

    public void StartMerge()
    {
        currentStage++;
        currentProgress = 0;
        mat.Set(LookValue.Degree, (float)currentStage);
    }

    protected override void Update()
    {
        if (currentStage < 0 || currentStage > stages || !Pointer.IsDown)
            return;
        if (Pointer.At != lastPosition && FFU.DoRaycastFromMouseAll(collider))
        {
            currentProgress = Math.Clamp(currentProgress + mergeSpeed * Time.Delta, 0, 1);
            mat.Set(LookValue.Degree, currentStage + currentProgress);
        }
        lastPosition = Pointer.At;
    }
}
