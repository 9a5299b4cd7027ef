using Kelvo.Zanbo.Linqo;

namespace Kelvo.Zanbo;

/// <summary>The call facade reaches services by the names of module, type and method. Here is what belongs to no other family.</summary>
[LinqoModule("Global", "全局接口，一般包含常用及杂项内容")]
public static class GlobalModule
{
    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "是否在主线程中")]
    public static bool IsInMainThread() => ThreadHelper.IsMainThread();

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "转换为json字符串")]
    public static string ToJson(object? value) => KVJson.Serialize(value);

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "解析json字符串")]
    public static KVJsonObject? FromJson(string text) => KVJson.Read(text);

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "解析json字符串并转换为指定类型")]
    public static T? FromJson<T>(string text) => KVJson.Read(text) is { } value ? value.To<T>() : default;
}
