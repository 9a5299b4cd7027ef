using System.Reflection;
using System.Text;

namespace Kelvo.Product;

/// <summary>Whether the maker's films are offered. Asked anew each time: the network may come and go.</summary>
public sealed class KVProductSwitches : LazyEasyAccess<KVProductSwitches>
{
    private const string On = "1";

    public KVProductSwitches()
    {
        var report = new StringBuilder("KVProductSwitch:");
        foreach (
            var method in GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
        )
            if (method.ReturnType == typeof(bool) && method.GetParameters() is [])
                report.Append($"\n\t{method.Name}: {method.Invoke(this, null)}");
        Log.Info(report.ToString());
    }

    public bool MVButtonEnabled()
    {
        var channel = BasicEntryInternalExt.Channel();
        if (BasicEntry.Ins.InternetReachability == 0)
            return false;
        if (Device.HasHost && channel is TikoChannel.A029 or TikoChannel.A005 or TikoChannel.A023_1)
            return false;
        if (Device.HasHost && SharedPreferences.GetMVState() != On)
            return false;
        if (!ZanboCfg.App.GetBool("enable_mv_button") || TikoChannelHelper.IsPurePackeageChannel(channel))
            return false;
        return !(Device.HasHost && BasicEntryInternalExt.IsChineseInternational()) || YoutubeEntryEnabled();
    }

    public bool YoutubeEntryEnabled() =>
        !(Device.HasHost && SharedPreferences.GetYoutubeState() != On)
        && ZanboCfg.App.YoutubeButtonEnabled()
        && BasicEntryInternalExt.IsChannelInternational()
        && !TikoChannelHelper.IsPurePackeageChannel(BasicEntryInternalExt.Channel());
}
