/*
 * Keeps the events of speech evaluation and turns the native program's reports into calls of their
 * listeners. Game code subscribes through the public properties, which fetch the current set from
 * a PerGame holder. BecomeReady, Fail and EndWith are the ways in for reports: the first two
 * update the state flags before they tell anyone, and EndWith takes its JSON apart into a code and
 * a message.
 */
namespace Kelvo.Product.SpeechEvaluation;

/// <summary>What the native program reports while the child speaks.</summary>
public static partial class SpeechEval
{
    /// <summary>
    /// Given to onEnd as the code when the report has none or it is not a whole number.
    /// </summary>
    private const int Unreadable = 999;

    private static readonly PerGame<Events> events = new(() => new());

    /// <summary>
    /// Adds nothing to its base; it gives the closed generic type a short name for fields and
    /// properties.
    /// </summary>
    public sealed class StringMotraEvent : MotraEvent<string>;

    public sealed class IntStringMotraEvent : MotraEvent<int, string>;

    private sealed class Events
    {
        /// <summary>
        /// The event objects are readonly, so whoever holds one keeps a working reference even
        /// after its listeners have been removed.
        /// </summary>
        public readonly MotraEvent Ready = new(),
            Begin = new(),
            Stop = new(),
            PlaybackComplete = new(),
            FrontVADTimeout = new(),
            BackVADTimeout = new(),
            RecordTimeout = new();
        public readonly StringMotraEvent Error = new(),
            RealtimeEval = new(),
            VolumeUpdate = new(),
            Result = new(),
            ResultFileName = new();
        public readonly IntStringMotraEvent End = new();
    }

    /// <summary>
    /// Like the properties below, this asks events.Value at each access instead of keeping the
    /// event in a static field, which would tie it to a single game.
    /// </summary>
    public static MotraEvent onReady => events.Value.Ready;
    public static MotraEvent onBegin => events.Value.Begin;
    public static MotraEvent onStop => events.Value.Stop;
    public static MotraEvent onPlaybackComplete => events.Value.PlaybackComplete;
    public static MotraEvent onFrontVADTimeout => events.Value.FrontVADTimeout; // nobody has begun to speak
    public static MotraEvent onBackVADTimeout => events.Value.BackVADTimeout; // nobody speaks any more
    public static MotraEvent onRecordTimeout => events.Value.RecordTimeout;
    public static StringMotraEvent onError => events.Value.Error;
    public static StringMotraEvent onRealtimeEval => events.Value.RealtimeEval;
    public static StringMotraEvent onVolumeUpdate => events.Value.VolumeUpdate;
    public static StringMotraEvent onResult => events.Value.Result;
    public static IntStringMotraEvent onEnd => events.Value.End;
    public static StringMotraEvent onResultFileName => events.Value.ResultFileName;

    // ---- the native program's word

    internal static void BecomeReady()
    {
        // Set before the listeners run, so that one which checks the flag at once already finds it
        // true.
        _isReady = true;
        onReady.Invoke();
    }

    internal static void Fail(string text)
    {
        // Cleared first, so that a listener may begin a new evaluation from within onError;
        // clearing it afterwards would undo the flag of that new one.
        _isEvaluating = false;
        onError.Invoke(text);
    }

    /// <summary>With {"code", "msg"}; for anything else a code of its own.</summary>
    internal static void EndWith(string json)
    {
        var answer = OpenProtocol.Unfold(new(json));
        string? code = answer?.GetValueOrDefault("code")?.AsString();
        // Code "3" with msg "ok" reaches the listeners as 3 and "ok". The two fall back
        // separately, so a report with only a msg gives 999 with that msg. TryParse takes a null
        // code as a failure, so a missing one needs no check of its own.
        onEnd.Invoke(
            int.TryParse(code, out int number) ? number : Unreadable,
            answer?.GetValueOrDefault("msg")?.AsString() ?? "应用层返回错误的json信息"
        );
    }

    private static void ForgetListeners()
    {
        foreach (
            var plain in new[]
            {
                onReady,
                onBegin,
                onStop,
                onPlaybackComplete,
                onFrontVADTimeout,
                onBackVADTimeout,
                onRecordTimeout,
            }
        )
            plain.RemoveAllListeners();
        foreach (var text in new[] { onError, onRealtimeEval, onVolumeUpdate, onResult, onResultFileName })
            text.RemoveAllListeners();
    }
}
