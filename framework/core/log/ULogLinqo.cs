using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo;

/// <summary>The log for the call facade.</summary>
[LinqoModule("Log", "zanbo框架提供的多功能log类，推荐直接使用ULog类，可以少打一些字，性能方面也更好一些。")]
public static class ULogLinqo
{
    [Linqo(typeof(ULogLinqo), LinqoPlatform.All, "输出普通log")]
    public static void Info(params object?[] objs) => ULog.Info(objs);

    [Linqo(typeof(ULogLinqo), LinqoPlatform.All, "输出调试log")]
    public static void Debug(params object?[] objs) => ULog.Debug(objs);

    [Linqo(typeof(ULogLinqo), LinqoPlatform.All, "输出警告log")]
    public static void Warning(params object?[] objs) => ULog.Warning(objs);

    [Linqo(typeof(ULogLinqo), LinqoPlatform.All, "输出错误log")]
    public static void Error(params object?[] objs) => ULog.Error(objs);

    [Linqo(typeof(ULogLinqo), LinqoPlatform.All, "输出异常log")]
    public static void Excepiton(params object?[] objs) => ULog.Exception(objs);
}
