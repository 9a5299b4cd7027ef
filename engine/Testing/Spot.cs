namespace Engine;

/// <summary>Where a scripted finger goes: a thing by its name or path, the thing itself, or a pixel from the bottom left.</summary>
public readonly record struct Spot(string? Name, SceneObject? Thing, Vector2 Pixel)
{
    public static implicit operator Spot(string name) => new(name, null, default);

    public static implicit operator Spot(SceneObject thing) => new(null, thing, default);

    public static implicit operator Spot(Vector2 pixel) => new(null, null, pixel);

    /// <summary>Null for a pixel. A thing made from a template may be called without its "(Clone)".</summary>
    internal SceneObject? Find()
    {
        if (Thing is not null)
            return Thing.Alive() ?? throw new ScriptException("The thing to touch is destroyed.");
        if (Name is null)
            return null;
        string[] path = Name.Split('/', 2);
        foreach (bool withInactive in (ReadOnlySpan<bool>)[false, true])
        foreach (var scene in Game.Current.Scenes.Running)
            if ((scene.Named(path[0], withInactive) ?? scene.Named(path[0] + "(Clone)", withInactive)) is { } thing)
                return path.Length == 1 ? thing : thing[path[1]];
        throw new ScriptException($"There is no \"{Name}\" to touch.");
    }

    public override string ToString() => Name ?? Thing?.Name ?? $"{Pixel.X:0},{Pixel.Y:0}";
}

/// <summary>What a script, or whoever wants a picture, asks for can't be done.</summary>
public sealed class ScriptException(string message) : Exception(message);
