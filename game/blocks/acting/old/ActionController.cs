namespace Kitchen.Blocks.Acting;

/// <summary>
/// Lets the whole game know that a movement has begun, and that it is half over. The game's stages wait for the movement.
/// </summary>
public sealed class ActionController : Component
{
    private const float Half = 0.5f;

    private static readonly PerGame<bool> plays = new(),
        generates = new(),
        copies = new();

    public static bool isPlay
    {
        get => plays.Value;
        set => plays.Value = value;
    }
    public static bool isGenerate
    {
        get => generates.Value;
        set => generates.Value = value;
    }
    public static bool isCopy
    {
        get => copies.Value;
        set => copies.Value = value;
    }
    public bool isExit { get; private set; }

    public void OnStateEnter()
    {
        isPlay = true;
        Log.Info("开始进入动画");
    }

    public void OnStateUpdate(float normalizedTime)
    {
        isPlay = false;
        isGenerate |= normalizedTime > Half;
    }

    public void OnStateExit()
    {
        Log.Info("退出动画");
        isExit = true;
        isGenerate = isCopy = false;
    }
}
