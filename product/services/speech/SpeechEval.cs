/*
 * Drives speech evaluation in the native program by sending named commands through OpenProtocol
 * and keeping three flags that say how far things have come. Initialize raises the first flag,
 * readiness is a second and separate one, and Start needs both before it sends its settings. Stop
 * and Cancel end what Start began, and Destroy lowers the flags so that Initialize can run again.
 * The handler for the recording permission waits in the same state until its answer arrives.
 */
namespace Kelvo.Product.SpeechEvaluation;

/// <summary>What the child is to say.</summary>
public enum EvalType
{
    EnglishWord,
    ChineseWord,
    EnglishSentence,
    ChineseSentence,
}

/// <summary>
/// Lets the native program hear the child speak and say how well. First <see cref="Initialize()"/>, then wait for
/// <see cref="onReady"/>.
/// </summary>
public static partial class SpeechEval
{
    private static readonly PerGame<State> state = new(() => new());

    /// <summary>
    /// The flags and the waiting handler sit together, so that one PerGame value holds them.
    /// </summary>
    private sealed class State
    {
        public bool IsInited,
            IsReady,
            IsEvaluating;
        public Action<bool>? _recordPermissionAction;
    }

    internal static bool _inited
    {
        get => state.Value.IsInited;
        set => state.Value.IsInited = value;
    }
    internal static bool _isReady
    {
        get => state.Value.IsReady;
        set => state.Value.IsReady = value;
    }
    internal static bool _isEvaluating
    {
        get => state.Value.IsEvaluating;
        set => state.Value.IsEvaluating = value;
    }

    /// <summary>
    /// Can be read at any stage, unlike IsEvaluating, which throws until Check passes.
    /// </summary>
    public static bool IsReady => _isReady;

    public static bool IsEvaluating
    {
        get
        {
            Check();
            return _isEvaluating;
        }
    }

    /// <summary>An error for an answer that is neither true nor false.</summary>
    public static bool IsAvailable =>
        (_inited || _isReady)
        && OpenProtocol.InvokeDirectly("soundevaluation/isEnable") is { } answer
        && answer.AsBool();

    public static void Initialize()
    {
        // A false answer leaves the flag down, so a later call tries again; after a true one both
        // overloads do nothing until Destroy.
        if (!_inited)
            _inited = OpenProtocol.Invoke("soundevaluation/init");
    }

    /// <summary>Times in milliseconds; `vad` notices when the child begins and ends to speak.</summary>
    public static void Initialize(
        bool isLogEnable,
        bool isOutputLog,
        int logLevel,
        string userId,
        bool isOpenVAD,
        int frontVADTime,
        int backVADTime,
        bool isOpenVolume,
        bool isOpenRealTimeMode,
        int serverTimeout,
        int connectTimeout,
        int sampleRate,
        int sampleBytes,
        int channel
    )
    {
        // Settings that come after a successful init are dropped, even if that init was the one
        // without settings.
        if (_inited)
            return;
        // Of the switches, logEnable alone becomes 1 or 0; the others go as true or false.
        _inited = OpenProtocol.Invoke(
            "soundevaluation/init",
            new
            {
                userId,
                logEnable = isLogEnable ? 1 : 0,
                logLevel,
                isOutputLog,
                isOpenVad = isOpenVAD,
                frontVadTime = frontVADTime,
                backVadTime = backVADTime,
                isOpenVolume,
                isOpenRealTimeMode,
                serverTimeout,
                connectTimeout,
                sampleRate,
                sampleBytes,
                channel,
            }
        );
    }

    /// <summary>
    /// One handler fits at a time: a second request before the answer replaces the first handler,
    /// which then hears nothing.
    /// </summary>
    public static void RequestRecordPermission(Action<bool>? onResult)
    {
        Check();
        state.Value._recordPermissionAction = onResult; // it may be answered at once
        OpenProtocol.Invoke("soundevaluation/requestRecordAudioPermssion");
    }

