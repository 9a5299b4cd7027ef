namespace Kelvo.Zanbo.Tests;

public class SubtitleTests
{
    [Fact]
    public void ASoundShowsItsLine()
    {
        using var play = new Playthrough();
        TestHost.Configure("am_display_subtitles = true");
        var complaints = new List<string>();
        Log.Written += entry =>
        {
            if (entry.Kind == LogKind.Error)
                complaints.Add(entry.Text[^3..]);
        };
        var clip = new SoundClip("Audio/Tap", new Samples(new float[Samples.Rate], 1));
        var channel = AudioMaster.Create("test", new Internal.ResourceAudioLoader());

        Assert.True(channel.Play(clip, default).IsPlaying); // it says nothing: the sound is heard all the same
        Subtitles.Instance.Read("Tap\tHello\tto all\n\nTAP\tBye\n");
        channel.StopAll();
        play.Step();
        channel.Play(clip, default);
        Assert.Equal("tap:Hello", play.Find<ShowSubtitles>().subtitlesText.Text);
        Assert.Equal(["请检查", "TAP"], complaints.Select(text => text.TrimStart(':')));
    }
}
