using Kelvo.Product;

namespace Kelvo.Product
{
    /// <summary>A full page at the way into a new scene, but not at the first one after the harbour.</summary>
    public sealed class ShowInsertAD : Component
    {
        private static readonly PerGame<ShowInsertAD?> instance = new();

        private bool noNativeAd,
            isA005, // one of the international editions
            isBanNativeEditorV2; // pages come by the clock instead

        public static ShowInsertAD Instance => instance.Value.Alive() ?? (instance.Value = Create());

        public bool isWelcomeEntry { get; set; }

        public void SetIsWelcomeEntry(bool isWelcomeEntry) => this.isWelcomeEntry = isWelcomeEntry;

        public void ResetEntryState() => isWelcomeEntry = false;

        public void BeginShowInsertAD()
        {
            if (isBanNativeEditorV2)
            {
                Log.Info("---isBanNativeEditorV2---");
                return;
            }
            if (isWelcomeEntry)
            {
                Log.Info("---isWelcomeEntry---");
                isWelcomeEntry = false;
                return;
            }
            Log.Info("--------------------Loading Native AD V2-----------------");
            if (noNativeAd || !isA005)
                return;
            Log.Info("--------------------Play Native AD  V2 Succeed-----------------------");
            TikoAndroid.ShowOlderAgeNative();
        }

        protected override void Created()
        {
            noNativeAd = ZanboCfg.App.NoNativeAd();
            isBanNativeEditorV2 = ZanboCfg.App.DisableNativeADV2();
            isA005 = BasicEntryInternalExt.IsChannelInternational();
            if (isA005)
                Log.Info("======================A005");
            Log.Info($"ShowNativeAd.noNativeAd:{noNativeAd}");
            Log.Info($"ShowNativeAd.isA005:{isA005}");
            Log.Info($"-----Native2---isBanNativeV2{isBanNativeEditorV2}");
        }

        private static ShowInsertAD Create()
        {
            Log.Info("==========Init Insert Ad V2======");
            var thing = SceneObject.Create("[ShowInsertADV2]");
            thing.KeepAcrossScenes();
            return thing.Add<ShowInsertAD>();
        }
    }

    /// <summary>Asks for such a page once, some time after its object was first seen.</summary>
    public sealed class ShowInsertADEntry : Component
    {
        public float time { get; set; } = 0.15f; // seconds between two looks
        public float delayTime { get; set; }

        private bool canBeSeen;

        public void SetDelayTime(float delayTime) => this.delayTime = delayTime;

        protected override void FirstFrame()
        {
            foreach (var renderer in Object.AllBelow<Renderer>())
                renderer.Appeared += See;
            Run(Ask());
        }

        private void See()
        {
            if (canBeSeen)
                return;
            Log.Info("------GameScene Can Be Seen---------");
            canBeSeen = true;
        }

        private Routine Ask()
        {
            while (!canBeSeen)
                yield return Wait.Seconds(time);
            yield return Wait.Seconds(delayTime);
            Log.Error("-NativeAd--GameScene Be Seen");
            ShowInsertAD.Instance.BeginShowInsertAD();
            Object.Destroy();
        }
    }
}

namespace Kelvo.Vigilo
{
    /// <summary>Lets its object ask for a page.</summary>
    public sealed class GameManagerEntery : Component
    {
        public float delayTime { get; set; }

        protected override void Created() => Object.Add(new ShowInsertADEntry { delayTime = delayTime });
    }
}

namespace Kelvo.Product.Megahub
{
    /// <summary>Where the build wants it, each new scene but the first ones and the loading screen asks for a page.</summary>
    public sealed class SceneADInitializer : IAppInitializer
    {
        private const int LastOfTheWayIn = 1; // start and harbour

        public void Initialize()
        {
            if (!ZanboCfg.App.GetBool("insert_ad_optimze"))
                return;
            Log.Info("初始化场景跳转广告-------------------------------");
            Scenes.Changed += (_, _) => Ask();
        }

        private static void Ask()
        {
            var scene = Scenes.Active;
            if (
                scene.Number is >= 0 and <= LastOfTheWayIn
                || scene.Name.Contains("loading", StringComparison.OrdinalIgnoreCase)
            )
                return;
            Log.Info("--------------------休息一下看看广告~~ ---------------------");
            LNQO.Ads.InsertVideoShow();
        }
    }
}