    /// <summary>The answer, once: "1" if the game may listen.</summary>
    public static void OnRecordPermissionCallback(string data)
    {
        var action = state.Value._recordPermissionAction;
        // Cleared before the call, so a handler that asks again does not lose its new handler, and
        // a repeated answer finds nobody.
        state.Value._recordPermissionAction = null;
        action?.Invoke(data == "1");
    }

    public static void Start(
        EvalType evalType,
        string refText,
        int rank,
        bool symbol,
        float precision,
        float rateScale,
        int typeThreshold,
        bool phdet,
        bool feedback,
        bool syllable,
        bool syldet,
        string? phones,
        bool outputPhones,
        int enableCompareAudio,
        string? stdAudioUrl
    )
    {
        Check();
        // An evalType outside the table makes GetCoreType throw here, before the native program
        // hears anything and with the evaluating flag unchanged.
        var wish = new OrderedDictionary<string, object?>
        {
            ["coreType"] = SpeechEvalUtil.GetCoreType(evalType),
            ["refText"] = refText,
            ["rank"] = rank,
            ["symbol"] = symbol ? 1 : 0,
            ["precision"] = precision,
            ["rateScale"] = rateScale,
            ["typeThres"] = typeThreshold,
            ["phdet"] = phdet ? 1 : 0,
            ["feedback"] = feedback ? 1 : 0,
            ["syllable"] = syllable ? 1 : 0,
            ["syldet"] = syldet ? 1 : 0,
        };
        // Empty phones leave the key out altogether, while outputPhones goes along either way, as
        // a bool and not as 1 or 0.
        if (!string.IsNullOrEmpty(phones))
            wish["phones"] = phones;
        wish["outputPhones"] = outputPhones;
        // Without an address enableCompareAudio is left out too, whatever its value, as there is
        // nothing to compare with.
        if (!string.IsNullOrEmpty(stdAudioUrl))
        {
            wish["std_audio_url"] = stdAudioUrl;
            wish["enableCompareAudio"] = enableCompareAudio;
        }
        // A refused start leaves the flag false, and then Stop and Cancel send nothing.
        _isEvaluating = OpenProtocol.Invoke("soundevaluation/start", wish);
    }

    public static void Stop() => End("soundevaluation/stop");

    public static void Cancel() => End("soundevaluation/cancel");

    /// <summary>Where the last recording lies; "" for none.</summary>
    public static string GetSoundPath() =>
        OpenProtocol.InvokeDirectly("soundevaluation/getSoundPath")?.AsString() ?? "";

    /// <summary><see cref="onPlaybackComplete"/> tells when it has been heard.</summary>
    public static void PlaybackSpeech(Action? onComplete) => Ask("soundevaluation/playBack");

    public static void StopPlaybackSpeech() => Ask("soundevaluation/stopPlayBack");

    /// <summary>Those who listen to <see cref="onEnd"/> stay.</summary>
    public static void Destroy()
    {
        // Must come before the flags fall, since Ask runs Check. Destroy therefore throws if
        // evaluation never became ready.
        Ask("soundevaluation/release");
        _inited = _isReady = _isEvaluating = false;
        ForgetListeners();
    }

    private static void End(string path)
    {
        Check();
        // Nothing running is no error: a Cancel right after a Stop returns here without a command.
        if (!_isEvaluating)
            return;
        OpenProtocol.Invoke(path);
        // Falls whatever the native program answered to the command.
        _isEvaluating = false;
    }

    private static void Ask(string path)
    {
        Check();
        OpenProtocol.Invoke(path);
    }

    /// <summary>
    /// The two messages tell the cases apart: init has not succeeded, or it has but readiness is
    /// still to come.
    /// </summary>
    private static void Check()
    {
        if (!_inited)
            throw new InvalidOperationException("必须先初始化SpeechEval!");
        if (!_isReady)
            throw new InvalidOperationException("SpeechEval尚未初始化成功!");
    }
}
