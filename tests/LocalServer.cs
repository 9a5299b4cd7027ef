using System.Collections.Concurrent;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Tests;

/// <summary>A real server on this computer, for as long as a test needs it. `Answer` may change at any time.</summary>
internal sealed class LocalServer : IDisposable
{
    private readonly WebApplication app;

    public LocalServer(RequestDelegate answer)
    {
        Answer = answer;
        var builder = WebApplication.CreateEmptyBuilder(new()); // others watch the settings files in their folder
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0");
        app = builder.Build();
        app.Run(context =>
        {
            Requests.Enqueue($"{context.Request.Method} {context.Request.Path}{context.Request.QueryString}");
            return Answer(context);
        });
        app.StartAsync().Wait();
    }

    public RequestDelegate Answer { get; set; }
    public ConcurrentQueue<string> Requests { get; } = [];
    public string Address => app.Urls.First();

    public void Dispose()
    {
        using var now = new CancellationTokenSource();
        now.Cancel(); // whoever still waits for an answer gets none
        app.StopAsync(now.Token).Wait();
        ((IDisposable)app).Dispose();
    }
}
