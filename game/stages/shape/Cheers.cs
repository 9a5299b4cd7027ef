using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Shape;

/// <summary>How each course ends: the dish sparkles, and Pobbi is happy.</summary>
internal static class Cheers
{
    public static void For(SceneObject course, Particles sparkles)
    {
        sparkles.Play();
        AudioManager.Play(CookingStageBaseController.Fanfare, AudioPlayMode.Multiple);
        Templates.Create(CookingStageBaseController.EndEffect, course);
    }

    public static Particles Sparkles(SceneObject course)
    {
        var stars = course.Add(new SceneObject("complete") { At = new(0, 0.1f, 0) });
        stars.Add(new SceneObject("stars") { Scale = new(0.5f) }).Add(Effects.Stars());
        return stars.Add(Effects.Sparkles());
    }
}
