/*
 * Static entry points, described by attributes, that pass their work to helper classes. RayCast
 * asks UniversalRaycaster, which lists interface and world together; the RayHitByMouse family asks
 * RayUtil, which looks for colliders under the pointer. In that family the short overloads fill in
 * distance and layers and call the longest one, which alone reaches RayUtil. The time stamp
 * methods reduce their input to whole seconds before TimeUtil makes a date of it. No state is held
 * here.
 */
using System.Globalization;
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo;

/// <summary>Paths, rays, threads and time stamps for the call facade. Where a distance or layers are left out, any will do.</summary>
[LinqoModule("Util", "实用便捷方法集合")]
public static class UtilLinqo
{
    /// <summary>
    /// These texts are shared by the overloads of a family. They have to stay const, including the
    /// ones joined with +, because attribute arguments must be known at compile time.
    /// </summary>
    private const string Below =
        "从鼠标当前坐标创建一个射线并返回当前射线碰撞结果(RaycastResult包含的信息不如RaycastHit多）";
    private const string OnTop = "从鼠标当前坐标创建一个射线并返回目标是否是第一个被射线碰到的物体";
    private const string First = "从鼠标发出射线检测该射线是否会第一个碰到target参数。一定是第一个碰到才会返回true。";
    private const string FirstDetail = First + "\n返回值包含2个值，A是是否成功，B是碰撞结果。";
    private const string Any = "从鼠标发出射线检测该射线是否会碰到target参数，即便有其他物体遮挡也会返回true。";
    private const string AnyDetail = Any + "\n返回值包含2个值，A是是否成功，B是射线触发的所有碰撞结果。";
    private const string FromSeconds = "将Unix的时间戳转换为DateTime。";
    private const string FromMilliseconds = "将Unix的毫秒时间戳转换为DateTime。";

