namespace Kelvo.Zanbo;

public static class GameObjectButtonizeExtension
{
    /// <summary>Makes a thing in the world a button: at most one click in `intervalTime` seconds, with a sound.</summary>
    public static void Buttonize(this SceneObject thing, float intervalTime, object? animData, string audioKey) =>
        thing.Add<GameObjectButtonize>().OnInitial(intervalTime, animData, audioKey);
}

/// <summary>The movement of the press belongs to another library. A game without it has a button that doesn't move.</summary>
public sealed class GameObjectButtonize : Component
{
    private const string simpleAnimationType = "Kelvo.Zanbo.SimpleAnimation";

    public void OnInitial(float intervalTime, object? animData, string audioKey)
    {
        var clicker = Object.Add(new AntiSpamClicker3D { _interval = intervalTime });
        if (GetType(simpleAnimationType) is { } type)
        {
            var animation = Object.Add(type).Reflection();
            animation.SetFieldValue("_data", animData);
            animation.Invoke(nameof(Created)); // once more, now that it has its data
            clicker.clickEvent += () => animation.Invoke("DoPlay", false);
        }
        clicker.clickEvent += () => GameObjectButtonizeSoundPlayer.PlayButtonSound(audioKey);
    }

    public Type? GetType(string typeName)
    {
        var type = ReflectionUtil.FindType(ReflectionUtil.GetAssemblies(ReflectionUtil.CommonAsmExceptions), typeName);
        if (type == null)
            Log.Error("没有找到SimpleAnimation库,请到插件市场下载");
        return type;
    }
}

public static class GameObjectButtonizeSoundPlayer
{
    private static readonly PerGame<AudioChannel> channel = new(() =>
        AudioMaster.Create(nameof(ButtonSoundChannel), null, AudioPlayMode.Interrupt)
    );

    public static AudioChannel ButtonSoundChannel => channel.Value;

    public static void PlayButtonSound(string key) => ButtonSoundChannel.Play(key);

    public static void StopButtonSound() => ButtonSoundChannel.StopAll();
}
