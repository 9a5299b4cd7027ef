namespace Kelvo.Zanbo;

public static class PackageManager
{
    public const int PERMISSION_GRANTED = 0;
    public const int PERMISSION_DENIED = -1;
}

/// <summary>The host's own window. What it doesn't answer is allowed or does nothing.</summary>
public static class Activity
{
    private const int AsksForPermissions = 23; // the first version that does

    /// <summary>Whoever answers here; null without a host.</summary>
    public static IHost? CurrentActivity => Host.Registered;

    /// <summary>The version of the host's system, 0 where it counts none.</summary>
    public static int sdkVersion => Ask<int>("SDK_INT");

    public static void RunOnUiThread(Action action) => ThreadHelper.QueueOnMainThread(action);

    public static int CheckSelfPermission(string permission) =>
        sdkVersion < AsksForPermissions
            ? PackageManager.PERMISSION_GRANTED
            : Ask<int>("checkSelfPermission", permission);

    public static void RequestPermission(string permission, int requestCode) =>
        RequestPermissions([permission], requestCode);

    public static void RequestPermissions(IEnumerable<string> permissions, int requestCode)
    {
        string[] missing = [.. permissions.Where(one => CheckSelfPermission(one) != PackageManager.PERMISSION_GRANTED)];
        if (missing.Length > 0)
            Ask<object>("requestPermissions", missing, requestCode);
    }

    public static bool ShouldShowRequestPermissionRationale(string permission) =>
        sdkVersion >= AsksForPermissions && Ask<bool>("shouldShowRequestPermissionRationale", permission);

    public static void BackPressed() => Ask<object>("onBackPressed");

    public static void StartActivityForResult(string intentAction, int requestCode) =>
        Ask<object>("startActivityForResult", intentAction, requestCode);

    public static void StartActivity(string intentAction) =>
        Safely.Do(() => Ask<object>("startActivity", intentAction));

    private static T? Ask<T>(string method, params object?[] arguments) => Host.Call<T>("Activity", method, arguments);
}
