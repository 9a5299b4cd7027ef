namespace Kelvo.Product;

/// <summary>In the welcome scene two presses leave the game; elsewhere a press goes one step back.</summary>
public abstract class TikoEscapeInternationalModuleBase : TikoEscapeModuleBase
{
    private const int WelcomeScene = 1;
    private const float Patience = 2; // seconds between the two presses

    private bool m_IsClicked;
    private float m_EscTime;

    protected abstract void OnEscape(string sceneName);

    protected override void Update()
    {
        base.Update();
        if (!m_IsClicked)
            return;
        m_EscTime += Time.Delta;
        if (m_EscTime > Patience)
            (m_IsClicked, m_EscTime) = (false, 0);
    }

    public override void OnEscapeClick()
    {
        if (Scenes.Active.Number != WelcomeScene)
            OnEscape(Scenes.Active.Name[(Scenes.Active.Name.LastIndexOf('/') + 1)..]);
        else if (m_IsClicked)
        {
            m_IsClicked = false;
            OpenProtocol.Invoke("base/exit");
        }
        else
        {
            m_IsClicked = true;
            TikoAndroid.ShowToast(EscapeTipManager.GetTip());
        }
    }
}
