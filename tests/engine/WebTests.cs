/*
 * Checks the web client against a small HTTP server that runs inside the test process. A
 * LocalServer answers each path in its own way, and every call goes through Web.Get or Web.Post
 * and is brought to its end with Finish, which hands back status, text and error. Failures are
 * expected as a filled Error on the result and not as an exception. The address rules are tested
 * apart from the replies, and the last test ends a call while the server is still holding it open.
 */
using Microsoft.AspNetCore.Http;
using Tests;

namespace Engine.Tests;

public class WebTests
{
    /// <summary>What a child's computer sends can be read by nobody on the way.</summary>
    [Theory]
    [InlineData("https://example.org/a", true)]
    [InlineData("http://127.0.0.1:81/", true)]
    [InlineData("http://localhost/", true)]
    [InlineData("http://example.org/", false)]
    [InlineData("http://localhost.example.org/", false)]
    [InlineData("ftp://example.org/", false)]
    [InlineData("file:///etc/hostname", false)]
    [InlineData("example.org", false)]
    [InlineData("", false)]
    public void OnlySafeAddressesAreAllowed(string url, bool isAllowed)
    {
        Assert.Equal(isAllowed, Web.Allows(url));
        // A refused address can still be called: the result has status 0 and an error. The file
        // address is left out of this part and goes through Allows alone.
        if (!isAllowed && !url.StartsWith("file:"))
            Assert.Equal((0, true), (Web.Get(url).Finish().Status, Web.Get(url).Finish().Error != null));
    }

    [Fact]
    public void ACallBringsTheWholeReply()
    {
        using var server = new LocalServer(async context =>
        {
            switch (context.Request.Path)
            {
                case "/form":
                    var form = await context.Request.ReadFormAsync();
                    await context.Response.WriteAsync(string.Join(' ', form.Select(field => field.Key + field.Value)));
                    break;
                case "/bytes":
                    await context.Response.WriteAsync(context.Request.Headers["X-Kind"] + context.Request.ContentType);
                    break;
                case "/moved":
                    context.Response.Redirect("/new");
                    break;
                case "/away":
                    context.Response.Redirect("http://example.org/");
                    break;
                // Nine bytes are announced and four are sent before the connection drops, so the
                // client can tell a cut reply from a short one.
                case "/cut":
                    context.Response.ContentLength = 9;
                    await context.Response.WriteAsync("half");
                    context.Abort();
                    break;
                case "/new":
                    // The reply starts with a byte order mark, and the expected text is "here"
                    // without it.
                    await context.Response.WriteAsync("\uFEFFhere");
                    break;
                default:
                    context.Response.StatusCode = 404;
                    await context.Response.WriteAsync("nothing");
                    break;
            }
        });
        string at = server.Address;
        // The value "&=" is made of the two signs that separate form fields, so it arrives whole
        // only if the client escapes it.
        Assert.Equal("a1 b&=", Web.Post($"{at}/form", ("a", "1"), ("b", "&=")).Finish().Text);
        Assert.Equal(
            "3text/plain",
            Web.Post($"{at}/bytes", [1], ("X-Kind", "3"), ("Content-Type", "text/plain")).Finish().Text
        );
        Assert.Equal(("here", null), (Web.Get($"{at}/moved").Finish().Text, Web.Get($"{at}/moved").Finish().Error));
        // The redirect leads to plain http on another host, which the first test lists as refused,
        // so following it must end in an error.
        Assert.NotNull(Web.Get($"{at}/away").Finish().Error);
        Assert.NotNull(Web.Get($"{at}/cut").Finish().Error);
        // A 404 fills Error and still delivers the body.
        var missing = Web.Get($"{at}/missing").Finish();
        Assert.Equal((404, "404 Not Found", "nothing"), (missing.Status, missing.Error, missing.Text));
    }

    [Fact]
    public void AnUnwantedCallEnds()
    {
        var asked = new TaskCompletionSource();
        using var server = new LocalServer(context =>
        {
            // SetResult throws when called twice, so this server can take one request. The delay
            // has no end of its own and stops when the client hangs up.
            asked.SetResult();
            return Task.Delay(-1, context.RequestAborted);
        });
        var call = Web.Get(server.Address);
        OutsideWorld.Await(() => asked.Task.IsCompleted);
        Assert.False(call.IsDone);
        call.Dispose();
        Assert.NotNull(call.Finish().Error);
    }
}
