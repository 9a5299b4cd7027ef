namespace Kitchen;

/// <summary>A finger on the pan's outside: it rattles on its stand.</summary>
public sealed class Knock : Component, IPressed
{
    private const string Clang = "audio/sfx/CJ04_05";

    void IPressed.Pressed(Touch touch)
    {
        Object.GetAbove<StirFryController>()!.Object.Get<Animator>()!.Trigger("Knock");
        AudioManager.Play(Clang, AudioPlayMode.Multiple);
    }
}
