using Kitchen.Foundation.Singletons;

namespace Kitchen.Foundation;

/// <summary>Writes to the log, and over the picture where a developer asks for it: --developer.</summary>
public sealed class WindowDebug : KSingleton<WindowDebug>
{
    private const int Lines = 7;
    private static readonly DebugStyle gs = DebugStyle.Usual with { Size = 30 };

    private readonly Queue<string> m_debugList = [];

    public static void Print(string text) =>
        (Instance.Alive() ?? SceneObject.Create("WindowDebug").Add<WindowDebug>()).PrintInfo(text);

    public void PrintInfo(string text)
    {
        Log.Info(text);
        if (!BasicEntry.Ins.IsDebugBuild || Game.Setting("developer") == null)
            return;
        if (m_debugList.Count == Lines)
            m_debugList.Dequeue();
        m_debugList.Enqueue(text);
    }

    protected override void OnAwake() => Object.KeepAcrossScenes();

    protected override void Update()
    {
        foreach (string line in m_debugList)
            Game.DebugLine(line, gs);
    }
}
