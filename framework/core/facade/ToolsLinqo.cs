/*
 * Offers coroutines, timers and holiday lookups to the call facade as the "Tools" module. The
 * methods keep no state and pass their arguments straight on to EasyCoroutine, TimerSystem or
 * HolidayUtil. Starting something returns a handle, a uint id or a SimpleTimer, which the caller
 * keeps for CoroutineStop or TimerRemove; the overloads with an object take an owner instead.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo;

/// <summary>Routines, timers and the calendar for the call facade.</summary>
[LinqoModule("Tools", "实用功能合集")]
public static class ToolsLinqo
{
    /// <summary>
    /// Descriptions shared by the overloads below. They have to be const, because attribute
    /// arguments must be compile-time constants.
    /// </summary>
    private const string Start =
        "不依赖自己的组件启动协程。请传入owner，owner销毁后协程随之结束。返回zanbo框架的协程ID，可用于停止协程。";
    private const string Stop = "停止zanbo框架帮你启动的协程。";
    private const string Timeout = "启动倒计时，在seconds秒之后会执行onComplete方法，只执行一次。";
    private const string Interval = "启动计时器，每seconds秒都会执行onComplete方法，循环下去直到手动停止。";
    private const string EachFrame = "创建帧循环事件，每一帧都会执行callback，直到手动停止。";
    private const string EachStep = "创建物理帧循环事件，每个物理帧都会执行callback，直到手动停止。";
    private const string Remove = "停止正在运行的计时器（或帧循环）";

    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, "获取指定公历时间的农历时间")]
    public static ChineseLunisolarCalendar CreateChineseCalendar(DateTime dateTime) => new(dateTime);

    /// <summary>
    /// The caller supplies the time; no clock is read here.
    /// </summary>
    [Linqo(
        typeof(ToolsLinqo),
        LinqoPlatform.All,
        "确认指定时间是否处于中国法定节假日内（包含农历节假日和广泛意义上的寒暑假）。"
    )]
    public static bool IsInHoliday(DateTime dateTime) => HolidayUtil.IsInHoliday(dateTime);

    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, "获取指定时间的中国法定节假日数据。")]
    public static ChineseHoliday GetHoliday(DateTime dateTime) => HolidayUtil.GetHoliday(dateTime);

    // ---- routines

    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, Start)]
    public static uint CoroutineStart(Routine routine, Living? owner) =>
        EasyCoroutine.Ins.StartCoroutine(routine, owner);

    /// <summary>
    /// Takes the id from CoroutineStart. Keep it as a uint: an int variable doesn't convert
    /// implicitly, so the compiler would choose the object overload and the number would be taken
    /// for an owner.
    /// </summary>
    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, Stop)]
    public static void CoroutineStop(uint id) => EasyCoroutine.Ins.StopCoroutine(id);

    /// <summary>Behind the one above: the first that fits answers, and a number is an object, too.</summary>
    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, Stop)]
    public static void CoroutineStop(object owner) => EasyCoroutine.Ins.StopCoroutine(owner);

    // ---- timers

    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, Timeout)]
    public static SimpleTimer TimerTimeout(float seconds, Action onComplete) =>
        TimerSystem.Timeout(seconds, onComplete);

    /// <summary>
    /// Passes the owner on to TimerSystem; without one, keep the returned timer, as it is the
    /// handle for TimerRemove.
    /// </summary>
    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, Timeout)]
    public static SimpleTimer TimerTimeout(float seconds, Action onComplete, object owner) =>
        TimerSystem.Timeout(seconds, onComplete, owner);

    /// <summary>
    /// The callback takes an int, unlike that of TimerTimeout, so a method without parameters
    /// doesn't fit here. It repeats until it is stopped.
    /// </summary>
    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, Interval)]
    public static SimpleTimer TimerInterval(float seconds, Action<int> onComplete) =>
        TimerSystem.Interval(seconds, onComplete);

    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, Interval)]
    public static SimpleTimer TimerInterval(float seconds, Action<int> onComplete, object owner) =>
        TimerSystem.Interval(seconds, onComplete, owner);

    /// <summary>
    /// Takes no interval, as it runs once per frame; the fixed variant below follows the physics
    /// steps instead.
    /// </summary>
    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, EachFrame)]
    public static SimpleTimer TimerFrameLoop(Action callback) => TimerSystem.FrameLoop(callback);

    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, EachFrame)]
    public static SimpleTimer TimerFrameLoop(Action callback, object owner) => TimerSystem.FrameLoop(callback, owner);

    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, EachStep)]
    public static SimpleTimer TimerFixedFrameLoop(Action callback) => TimerSystem.FixedFrameLoop(callback);

    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, EachStep)]
    public static SimpleTimer TimerFixedFrameLoop(Action callback, object owner) =>
        TimerSystem.FixedFrameLoop(callback, owner);

    /// <summary>
    /// Chosen by the compiler only if the variable is typed SimpleTimer; a timer held as object
    /// goes to the overload below and is treated as an owner.
    /// </summary>
    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, Remove)]
    public static void TimerRemove(SimpleTimer timer) => TimerSystem.RemoveTimer(timer);

    /// <summary>
    /// Keep it below the SimpleTimer overload: the facade takes the first that fits, and a timer is
    /// an object as well.
    /// </summary>
    [Linqo(typeof(ToolsLinqo), LinqoPlatform.All, Remove)]
    public static void TimerRemove(object owner) => TimerSystem.RemoveTimer(owner);
}