    /// <summary>
    /// Infinity as the longest distance means that no hit is too far away.
    /// </summary>
    private const float Anywhere = float.PositiveInfinity;

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, "创建路径，会将传入的所有string用\"/\"符号连接起来，避免自己手动拼接")]
    public static string BuildPath(string path0, params IReadOnlyList<string> paths) => PathUtil.Build(path0, paths);

    // ---- threads

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, "将job开启一个新的线程运行，避免对主线程进行阻塞。")]
    public static void RunInNewThread(Action<object?>? job, object? threadState) =>
        ThreadHelper.QueueOnThreadPool(job, threadState);

    /// <summary>
    /// The job is handed to a queue, so a caller on another thread can't count on it having run
    /// when this returns.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, "将job运行在主线程下。")]
    public static void RunInMainThread(Action? job) => ThreadHelper.QueueOnMainThread(job);

    // ---- what a touch would meet

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, Below)]
    public static Touch[] RayCast() => UniversalRaycaster.Cast();

    /// <summary>
    /// Hits on layers outside the mask are left out, and the order of the rest is kept. An empty
    /// array means nothing was met.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, Below)]
    public static Touch[] RayCast(int layerMask) => UniversalRaycaster.Cast(layerMask);

    /// <summary>
    /// The topmost hit has to be the target itself; a child of it lying on top gives false.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, OnTop)]
    public static bool RayCastIsOnTop(SceneObject target) => UniversalRaycaster.IsOnTop(target);

    /// <summary>
    /// The mask is applied before the top is looked for. A thing on a layer outside it therefore
    /// doesn't cover the target, even if it is drawn in front.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, OnTop)]
    public static bool RayCastIsOnTop(SceneObject target, int layerMask) =>
        UniversalRaycaster.IsOnTop(target, layerMask);

    // ---- RayHitByMouse

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, First)]
    public static bool RayHitByMouse(SceneObject target) => RayHitByMouse(target, Anywhere, Layers.Default);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, First)]
    public static bool RayHitByMouse(SceneObject target, float maxDistance) =>
        RayHitByMouse(target, maxDistance, Layers.Default);

    /// <summary>
    /// The shorter overloads for a SceneObject end here, so a change to how the object is tested
    /// belongs in this one or in RayUtil.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, First)]
    public static bool RayHitByMouse(SceneObject target, float maxDistance, int layerMask) =>
        RayUtil.CastFromMouse(target, maxDistance, layerMask);

    /// <summary>
    /// Asks for one particular collider. If an object carries two and the ray meets the other one
    /// first, this is false where the overload for the SceneObject is true.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, First)]
    public static bool RayHitByMouse(Collider target) => RayHitByMouse(target, Anywhere, Layers.Default);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, First)]
    public static bool RayHitByMouse(Collider target, float maxDistance) =>
        RayHitByMouse(target, maxDistance, Layers.Default);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, First)]
    public static bool RayHitByMouse(Collider target, float maxDistance, int layerMask) =>
        RayUtil.CastFromMouse(target, maxDistance, layerMask);

    // ---- RayHitByMouseDetail

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, FirstDetail)]
    public static Tuple<bool, Hit> RayHitByMouseDetail(SceneObject target) =>
        RayHitByMouseDetail(target, Anywhere, Layers.Default);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, FirstDetail)]
    public static Tuple<bool, Hit> RayHitByMouseDetail(SceneObject target, float maxDistance) =>
        RayHitByMouseDetail(target, maxDistance, Layers.Default);

    /// <summary>
    /// Arguments are evaluated from left to right, so the cast has filled hit before it is read as
    /// the second value; the two can't change places. B is filled in even when A is false: with a
    /// wall before the target, A is false and B is the hit on the wall.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, FirstDetail)]
    public static Tuple<bool, Hit> RayHitByMouseDetail(SceneObject target, float maxDistance, int layerMask) =>
        new(RayUtil.CastFromMouse(target, out var hit, maxDistance, layerMask), hit);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, FirstDetail)]
    public static Tuple<bool, Hit> RayHitByMouseDetail(Collider target) =>
        RayHitByMouseDetail(target, Anywhere, Layers.Default);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, FirstDetail)]
    public static Tuple<bool, Hit> RayHitByMouseDetail(Collider target, float maxDistance) =>
        RayHitByMouseDetail(target, maxDistance, Layers.Default);

    /// <summary>
    /// As for the SceneObject, B tells what the ray met first, so it may belong to another collider
    /// when A is false. Look at A before taking B for the target.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, FirstDetail)]
    public static Tuple<bool, Hit> RayHitByMouseDetail(Collider target, float maxDistance, int layerMask) =>
        new(RayUtil.CastFromMouse(target, out var hit, maxDistance, layerMask), hit);

    // ---- RayHitByMouseAll

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, Any)]
    public static bool RayHitByMouseAll(SceneObject target) => RayHitByMouseAll(target, Anywhere, Layers.Default);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, Any)]
    public static bool RayHitByMouseAll(SceneObject target, float maxDistance) =>
        RayHitByMouseAll(target, maxDistance, Layers.Default);

    /// <summary>
    /// True if the target is anywhere among the hits within the distance and layers. Other
    /// colliders before it don't matter, but one beyond maxDistance isn't found.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, Any)]
    public static bool RayHitByMouseAll(SceneObject target, float maxDistance, int layerMask) =>
        RayUtil.CastFromMouseAll(target, maxDistance, layerMask);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, Any)]
    public static bool RayHitByMouseAll(Collider target) => RayHitByMouseAll(target, Anywhere, Layers.Default);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, Any)]
    public static bool RayHitByMouseAll(Collider target, float maxDistance) =>
        RayHitByMouseAll(target, maxDistance, Layers.Default);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, Any)]
    public static bool RayHitByMouseAll(Collider target, float maxDistance, int layerMask) =>
        RayUtil.CastFromMouseAll(target, maxDistance, layerMask);

    // ---- RayHitByMouseDetailAll

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, AnyDetail)]
    public static Tuple<bool, Hit[]> RayHitByMouseDetailAll(SceneObject target) =>
        RayHitByMouseDetailAll(target, Anywhere, Layers.Default);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, AnyDetail)]
    public static Tuple<bool, Hit[]> RayHitByMouseDetailAll(SceneObject target, float maxDistance) =>
        RayHitByMouseDetailAll(target, maxDistance, Layers.Default);

    /// <summary>
    /// B holds all hits of the ray, not just those on the target, and is filled whether or not A is
    /// true. If the ray meets nothing, A is false and B is an empty array.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, AnyDetail)]
    public static Tuple<bool, Hit[]> RayHitByMouseDetailAll(SceneObject target, float maxDistance, int layerMask) =>
        new(RayUtil.CastFromMouseAll(target, out var hit, maxDistance, layerMask), hit);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, AnyDetail)]
    public static Tuple<bool, Hit[]> RayHitByMouseDetailAll(Collider target) =>
        RayHitByMouseDetailAll(target, Anywhere, Layers.Default);

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, AnyDetail)]
    public static Tuple<bool, Hit[]> RayHitByMouseDetailAll(Collider target, float maxDistance) =>
        RayHitByMouseDetailAll(target, maxDistance, Layers.Default);

    /// <summary>
    /// One cast serves both values, so A and B describe the same moment; asking RayHitByMouseAll
    /// separately would cast again.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, AnyDetail)]
    public static Tuple<bool, Hit[]> RayHitByMouseDetailAll(Collider target, float maxDistance, int layerMask) =>
        new(RayUtil.CastFromMouseAll(target, out var hit, maxDistance, layerMask), hit);

    // ---- seconds since 1970

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, FromSeconds)]
    public static DateTime DateTimeFromTimestamp(string timestamp) =>
        TimeUtil.FromTimeStamp(
            uint.TryParse(
                timestamp,
                NumberStyles.AllowLeadingWhite | NumberStyles.AllowTrailingWhite,
                CultureInfo.InvariantCulture,
                out uint seconds
            )
                ? seconds
                : throw new ArgumentException("无法转换的timestamp", nameof(timestamp))
        );

    /// <summary>
    /// A uint holds 0 to 4294967295 seconds, which reaches into the year 2106.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, FromSeconds)]
    public static DateTime DateTimeFromTimestamp(uint timestamp) => TimeUtil.FromTimeStamp(timestamp);

    /// <summary>
    /// Cuts the last three characters instead of dividing: "1700000000123" is read as "1700000000".
    /// The text must therefore end in its digits. Fewer than three characters throw at the cut, and
    /// a rest that is empty, signed or too large for a uint throws ArgumentException in the
    /// overload for seconds.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, FromMilliseconds)]
    public static DateTime DateTimeFromTimestampMS(string timestampMs) => DateTimeFromTimestamp(timestampMs[..^3]);

    /// <summary>
    /// The division drops the part of a second: 1999 gives 1. The cast keeps the low 32 bits and
    /// doesn't throw, so 4294967296000 comes out as 0 seconds, where the string overload would
    /// refuse the same number.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, FromMilliseconds)]
    public static DateTime DateTimeFromTimestampMS(long timestampMs) =>
        TimeUtil.FromTimeStamp(unchecked((uint)(timestampMs / 1000)));

    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, "")]
    public static string DateTimeToTimeStamp(DateTime datetime) => TimeUtil.TimeStampToString(datetime);

    /// <summary>
    /// The last three digits are zeros whatever the date's milliseconds are.
    /// DateTimeFromTimestampMS for strings cuts exactly these three off again.
    /// </summary>
    [Linqo(typeof(UtilLinqo), LinqoPlatform.All, "")]
    public static string DateTimeToTimeStampMS(DateTime datetime) => DateTimeToTimeStamp(datetime) + "000";
}
