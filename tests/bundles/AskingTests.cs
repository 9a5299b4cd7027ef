using Kelvo.Zanbo;
using Microsoft.AspNetCore.Http;

namespace Tests.Bundles;

/// <summary>Alone: an address has five seconds of real time to answer, and a machine that runs all other tests may need more.</summary>
[Collection(nameof(Alone))]
public class AskingTests
{
    /// <summary>The first that is really there; who sends elsewhere doesn't count.</summary>
    [Fact]
    public void TheFirstAddressThatAnswersIsTaken()
    {
        using var server = new LocalServer(context =>
        {
            if (context.Request.Path == "/moved")
                context.Response.Redirect("/good");
            else if (context.Request.Path != "/good")
                context.Response.StatusCode = 404;
            return Task.CompletedTask;
        });
        string at = server.Address;
        Assert.Equal($"{at}/good", Find("", "no address", $"{at}/missing", $"{at}/moved", $"{at}/good", $"{at}/later"));
        Assert.Equal("HEAD /good", server.Requests.Last());
        Assert.Null(Find($"{at}/missing"));
        Assert.Null(Find());

        static string? Find(params string[] addresses)
        {
            var verifier = new URLVerifier(addresses);
            verifier.Start();
            OutsideWorld.Await(() => verifier.IsDone);
            return verifier.URL;
        }
    }

    /// <summary>Seconds of the game's own time; whatever happens, one callback comes, once.</summary>
    [Theory]
    [InlineData("", false, "good")]
    [InlineData("/missing", false, "bad")]
    [InlineData("/silent", true, "bad")]
    public void ARoutineWaitsForAReplyButNotForEver(string path, bool timePasses, string outcome)
    {
        using var server = new LocalServer(context =>
        {
            context.Response.StatusCode = context.Request.Path == "/missing" ? 404 : 200;
            return context.Request.Path == "/silent"
                ? Task.Delay(-1, context.RequestAborted)
                : context.Response.WriteAsync("here");
        });
        using var play = new Playthrough();
        var ends = new List<string>();
        var running = play.Run(Ask());
        play.Await(() => running.HasEnded, frameTime: timePasses ? 0.25f : 0);
        Assert.Equal([outcome], ends);
        Assert.Equal(timePasses ? 2 : 0, Time.Real, 0.6f);

        Routine Ask()
        {
            yield return new BetterWWW(server.Address + path, _ => ends.Add("good"), _ => ends.Add("bad"), timeout: 2);
        }
    }
}
