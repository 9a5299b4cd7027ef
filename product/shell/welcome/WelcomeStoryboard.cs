using Kitchen.Foundation;
using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Native;

namespace Kelvo.Product;

/// <summary>The harbour's little story: the boat comes in, Pobbi leaps ashore and waves, and the door waits for a tap.</summary>
public sealed class WelcomeStoryboard : FlowContainer
{
    // seconds
    private const float HelloTime = 1.5f; // from the start: then the bow points to the child
    private const float BeforeTheLeap = 0.5f;
    private const float GrowTime = 0.3f;
    private const float LeastHello = 1; // who taps at once is heard, and hears Pobbi's hello
    private const float BeforeTheDoor = 0.8f;
    private const float DoorOpens = 0.35f;
    private const float WayIn = 2.25f;
    private const float DoorCloses = 0.5f;

    private static readonly PerGame<bool> isFirstWelcomeValue = new(() => true);

    public required WelcomeBoat boat { get; init; }
    public required WelcomePlayButton playBtn { get; init; }
    public required WelcomePobbi pobbi { get; init; }
    public required WelcomeDoor door { get; init; }
    public required WelcomeGuest Guest { get; init; }
    public SceneObject? mvButton { get; init; }
    public SceneObject? SoundButton { get; init; }

    private bool boatStopped,
        playBtnClicked,
        isLeaving;

    public static bool isFirstWelcome
    {
        get => isFirstWelcomeValue.Value;
        set => isFirstWelcomeValue.Value = value;
    }

    /// <summary>The story begins once the child can see it.</summary>
    public bool IsAbleToStart { get; set; }

    protected override void FirstFrame()
    {
        BannerAD.Hide();

        AddFlow(new UntilTrueFlow(() => IsAbleToStart));
        Do(() =>
        {
            boat.OnComplete += Boat_OnComplete;
            boat.StartMove();
            pobbi.After(HelloTime, pobbi.Wave);
        });
        AddFlow(new UntilTrueFlow(() => boatStopped));
        Pause(BeforeTheLeap);
        Do(() =>
        {
            pobbi.Object.MoveUnder(null);
            pobbi.Jump();
        });
        Pause(pobbi.jumpDuration);
        Do(() =>
        {
            pobbi.MoveToStandPosition();
            Guest.Cheer();
        });
        Pause(pobbi.moveStandDuration);
        Do(ShowButton);
        Pause(LeastHello);
        AddFlow(new UntilTrueFlow(() => playBtnClicked));
        Do(playBtn.Disappear);
        Pause(BeforeTheDoor);
        Do(door.Open);
        Pause(DoorOpens);
        Do(pobbi.FollowPath);
        Pause(WayIn);
        Do(door.Close);
        Pause(DoorCloses);
        Do(EnterRestaurant);
        Execute();
        OfferAdvertisement();
    }

    protected override void Update()
    {
        base.Update();
        if (Keys.WentDown(Key.Space))
            EnterRestaurant();
    }

    protected override void Destroyed() => AudioHelper.UnPauseAll(true);

    /// <summary>Whether this edition has a way into the maker's lessons.</summary>
    public static bool HasGurvo() =>
        !BasicEntryInternalExt.IsChannelInternational()
        && !(
            Device.HasHost
            && BasicEntryInternalExt.Channel() is TikoChannel.A005 or TikoChannel.A017 or TikoChannel.A023
        );

    private void Do(Action action) => AddFlow(new SimpleFunctionFlow(action));

    private void Pause(float seconds) => AddFlow(new SleepFlow(seconds));

    private void Boat_OnComplete(object? sender, EventArgs e)
    {
        boat.OnComplete -= Boat_OnComplete;
        boatStopped = true;
    }

    private void ShowButton()
    {
        pobbi.SayHi();
        playBtn.OnClick += PlayBtn_OnClick;
        playBtn.ComeOut(GrowTime);
        if (SoundButton.Alive() is { } sound)
        {
            (sound.IsOn, sound.Scale) = (true, Vector3.Zero);
            sound.ScaleTo(1, GrowTime, Ease.OutBack);
        }
        if (mvButton.Alive() is not { } films)
            return;
        films.IsOn = true; // it goes at once where there are none
        var size = films.Scale;
        films.Scale = Vector3.Zero;
        films.ScaleTo(size, GrowTime).With(ended: () => GoToTV.Breathe(films, size));
    }

    private void PlayBtn_OnClick(object? sender, EventArgs e)
    {
        if (!boatStopped)
            return;
        playBtnClicked = true;
        playBtn.OnClick -= PlayBtn_OnClick;
        pobbi.Cheer();
        LeaveWelcome();
    }

    /// <summary>Where there are any: on coming back, unless one was seen during play.</summary>
    internal static void OfferAdvertisement()
    {
        if (
            !isFirstWelcome
            && BasicEntryInternalExt.Channel() == TikoChannel.A005
            && !global::ShowNativeAD.isAlreadyShowADinGameScene
        )
            global::ShowNativeAD.Instance.DelayInvokeAppodeal();
    }

    internal static void LeaveWelcome()
    {
        KAnalysis.Collect("047");
        global::ShowNativeAD.timerLock = false;
        global::ShowNativeAD.isAlreadyShowADinGameScene = false;
        isFirstWelcome = false;
        AppInit.EndWelScene();
    }

    /// <summary>Once a visit, however often the space bar is hit.</summary>
    private void EnterRestaurant()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        AppInit.EndWelScene(); // by the space bar nobody has tapped the button, and the next visit needs a start of its own
        Scene.First<SceneLoader>()!.LoadSceneName(nameof(SceneType.餐厅));
    }
}
