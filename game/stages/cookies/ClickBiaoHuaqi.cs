using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Cookies;

/// <summary>The squeeze for one cookie: the finger pulls down on the bag, and dough comes out.</summary>
public sealed class ClickBiaoHuaqi : Component, IPressed, IEntered, IDragBegun, IDragged, IDragEnded
{
    private const float rateStrength = 0.07f;
    private const float strength = 23;
    private const float MostSqueeze = 0.15f;
    private const float Enough = strength / 5 * 0.4f; // then the cookie gets ready by itself
    private const float Done = 0.3f;
    private const float FadeTime = 0.1f;
    private const float NextPause = 0.5f;

    // a second
    private const float Drains = 15;
    private const float Fills = 6;

    private Animator aniamtor = null!;
    private Animator? _cookiesAnimator;
    private Vector3 origin;
    private float lastHight,
        now;
    private int? finger; // that pulls
    private bool isDragState = true,
        isPlayEnd;

    protected override void Created()
    {
        aniamtor = Object.Get<Animator>()!;
        Refusal.On(Object).Towards = -Vector2.UnitY;
        Pointer.BeginAnew(); // some pull already
    }

    public void SetCookies(SceneObject cookie) => _cookiesAnimator = cookie.Get<Animator>();

    protected override void SwitchedOff() => finger = null; // nobody will tell it when that lifts

    void IPressed.Pressed(Touch touch) => Object.Rise();

    /// <summary>A finger that was pressed beside the bag pulls, too, once it is there.</summary>
    void IEntered.Entered(Touch touch)
    {
        if (finger == null && touch.At != touch.PressedAt)
            Pointer.BeginAnew();
    }

    void IDragBegun.DragBegun(Touch touch)
    {
        if (finger != null)
            return;
        finger = touch.Finger;
        origin = BelowFinger(touch.PressedAt);
        lastHight = origin.Y;
    }

    void IDragged.Dragged(Touch touch)
    {
        if (touch.Finger != finger)
            return;
        GuildManager.Instance.EndGuild();
        var endPos = BelowFinger(touch.At);
        if (endPos.Y >= lastHight)
            return;
        isDragState = true;
        lastHight = endPos.Y;
        float distance = MathF.Sqrt(Vector3.Distance(endPos, origin));
        now = Math.Clamp(distance * rateStrength, 0, MostSqueeze) * 100;
        if (now < Enough || isPlayEnd)
            return;
        isPlayEnd = true;
        Refusal.On(Object).Succeeded();
        Object.Get<Collider>()!.IsOn = false;
        AudioManager.Play(Sfx.DoughSquirts, AudioPlayMode.Multiple);
        Pointer.BeginAnew(); // it needn't lift for the next cookie
    }

    void IDragEnded.DragEnded(Touch touch)
    {
        if (touch.Finger != finger)
            return;
        finger = null;
        isDragState = false;
        if (!isPlayEnd)
            GuildManager.Instance.isBegin = true; // it was too short: the hand comes again
    }

    protected override void Update()
    {
        if (Pointer.WentDown && !isPlayEnd)
            Refusal.On(Object).BeginAnywhere();
        if (!isDragState)
            now -= Drains * Time.Delta;
        if (isPlayEnd)
        {
            now += Fills * Time.Delta;
            if (now < Done)
            {
                Finish();
                return;
            }
        }
        now = Math.Clamp(now, 0, strength);
        float rate = now * 3 / strength * 0.5f;
        aniamtor.Play(PipingBag.Squeezed, at: rate);
        if (!isPlayEnd)
            _cookiesAnimator.Alive()?.Play(nameof(Quqi.曲奇), at: rate); // after that it grows by itself
    }

    private void Finish()
    {
        Object.Get<Collider>()!.IsOn = true;
        aniamtor.CrossFadeSeconds(PipingBag.LetGo, FadeTime);
        var bag = Object.Get<CManager>()!;
        if (!bag.EndInteractive())
        {
            GNotify.CookRoom._Quqi.Send();
            bag.AddInteractive(NextPause);
        }
        DestroyNow();
    }

    private Vector3 BelowFinger(Vector2 finger) => Camera.FromScreen(new(finger, Camera.ToScreen(Object.WorldAt).Z));
}
