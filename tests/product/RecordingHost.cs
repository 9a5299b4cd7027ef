using System.Text;
using Kelvo.Zanbo;

namespace Tests.Product;

/// <summary>A phone: remembers what it was asked, and answers as told.</summary>
internal sealed class RecordingHost : IHost
{
    private const string Scheme = "kelvo://";

    /// <summary>"sendEventUMeng xnvo047 harbour False", or "account/isLogin" and its JSON.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>By method, or by path: then the reply's data in JSON.</summary>
    public Dictionary<string, object?> Answers { get; init; } = [];

    /// <summary>The last argument of the last call, such as a listener.</summary>
    public object? LastGiven { get; private set; }

    /// <summary>A game with this phone beside it. `app`: its part of the configuration.</summary>
    public Playthrough Play(string app = "", params (string Name, string Value)[] settings)
    {
        var play = new Playthrough(
            new GameOptions { Seed = 1, Settings = settings.ToDictionary(one => one.Name, one => one.Value) }
        );
        Answers["readFromAssets"] = Encoding.UTF8.GetBytes($"[app]\n{app}");
        Host.Registered = this;
        return play;
    }

    public object? Call(string type, string method, object?[] arguments)
    {
        LastGiven = arguments.LastOrDefault();
        if (method != "openProtocol")
        {
            Asked.Add($"{method} {string.Join(' ', arguments.Select(Text))}".Trim());
            return Answers.GetValueOrDefault(method);
        }
        string address = ((string)arguments[0]!)[Scheme.Length..];
        Asked.Add(address.Replace('?', ' '));
        return Answers.TryGetValue(address.Split('?')[0], out object? data)
            ? KVJson.Serialize(new { Status = 1, Data = data })
            : KVJson.Serialize(new { Status = 0 });
    }

    private static string Text(object? value) =>
        value switch
        {
            null => "null",
            string text => text,
            System.Collections.IDictionary or Array => KVJson.Serialize(value),
            _ => FormattableString.Invariant($"{value}"),
        };
}
