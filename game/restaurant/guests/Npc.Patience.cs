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

    /// <summary>Seconds until it goes.</summary>
    public float lifeTime { get; init; } = 40;

    /// <summary>Its order, or its second one.</summary>
    public float OrderedAt { get; private set; }

    private Tween? stateSequence;

    // the tweens' ids: by them `NpcRule` holds the guests still
    private int Mood => seatId;
    private int Life => seatId + 5;

    private void LifeTime()
    {
        OrderedAt = Time.Now;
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

    private static void RemindOfFood()
    {
        if (!DropFAareaManage.Instance.IsEmpty())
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

    private void Show(NpcState gesture) => npcAnimator.Trigger(gesture.ToString());

    private void MakeNoise(NpcState mood) => NpcData.Instance?.PlaySound(animalId, mood, loop: false);
}
