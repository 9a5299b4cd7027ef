namespace Kelvo.Zanbo;

/// <summary>Shows what is being said, from the table "audiomaster-subtitles": a key, a tab and the text in each line.</summary>
public sealed class Subtitles : LazyMonoSingleton<Subtitles>
{
    private readonly Dictionary<string, string> keyValuePairs = [];
    private Label? subtitlesText;

    public static Subtitles Instance => Ins;

    /// <summary>The key in small letters.</summary>
    public void ShowAudioSubtitles(string key)
    {
        if (subtitlesText == null) Initial();
        if (keyValuePairs.TryGetValue(key, out string? text)) subtitlesText!.Text = $"{key}:{text}";
        else Log.Error($"Key:{key}不在对应的文档里面请检查");
    }

    public void Initial()
    {
        keyValuePairs.Clear();
        foreach (string line in (Assets.Text("audiomaster-subtitles") ?? "").Split('\n'))
            if (line.Split('\t') is [{ Length: > 0 } key, var text, ..] && !keyValuePairs.TryAdd(key.ToLowerInvariant(), text))
                Log.Error($"audiomaster-subtitles 文档存在相同的Key:{key}");

        var canvas = SceneObject.Create("SubtitlesCanvas");
        canvas.Add<Canvas>();
        subtitlesText = SceneObject.Create("text", canvas).Add(new Label { AnchorLow = new(0.5f, 0), AnchorHigh = new(0.5f, 0), Place = new(0, 60), Size = new(1200, 60) });
    }

    protected override void OnAwake() => Object.Name = "_Helper";
}
