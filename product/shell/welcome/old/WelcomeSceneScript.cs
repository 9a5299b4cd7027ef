using Kitchen.Foundation;

namespace Kelvo.Product;

/// <summary>A welcome without a story: the button stands there and leads straight to the restaurant. The harbour has a `WelcomeStoryboard`.</summary>
public sealed class WelcomeSceneScript : Component
{
    private const float ShrinkTime = 1; // seconds for the button to go

    public required WelcomePlayButton playBtn { get; init; }

    protected override void Created()
    {
        BannerAD.Hide();
        WelcomeStoryboard.OfferAdvertisement();
        playBtn.OnClick += PlayBtn_OnClick;
    }

    private void PlayBtn_OnClick(object? sender, EventArgs e)
    {
        playBtn.OnClick -= PlayBtn_OnClick;
        WelcomeStoryboard.LeaveWelcome();
        playBtn.Disappear();
        After(ShrinkTime, LoadNextScene);
    }

    private static void LoadNextScene() => ZanboSceneLoader.LoadScene(nameof(SceneType.餐厅));
}
