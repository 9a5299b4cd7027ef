using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Counter;

namespace Kitchen.Restaurant.Guests;

/// <summary>Waiting: friendly at first, then less and less.</summary>
public sealed partial class Npc
{
    // seconds after the order
    private const float Frown = 20;
    private const float Reminder = 25;
    private const float Anger = 30;
    private const float EffectsEnd = 37;
    private const float LastMoments = 15; // before it goes

    /// <summary>Seconds until it goes.</summary>
    public float lifeTime { get; init; } = 40;

    /// <summary>Seconds since its order, or its second one, without those in which it held still.</summary>
    public float Waited { get; private set; }

    /// <summary>If its dish is there, it is high time to bring it.</summary>
    public bool IsAlmostGone => Waited > lifeTime - LastMoments;

    private Tween? stateSequence;

    private int Mood => TweenIds.Mood(seatId);
    private int Life => TweenIds.Stay(seatId);

    private void LifeTime()
    {
        Tweens.Value(0, lifeTime, lifeTime, seconds => Waited = seconds, Ease.Linear, Object).With(id: Life);
        Tweens.Call(lifeTime, QueueUpToGo, Object, scaled: true, id: Life);
        Tweens.Call(EffectsEnd, Effects.Stop, Object, scaled: true, id: Life);
    }

    private void QueueUpToGo()
    {
        int eaten = eatTime;
        QueueManager.Instance.AddQueue(Object, Go);

        void Go()
        {
            if (eatTime == eaten) // fed in the last moment, it stays
                PayOrLeave();
        }
    }

    private void StateQueue()
    {
        stateSequence?.Stop();
        stateSequence = Tweens
            .Sequence(Object)
            .Call(EnterHappy)
            .Pause(Frown)
            .Call(NpcFadePatience)
            .Pause(Reminder - Frown)
            .Call(RemindOfFood)
            .Pause(Anger - Reminder)
            .Call(LeaveWithSad)
            .With(id: Mood);
    }

    private void StopPatience()
    {
        Tweens.Stop(Mood);
        Tweens.Stop(Life);
    }

    private void EnterHappy() => Feel(NpcState.开心);

    private void NpcFadePatience()
    {
        MakeNoise(NpcState.生气);
        Effects.Play(nameof(NpcState.生气));
        Feel(NpcState.皱眉);
    }

    private void RemindOfFood()
    {
        if (Wish is { } dish && GlobalIns.matchList.Match(dish))
            Sounds.Say(Lines.BringTheFood);
    }

    private void LeaveWithSad()
    {
        MakeNoise(NpcState.生气);
        curState = NpcState.生气;
    }

    private void Feel(NpcState mood)
    {
        curState = mood;
        Show(mood);
    }

    private void Show(NpcState gesture)
    {
        _dressManager.TriggerAnimator(gesture.ToString());
        npcAnimator.Trigger(gesture.ToString());
    }

    private void MakeNoise(NpcState mood) => NpcData.Instance?.PlaySound(animalId, mood, loop: false);
}
