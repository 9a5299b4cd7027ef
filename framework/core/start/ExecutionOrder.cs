namespace Kelvo.Zanbo;

/// <summary>When a start-up step runs: lower ones first, those without it after all below a million.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ZanboExecutionOrderAttribute(int order) : Attribute
{
    public int Order => order;
}

/// <summary>Takes another item out of the list, by the full name of its class.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false, AllowMultiple = true)]
public sealed class ZanboExecutionRemoveOtherAttribute(string typeFullName) : Attribute
{
    public string TypeFullName => typeFullName;
}

/// <summary>When a component's hooks run in the frame.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ScriptExecutionOrderAttribute(short order) : OrderAttribute(order);

/// <summary>The component wants no order of its own.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ScriptExecutionOrderIgnoreAttribute : Attribute;

public sealed class ExecutionOrderComparer<T> : IComparer<T>
{
    private const int Last = 1000000;

    public int Compare(T? x, T? y) => OrderOf(x).CompareTo(OrderOf(y));

    private static int OrderOf(T? item) =>
        item!.GetType().GetCustomAttributes(typeof(ZanboExecutionOrderAttribute), inherit: false)
            is [ZanboExecutionOrderAttribute order]
            ? order.Order
            : Last;
}

public static class ZanboExecutionOrderUtil
{
    /// <summary>Equal ones keep their order.</summary>
    public static List<T> SortItemsByExecutionOrder<T>(IEnumerable<T> items) =>
        [.. items.Order(new ExecutionOrderComparer<T>())];

    public static List<T> RemoveItemsByAttribute<T>(IEnumerable<T> items)
    {
        var all = items.ToList();
        var kept = all.ToList();
        foreach (var item in all)
        foreach (
            ZanboExecutionRemoveOtherAttribute other in item!
                .GetType()
                .GetCustomAttributes(typeof(ZanboExecutionRemoveOtherAttribute), inherit: false)
        )
        {
            int at = kept.FindIndex(one => one!.GetType().FullName == other.TypeFullName);
            if (at < 0)
                continue;
            Log.Info($"removing:{other.TypeFullName}");
            kept.RemoveAt(at);
        }
        return kept;
    }
}
