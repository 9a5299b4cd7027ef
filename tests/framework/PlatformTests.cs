/*
 * Checks two answers that depend on the device: whether the network can be reached, which a
 * setting may override, and how permissions are checked and requested through the host. Phone
 * plays the host: it answers by method name and notes which permissions it is asked for.
 */
namespace Kelvo.Zanbo.Tests;

public class PlatformTests
{
    [Theory]
    [InlineData("0", new[] { 0 })]
    [InlineData("1", new[] { 1 })]
    [InlineData(null, new[] { 0, 2 })] // as it is here
    [InlineData("fast", new[] { 0, 2 })]
    public void ASettingMayTakeTheNetworkAway(string? setting, int[] answers)
    {
        var settings = new Dictionary<string, string>();
        if (setting != null)
            settings["network"] = setting;
        using var play = new Playthrough(new GameOptions { Settings = settings });
        // Only "0" and "1" fix the answer. Without a usable setting it comes from the computer
        // running the test, so either 0 or 2 will do.
        Assert.Contains(BasicEntry.Ins.InternetReachability, answers);
    }

    /// <summary>Grants only "sound".</summary>
    private sealed class Phone(int version) : IHost
    {
        public List<string> Requests { get; } = [];

        public object? Call(string type, string method, object?[] arguments)
        {
            if (method == "requestPermissions")
                Requests.AddRange((string[])arguments[0]!);
            // Denies all but "sound" whatever the version, so a granted camera on 22 can't have
            // come from here.
            return method switch
            {
                "SDK_INT" => version,
                "checkSelfPermission" => (string)arguments[0]! == "sound" ? 0 : PackageManager.PERMISSION_DENIED,
                "shouldShowRequestPermissionRationale" => true,
                _ => null,
            };
        }
    }

    [Theory]
    [InlineData(23, PackageManager.PERMISSION_DENIED, "camera files")]
    [InlineData(22, PackageManager.PERMISSION_GRANTED, "")] // nobody was asked in those days
    public void OnlyWhatIsMissingIsAskedFor(int version, int camera, string requests)
    {
        using var play = new Playthrough();
        var phone = new Phone(version);
        Host.Registered = phone;
        Assert.Equal(camera, Activity.CheckSelfPermission("camera"));
        Assert.Equal(version == 23, Activity.ShouldShowRequestPermissionRationale("camera"));
        // On 23 "sound" is already granted and drops out, leaving "camera files". On 22 the host
        // gets no request at all.
        Activity.RequestPermissions(["camera", "sound", "files"], 7);
        Assert.Equal(requests, string.Join(' ', phone.Requests));
    }
}
