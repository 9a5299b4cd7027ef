namespace Kitchen.Blocks.Progress;

/// <summary>The stages at the top of the screen while the child works: what is done, where it is, what comes.</summary>
public sealed class StageStrip : Component
{
    private const float Height = 72;
    private const float IconSize = 60;
    private const float Current = 100;
    private const float PopTime = 0.4f;

    // at most: the way home stays free in a square window
    private const float Apart = 106;
    private const float Length = 440;

    // from the upper edge; seconds
    private const float Low = -62;
    private const float High = 62;
    private const float RiseTime = 0.2f;
    private const float Away = 1.6f; // a bottle that is led in rings comes back sooner, and a jug that has poured rises
    private static readonly Colour dots = Colour.Hex(0xE9CDA0);

    public required float StepWidth { get; init; }

    /// <summary>Beside it, on each side, in units of the interface.</summary>
    public float Room => (Object.GetAbove<Canvas>()!.Size.X - Object.Get<Element>()!.Size.X) / 2;

    private SceneObject[] checks = [];
    private SceneObject disc = null!;
    private float risen,
        away; // 0 to 1, seconds left
    private bool isAsked; // to step aside, since the last frame: on slow computers that is long ago

    public static SceneObject Create(string[] stages)
    {
        var strip = new SceneObject("strip");
        float apart = Math.Min(Apart, Length / stages.Length);
        strip.Add(new Panel { Size = new(stages.Length * apart + Height + 36, Height) }).PutAt(Align.Top, new(0, Low));
        if (apart == Apart) // else there is no room between them
            for (int i = 1; i <= stages.Length; i++)
                AddDots(strip, (i - 0.5f - stages.Length / 2f) * apart);
        strip.Add(Pieces.Icon("blank", Current * 1.22f)).Name = "disc";
        for (int i = 0; i <= stages.Length; i++)
        {
            var icon = strip.Add(
                Pieces.Icon(i < stages.Length ? Icon(stages[i]) : "icons/stages/serve", new Vector2(IconSize))
            );
            icon.Name = "stage";
            icon.Get<Element>()!.PutAt(Align.Middle, new((i - stages.Length / 2f) * apart, 0));
            var check = icon.Add(Pieces.Icon("check", 34));
            check.Get<Element>()!.PutAt(Align.BottomRight);
        }
        strip.Add(new StageStrip { StepWidth = apart });
        return strip;
    }

    /// <summary>The picture of a kind of stage. Some share one.</summary>
    public static string Icon(string stage) =>
        "icons/stages/"
        + stage switch
        {
            "wrap" or "shape" => "dough",
            "press" => "noodles",
            "fat" => "wok",
            _ => stage,
        };

    protected override void Created()
    {
        disc = Object["disc"];
        checks = [.. Object.Children.Where(child => child.Name == "stage").Select(icon => icon["check"])];
        Hide();
    }

    /// <summary>Makes room for something that is as high up. Called as long as it is there.</summary>
    public void StepAside() => isAsked = true;

    protected override void Update()
    {
        away = isAsked ? Away : away - Time.Delta;
        isAsked = false;
        float next = Math.Clamp(risen + (away > 0 ? Time.Delta : -Time.Delta) / RiseTime, 0, 1);
        if (next == risen)
            return;
        risen = next;
        Object.Get<Element>()!.Place = new(0, float.Lerp(Low, High, Ease.InOutSine.At(risen)));
    }

    public void Hide() => Object.Scale = Vector3.Zero;

    /// <summary>`current` stages are done.</summary>
    public void Show(int current)
    {
        for (int i = 0; i < checks.Length; i++)
            checks[i].IsOn = i < current;
        disc.Get<Element>()!.PutAt(Align.Middle, new((current - (checks.Length - 1) / 2f) * StepWidth, -3));
        Object.ScaleTo(1, PopTime, Ease.OutBack);
    }

    private static void AddDots(SceneObject strip, float x)
    {
        for (int i = -1; i <= 1; i++)
            strip
                .Add("dot")
                .Add(
                    new Panel
                    {
                        Size = new(9),
                        Rim = 0,
                        Colour = dots,
                    }
                )
                .PutAt(Align.Middle, new(x + 14 * i, 0));
    }
}
