namespace Engine;

/// <summary>A look by name with its values, see <see cref="Looks"/>. A value that the look lacks is kept and can be read back.</summary>
public sealed class Material(string name)
{
    public const string Food = "Unlit/StirFryFood"; // what can be cooked has a name that begins like this

    private static readonly object everybody = new();

    private readonly Dictionary<string, float> numbers = [];
    private readonly Dictionary<string, Colour> colours = [];
    private readonly Dictionary<string, Image?> images = [];
    private object? owner;

    public string Name { get; } = name;
    public int Version { get; private set; }

    /// <summary>Comes from a file and serves all games of the process: each takes a copy before it changes anything.</summary>
    internal bool IsPackaged { get; private init; }

    internal static Material Packaged(string name, Image? image)
    {
        var material = new Material(name) { IsPackaged = true, owner = everybody };
        if (image != null)
            material.images["_MainTex"] = image;
        return material;
    }

    /// <summary>Whoever shows it first may change it; once a second one does, each needs a copy of its own.</summary>
    internal void ShownBy(Renderer renderer) =>
        owner = owner == null || ReferenceEquals(owner, renderer) ? renderer : everybody;

    internal bool BelongsTo(Renderer renderer) => ReferenceEquals(owner, renderer);

    /// <summary>"_Color": what everything is tinted with.</summary>
    public Colour Colour
    {
        get => GetColour("_Color");
        set => Set("_Color", value);
    }

    /// <summary>"_MainTex".</summary>
    public Image? Image
    {
        get => GetImage("_MainTex");
        set => Set("_MainTex", value);
    }
    public Vector2 ImageScale
    {
        get;
        set
        {
            field = value;
            Version++;
        }
    } = Vector2.One;
    public Vector2 ImageOffset
    {
        get;
        set
        {
            field = value;
            Version++;
        }
    }

    public bool Has(string value) =>
        numbers.ContainsKey(value) || colours.ContainsKey(value) || images.ContainsKey(value);

    public float GetNumber(string value) => numbers.GetValueOrDefault(value);

    public Colour GetColour(string value) => colours.TryGetValue(value, out var colour) ? colour : Colour.White;

    public Image? GetImage(string value) => images.GetValueOrDefault(value);

    public void Set(string value, float number)
    {
        numbers[value] = number;
        Version++;
    }

    public void Set(string value, Colour colour)
    {
        colours[value] = colour;
        Version++;
    }

    public void Set(string value, Image? image)
    {
        Game.Running?.Sight.Expect(image);
        images[value] = image;
        Version++;
    }

    public Material Copy() => Copy(Name);

    internal Material Copy(bool forAll) => Copy(Name, forAll ? everybody : null);

    /// <summary>The same values in another look.</summary>
    internal Material Copy(string name, object? owner = null)
    {
        var copy = new Material(name)
        {
            ImageScale = ImageScale,
            ImageOffset = ImageOffset,
            owner = owner,
        };
        foreach (var (key, value) in numbers)
            copy.numbers[key] = value;
        foreach (var (key, value) in colours)
            copy.colours[key] = value;
        foreach (var (key, value) in images)
            copy.images[key] = value;
        return copy;
    }

    public Tween ValueTo(string value, float to, float seconds, Ease ease = default) =>
        Tweens.Move(null, seconds, ease, () => GetNumber(value), (from, t) => Set(value, from + (to - from) * t));

    public Tween ColourTo(Colour to, float seconds, Ease ease = default, string value = "_Color") =>
        Tweens.Move(null, seconds, ease, () => GetColour(value), (from, t) => Set(value, Colour.Blend(from, to, t)));

    public Tween FadeTo(float alpha, float seconds, Ease ease = default, string value = "_Color") =>
        Tweens.Move(
            null,
            seconds,
            ease,
            () => GetColour(value).A,
            (from, t) => Set(value, GetColour(value).WithAlpha(from + (alpha - from) * t))
        );
}
