using Kitchen.Blocks.Paths;

namespace Kitchen.Restaurant.Guests;

/// <summary>The ways of one animal, a curve for each seat: from there to the entrance.</summary>
public sealed record BezierGroup(int id, BezierCurve[] bze);

/// <summary>Walks a guest to its seat and out again.</summary>
public sealed class BezierControl : Component
{
    private const float TimeIn = 3;
    private const float TimeOut = 3.5f;
    private const float TurnSpeed = 14;

    public required BezierGroup[] bezier { get; init; }

    private Running? current;

    public void MoveToSeat(int charId, int seat, SceneObject guest, Action complete)
    {
        SoundData.PlayFootStep(charId);
        Begin(
            charId,
            seat,
            guest,
            (1, 0),
            TimeIn,
            () =>
            {
                complete();
                SoundData.StopFootStepSound(charId);
            }
        );
    }

    public void MoveToLeave(int charId, int seat, SceneObject guest, Action complete) =>
        Begin(charId, seat, guest, (0, 1), TimeOut, complete);

    private void Begin(
        int charId,
        int seat,
        SceneObject guest,
        (float From, float To) part,
        float seconds,
        Action complete
    )
    {
        current?.Stop();
        current = Run(Follow(bezier[charId].bze[seat], guest, part, seconds, complete), pauses: true);
    }

    private Routine Follow(
        BezierCurve way,
        SceneObject guest,
        (float From, float To) part,
        float seconds,
        Action complete
    )
    {
        float at = part.From;
        guest.WorldAt = way.GetVector(at);
        guest.IsOn = true;
        var walk = Tweens
            .Value(part.From, part.To, seconds, value => at = value, Ease.Linear, owner: this)
            .With(id: TweenIds.GuestWalks);
        while (!walk.HasEnded)
        {
            yield return null;
            var next = way.GetVector(at);
            guest.TurnTowards(next - guest.WorldAt, TurnSpeed * Time.Delta);
            guest.WorldAt = next;
        }
        complete();
    }
}
