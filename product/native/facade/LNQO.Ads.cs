using Kelvo.Zanbo.Linqo.DataConvert;

namespace Kelvo.Product;

/// <summary>Advertisements, the maker's own offers among them.</summary>
public static partial class LNQO
{
    public static class Ads
    {
        private static readonly Service service = new(Main, "Kelvo.Product.AdsLinqo");

        public static void BannerADShow() => service.Call(nameof(BannerADShow));

        public static void BannerADHide() => service.Call(nameof(BannerADHide));

        public static bool BannerADIsShown() => service.Ask<bool>(nameof(BannerADIsShown));

        public static bool RewardVideoEnabled() => service.Ask<bool>(nameof(RewardVideoEnabled));

        public static bool RewardVideoLoaded(string sceneID) =>
            service.Call(nameof(RewardVideoLoaded), sceneID).As<bool>();

        public static void RewardVideoShow(string sceneID, Action<bool>? rewardCallback, Action? closeCallback) =>
            service.Call(nameof(RewardVideoShow), sceneID, rewardCallback, closeCallback);

        public static void RewardVideoShow(
            string sceneID,
            Action<bool>? rewardCallback,
            Action? closeCallback,
            bool openNetworkValidation,
            bool openTrafficValidation
        ) =>
            service.Call(
                nameof(RewardVideoShow),
                sceneID,
                rewardCallback,
                closeCallback,
                openNetworkValidation,
                openTrafficValidation
            );

        public static void RewardVideoReportAllow(string sceneID) =>
            service.Call(nameof(RewardVideoReportAllow), sceneID);

        public static void RewardVideoReportReject(string sceneID) =>
            service.Call(nameof(RewardVideoReportReject), sceneID);

        public static void InsertVideoShow() => service.Call(nameof(InsertVideoShow));

        public static void InsertADShow() => service.Call(nameof(InsertADShow));
    }

    public static class SelfAD
    {
        private static readonly Service service = new(Main, "Kelvo.Product.Megahub.SelfADLinqo");

        public static bool IsAvaliable() => service.Ask<bool>(nameof(IsAvaliable));

        public static SelfADLaunchLnqoData? GetLaunchData() => service.Ask<SelfADLaunchLnqoData>(nameof(GetLaunchData));

        public static SelfADOutputLnqoData? ShowSelfAD() => service.Ask<SelfADOutputLnqoData>(nameof(ShowSelfAD));

        public static void AcceptAD() => service.Call(nameof(AcceptAD));

        public static void RejectAD() => service.Call(nameof(RejectAD));

        public static void AddModule(string name) => service.Call(nameof(AddModule), name);

        public static void RemoveModule(string name) => service.Call(nameof(RemoveModule), name);

        public static void RecordPlayTime() => service.Call(nameof(RecordPlayTime));
    }
}
