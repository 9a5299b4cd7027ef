using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Shared;
using Kitchen.Restaurant.Book;
using Kitchen.Restaurant.Counter;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Hud;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Lesson;

/// <summary>
/// Somebody waits and the child does nothing: a hand shows what comes next, later a voice says it. What the child has never
/// done before is shown at once.
/// </summary>
public sealed class HelpingHand : Component
{
    // seconds without a touch
    private const float Patience = 5;
    private const float Moment = 0.4f;
    private const int Order = 30; // above the light of the first lesson

    private static readonly PerGame<bool> hasServed = new();
    private static readonly Vector3 arms = new(0, 0.14f, 0.1f),
        go = new(0, 0, 0.18f),
        price = new(0, 0, 0.12f); // of a guest; of a recipe

    public required SceneObject RecipeButton { get; init; }
    public required Camera BookView { get; init; }

    /// <summary>Without a guest: the dish is to be chosen in the book, on this page or another. Else it stands on the counter, or must be cooked.</summary>
    private readonly record struct Task(string? Dish, Npc? Guest, bool IsReady);

    private Task task;
    private SceneObject? hint;
    private float idle;

    public static void Served() => hasServed.Value = true;

    protected override void Update()
    {
        var next = FindTask();
        if (next != task || Pointer.IsDown)
        {
            hint?.Destroy();
            (hint, task, idle) = (null, next, 0);
        }
        if (task.Dish == null || hint != null || (idle += Time.Delta) < (IsNew ? Moment : Patience))
            return;
        hint = Show(task.Dish);
        if (hint == null)
            return;
        hint.Get<Canvas>()!.Order = Order;
        Object.Add(hint);
    }

    private bool IsNew => task.Guest == null ? !TipsControl.Instance.IsEndGuild() : task.IsReady && !hasServed.Value;

    private static Task FindTask()
    {
        var (book, wanted) = (RecipeManager.Instance.book, RecipeManager.Instance.Wanted);
        if (book.IsReady)
            return book.CanTurn ? new(wanted, null, book.Shows(wanted)) : default;
        if (NpcRule.Instance is not { IsBlock: false } guests)
            return default;
        Task toCook = default;
        foreach (var seat in guests.seatPlace)
        {
            if (
                seat.Children is not [var somebody, ..]
                || somebody.Get<Npc>() is not { IsWaiting: true, Wish: { } dish } guest
            )
                continue;
            if (GlobalIns.matchList.Match(dish))
                return new(dish, guest, true);
            if (toCook.Dish == null)
                toCook = new(dish, guest, false);
        }
        return toCook;
    }

    private SceneObject? Show(string dish)
    {
        if (task.Guest is not { } guest)
        {
            var book = RecipeManager.Instance.book;
            if (!task.IsReady)
                return Prompt.Create(Glove.Tap(book.ArrowTo(dish).Object), "00012", speaks: false);
            var button = book.GetGuildPos(dish, out float size) + size * (book.Sells(dish) ? price : go);
            return Prompt.Create(Glove.Tap(book.Object, book.Object.ToLocal(button), BookView), "00012", speaks: false);
        }
        if (task.IsReady)
            return DropFAareaManage.Instance.FindPortion(dish) is { } portion
                ? Prompt.Create(
                    Glove.Carry(portion, guest.Object.WorldAt + arms, picture: MenuSprite.Of(dish)),
                    "00007",
                    speaks: IsNew
                )
                : null;
        CanvasManager.Instance.btn_CookBook.ShakeCookBook();
        return Prompt.Create(Glove.Tap(RecipeButton), "00004", speaks: false);
    }
}
