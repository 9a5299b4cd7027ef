namespace Kitchen.Foundation.Stage;

/// <summary>All that the kitchen knows of a stage of cooking.</summary>
public interface CookingStageInterface
{
    bool isFinalStage { get; set; }

    /// <summary>`stepIndex` is the stage's place in the dish, from 0. It calls `onComplete` once, when the child is done.</summary>
    void StartStage(DishesType dish, int stepIndex, Action onComplete);

    /// <summary>Nothing of it may be left when the next stage begins.</summary>
    void CleanUp();
}

public static class Util
{
    /// <summary>Every stage ends here.</summary>
    public static void StageComplete(Action? onComplete, bool isFinalStep) => onComplete?.Invoke();
}
