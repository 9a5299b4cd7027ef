using Kitchen.Foundation.Stage;

namespace Kitchen.Blocks.Fx;

/// <summary>How the stages end that have no procedure file: the child looks at its work, then Pobbi cheers.</summary>
public sealed class Finale(SceneObject stage)
{
    // seconds
    private const float Admire = 0.8f;
    private const float Cheer = 2;

    private SceneObject? celebration;

    /// <summary>While the view is still closed: he is too large to be fetched in the middle of a picture.</summary>
    public void Prepare()
    {
        celebration = Templates.Create(CookingStageBaseController.EndEffect, stage);
        celebration?.IsOn = false;
    }

    /// <summary>`effect`: over the food.</summary>
    public Routine Play(Particles effect)
    {
        yield return Wait.Seconds(Admire);
        AudioManager.Play(CookingStageBaseController.Fanfare, AudioPlayMode.Multiple);
        effect.Play();
        celebration.Alive()?.IsOn = true;
        yield return Wait.Seconds(Cheer);
    }

    public void CleanUp() => celebration.Alive()?.Destroy();
}
