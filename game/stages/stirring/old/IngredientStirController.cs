namespace Kitchen.Stages.Stirring;

/// <summary>
/// Marks where a finger begins to stir in a container, and counts how far it gets. In the game the whisk itself follows the
/// finger.
/// </summary>
public class IngredientStirController : Component
{
    public Vector2 stirDistanceMultiplier { get; set; }

    public SceneObject container { get; private set; } = null!;
    public SceneObject stirToolParent { get; private set; } = null!;
    public SceneObject stirTargetParent { get; private set; } = null!;
    public SceneObject stirResultParent { get; private set; } = null!;
    public SceneObject mainContainer { get; private set; } = null!;
    public SceneObject movingSphere { get; private set; } = null!;
    public StirrerBaseController? movingSphereScript { get; private set; }
    public bool isCurrentlyStiring { get; private set; }

    /// <summary>Where the stirring has got to. The mark itself stays where the finger came down.</summary>
    public Vector3 movingSpherePosition { get; private set; }

    protected override void Created()
    {
        container = Object["Container"];
        stirToolParent = Object["StirToolParent"];
        stirTargetParent = Object["StirTargetParent"];
        stirResultParent = Object["StirResultParent"];
        mainContainer = container["MainContainer"];
        movingSphere = Object["MovingSphere"];
        movingSphereScript = movingSphere.Get<StirrerBaseController>();
    }

    public virtual void RestartStir(Vector3 startingPosition)
    {
        if (!mainContainer.Get<Collider>()!.Hit(Camera.Ray(Pointer.At), Camera.Far, out var hit))
        {
            Log.Info("No hit");
            return;
        }
        isCurrentlyStiring = movingSphere.IsOn = true;
        movingSphere.WorldAt = movingSpherePosition = hit.Point;
    }

    public virtual void OnStir(float verticalDistance, float horizontalDistance)
    {
        if (isCurrentlyStiring)
            movingSpherePosition += new Vector3(
                stirDistanceMultiplier.X * horizontalDistance,
                0,
                stirDistanceMultiplier.Y * verticalDistance
            );
    }

    public virtual void EndStir(Vector3 endingPosition) => isCurrentlyStiring = movingSphere.IsOn = false;

    public virtual void PauseStir() { }

    public virtual void ResumeStir() { }
}
