/*
 * Offers direct sharing to the call facade in three forms that differ in how much the caller
 * supplies. Each casts the platform by its number, so both enums must agree, and puts the
 * arguments in the order Social expects. They are all strings there, so the compiler wouldn't
 * notice a swap.
 */
using Kelvo.Zanbo.Linqo;
using Kelvo.Zanbo.Linqo.DataConvert;

namespace Kelvo.Product;

/// <summary>Sharing for the call facade, the title before the words.</summary>
[LinqoModule("Social", "社交平台（分享）接口")]
public static class SocialLinqo
{
    /// <summary>
    /// Leaves out address and callback, so Social uses an empty address and DefaultShareCallbak,
    /// which alerts on failure.
    /// </summary>
    [Linqo(typeof(SocialLinqo), LinqoPlatform.Android, "直接分享")]
    public static void DirectShare(LinqoSocialPlatform platform, string title, string content, string imagePath) =>
        Social.DirectShare((Social.Platform)platform, content, imagePath, title);

    [Linqo(typeof(SocialLinqo), LinqoPlatform.Android, "直接分享")]
    public static void DirectShare(
        LinqoSocialPlatform platform,
        string title,
        string content,
        string imagePath,
        string url
    ) => Social.DirectShare((Social.Platform)platform, content, imagePath, title, url);

    /// <summary>
    /// The lambda passed on is never null, so DefaultShareCallbak is not used here: with a null
    /// shareCallback the outcome is dropped and no alert appears.
    /// </summary>
    [Linqo(typeof(SocialLinqo), LinqoPlatform.Android, "直接分享")]
    public static void DirectShare(
        LinqoSocialPlatform platform,
        string title,
        string content,
        string imagePath,
        string url,
        Action<LinqoSocialPlatform, int, string>? shareCallback
    ) =>
        Social.DirectShare(
            (Social.Platform)platform,
            content,
            imagePath,
            title,
            url,
            (where, code, message) => shareCallback?.Invoke((LinqoSocialPlatform)where, code, message)
        );
}
