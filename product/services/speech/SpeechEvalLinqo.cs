/*
 * Offers speech evaluation to callers of the Linqo facade by passing their calls on to SpeechEval,
 * which holds the state and makes the checks. Evaluation types come in as plain integers and are
 * cast here, and a short Start fills in the usual settings for the long one. The order of calls is
 * that of SpeechEval: Initialize, wait for the ready event, Start, then Stop or Cancel, and
 * Destroy at the end. Scores and errors arrive through the events handed out below, not as return
 * values.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Product.SpeechEvaluation;

/// <summary>Speech evaluation for the call facade.</summary>
[LinqoModule("SpeechEval", "语音识别评测系统")]
public static class SpeechEvalLinqo
{
    /// <summary>
    /// The rank that the short Start sends.
    /// </summary>
    private const int FullMarks = 100;
    /// <summary>
    /// Goes out as typeThres when the short Start is used.
    /// </summary>
    private const int UsualThreshold = 4;

    /// <summary>
    /// False without asking the native program while init has not succeeded and readiness is not
    /// set.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "是否可用")]
    public static bool IsAvaliable() => SpeechEval.IsAvailable;

    /// <summary>
    /// Throws InvalidOperationException until evaluation is initialised and ready, so ask after the
    /// ready event.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "是否正在评测")]
    public static bool IsEvaluating() => SpeechEval.IsEvaluating;

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "初始化")]
    public static void Initialize() => SpeechEval.Initialize();

    /// <summary>
    /// Whichever overload succeeds first decides the settings; until Destroy, calls to either have
    /// no effect.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "初始化")]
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
    ) =>
        SpeechEval.Initialize(
            isLogEnable,
            isOutputLog,
            logLevel,
            userId,
            isOpenVAD,
            frontVADTime,
            backVADTime,
            isOpenVolume,
            isOpenRealTimeMode,
            serverTimeout,
            connectTimeout,
            sampleRate,
            sampleBytes,
            channel
        );

    /// <summary>
    /// Type 0 with "cat" sends coreType "ew", refText "cat", rank 100, precision 1, rateScale 1 and
    /// typeThres 4, with the switches off. The empty phones and stdAudioUrl are left out of the
    /// message, and enableCompareAudio with them.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "开始评测")]
    public static void Start(int evalType, string refText) =>
        Start(evalType, refText, FullMarks, false, 1, 1, UsualThreshold, false, false, false, false, "", false, 0, "");

    /// <summary>
    /// The cast takes any integer: 3 becomes ChineseSentence, while 4 names no type and makes
    /// GetCoreType throw ArgumentException once the readiness check has passed.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "开始评测")]
    public static void Start(
        int evalType,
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
        string phones,
        bool outputPhones,
        int enableCompareAudio,
        string stdAudioUrl
    ) =>
        SpeechEval.Start(
            (EvalType)evalType,
            refText,
            rank,
            symbol,
            precision,
            rateScale,
            typeThreshold,
            phdet,
            feedback,
            syllable,
            syldet,
            phones,
            outputPhones,
            enableCompareAudio,
            stdAudioUrl
        );

    /// <summary>
    /// The handler gets true for the answer "1" and false for any other; it may be null.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "请求录音权限")]
    public static void RequestRecordPermission(Action<bool>? onResult) => SpeechEval.RequestRecordPermission(onResult);

    /// <summary>
    /// Throws before readiness, but with no evaluation running it simply sends nothing.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "停止评测")]
    public static void Stop() => SpeechEval.Stop();

    /// <summary>
    /// Under the same conditions as Stop; just the command sent is different.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "取消评测")]
    public static void Cancel() => SpeechEval.Cancel();

    /// <summary>
    /// Makes no readiness check, so it can be asked early and then gives "" if no answer comes.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "录音文件路径")]
    public static string GetSoundPath() => SpeechEval.GetSoundPath();

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "回放录音")]
    public static void PlaybackSpeech(Action? onComplete) => SpeechEval.PlaybackSpeech(null);

    /// <summary>
    /// Throws before readiness, but does not ask whether anything is playing.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "停止回放")]
    public static void StopPlaybackSpeech() => SpeechEval.StopPlaybackSpeech();

    /// <summary>
    /// Throws unless evaluation is ready. Afterwards Initialize has to succeed and readiness has to
    /// return before the next Start.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "销毁")]
    public static void Destroy() => SpeechEval.Destroy();

    // ---- what can be listened to

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "准备完成事件")]
    public static MotraEvent GetReadyEvent() => SpeechEval.onReady;

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "评测开始事件")]
    public static MotraEvent GetBeginEvent() => SpeechEval.onBegin;

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "评测停止事件")]
    public static MotraEvent GetStopEvent() => SpeechEval.onStop;

    /// <summary>
    /// The way to learn that a recording has been played to its end.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "回放完成事件")]
    public static MotraEvent GetPlaybackCompleteEvent() => SpeechEval.onPlaybackComplete;

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "前置静音超时事件")]
    public static MotraEvent GetFrontVADTimeoutEvent() => SpeechEval.onFrontVADTimeout;

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "后置静音超时事件")]
    public static MotraEvent GetBackVADTimeoutEvent() => SpeechEval.onBackVADTimeout;

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "录音超时事件")]
    public static MotraEvent GetRecordTimeoutEvent() => SpeechEval.onRecordTimeout;

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "错误事件")]
    public static MotraEvent<string> GetErrorEvent() => SpeechEval.onError;

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "实时评测事件")]
    public static MotraEvent<string> GetRealtimeEvalEvent() => SpeechEval.onRealtimeEval;

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "音量变化事件")]
    public static MotraEvent<string> GetVolumeUpdateEvent() => SpeechEval.onVolumeUpdate;

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "评测结果事件")]
    public static MotraEvent<string> GetResultEvent() => SpeechEval.onResult;

    /// <summary>
    /// Destroy keeps the listeners of this event, so whoever listens has to take itself off when it
    /// is done.
    /// </summary>
    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "评测结束事件")]
    public static MotraEvent<int, string> GetEndEvent() => SpeechEval.onEnd;

    [Linqo(typeof(SpeechEvalLinqo), LinqoPlatform.All, "结果文件名事件")]
    public static MotraEvent<string> GetResultFileNameEvent() => SpeechEval.onResultFileName;
}
