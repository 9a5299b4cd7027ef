using Kelvo.Product;
using Kitchen.Foundation;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Cookies;

/// <summary>The baking tray. The filled bag goes from place to place, and at each a new cookie begins.</summary>
public sealed class CookiesQueue : Component, CookingStageInterface
{
    private const string View = "曲奇摄像机";

    // seconds
    private const float VoiceDelay = 0.6f;
    private const float TieTime = 1;
    private const float WayTime = 0.8f;
    private const float Pause = 0.1f;
    private const float NextTime = 0.55f;
    private const float PartyTime = 2;

    // above the tray
    private const float Low = 0.02f;
    private const float Lowest = 0.04f;

    private static readonly Vector3 cookiePlace = new(0, -0.2f, 0.03f); // below the mark of its place

    public required SceneObject[] _List { get; init; } // the places, in order
    public required SceneObject _jiNaiQi { get; init; } // the bag
    public required SceneObject _bottle { get; init; } // seen once the bag is filled
    public required Func<SceneObject> _QuqiPrefab { get; init; }
    public required SceneObject _effectPrefab { get; init; }
    public required SceneObject _Message { get; init; } // the bag's pose over the first place
    public bool isFinalStage { get; set; }

    private int count; // cookies begun
    private Vector3 offset; // from a place to the bag over it
    private Action? _completeAction;

    protected override void Created()
    {
        BannerAD.Hide();
        Sounds.Say(Lines.PipeTheCookies, delay: VoiceDelay);
        offset = _Message.WorldAt - _List[0].WorldAt - new Vector3(0, Low, 0);
        this.Hear(GNotify.CookRoom._Quqi, DoMoveBy);
        this.Hear(GNotify.CookRoom._pour, DoMoveToPlay);
        this.Hear(GNotify.CookRoom._jieshuQuqi, EndCookies);
    }

    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        _completeAction = onComplete;
        GKitchen.Look(View);
    }

    public void CleanUp() => Object.Destroy();

    public void PlayEndEffect() { }

    /// <summary>The dough is in the bag: it is tied and comes over the tray.</summary>
    public void DoMoveToPlay() => Run(TieAndCome());

    private Routine TieAndCome()
    {
        AudioManager.Play(Sfx.BagIsTied, AudioPlayMode.Multiple);
        _jiNaiQi.Get<Animator>()!.Play(PipingBag.TiedUp);
        _bottle.IsOn = true;
        yield return Wait.Seconds(TieTime);
        _jiNaiQi.TurnTo(_Message.Turn, WayTime);
        _jiNaiQi.ScaleTo(_Message.Scale, WayTime);
        yield return _jiNaiQi.MoveTo(_Message.WorldAt - new Vector3(0, Lowest, 0), WayTime);
        _jiNaiQi.Get<CManager>()!.AddInteractive(0);
        GuildManager.Instance.ShowGuild();
    }

    public void SpawnQuQi()
    {
        var cookie = Templates.Create(_QuqiPrefab, _List[count]);
        cookie.At = cookiePlace;
        Scene.First<ClickBiaoHuaqi>()!.SetCookies(cookie);
        count++;
    }

    public void DoMoveBy() =>
        MoveMakeRobot.Instance.MoveToTarget(_jiNaiQi, _List[count].WorldAt + offset, Pause, MoveByNextPosition);

    public void MoveByNextPosition()
    {
        _jiNaiQi.MoveTo(_List[count].WorldAt + offset, NextTime);
        GuildManager.Instance.isBegin = true;
    }

    public void EndCookies()
    {
        _effectPrefab.IsOn = true;
        AudioManager.Play(Sfx.Fanfare, AudioPlayMode.Multiple);
        After(PartyTime, () => Util.StageComplete(_completeAction, isFinalStage));
    }
}
