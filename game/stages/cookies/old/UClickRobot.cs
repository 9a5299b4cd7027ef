/*
 * Counts taps on the bag it sits on. An accepted tap blocks further ones for Busy seconds, which
 * Update counts down, and adds a ClickBiaoHuaqi after Pause if there is none. The eighth lifts the
 * bag away and sends _jieshuQuqi, on which CookiesQueue ends the stage.
 */
using Kitchen.Foundation;

namespace Kitchen.Stages.Cookies;

/// <summary>A bag that was tapped. The game's bag is squeezed by <see cref="ClickBiaoHuaqi"/>.</summary>
public sealed class UClickRobot : Component, IClicked
{
    private const int Taps = 8;

    // seconds, height
    private const float Busy = 2.4f;
    private const float Pause = 0.8f;
    private const float RiseTime = 0.8f;
    private const float Rise = 2;

    public bool _isBlock { get; private set; }
    public int count { get; private set; }

    private float _timeInterval;

    void IClicked.Clicked(Touch touch)
    {
        if (_isBlock)
            return;
        After(Pause, AddSqueeze);
        // Counted before the comparison, so the eighth tap itself gets in here. The rise waits 2.4
        // seconds and takes 0.8, so the signal goes out 3.2 seconds after that tap.
        if (++count >= Taps)
        {
            Object.Get<Collider>()?.Destroy();
            Object
                .MoveTo(Object.WorldAt + Rise * Vector3.UnitY, RiseTime)
                .With(delay: Busy, ended: GNotify.CookRoom._jieshuQuqi.Send);
        }
        (_isBlock, _timeInterval) = (true, Busy);
    }

    protected override void Update()
    {
        _timeInterval -= Time.Delta;
        if (_timeInterval < 0)
            _isBlock = false;
    }

    private void AddSqueeze()
    {
        if (Object.Get<ClickBiaoHuaqi>() == null)
            Object.Add<ClickBiaoHuaqi>();
    }
}
