/*
 * Logs each message and, in a debug build, keeps it in a list that Update draws every frame. The
 * static methods go through GetIns, which creates the object on first use.
 */
namespace Kelvo.Zanbo;

/// <summary>The last few messages over the picture, for developers.</summary>
public sealed class ScreenDebug : MonoSingleton<ScreenDebug>
{
    private readonly List<string> _debugList = [];
    private DebugStyle _gs = DebugStyle.Usual with { Size = 30 };
    private int _count = 5;

    public static void Log(string text) => GetIns().PrintInfo(text);

    public static void SetGuiStyle(DebugStyle style) => GetIns()._gs = style;

    /// <summary>
    /// At least 1: with 0, PrintInfo would call RemoveAt(0) on an empty list and throw.
    /// </summary>
    public static void SetMaximumMessageCount(int count) => GetIns()._count = Math.Max(count, 1);

    public void PrintInfo(string text)
    {
        Engine.Log.Info(text);
        if (!BasicEntry.Ins.IsDebugBuild)
            return;
        // Drops the oldest message to make room for the new one.
        if (_debugList.Count >= _count)
            _debugList.RemoveAt(0);
        _debugList.Add(text);
    }

    protected override void OnAwake() => Object.KeepAcrossScenes();

    protected override void Update()
    {
        foreach (string text in _debugList)
            Game.DebugLine(text, _gs);
    }

    private static ScreenDebug GetIns() => Ins ?? SceneObject.Create("&Zanbo_ScreenDebug").Add<ScreenDebug>();
}
