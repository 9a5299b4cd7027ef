namespace Kitchen.Blocks.Progress;

/// <summary>What a dish wants done by hand before it is baked or frozen, or after. It lies on the food, and says itself when it is done.</summary>
public abstract class BakeProcessBase : Component
{
    public enum ProcessPlace
    {
        Pre,
        Post,
    }

    public bool Complete { get; protected set; }
    public ProcessPlace place { get; init; }

    public abstract void StartProcess();

    /// <summary>Of several the first one counts.</summary>
    public static BakeProcessBase? FindByPlace(SceneObject? food, ProcessPlace place)
    {
        foreach (var component in food?.Components ?? [])
            if (component is BakeProcessBase process && process.place == place)
                return process;
        return null;
    }

    /// <summary>Starts it, if there is one, and waits for the child.</summary>
    public static Routine Do(SceneObject? food, ProcessPlace place)
    {
        if (FindByPlace(food, place) is not { } process)
            yield break;
        process.StartProcess();
        while (!process.Complete)
            yield return null;
    }
}
