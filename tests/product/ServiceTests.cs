using Kelvo.Product;
using Kelvo.Product.SpeechEvaluation;
using Kelvo.Zanbo;
using Kelvo.Zanbo.Linqo.DataConvert;

namespace Tests.Product;

/// <summary>Speech, sharing and the games of a collection, as other code reaches them.</summary>
public class ServiceTests
{
    private static Playthrough Start(RecordingHost phone)
    {
        var play = phone.Play();
        SceneObject.Create("receiver").Add<NativePluginEventHandler>();
        return play;
    }

    [Fact]
    public void AChildIsHeardOnceEverythingIsReady()
    {
        var phone = new RecordingHost { Answers = { ["soundevaluation/init"] = "" } };
        using var play = Start(phone);
        Assert.Throws<InvalidOperationException>(() => SpeechEval.IsEvaluating);
        LNQO.SpeechEval.Initialize();
        Assert.Throws<InvalidOperationException>(SpeechEval.Stop);
        NativePluginEventHandler.Ins!.Receive("SOUNDEVALUATION_CALLBACK_ONREADY");

        LNQO.SpeechEval.Start(3, "你好");
        Assert.False(LNQO.SpeechEval.IsEvaluating()); // the phone has refused
        phone.Answers["soundevaluation/start"] = "";
        phone.Asked.Clear();
        LNQO.SpeechEval.Start(3, "hello");
        Assert.Equal(
            """soundevaluation/start {"coreType":"cs","refText":"hello","rank":100,"symbol":0,"precision":1.0,"rateScale":1.0,"typeThres":4,"phdet":0,"feedback":0,"syllable":0,"syldet":0,"outputPhones":false}""",
            Assert.Single(phone.Asked)
        );
        Assert.True(LNQO.SpeechEval.IsEvaluating());
        NativePluginEventHandler.Ins!.Receive("SOUNDEVALUATION_CALLBACK_ONAUDIOERROR", "no microphone");
        Assert.False(LNQO.SpeechEval.IsEvaluating());

        bool? mayListen = null;
        LNQO.SpeechEval.RequestRecordPermission(may => mayListen = may);
        NativePluginEventHandler.Ins!.Receive("SOUNDEVALUATION_CALLBACK_REQUESTPERMISSION", "1");
        Assert.True(mayListen);

        int heard = 0;
        LNQO.SpeechEval.GetBeginEvent()!.AddListener(() => heard++);
        LNQO.SpeechEval.GetEndEvent()!.AddListener((_, _) => heard += 10);
        LNQO.SpeechEval.Destroy();
        SpeechEval.onBegin.Invoke();
        SpeechEval.onEnd.Invoke(0, "");
        Assert.Equal(10, heard); // who waits for the end stays
    }

    [Theory]
    [InlineData(200, "")]
    [InlineData(0, "showAlertDialog  cancelled 确定")]
    public void AFailedShareIsTold(int code, string alert)
    {
        var phone = new RecordingHost();
        using var play = Start(phone);
        LNQO.Social.DirectShare(LinqoSocialPlatform.QQ, "title", "words", "a.png", "https://a.b");
        Assert.StartsWith("directShare words a.png title https://a.b 24", phone.Asked[^1]);
        phone.Asked.Clear();
        ((AndroidShareListener)phone.LastGiven!).onShare(24, code, "cancelled");
        Assert.StartsWith(alert, phone.Asked.SingleOrDefault() ?? "");
    }

    /// <summary>What the phone has kept stays, what this build no longer has goes.</summary>
    [Fact]
    public void TheTimesOfACollectionsGamesAreKept()
    {
        var phone = new RecordingHost
        {
            Answers =
            {
                ["base/getSharedPreferences"] = KVJson.Serialize(
                    """[{"name":"a","timestamp":"5","isOpen":"1"},{"name":"b","timestamp":"7"}]"""
                ),
            },
        };
        using var play = Start(phone);
        LNQO.SubPkgManager.SetPlayTime("nobody", "now");
        Assert.DoesNotContain(phone.Asked, one => one.StartsWith("base/setSharedPreferences"));
        LNQO.SubPkgManager.SetPlayTime("b", "never");
        Assert.Equal(("5", "1", "0", "0"), Kept(phone));
        LNQO.SubPkgManager.EndPlay();
        Assert.Equal(("5", "0", "7", "0"), Kept(phone));
    }

    private static (string, string, string, string) Kept(RecordingHost phone)
    {
        string request = phone.Asked.Last(one => one.StartsWith("base/setSharedPreferences"));
        var value = KVJson.Deserialize(request[(request.IndexOf(' ') + 1)..])!.AsDictionary<string>()["value"];
        var all = KVJson.Deserialize(value)!.To<List<SubPackageHandlerData>>()!;
        return (all[0].timestamp, all[0].isOpen, all[1].timestamp, all[1].isOpen);
    }
}
