/*
 * Offers coroutines, timers, holiday lookups, ray tests, thread switches and time-stamp conversion
 * by forwarding to two static services, one for Tools and one for Util. Each method passes its own
 * name and arguments, and converts the result with As where there is one; the question without
 * arguments uses Ask. The compiler picks an overload by static types, and the service then gets
 * the shared name with that overload's arguments. Starting methods give back an id or a timer,
 * which the caller keeps for the matching stop or remove call, since nothing is tracked here.
 */
namespace Kelvo.Product;

/// <summary>The framework's tools: routines, timers, the calendar, rays, threads and time stamps.</summary>
public static partial class LNQO
{
    public static class Tools
    {
        private static readonly Service service = new(Framework, "Kelvo.Zanbo.ToolsLinqo");

        public static ChineseLunisolarCalendar? CreateChineseCalendar(DateTime datetime) =>
            service.Call(nameof(CreateChineseCalendar), datetime).As<ChineseLunisolarCalendar>();

        /// <summary>
        /// Keep the returned id in a uint, the type that the second CoroutineStop takes. refObj may
        /// be null and is then passed on as null.
        /// </summary>
        public static uint CoroutineStart(Routine a, Living? refObj) =>
            service.Call(nameof(CoroutineStart), a, refObj).As<uint>();

        /// <summary>
        /// Any object fits here, numbers included: an int variable is boxed and taken as refObj,
        /// not as an id. A uint, or a constant such as 5, picks the other overload.
        /// </summary>
        public static void CoroutineStop(object refObj) => service.Call(nameof(CoroutineStop), refObj);

        public static void CoroutineStop(uint coroutineID) => service.Call(nameof(CoroutineStop), coroutineID);

        public static bool IsInHoliday(DateTime datetime) => service.Call(nameof(IsInHoliday), datetime).As<bool>();

        public static ChineseHoliday GetHoliday(DateTime datetime) =>
            service.Call(nameof(GetHoliday), datetime).As<ChineseHoliday>();

        /// <summary>
        /// seconds is a float, so write 0.5f; a plain 0.5 is a double and doesn't compile. Keep the
        /// timer if it may have to be removed, and allow for null.
        /// </summary>
        public static SimpleTimer? TimerTimeout(float seconds, Action onComplete) =>
            service.Call(nameof(TimerTimeout), seconds, onComplete).As<SimpleTimer>();

        /// <summary>
        /// Giving null for refObj still sends three arguments, so it is not the same call as the
        /// overload with two.
        /// </summary>
        public static SimpleTimer? TimerTimeout(float seconds, Action onComplete, Living? refObj) =>
            service.Call(nameof(TimerTimeout), seconds, onComplete, refObj).As<SimpleTimer>();

        /// <summary>
        /// The callback takes an int, unlike those for timeouts and frame loops, so a method
        /// without parameters doesn't fit.
        /// </summary>
        public static SimpleTimer? TimerInterval(float seconds, Action<int> onTrigger) =>
            service.Call(nameof(TimerInterval), seconds, onTrigger).As<SimpleTimer>();

        public static SimpleTimer? TimerInterval(float seconds, Action<int> onTrigger, Living? refObj) =>
            service.Call(nameof(TimerInterval), seconds, onTrigger, refObj).As<SimpleTimer>();

        public static SimpleTimer? TimerFrameLoop(Action onFrameLoop) =>
            service.Call(nameof(TimerFrameLoop), onFrameLoop).As<SimpleTimer>();

        public static SimpleTimer? TimerFrameLoop(Action onFrameLoop, Living? refObj) =>
            service.Call(nameof(TimerFrameLoop), onFrameLoop, refObj).As<SimpleTimer>();

        /// <summary>
        /// Has the same shape as TimerFrameLoop; only the name passed decides which of the two
        /// loops is started.
        /// </summary>
        public static SimpleTimer? TimerFixedFrameLoop(Action onFrameLoop) =>
            service.Call(nameof(TimerFixedFrameLoop), onFrameLoop).As<SimpleTimer>();

        public static SimpleTimer? TimerFixedFrameLoop(Action onFrameLoop, Living? refObj) =>
            service.Call(nameof(TimerFixedFrameLoop), onFrameLoop, refObj).As<SimpleTimer>();

        /// <summary>
        /// The static type decides: a timer held in an object variable goes to the overload below
        /// and is taken as refObj.
        /// </summary>
        public static void TimerRemove(SimpleTimer timer) => service.Call(nameof(TimerRemove), timer);

        public static void TimerRemove(object refObj) => service.Call(nameof(TimerRemove), refObj);
    }

