/*
 * Keeps short texts by key in the native program. The KeyChain methods hand over to Keychain ones
 * that choose by device: iOS first, then any other device with a host, through TikoAndroid. With
 * neither, writing and deleting do nothing and reading gives empty text. GlobalLinqo offers the
 * same three actions to the call facade.
 */
using Kelvo.Zanbo.Linqo;

namespace Kelvo.Product;

/// <summary>A few texts about the player that the native program keeps. Without one there are none.</summary>
public static class KeyChainPrefs
{
    public static void SetKeyChain(string key, string value) => SetKeychainValue(key, value);

    /// <summary>
    /// A null answer from the native side becomes empty text here, so callers need no null check;
    /// GetKeychainValue passes the null on.
    /// </summary>
    public static string GetKeyChain(string key) => GetKeychainValue(key) ?? "";

    public static void DeleteKeyChain(string key) => DeleteKeychain(key);

    // ---- by the kind of device

    public static void SetKeychainValue(string key, string value)
    {
        if (Device.IsIOS)
            TikoIOS.SetKeychainValue(key, value);
        else if (Device.HasHost)
            TikoAndroid.SetKeyChain(key, value);
    }

    public static string? GetKeychainValue(string key) =>
        Device.IsIOS ? TikoIOS.GetKeychainValue(key)
        : Device.HasHost ? TikoAndroid.GetKeyChain(key)
        : "";

    public static void DeleteKeychain(string key)
    {
        if (Device.IsIOS)
            TikoIOS.DeleteKeychain(key);
        else if (Device.HasHost)
            TikoAndroid.DeleteKeyChain(key);
    }
}

/// <summary>The same for the call facade.</summary>
public static class GlobalLinqo
{
    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "保存到钥匙串")]
    public static void KeyChainSet(string key, string value) => KeyChainPrefs.SetKeyChain(key, value);

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "从钥匙串读取")]
    public static string KeyChainGet(string key) => KeyChainPrefs.GetKeyChain(key);

    [Linqo(typeof(GlobalModule), LinqoPlatform.All, "从钥匙串删除")]
    public static void KeyChainDel(string key) => KeyChainPrefs.DeleteKeyChain(key);
}
