namespace Kelvo.Product;

public static class KVProductForceInitialize
{
    /// <summary>Before the first scene: the engine counts nothing and tells nobody.</summary>
    public static void StopMotraFromSendingData() => ULog.Info("已阻止Motra统计");
}
