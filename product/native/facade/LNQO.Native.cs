/*
 * Reaches the native program, the game centre and sharing, with one static Service for each of the
 * three nested classes. Most methods just pass their own name and arguments on; As converts the
 * result of a call with arguments, and Ask serves the questions without. Some results come through
 * callbacks instead of return values, and these are handed on as given, null included. The generic
 * upload and fetch in GameCenter differ in that they check the platform before they call.
 */
using Kelvo.Zanbo.Linqo.DataConvert;

namespace Kelvo.Product;

/// <summary>The native program, grown-ups and accounts, sharing.</summary>
public static partial class LNQO
{
    public static class Native
    {
        private static readonly Service service = new(Main, "Kelvo.Product.NativeLinqo");

        /// <summary>
        /// Sends the same two arguments as OpenProtocolForSuccess. The choice between them is
        /// whether the caller needs the JSON object, which may be null, or only a bool.
        /// </summary>
        public static KVJsonObject? OpenProtocolForData(string url, object? keyValueObject) =>
            service.Call(nameof(OpenProtocolForData), url, keyValueObject).As<KVJsonObject>();

        public static bool OpenProtocolForSuccess(string url, object? keyValueObject) =>
            service.Call(nameof(OpenProtocolForSuccess), url, keyValueObject).As<bool>();

        /// <summary>For iOS only.</summary>
        public static void ShowAppStore(string id, string appkey) { }

        public static bool IsInstalled(string appkey) => service.Call(nameof(IsInstalled), appkey).As<bool>();

        public static void ShowToast(string message) => service.Call(nameof(ShowToast), message);

        public static int GetFreeDiskSpaceInMB() => service.Ask<int>(nameof(GetFreeDiskSpaceInMB));

        public static int GetTotoalDiskSpaceInMB() => service.Ask<int>(nameof(GetTotoalDiskSpaceInMB));

        public static void JoinQQGroup() => service.Call(nameof(JoinQQGroup));

        public static string? GetBasicConfig(string key) => service.Call(nameof(GetBasicConfig), key).As<string>();

        public static void PlayMv() => service.Call(nameof(PlayMv));

        /// <summary>
        /// This form forwards the call, while the overload with two strings has an empty body, so
        /// adding an id leads to no call at all.
        /// </summary>
        public static void ShowAppStore(string appKey) => service.Call(nameof(ShowAppStore), appKey);

        public static bool HasSDCardPermission() => service.Ask<bool>(nameof(HasSDCardPermission));

        public static string? GetKelvoFolderPath() => service.Ask<string>(nameof(GetKelvoFolderPath));

        public static string? GetSDCardPath() => service.Ask<string>(nameof(GetSDCardPath));

        /// <summary>
        /// A null array and an empty one are different results, so test for null before reading the
        /// length.
        /// </summary>
        public static byte[]? ReadFromAssets(string path) => service.Call(nameof(ReadFromAssets), path).As<byte[]>();

        public static bool IsFileExistsInAppDir(string path) =>
            service.Call(nameof(IsFileExistsInAppDir), path).As<bool>();

        public static byte[]? ReadFileFromAppDir(string path) =>
            service.Call(nameof(ReadFileFromAppDir), path).As<byte[]>();

        /// <summary>
        /// Returns nothing, so a caller that must know whether the file is there has to ask
        /// IsFileExistsInAppDir.
        /// </summary>
        public static void WriteFileToAppDir(string path, byte[] bytes) =>
            service.Call(nameof(WriteFileToAppDir), path, bytes);

        public static void OpenSettings() => service.Call(nameof(OpenSettings));
    }

    public static class GameCenter
    {
        /// <summary>
        /// The number given to Linqo.IsPlatform by the two generic methods below; it has to agree
        /// with the numbering used there.
        /// </summary>
        private const int Android = 2;

        private static readonly Service service = new(Main, "Kelvo.Product.GameCenterLinqo");

        public static void VerifyShow(Action? onComplete, Action? onCancel) =>
            service.Call(nameof(VerifyShow), onComplete, onCancel);

        /// <summary>
        /// The type goes in front of the callbacks. The shorter overload sends two arguments and no
        /// type, not a default one.
        /// </summary>
        public static void VerifyShow(ParentCenterVerifyType type, Action? onComplete, Action? onCancel) =>
            service.Call(nameof(VerifyShow), type, onComplete, onCancel);

        public static bool VerifyIsShown() => service.Ask<bool>(nameof(VerifyIsShown));

        public static bool IsLogin() => service.Ask<bool>(nameof(IsLogin));

        public static void FefreshLoginStat() => service.Call(nameof(FefreshLoginStat));

        public static void UploadGameData<T>(T data, Action? onSuccess, Action<string>? onFailed)
        {
            // On another platform the method ends here without running onSuccess or onFailed, so
            // callers can't rely on one of them being called.
            if (Linqo.IsPlatform(Android))
                service.Of<T>().Call(nameof(UploadGameData), data, onSuccess, onFailed);
        }

        /// <summary>
        /// Has no platform check, unlike the generic upload, and needs no Of because the data is
        /// plain bytes.
        /// </summary>
        public static void UploadGameDataBinary(byte[] data, Action? onSuccess, Action<string>? onFailed) =>
            service.Call(nameof(UploadGameDataBinary), data, onSuccess, onFailed);

        /// <summary>
        /// T occurs only in the callback's type, so a lambda with an untyped parameter gives
        /// nothing to infer it from and the type must be written out, as in
        /// FetchGameData&lt;int&gt;(...). As with the upload, neither callback runs when the
        /// platform check fails.
        /// </summary>
        public static void FetchGameData<T>(Action<T?>? onData, Action<string>? onFailed)
        {
            if (Linqo.IsPlatform(Android))
                service.Of<T>().Call(nameof(FetchGameData), onData, onFailed);
        }

        public static void FetchGameDataBinary(Action<byte[]?>? onData, Action<string>? onFailed) =>
            service.Call(nameof(FetchGameDataBinary), onData, onFailed);
    }

    public static class Social
    {
        private static readonly Service service = new(Main, "Kelvo.Product.SocialLinqo");

        public static void DirectShare(LinqoSocialPlatform platform, string title, string content, string imagePath) =>
            service.Call(nameof(DirectShare), platform, title, content, imagePath);

        public static void DirectShare(
            LinqoSocialPlatform platform,
            string title,
            string content,
            string imagePath,
            string url
        ) => service.Call(nameof(DirectShare), platform, title, content, imagePath, url);

        /// <summary>
        /// The overloads grow by one argument at the end, so a callback can be given only together
        /// with a url. The four strings before it are told apart by position alone.
        /// </summary>
        public static void DirectShare(
            LinqoSocialPlatform platform,
            string title,
            string content,
            string imagePath,
            string url,
            Action<LinqoSocialPlatform, int, string>? shareCallback
        ) => service.Call(nameof(DirectShare), platform, title, content, imagePath, url, shareCallback);
    }
}
