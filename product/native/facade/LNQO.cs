/*
 * Gives typed methods for services that are found by name at run time. Each nested class keeps one
 * Service with a module key and a full type name, and its methods pass their own names on through
 * nameof, so they have to be spelled as their targets are. A wrong name throws nothing: a call has
 * no effect, and a question gets the default.
 */
namespace Kelvo.Product;

/// <summary>Services by name, as if they were linked in: a line for each. Where a build leaves one out, its default comes.</summary>
public static partial class LNQO
{
    private const string Framework = "kv-zanbo";
    private const string Internal = "kv-zanbo-internal";
    private const string Main = "game-main";

    public static class Welcome
    {
        private static readonly Service service = new(Main, "Kelvo.Product.WelcomeSceneLinqo");

        public static void Enter() => service.Call(nameof(Enter));

        public static void Leave() => service.Call(nameof(Leave));

        public static void CloseSplashScreen() => service.Call(nameof(CloseSplashScreen));

        public static void StartSplashScreen() => service.Call(nameof(StartSplashScreen));

        public static void Skip() => service.Call(nameof(Skip));
    }

    public static class ParentCenterData
    {
        private static readonly Service service = new(Main, "Kelvo.Product.ParentCenter.ParentCenterDataLinqo");

        /// <summary>
        /// Without the service this is 0, the default of int, so a caller can't tell that from a
        /// real 0.
        /// </summary>
        public static int TikoAge() => service.Ask<int>(nameof(TikoAge));

        public static string? TikoAgeForAnalytics() => service.Ask<string>(nameof(TikoAgeForAnalytics));

        public static string? Name() => service.Ask<string>(nameof(Name));
    }

    public static class SubPkgManager
    {
        private static readonly Service service = new(Main, "Kelvo.Product.SubPackageHandlerLinqo");

        /// <summary>
        /// The types looked for are the declared ones, not those of the values, so a null settings
        /// still finds the method that takes two strings.
        /// </summary>
        public static void SetPlayTime(string name, string? settings) =>
            service.Call(nameof(SetPlayTime), name, settings);

        public static void EndPlay() => service.Call(nameof(EndPlay));
    }
}
