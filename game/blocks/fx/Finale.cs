using Kitchen.Foundation.Stage;

namespace Kitchen.Blocks.Fx;

/// <summary>How the stages end that have no procedure file: the child looks at its work, then Pobbi cheers.</summary>
public static class Finale
{
    // seconds
    private const float Admire = 0.8f;
    private const float Cheer = 2;

    /// <summary>`effect`: over the food.</summary>
    public static Routine Play(SceneObject stage, Particles effect)
    {
        yield return Wait.Seconds(Admire);
        AudioManager.Play(CookingStageBaseController.Fanfare, AudioPlayMode.Multiple);
        effect.Play();
        Templates.Create(CookingStageBaseController.EndEffect, stage);
        yield return Wait.Seconds(Cheer);
    }

    public static void CleanUp(SceneObject stage) => stage.GetBelow<Celebration>(withInactive: true)?.Object.Destroy();
}
