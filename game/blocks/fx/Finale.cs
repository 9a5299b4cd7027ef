using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Blocks.Fx;

/// <summary>How the stages end that have no procedure file: the child looks at its work, then Pobbi cheers.</summary>
public sealed class Finale
{
    // seconds
    private const float Admire = 0.8f;
    private const float Cheers = 2;

    private readonly SceneObject? pobbi;

    /// <summary>While the view is still closed: he is too large to be fetched in the middle of a picture.</summary>
    public Finale(SceneObject stage)
    {
        pobbi = Templates.Create(CookingStageBaseController.EndEffect, stage);
        pobbi.Alive()?.IsOn = false;
    }

    /// <summary>`effect`: over the food.</summary>
    public Routine Play(Particles effect)
    {
        yield return Wait.Seconds(Admire);
        Cheer(effect);
        yield return Wait.Seconds(Cheers);
    }

    public void Cheer(Particles effect)
    {
        effect.Play();
        AudioManager.Play(Sfx.Fanfare, AudioPlayMode.Multiple);
        ShowPobbi(effect.Object.WorldAt);
    }

    public void ShowPobbi(Vector3 food)
    {
        pobbi.Alive()?.WorldAt = food;
        pobbi.Alive()?.IsOn = true;
    }

    public void CleanUp() => pobbi.Alive()?.Destroy();
}
