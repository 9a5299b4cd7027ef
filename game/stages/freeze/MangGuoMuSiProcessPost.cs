using Kitchen.Blocks.Alive;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Freeze;

/// <summary>A stroke upwards lifts the ring, on which this sits, off the cake.</summary>
public sealed class MangGuoMuSiProcessPost : BakeProcessBase
{
    // seconds
    private const float MoveTime = 0.5f;
    private const float Breath = 0.1f;
    private const float Rest = 0.5f;

    private const float Lift = 0.05f; // of the ring
    private static readonly Vector3 aside = new(1, 0, 0); // out of the picture

    public required SceneObject cake { get; init; }
    public required SceneObject Tin { get; init; }
    public required Vector3 cakeMoveUpOffset { get; init; } // out of the ring
    public required SceneObject tour { get; init; }

    private readonly MouseSlideDetector msd = new();
    private bool started;

    public override void StartProcess()
    {
        started = true;
        tour.IsOn = true;
    }

    protected override void Update()
    {
        if (!started || !msd.HasCrossed(Object, Vector3.UnitY, refuses: cake))
            return;
        started = false;
        Run(Separate());
    }

    private Routine Separate()
    {
        tour.IsOn = false;
        cake.MoveUnder(Object.Parent);
        cake.MoveTo(cake.WorldAt + cakeMoveUpOffset, MoveTime);
        yield return null;
        AudioManager.Play(Sfx.RingComesLoose, AudioPlayMode.Multiple);
        yield return Wait.Seconds(Breath);
        yield return Object.MoveTo(Object.WorldAt + Vector3.UnitY * Lift, MoveTime);
        yield return Wait.Seconds(Rest);
        AudioManager.Play(Sfx.RingGlidesAway, AudioPlayMode.Multiple);
        yield return Object.MoveLocalTo(aside, MoveTime);
        Tin.IsOn = false; // or its shadow would still be seen
        yield return Wait.Seconds(Rest);
        AudioManager.Play(Sfx.CakeIsSetDown, AudioPlayMode.Multiple);
        yield return cake.MoveTo(cake.WorldAt - cakeMoveUpOffset, MoveTime);
        Quiver.Start(cake);
        Complete = true;
    }
}
