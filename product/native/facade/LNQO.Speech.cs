/*
 * Steers a speech evaluator through a single static Service: commands go in by method, and news
 * comes out through event objects. The commands return nothing, so a caller fetches the events
 * with the Get...Event methods and listens there, while the permission request and playback take a
 * callback. Short commands go through Call, and the long forms of Initialize and Start through
 * CallWith. Nothing is remembered here, not even whether an evaluation is running, which
 * IsEvaluating has to ask.
 */
using Kelvo.Product.SpeechEvaluation;

namespace Kelvo.Product;

/// <summary>How well the child speaks.</summary>
public static partial class LNQO
{
    public static class SpeechEval
    {
        private static readonly Service service = new(Main, "Kelvo.Product.SpeechEvaluation.SpeechEvalLinqo");

        public static bool IsAvaliable() => service.Ask<bool>(nameof(IsAvaliable));

        public static bool IsEvaluating() => service.Ask<bool>(nameof(IsEvaluating));

        /// <summary>
        /// Passes no arguments, so none of the settings in the long form is chosen here.
        /// </summary>
        public static void Initialize() => service.Call(nameof(Initialize));

        /// <summary>
        /// CallWith gets the fourteen values in the order they are declared. Neighbours often share
        /// a type, such as frontVADTime and backVADTime or serverTimeout and connectTimeout, so a
        /// swap in the call would still compile. Change both lists together.
        /// </summary>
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
            service.CallWith(
                nameof(Initialize),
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

        public static void Start(int evalType, string refText) => service.Call(nameof(Start), evalType, refText);

        /// <summary>
        /// Passes fifteen values in declared order. enableCompareAudio is an int, so true doesn't
        /// compile for it, while switches such as phdet and feedback are bools.
        /// </summary>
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
            service.CallWith(
                nameof(Start),
                evalType,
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
        /// The answer is the bool given to onResult, not a return value. The callback may be null,
        /// but then the caller has no answer from this call.
        /// </summary>
        public static void RequestRecordPermission(Action<bool>? onResult) =>
            service.Call(nameof(RequestRecordPermission), onResult);

        public static void Stop() => service.Call(nameof(Stop));

        public static void Cancel() => service.Call(nameof(Cancel));

        public static string? GetSoundPath() => service.Ask<string>(nameof(GetSoundPath));

        /// <summary>
        /// onComplete may be null. GetPlaybackCompleteEvent offers an event for the same moment by
        /// its name, but nothing here links the two.
        /// </summary>
        public static void PlaybackSpeech(Action? onComplete) => service.Call(nameof(PlaybackSpeech), onComplete);

        public static void StopPlaybackSpeech() => service.Call(nameof(StopPlaybackSpeech));

        public static void Destroy() => service.Call(nameof(Destroy));

        /// <summary>
        /// The event is asked for at each call and not stored here. It may be null, so test it
        /// before use; the same goes for the other event getters.
        /// </summary>
        public static MotraEvent? GetReadyEvent() => service.Ask<MotraEvent>(nameof(GetReadyEvent));

        public static MotraEvent? GetBeginEvent() => service.Ask<MotraEvent>(nameof(GetBeginEvent));

        public static MotraEvent? GetStopEvent() => service.Ask<MotraEvent>(nameof(GetStopEvent));

        public static MotraEvent? GetPlaybackCompleteEvent() =>
            service.Ask<MotraEvent>(nameof(GetPlaybackCompleteEvent));

        public static MotraEvent? GetFrontVADTimeoutEvent() => service.Ask<MotraEvent>(nameof(GetFrontVADTimeoutEvent));

        public static MotraEvent? GetBackVADTimeoutEvent() => service.Ask<MotraEvent>(nameof(GetBackVADTimeoutEvent));

        public static MotraEvent? GetRecordTimeoutEvent() => service.Ask<MotraEvent>(nameof(GetRecordTimeoutEvent));

        /// <summary>
        /// From here on the events carry values. The type given to Ask has to agree with the return
        /// type, payload included.
        /// </summary>
        public static MotraEvent<string>? GetErrorEvent() => service.Ask<MotraEvent<string>>(nameof(GetErrorEvent));

        public static MotraEvent<string>? GetRealtimeEvalEvent() =>
            service.Ask<MotraEvent<string>>(nameof(GetRealtimeEvalEvent));

        /// <summary>
        /// The volume is carried as a string, so a listener that wants a number must parse it.
        /// </summary>
        public static MotraEvent<string>? GetVolumeUpdateEvent() =>
            service.Ask<MotraEvent<string>>(nameof(GetVolumeUpdateEvent));

        public static MotraEvent<string>? GetResultEvent() => service.Ask<MotraEvent<string>>(nameof(GetResultEvent));

        /// <summary>
        /// The only event here with two values: an int, then a string.
        /// </summary>
        public static MotraEvent<int, string>? GetEndEvent() =>
            service.Ask<MotraEvent<int, string>>(nameof(GetEndEvent));

        public static MotraEvent<string>? GetResultFileNameEvent() =>
            service.Ask<MotraEvent<string>>(nameof(GetResultFileNameEvent));
    }
}
