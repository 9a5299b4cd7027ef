/*
 * Looks up the line for an audio key and shows it in a label. The first ShowAudioSubtitles runs
 * Initial, which fills the table through Read and creates the canvas; later calls only search the
 * table and hand the text to ShowSubtitles.
 */
namespace Kelvo.Zanbo;

/// <summary>Shows what is being said, from the table "audiomaster-subtitles": a key, a tab and the text in each line.</summary>
public sealed class Subtitles : Component
{
    private const string Helper = "_Helper";

    private static readonly PerGame<Subtitles?> instance = new();

    /// <summary>
    /// The keys are in small letters because Read lowers them; the look-up takes its key as it
    /// comes.
    /// </summary>
    private readonly Dictionary<string, string> keyValuePairs = [];
    private ShowSubtitles? canvas;
    private bool isHasInitial;

    /// <summary>The scene's own, else a new one.</summary>
    public static Subtitles Instance =>
        instance.Value.Alive()
        ?? (
            instance.Value =
                Scenes.Active.First<Subtitles>()
                ?? (Scenes.Active.Named(Helper) ?? SceneObject.Create(Helper)).Add<Subtitles>()
        );

    /// <summary>The key in small letters.</summary>
    public void ShowAudioSubtitles(string key)
    {
        if (!isHasInitial)
            Initial();
        if (keyValuePairs.TryGetValue(key, out string? text))
            canvas.Alive()?.Show($"{key}:{text}");
        else
            Log.Error($"Key:{key}不在对应的文档里面请检查");
    }

    public void Initial()
    {
        isHasInitial = true;
        Read(Assets.Text("audiomaster-subtitles") ?? "");
        canvas = Templates.Create("SubtitlesCanvas")?.Get<ShowSubtitles>();
    }

    internal void Read(string table)
    {
        keyValuePairs.Clear();
        // TryAdd stores within the condition itself: the first of two equal keys stays, and the
        // second is only logged, or passed over if it is empty. "A01", a tab and "Hello" become
        // a01 with Hello; a line without a tab is skipped.
        foreach (string line in table.Split('\n'))
            if (
                line.Split('\t') is [var key, var text, ..]
                && !keyValuePairs.TryAdd(key.ToLowerInvariant(), text)
                && key != ""
            )
                Log.Error($"audiomaster-subtitles 文档存在相同的Key:{key}");
    }
}

/// <summary>A line at the lower edge of the screen.</summary>
public sealed class ShowSubtitles : Component
{
    public required Label subtitlesText { get; init; }

    public void Show(string text) => subtitlesText.Text = text;

    public static SceneObject Create()
    {
        var canvas = new SceneObject();
        canvas.Add(new Canvas());
        var text = canvas.Add(new SceneObject("text")).Add(new Label { Size = new(1200, 60) });
        text.PutAt(Align.Bottom, new(0, 60));
        canvas.Add(new ShowSubtitles { subtitlesText = text });
        return canvas;
    }
}
