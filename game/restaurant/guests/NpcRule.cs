using Kitchen.Foundation;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Book;
using Kitchen.Restaurant.Counter;
using Kitchen.Restaurant.Lesson;

namespace Kitchen.Restaurant.Guests;

/// <summary>
/// Calls the guests in and seats them. All of them belong to it: it holds them still while the child reads the recipe book,
/// and takes them far away, in the middle of whatever they do, while it is in the kitchen.
/// </summary>
public sealed class NpcRule : Component
{
    private const int Middle = 1; // of the three seats
    private const int Hippo = (int)AnimalsType.hippo;
    private const float EmptyRoomHurry = 9; // seconds off the countdown, each frame

    // seconds between two guests: `t`, and a little more by chance
    private const float FirstPause = 6;
    private const float PauseWithDishes = 11;
    private const float ShortestPause = 0.1f;
    private const float LongestPause = 2;

    private static readonly Vector3 far = new(1000);

    private static readonly PerGame<NpcRule?> instance = new();
    private static readonly PerGame<bool> first = new(() => true);

    public required SceneObject originPos { get; init; } // the entrance
    public required SceneObject endPos { get; init; } // how a guest turns to go
    public required SceneObject[] seatPlace { get; init; }
    public required Func<SceneObject>[] charList { get; init; }

    private float t = FirstPause,
        timeInterval; // until the next guest
    private bool ispause, // nobody comes in
        isBlock; // and those who are here hold still
    private int random, // whose turn it was, as in `charList`: it goes on also where nobody could come
        seatNum = 1; // so many may sit here at a time
    private CounterMode currentType; // when the last guest came
    private SceneType _sceneName; // where the child is

    public static NpcRule? Instance => instance.Value.Alive();

    /// <summary>Nobody has come in yet since the game was started.</summary>
    public static bool isFirstEnter
    {
        get => first.Value;
        set => first.Value = value;
    }

    /// <summary>Somebody is on the way to a seat.</summary>
    public bool IsWalk { get; set; }
    public bool IsBlock => isBlock;
    public bool IsInDining => _sceneName == SceneType.餐厅;

    /// <summary>No new guests. While the child is elsewhere nobody can change it.</summary>
    public bool IsPause
    {
        get => ispause;
        set
        {
            if (IsInDining)
                ispause = value;
        }
    }

    protected override void Created()
    {
        if (Instance != null)
        {
            Object.DestroyNow(); // the guests have stayed with the first one
            return;
        }
        instance.Value = this;
        random = Saved.Has(nameof(Guild.Finsh)) ? Chance.Whole(charList.Length) : Hippo - 1; // who teaches is the hippo
        this.Hear(GNotify.GameInfo.Gam_Pause, PauseTime);
        this.Hear(GNotify.GameInfo.Gam_Scene_Replace, ReplaceScene);
        Object.KeepAcrossScenes();
    }

    /// <summary>The evening is over: the guests are gone and silent. The next visit to the restaurant brings new ones.</summary>
    public void OnDestroyEveryThing()
    {
        NpcData.Instance?.StopAllIdSound();
        Object.DestroyNow();
    }

    protected override void Update()
    {
        if (isCapacityFull() || ispause)
            return;
        timeInterval -= Time.Delta;
        if (IsAllSeatEmpty())
            timeInterval -= EmptyRoomHurry;
        if (timeInterval < 0)
            CreatNpc();
    }

    // ---- holding them still

    public void StopPosition()
    {
        ispause = isBlock = true;
        foreach (int id in TweenIds.Patience)
            Tweens.Pause(id);
    }

    public void FarFromPosition()
    {
        Object.WorldAt = far;
        StopPosition();
        GNotify.GameInfo.Gam_Close_Aud.Send(false);
    }

    public void InitialPosition()
    {
        InitialState();
        ispause = isBlock = false;
        Tweens.ResumeAll();
        GNotify.GameInfo.Gam_Close_Aud.Send(true);
    }

    /// <summary>They can be seen again, and wait.</summary>
    public void InitialState() => Object.WorldAt = Vector3.Zero;

    public void ReplaceScene(SceneType scene)
    {
        _sceneName = scene;
        if (IsInDining)
            InitialPosition();
        else
            FarFromPosition();
    }

    public void PauseTime(bool pause) => ispause = pause;

    // ---- seats

    public bool isCapacityFull() => seatPlace.Length - CountFree() >= seatNum;

    public bool IsAllSeatEmpty() => CountFree() == seatPlace.Length;

    /// <summary>The first free seat and its number, from 1.</summary>
    public SceneObject? GetParentObject(out int seat)
    {
        for (seat = 1; seat <= seatPlace.Length; seat++)
            if (seatPlace[seat - 1].Children.Count == 0)
                return seatPlace[seat - 1];
        return null;
    }

    public SceneObject GetParentObjectById(int index) => seatPlace[index];

    /// <summary>The first free seat, from 0; -1 if none is.</summary>
    public int GetSeatPos() => GetParentObject(out int seat) == null ? -1 : seat - 1;

    public Vector3 GetVectorPos() => GetParentObject(out _)?.WorldAt ?? Vector3.Zero;

    private int CountFree()
    {
        int free = 0;
        foreach (var seat in seatPlace)
            if (seat.Children.Count == 0)
                free++;
        return free;
    }

    /// <summary>Who has this seat, from 0.</summary>
    public static Npc? At(int seat) =>
        Instance?.seatPlace[seat].Children is [var somebody, ..] ? somebody.Get<Npc>() : null;

    /// <summary>Who sits there, if it wants something.</summary>
    public static Npc? WaitingAt(SceneObject seat) =>
        seat.Children is [var somebody, ..] && somebody.Get<Npc>() is { IsHungry: true, Wish: not null } guest
            ? guest
            : null;

    /// <summary>A dish that somebody waits for, that isn't ready and that the child can cook: `last`, if it is one of them.</summary>
    public DishesType? FindWish(DishesType last)
    {
        DishesType? first = null;
        foreach (var seat in seatPlace)
        {
            if (
                WaitingAt(seat)?.Wish is not { } wish
                || GlobalIns.matchList.Match(wish)
                || !RecipeManager.Instance.Reach.Contains(wish)
            )
                continue;
            var dish = Enum.Parse<DishesType>(wish);
            if (dish == last)
                return last;
            first ??= dish;
        }
        return first;
    }

    // ---- the next guest

    /// <summary>A bare counter calls for one guest at a time, dishes on it call for more.</summary>
    public void CreatNpc()
    {
        random = (random + 1) % charList.Length;
        var seat = GetParentObject(out int number);
        DropFAareaManage.Instance.SetNpcRule(out var mode);
        if (mode == CounterMode.Bare)
        {
            if (currentType != CounterMode.Bare && !IsAllSeatEmpty())
                return;
            (seatNum, t, seat, number) = (1, 0, seatPlace[Middle], Middle + 1);
        }
        else
            (seatNum, t) = ((int)mode, PauseWithDishes);
        currentType = mode;

        var guest = Templates.Create(GetAnimal(), seat);
        (guest.WorldAt, guest.WorldTurn) = (originPos.WorldAt, originPos.WorldTurn);
        guest.Get<Npc>()!.MoveToTarget(number, endPos);
        timeInterval = Chance.Real(t + ShortestPause, t + LongestPause);
    }

    public Func<SceneObject> GetAnimal()
    {
        if (random == Hippo)
            BannerComponent.ShowBanner(false); // it is too large to stand beside one
        return charList[random];
    }
}
