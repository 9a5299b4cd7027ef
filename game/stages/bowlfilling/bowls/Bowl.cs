using Kitchen.Blocks.Dragging;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.BowlFilling;

/// <summary>What is filled: a bowl with something that rises in it, or just a place for food.</summary>
public class Bowl : Component, IBowl
{
    public SceneObject[] fillPositions { get; set; } = [];
    public SceneObject? contentSurface { get; set; }

    /// <summary>Where that lies, and how large it is, when the bowl is empty and when it is full.</summary>
    public SceneObject? lowestLevel { get; set; }
    public SceneObject? highestLevel { get; set; }
    public Particles? fillFx { get; set; }
    public required Particles completeFx { get; set; }

    protected override void FirstFrame() => Empty(contentSurface);

    protected void Empty(SceneObject? surface)
    {
        if (surface != null && lowestLevel != null)
            (surface.WorldAt, surface.Scale) = (lowestLevel.WorldAt, lowestLevel.Scale);
    }

    public virtual void Fill(float level, float duration)
    {
        if (contentSurface == null)
            return;
        fillFx.Alive()?.Play();
        var (at, scale) = Level(level);
        Tweens.Stop(contentSurface);
        contentSurface.MoveTo(at, duration);
        contentSurface.ScaleTo(scale, duration).With(ended: () => fillFx.Alive()?.Stop());
    }

    public virtual void Fill(float level)
    {
        if (contentSurface != null)
            (contentSurface.WorldAt, contentSurface.Scale) = Level(level);
    }

    public virtual void CompletePresentation() => Present(completeFx);

    internal static void Present(Particles completeFx)
    {
        AudioManager.Play(Sfx.Fanfare, AudioPlayMode.Multiple);
        completeFx.Play();
    }

    public SceneObject? GetFillPosition(int index) => fillPositions[index];

    private (Vector3 At, Vector3 Scale) Level(float level)
    {
        float share = Math.Clamp(level, 0, 1);
        return (
            Vector3.Lerp(lowestLevel!.WorldAt, highestLevel!.WorldAt, share),
            Vector3.Lerp(lowestLevel.Scale, highestLevel.Scale, share)
        );
    }
}