    public static class Util
    {
        private static readonly Service service = new(Framework, "Kelvo.Zanbo.UtilLinqo");

        /// <summary>
        /// The list is passed as one argument and joined by the service, not here. An array will
        /// do, as in BuildPath("a", new[] { "b", "c" }).
        /// </summary>
        public static string? BuildPath(string path0, IReadOnlyList<string> paths) =>
            service.Call(nameof(BuildPath), path0, paths).As<string>();

        /// <summary>
        /// The result may be null as well as empty, so a caller has to allow for both.
        /// </summary>
        public static Touch[]? RayCast() => service.Ask<Touch[]>(nameof(RayCast));

        public static Touch[]? RayCast(int layerMask) => service.Call(nameof(RayCast), layerMask).As<Touch[]>();

        public static bool RayCastIsOnTop(SceneObject target) =>
            service.Call(nameof(RayCastIsOnTop), target).As<bool>();

        public static bool RayCastIsOnTop(SceneObject target, int layerMask) =>
            service.Call(nameof(RayCastIsOnTop), target, layerMask).As<bool>();

        /// <summary>
        /// Tuple is a class, so the result can be null and must be tested before Item1, the bool,
        /// and Item2, the hit, are read.
        /// </summary>
        public static Tuple<bool, Hit>? RayHitByMouseDetail(SceneObject target) =>
            service.Call(nameof(RayHitByMouseDetail), target).As<Tuple<bool, Hit>>();

        /// <summary>
        /// The second argument is the distance, not the mask: RayHitByMouseDetail(target, 8)
        /// compiles and turns 8 into 8f. To give a mask, give a distance first. RayCastIsOnTop
        /// differs, as its second argument is the mask.
        /// </summary>
        public static Tuple<bool, Hit>? RayHitByMouseDetail(SceneObject target, float maxDistance) =>
            service.Call(nameof(RayHitByMouseDetail), target, maxDistance).As<Tuple<bool, Hit>>();

        public static Tuple<bool, Hit>? RayHitByMouseDetail(SceneObject target, float maxDistance, int layerMask) =>
            service.Call(nameof(RayHitByMouseDetail), target, maxDistance, layerMask).As<Tuple<bool, Hit>>();

        /// <summary>
        /// The Collider forms pass the same name as the SceneObject forms, so the type of the
        /// target is all that tells them apart.
        /// </summary>
        public static Tuple<bool, Hit>? RayHitByMouseDetail(Collider target) =>
            service.Call(nameof(RayHitByMouseDetail), target).As<Tuple<bool, Hit>>();

        public static Tuple<bool, Hit>? RayHitByMouseDetail(Collider target, float maxDistance) =>
            service.Call(nameof(RayHitByMouseDetail), target, maxDistance).As<Tuple<bool, Hit>>();

        public static Tuple<bool, Hit>? RayHitByMouseDetail(Collider target, float maxDistance, int layerMask) =>
            service.Call(nameof(RayHitByMouseDetail), target, maxDistance, layerMask).As<Tuple<bool, Hit>>();

        /// <summary>
        /// Asks for the bare bool under a name of its own; it is not worked out here from the
        /// Detail result.
        /// </summary>
        public static bool RayHitByMouse(SceneObject target) => service.Call(nameof(RayHitByMouse), target).As<bool>();

        public static bool RayHitByMouse(SceneObject target, float maxDistance) =>
            service.Call(nameof(RayHitByMouse), target, maxDistance).As<bool>();

        public static bool RayHitByMouse(SceneObject target, float maxDistance, int layerMask) =>
            service.Call(nameof(RayHitByMouse), target, maxDistance, layerMask).As<bool>();

        public static bool RayHitByMouse(Collider target) => service.Call(nameof(RayHitByMouse), target).As<bool>();

        public static bool RayHitByMouse(Collider target, float maxDistance) =>
            service.Call(nameof(RayHitByMouse), target, maxDistance).As<bool>();

        public static bool RayHitByMouse(Collider target, float maxDistance, int layerMask) =>
            service.Call(nameof(RayHitByMouse), target, maxDistance, layerMask).As<bool>();

        /// <summary>
        /// Item2 is an array here, where RayHitByMouseDetail has a single hit. The order of the
        /// hits is up to the service, as nothing is sorted here.
        /// </summary>
        public static Tuple<bool, Hit[]>? RayHitByMouseDetailAll(SceneObject target) =>
            service.Call(nameof(RayHitByMouseDetailAll), target).As<Tuple<bool, Hit[]>>();

