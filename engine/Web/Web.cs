using System.Net;

namespace Engine;

/// <summary>
/// The way to servers: https with the system's check of certificates, plain http only within this computer. Any other
/// address fails before a connection is opened, an empty one, too.
/// </summary>
public static class Web
{
    private const string LocalFile = "file://";
    private const int ConnectionsToEach = 10; // at once to one server
    private const int LongestWay = 5; // from one address to the next

    private static readonly HttpClient client = new(
        new SocketsHttpHandler
        {
            MaxConnectionsPerServer = ConnectionsToEach,
            AllowAutoRedirect = false, // each next address is looked at first
            UseCookies = false,
            Proxy = new SystemProxy(),
        }
    )
    {
        Timeout = Timeout.InfiniteTimeSpan, // who asks knows how long to wait
    };

    public static bool Allows(string? url) => Uri.TryCreate(url, UriKind.Absolute, out var address) && Allows(address);

    /// <summary>Also "file://" and a path on this computer.</summary>
    public static WebCall Get(string url) =>
        url.StartsWith(LocalFile, StringComparison.Ordinal)
            ? new(url, path: url[LocalFile.Length..])
            : new(url, HttpMethod.Get);

    /// <summary>A form, its fields in this order.</summary>
    public static WebCall Post(string url, params IEnumerable<(string Name, string Value)> form) =>
        new(
            url,
            HttpMethod.Post,
            new FormUrlEncodedContent(form.Select(field => KeyValuePair.Create(field.Name, field.Value)))
        );

    public static WebCall Post(string url, byte[] body, params IEnumerable<(string Name, string Value)> headers) =>
        new(url, HttpMethod.Post, new ByteArrayContent(body), headers);

    /// <summary>
    /// For whoever reads the reply piece by piece: it is there as soon as its head is, whatever its status. An error if the
    /// server can't be reached.
    /// </summary>
    public static async Task<HttpResponseMessage> Send(
        HttpRequestMessage request,
        CancellationToken cancelled = default,
        bool followsRedirects = true
    )
    {
        for (int i = 0; ; i++)
        {
            if (request.RequestUri is not { } address || !Allows(address))
                throw new HttpRequestException("Only https addresses are allowed, and http within this computer.");
            var reply = await client
                .SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancelled)
                .ConfigureAwait(false);
            bool leadsOn =
                followsRedirects
                && request.Method == HttpMethod.Get
                && (int)reply.StatusCode is 301 or 302 or 303 or 307 or 308;
            if (!leadsOn || reply.Headers.Location is not { } next || i == LongestWay)
                return reply;
            reply.Dispose();
            var again = new HttpRequestMessage(HttpMethod.Get, new Uri(address, next));
            foreach (var (name, values) in request.Headers)
                again.Headers.TryAddWithoutValidation(name, values);
            request = again;
        }
    }

    private static bool Allows(Uri address) =>
        address.IsAbsoluteUri
        && (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback));

    /// <summary>What stays within this computer never takes the way through another one.</summary>
    private sealed class SystemProxy : IWebProxy
    {
        public ICredentials? Credentials { get; set; }

        public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
