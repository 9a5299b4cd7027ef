using Kitchen;
using Tests.Cooking;

namespace Tests.Restaurant;

public class MainLoopTests
{
    private const string First = "chaodan", Second = "ChaoFan";

    /// <summary>
    /// A fresh game: led to the book, the child cooks, serves and earns. Three guests pay for the second recipe; it is
    /// bought, cooked, served and paid for, too.
    /// </summary>
    [Fact]
    public void FromTheFirstOrderToTheSecondRecipe()
    {
        using var dinner = new Dinner(isFirst: true);
        var play = dinner.Play;
        play.Until(() => Tips.Instance.UhandGuild.Object.IsActive, atMost: 9);
        Assert.Equal((int)AnimalsType.hippo, Dinner.Guest(1)!.animalId);
        play.Tap("book_button");
        play.Until(() => UMaskControl.Instance.MaskObj is { IsActive: true }, atMost: 3);
        play.Tap("box0");
        Cook(dinner, isWhole: true);
        Assert.True(TipsControl.Instance.IsEndAllGuideReadOnly());

        for (int paid = 0; paid < 3; paid++) Assert.Equal(First, ServeNext(dinner));

        play.Tap("book_button");
        play.Wait(2);
        play.Tap("box5"); // bought
        play.Wait(1);
        play.Tap("box5");
        Cook(dinner);
        play.Until(() => ServeNext(dinner) == Second, atMost: 300);
    }

    /// <summary>No word is needed: who taps where the hand taps, and drags where it drags, serves the first guest.</summary>
    [Fact]
    public void FollowingTheHandIsEnough()
    {
        using var dinner = new Dinner(isFirst: true);
        var play = dinner.Play;
        var hand = Tips.Instance.UhandGuild.Object;
        play.Until(() => hand.IsActive, atMost: 9);
        play.Tap(Pixel(hand.WorldAt));
        Follow(); // chooses the dish
        Cook(dinner);
        Follow(); // serves it
        play.Until(() => Dinner.Coins > 0, atMost: 20);

        void Follow()
        {
            play.Until(() => Scenes.Active.First<OverThing>() != null, atMost: 9);
            var over = Scenes.Active.First<OverThing>()!;
            if (over.To == default) play.Tap(Pixel(over.Object.WorldAt));
            else play.Swipe(over.Thing, Pixel(Scenes.Active.Camera.ToScreen(over.To)));
        }

        static Vector2 Pixel(Vector3 point) => new(point.X, point.Y);
    }

    /// <summary>Whoever waits gets what it wants, cooked anew if there is none, and pays.</summary>
    private static string ServeNext(Dinner dinner)
    {
        var guest = dinner.AwaitOrder();
        string dish = Dinner.Wish!.Value.Dish;
        if (!GlobalIns.matchList.Match(dish))
        {
            dinner.Play.Tap(UiClick.Bubble + guest.seatId);
            dinner.Play.Wait(3);
            dinner.Play.Tap(dish == First ? "box0" : "box5");
            Cook(dinner);
        }
        int before = Dinner.Coins;
        dinner.Serve(guest, dish);
        dinner.Play.Until(() => Scenes.Active.First<Coins>() != null, atMost: 12);
        dinner.Play.Wait(0.7f);
        dinner.Play.Tap(Scenes.Active.First<Coins>()!.Object);
        dinner.Play.Wait(4);
        Assert.Equal(before + GlobalIns.store.GetSoldPrice(dish), Dinner.Coins);
        return dish;
    }

    /// <summary>Stage by stage, or at once: each stage has tests of its own.</summary>
    private static void Cook(Dinner dinner, bool isWhole = false)
    {
        var play = dinner.Play;
        play.Until(() => ProcessManager.Instance != null, atMost: 20);
        var run = play.Find<GProgressManager>();
        string dish = run.VegName;
        string[] stages = GProcessDict.Release().Find(Enum.Parse<DishesType>(dish))!.stepIdList;
        for (int i = 0; isWhole && i < stages.Length; i++)
        {
            play.Until(() => run.processId == i && Scenes.Active.Named("strip")?.Scale.X > 0, atMost: 20);
            play.DoStage(stages[i], isDone: () => run.Engineer.GetMakeProcess(dish) > i);
        }
        if (!isWhole) ProcessManager.Instance.OnCompleteBack();
        play.Until(() => Scenes.Active.Name == "餐厅" && NpcRule.Instance is { IsBlock: false }, atMost: 20);
    }
}
