using Kitchen.Foundation;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Cookies;

/// <summary>On the bag: counts the cookies and gets it ready for the next squeeze.</summary>
public sealed class CManager : Component
{
    private const int Cookies = 8;

    private const float Pause = 0.1f; // seconds
    private const float RiseTime = 0.8f; // seconds
    private const float Rise = 2; // so high

    public int count { get; private set; }

    public void AddInteractive(float seconds)
    {
        if (seconds > 0)
            After(seconds, Begin);
        else
            Begin();
    }

    private void Begin()
    {
        if (Object.Get<ClickBiaoHuaqi>() != null)
            return;
        Object.Add<ClickBiaoHuaqi>();
        Scene.First<CookiesQueue>()?.SpawnQuQi();
    }

    /// <summary>True after the last one: the bag leaves.</summary>
    public bool EndInteractive()
    {
        if (++count < Cookies)
            return false;
        Sounds.PutAway();
        Object.Get<Collider>()!.Destroy();
        Object
            .MoveTo(Object.WorldAt + Rise * Vector3.UnitY, RiseTime)
            .With(delay: Pause, ended: GNotify.CookRoom._jieshuQuqi.Send);
        return true;
    }
}
