using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Book;
using Kitchen.Restaurant.Counter;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Hud;
using Kitchen.Restaurant.Orders;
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

    private static readonly PerGame<bool> hasServed = new(),
        hasTurned = new(),
        hasTried = new(); // in vain
    private static readonly Vector3 arms = new(0, 0.14f, 0.1f), // of a guest
        food = new(0, 0, 0.04f); // of a recipe: a lifted finger still points at this card, not at the one below

    public required SceneObject RecipeButton { get; init; }
    public required Camera BookView { get; init; }

    private enum Job
    {
        None, // all else holds still
        Serve, // the dish stands on the counter
        Cook,
        Turn, // a leaf of the open book
        Choose,
        Buy,
        GoBack, // from the book: what somebody waits for is ready, or there is no room for more
        Browse, // nobody wants anything, but there may be a new recipe
    }

    private readonly record struct Task(Job Job, string Dish = "", Npc? Guest = null);

    private Task task;
    private SceneObject? hint;
    private float idle;
    private bool isNew; // to the child

    public static void Served() => hasServed.Value = true;

    public static void TurnedALeaf() => hasTurned.Value = true;

    /// <summary>Nothing came of what the child did: it is shown at once how it goes.</summary>
    public static void TriedInVain() => hasTried.Value = true;

    protected override void Update()
    {
        var next = FindTask();
        if (next != task)
            (isNew, hasTried.Value) = (IsNew(next.Job), false);
        if (next != task || Pointer.IsDown)
        {
            hint.Alive()?.Destroy();
            (hint, task, idle) = (null, next, 0);
        }
        if (task.Job == Job.None || hint != null)
            return;
        idle += Time.Delta;
        bool isUrgent =
            isNew || (hasTried.Value && task.Job != Job.Browse) || task is { Job: Job.Serve, Guest.IsAlmostGone: true };
        if (idle < (isUrgent ? Moment : Patience))
            return;
        (idle, hasTried.Value) = (0, false);
        hint = Show();
        if (hint == null)
            return;
        hint.Get<Canvas>()!.Order = Order;
        Object.Add(hint);
    }

    private static bool IsNew(Job job) =>
        job switch
        {
            Job.Cook or Job.Choose => !TipsControl.Instance.IsEndGuild(),
            Job.Buy => !NewRecipes.HasBoughtAny(),
            Job.Serve => !hasServed.Value,
            Job.Turn => !hasTurned.Value,
            Job.GoBack => RecipeManager.Instance.WasOpenedInVain,
            _ => false,
        };

    private static Task FindTask()
    {
        var recipes = RecipeManager.Instance;
        if (!recipes.book.IsReady)
            return NpcRule.Instance is { IsBlock: false } ? FindInTheRoom() : default;
        if (!recipes.book.CanTurn || recipes.book.IsBusy)
            return default;
        if (recipes.Wanted is not { } recipe || (recipes.Urgent == null && FindInTheRoom().Job == Job.Serve))
            return new(Job.GoBack);
        var job =
            !recipes.book.Shows(recipe.DishName) ? Job.Turn
            : recipe.IsLocked ? Job.Buy
            : Job.Choose;
        return new(job, recipe.DishName);
    }

    private static Task FindInTheRoom()
    {
        var task = new Task(Job.Browse);
        foreach (var seat in NpcRule.Instance!.seatPlace)
        {
            if (NpcRule.WaitingAt(seat) is not { Wish: { } dish } guest)
                continue;
            var job = GlobalIns.matchList.Match(dish) ? Job.Serve : Job.Cook;
            if (job == Job.Cook && !RecipeManager.Instance.Reach.Contains(dish))
                continue; // it will go, and the next one wants what is there
            if (task.Guest == null || (job == task.Job ? guest.Waited > task.Guest.Waited : job == Job.Serve))
                task = new(job, dish, guest);
        }
        return task;
    }

    private SceneObject? Show()
    {
        switch (task.Job)
        {
            case Job.Serve:
                return DropFAareaManage.Instance.FindPortion(task.Dish) is { } portion
                    ? Prompt.Create(
                        Glove.Carry(portion, task.Guest!.Object.WorldAt + arms, picture: MenuSprite.Of(task.Dish)),
                        Lines.BringTheFood,
                        speaks: isNew
                    )
                    : null;
            case Job.Turn or Job.Choose or Job.Buy:
                return Prompt.Create(PointIntoBook(RecipeManager.Instance.Wanted!), Lines.TapHere, speaks: false);
            case Job.GoBack:
                return Prompt.Create(Glove.Tap(RecipeManager.Instance.book.WayOut), Lines.TapHere, speaks: false);
            case Job.Browse when NewRecipes.Find() == null:
                return null;
            default:
                CanvasManager.Instance.btn_CookBook.ShakeCookBook();
                return Prompt.Create(Glove.Tap(RecipeButton), Lines.OpenTheRecipeBook, speaks: false);
        }
    }

    private SceneObject PointIntoBook(RecipeItem recipe)
    {
        var book = RecipeManager.Instance.book;
        if (!book.Shows(recipe.DishName))
            return Glove.Tap(book.ArrowTo(recipe.DishName).Object);
        return Glove.Tap(book.Object, book.Object.ToLocal(book.GetGuildPos(recipe.DishName) + food), BookView);
    }
}
