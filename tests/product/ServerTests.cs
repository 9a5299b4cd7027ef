using System.Text;
using Kelvo.Product;
using Kelvo.Zanbo;
using Microsoft.AspNetCore.Http;

namespace Tests.Product;

/// <summary>The maker's servers, played by one on this computer.</summary>
public class ServerTests
{
    private static Playthrough Start(string address, RecordingHost? phone = null) =>
        (phone ?? new()).Play($"app_server = {address}\naccount_server = {address}\naccount_center_gameid = 7");

    /// <summary>While the game's clock stands still, so that a slow machine is no slow server.</summary>
    private static void Finish(KVServerDataExchange exchange) => OutsideWorld.Await(() => !exchange.keepWaiting);

    [Theory]
    [InlineData(200, """{"status":"1","data":[{"a":1}]}""", "1 in the list")]
    [InlineData(200, """{"status":1,"data":{}}""", "no list")]
    [InlineData(200, """{"status":1,"info":"ok"}""", "1 ok")]
    [InlineData(200, """{"status":0}""", "0 无法获取状态及信息")]
    [InlineData(200, """{"status":"soon","info":"x"}""", "999 x")]
    [InlineData(200, """[1,2]""", "999 服务器返回了一个非json数据")]
    [InlineData(200, """{"status""", "999 服务器返回了一个非json数据")]
    [InlineData(200, "", "999 服务器返回了一个非json数据")]
    [InlineData(500, """{"status":1,"data":[]}""", "500 无法连接:")]
    public void EachReplyHasOneOutcome(int code, string reply, string outcome)
    {
        using var server = new LocalServer(context =>
        {
            context.Response.StatusCode = code;
            return context.Response.WriteAsync(reply);
        });
        using var play = Start(server.Address);
        var heard = new List<string>();
        var exchange = new KVServerDataExchange(
            "/v4/a",
            "",
            data => heard.Add(data == null ? "no list" : $"{data.Count} in the list"),
            fail => heard.Add($"{fail.status} {fail.info}")
        );
        Finish(exchange);
        Assert.False(exchange.keepWaiting);
        Assert.StartsWith(outcome, Assert.Single(heard));
        Assert.Equal("POST /v4/a", Assert.Single(server.Requests));
        play.Game.Exceptions.Clear(); // broken JSON is noted
    }

    /// <summary>The phone's headers may be an object or a text that holds one. None of it stands in the log.</summary>
    [Theory]
    [InlineData("""{"Token":"secret"}""", "secret")]
    [InlineData(""" "{\"Token\":\"secret\"}" """, "secret")]
    [InlineData("7", "")]
    public void ARequestCarriesFormAndHeaders(string headers, string token)
    {
        string? got = null;
        using var server = new LocalServer(async context =>
        {
            using var body = new StreamReader(context.Request.Body);
            got = $"{context.Request.Headers["Token"]} {context.Request.ContentType} {await body.ReadToEndAsync()}";
        });
        using var play = Start(server.Address, new() { Answers = { ["account/getHeaderInfo"] = headers } });
        var log = new StringBuilder();
        Log.Written += entry => log.Append(entry.Text);
        Finish(new("a", new Dictionary<string, string> { ["name"] = "米娅 & co" }, _ => { }));
        Assert.Equal($"{token} application/x-www-form-urlencoded name=%E7%B1%B3%E5%A8%85%20%26%20co", got);
        Assert.DoesNotContain("secret", log.ToString());
        Assert.DoesNotContain("米娅", log.ToString());
    }

    [Fact]
    public void WhoeverWaitsTooLongOrGivesUpIsFree()
    {
        using var server = new LocalServer(context => Task.Delay(-1, context.RequestAborted));
        using var play = Start(server.Address);
        var heard = new List<int>();
        var slow = new KVServerDataExchange("a", "{}", _ => heard.Add(0), fail => heard.Add(fail.status), timeout: 1);
        var unwanted = new KVServerDataExchange("a", "{}", _ => heard.Add(0), fail => heard.Add(fail.status));
        unwanted.Abort();
        Assert.False(unwanted.keepWaiting);
        for (int i = 0; i < 70 && slow.keepWaiting; i++)
            play.Step();
        Assert.Equal([408], heard);
    }

    /// <summary>There and back by way of the facade, as another program would do it.</summary>
    [Fact]
    public void ASavedGameComesBack()
    {
        string? saved = null;
        using var server = new LocalServer(async context =>
        {
            var form = await context.Request.ReadFormAsync();
            Assert.Equal("mia 7", $"{form["ident"]} {form["platform_id"]}");
            saved = form.TryGetValue("game_data", out var data) ? data.ToString() : saved;
            await context.Response.WriteAsync(
                KVJson.Serialize(new { status = 1, data = new[] { new { game_data = saved } } })
            );
        });
        var phone = new RecordingHost();
        using var play = Start(server.Address, phone);
        var heard = new List<string>();

        LNQO.GameCenter.UploadGameDataBinary([1, 2, 3], () => heard.Add("saved"), heard.Add);
        Assert.Equal(["没有登录账号"], heard); // nobody is logged in, and nobody waits
        Assert.Empty(server.Requests);

        phone.Answers["account/getUserInfo"] = """ "{\"ident\":\"mia\"}" """;
        LNQO.GameCenter.UploadGameDataBinary([1, 2, 3], () => heard.Add("saved"), heard.Add);
        Until(2);
        int calls = 0;
        LNQO.GameCenter.FetchGameDataBinary(
            bytes =>
            {
                calls++;
                heard.Add(string.Join(' ', bytes ?? []));
                throw new InvalidOperationException("the caller's own fault");
            },
            heard.Add
        );
        Until(3);
        play.Step(3);
        Assert.Equal((1, "1 2 3"), (calls, heard[^1]));
        play.Game.Exceptions.Clear();

        LNQO.GameCenter.UploadGameData(
            new Dictionary<string, int> { ["coins"] = 5 },
            () => heard.Add("saved"),
            heard.Add
        );
        Until(4);
        LNQO.GameCenter.FetchGameData<Dictionary<string, int>>(data => heard.Add($"{data!["coins"]} coins"), heard.Add);
        Until(5);
        Assert.Equal("5 coins", heard[^1]);

        void Until(int count) => play.Await(() => heard.Count >= count);
    }

    /// <summary>With the shipped settings nothing has an address.</summary>
    [Fact]
    public void WithoutAnAddressNothingIsSent()
    {
        using var play = new Playthrough();
        Host.Registered = new DesktopHost();
        int status = -1;
        Finish(new("a", "{}", _ => status = 1, fail => status = fail.status));
        Assert.Equal(0, status);
    }
}
