namespace Engine;

/// <summary>What lives in a game at one moment: more from visit to visit means that something is forgotten.</summary>
public readonly record struct Census(int Things, int Kept, int Hooks, int Routines, int Tweens);

public sealed partial class Game
{
    public Census Count()
    {
        int things = 0,
            kept = Count(Scenes.Keeper.Things);
        foreach (var scene in Scenes.Running)
            things += Count(scene.Things);
        return new(
            things,
            kept,
            updates.Count + afterUpdates.Count + fixedSteps.Count + acts.Count,
            routines.Count,
            Tweens.Count
        );
    }

    /// <summary>A thing that stands nowhere, because somebody has divided by nothing.</summary>
    public SceneObject? FindLost()
    {
        foreach (var scene in Scenes.Running)
            if (FindLost(scene.Things) is { } lost)
                return lost;
        return null;
    }

    private static int Count(IReadOnlyList<SceneObject> things)
    {
        int count = things.Count;
        foreach (var thing in things)
            count += Count(thing.Children);
        return count;
    }

    private static SceneObject? FindLost(IReadOnlyList<SceneObject> things)
    {
        foreach (var thing in things)
        {
            var (at, turn, scale) = (thing.At, thing.Turn, thing.Scale);
            if (!float.IsFinite(at.X + at.Y + at.Z + turn.X + turn.Y + turn.Z + turn.W + scale.X + scale.Y + scale.Z))
                return thing;
            if (FindLost(thing.Children) is { } lost)
                return lost;
        }
        return null;
    }
}