        public static Tuple<bool, Hit[]>? RayHitByMouseDetailAll(SceneObject target, float maxDistance) =>
            service.Call(nameof(RayHitByMouseDetailAll), target, maxDistance).As<Tuple<bool, Hit[]>>();

        public static Tuple<bool, Hit[]>? RayHitByMouseDetailAll(
            SceneObject target,
            float maxDistance,
            int layerMask
        ) => service.Call(nameof(RayHitByMouseDetailAll), target, maxDistance, layerMask).As<Tuple<bool, Hit[]>>();

        public static Tuple<bool, Hit[]>? RayHitByMouseDetailAll(Collider target) =>
            service.Call(nameof(RayHitByMouseDetailAll), target).As<Tuple<bool, Hit[]>>();

        public static Tuple<bool, Hit[]>? RayHitByMouseDetailAll(Collider target, float maxDistance) =>
            service.Call(nameof(RayHitByMouseDetailAll), target, maxDistance).As<Tuple<bool, Hit[]>>();

        public static Tuple<bool, Hit[]>? RayHitByMouseDetailAll(Collider target, float maxDistance, int layerMask) =>
            service.Call(nameof(RayHitByMouseDetailAll), target, maxDistance, layerMask).As<Tuple<bool, Hit[]>>();

        /// <summary>
        /// Returns only a bool, so it doesn't tell how many hits there were; RayHitByMouseDetailAll
        /// is the form that gives the hits.
        /// </summary>
        public static bool RayHitByMouseAll(SceneObject target) =>
            service.Call(nameof(RayHitByMouseAll), target).As<bool>();

        public static bool RayHitByMouseAll(SceneObject target, float maxDistance) =>
            service.Call(nameof(RayHitByMouseAll), target, maxDistance).As<bool>();

        public static bool RayHitByMouseAll(SceneObject target, float maxDistance, int layerMask) =>
            service.Call(nameof(RayHitByMouseAll), target, maxDistance, layerMask).As<bool>();

        public static bool RayHitByMouseAll(Collider target) =>
            service.Call(nameof(RayHitByMouseAll), target).As<bool>();

        public static bool RayHitByMouseAll(Collider target, float maxDistance) =>
            service.Call(nameof(RayHitByMouseAll), target, maxDistance).As<bool>();

        public static bool RayHitByMouseAll(Collider target, float maxDistance, int layerMask) =>
            service.Call(nameof(RayHitByMouseAll), target, maxDistance, layerMask).As<bool>();

        /// <summary>
        /// The job takes an object that may be null, so a job that uses it has to test and cast it.
        /// </summary>
        public static void RunInNewThread(Action<object?> job, object? threadState) =>
            service.Call(nameof(RunInNewThread), job, threadState);

        /// <summary>
        /// Returns nothing, so a value worked out by the job has to be handed over through
        /// something the job captures.
        /// </summary>
        public static void RunInMainThread(Action job) => service.Call(nameof(RunInMainThread), job);

        public static DateTime DateTimeFromTimestamp(string timestamp) =>
            service.Call(nameof(DateTimeFromTimestamp), timestamp).As<DateTime>();

        /// <summary>
        /// A uint ends at 4,294,967,295. A long such as 1,700,000,000,000 therefore doesn't compile
        /// here and belongs in the MS form, which takes a long.
        /// </summary>
        public static DateTime DateTimeFromTimestamp(uint timestamp) =>
            service.Call(nameof(DateTimeFromTimestamp), timestamp).As<DateTime>();

        /// <summary>
        /// The compiler can't tell a millisecond text from a plain one, as it can with the numeric
        /// forms, so choosing the right name is up to the caller. The text is passed on unparsed.
        /// </summary>
        public static DateTime DateTimeFromTimestampMS(string timestampMs) =>
            service.Call(nameof(DateTimeFromTimestampMS), timestampMs).As<DateTime>();

        public static DateTime DateTimeFromTimestampMS(long timestampMs) =>
            service.Call(nameof(DateTimeFromTimestampMS), timestampMs).As<DateTime>();

        /// <summary>
        /// Gives text, not a number, and it may be null. Test it before handing it to the string
        /// form of DateTimeFromTimestamp.
        /// </summary>
        public static string? DateTimeToTimeStamp(DateTime datetime) =>
            service.Call(nameof(DateTimeToTimeStamp), datetime).As<string>();

        /// <summary>
        /// Goes with DateTimeFromTimestampMS; the plain form would accept this text too, since both
        /// take a string.
        /// </summary>
        public static string? DateTimeToTimeStampMS(DateTime datetime) =>
            service.Call(nameof(DateTimeToTimeStampMS), datetime).As<string>();
    }
}
