using System.Text;

namespace Kelvo.Zanbo.Tests;

/// <summary>A host with nothing but packaged files.</summary>
internal sealed class TestHost(Dictionary<string, byte[]> files) : IHost
{
    /// <summary>For the running game: section "app" of its configuration.</summary>
    public static void Configure(string app) =>
        Host.Registered = new TestHost(new() { ["zanbo.cfg"] = Encoding.UTF8.GetBytes($"[app]\n{app}") });

    public object? Call(string type, string method, object?[] arguments) =>
        method == "readFromAssets" ? files.GetValueOrDefault((string)arguments[0]!, []) : null;
}
