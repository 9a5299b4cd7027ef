using Kitchen.Blocks.Fx;

namespace Kitchen.Stages.Shape;

/// <summary>The sparkles with which each course ends.</summary>
internal static class Sparkles
{
    public static Particles Over(SceneObject course)
    {
        var stars = course.Add("complete", new(0, 0.1f, 0));
        stars.Add(new SceneObject("stars") { Scale = new(0.5f) }).Add(Effects.Stars());
        return stars.Add(Effects.Sparkles());
    }
}
