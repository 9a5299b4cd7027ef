using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Boiling;

/// <summary>A dish that slides in beside the pot, lets the child do what it brings, and leaves.</summary>
public sealed class BoilContentDish : BoilingStepBase
{
    private const float SlideTime = 0.5f; // seconds
    private static readonly Vector3 outside = new(-1, 0, 0); // to the right

    public required string soundKey { get; init; }

    public override void StartStep(object controller)
    {
        base.StartStep(controller);
        Run(Serve());
    }

    private Routine Serve()
    {
        Object.MoveUnder(boilCtrl!.dishTrans, keepPlace: false);
        Object.At = outside;
        ICommonStep? inner = null;
        foreach (var part in Object.Children)
            if (inner == null)
                inner = part.Get<ICommonStep>();
        Sounds.Slide();
        Sounds.Say(soundKey);
        yield return Object.MoveLocalTo(Vector3.Zero, SlideTime);
        if (inner != null)
        {
            inner.StartStep(boilCtrl);
            while (!inner.StepCompleted)
                yield return null;
        }
        Sounds.PutAway();
        yield return Object.MoveLocalTo(outside, SlideTime);
        StepCompleted = true;
    }
}
