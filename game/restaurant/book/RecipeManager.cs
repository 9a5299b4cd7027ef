using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Transition;
using Kitchen.Foundation;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Singletons;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Counter;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Hud;
using Kitchen.Restaurant.Lesson;
using Kitchen.Restaurant.Orders;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Book;

/// <summary>Opens the recipe book, sells recipes and sends the child to the kitchen with the dish it has chosen.</summary>
public sealed class RecipeManager : KSingleton<RecipeManager>
{
    private const string NoDish = nameof(DishesType.none);
    private const float LightDelay = 1.2f;
    private const float LightSize = 0.9f;
    private const float DimTime = 0.4f;
    private const float Darkness = 0.32f; // the room behind the book is dim already

    public required RecipeBook book { get; init; }
    public required SceneObject bookObject { get; init; }
    public required SceneLoader Ways { get; init; }
    public required Camera BookView { get; init; }
    public required SceneObject Purse { get; init; } // the canvas that coins fly over

    private bool isOpen,
        _hasCreatedMenu,
        isDirect = true;
    private string? newVeg, // the dish that the book opens at
        awaited, // by a guest
        tempting, // something new
        idea; // something that the child knows and that isn't on the counter
    private RecipesInReach? reach;

    /// <summary>
    /// Where a hand would point, always to something that the child can have and has room for: the dish that somebody waits
    /// for, else a new one, else another one that it knows.
    /// </summary>
    public RecipeItem? Wanted => Urgent ?? Have(idea);

    /// <summary>What somebody waits for, or a new recipe.</summary>
    public RecipeItem? Urgent => Have(awaited) ?? Have(tempting);

    public RecipesInReach Reach => reach ??= new();

    /// <summary>A guest's bubble was tapped, though its dish is ready.</summary>
    public bool WasOpenedInVain { get; private set; }

    private RecipeItem? Have(string? dish) => book.GetItem(dish) is { Afforable: true } item ? item : null;

    protected override void OnAwake()
    {
        this.Hear(GNotify.GameInfo.Gam_Close_Book, Close);
        this.Hear(GNotify.GameInfo.Gam_Click_Item, MatchCallBack);
    }

    public void LoadNewVegData(DishesType dish) => newVeg = dish.ToString();

    public void SetVeg(string? dish) => newVeg = dish;

    public void LoadBookData(string? dish, ClickType click)
    {
        isDirect = click == ClickType.direct;
        LoadBookData(dish);
    }

    public void LoadBookData(string? dish)
    {
        if (dish is not (null or NoDish))
            newVeg = dish;
        if (isOpen)
            return;
        isOpen = true;
        bookObject.IsOn = true;
        if (!_hasCreatedMenu)
            book.Init();
        _hasCreatedMenu = true;
        bool isReady = newVeg != null && GlobalIns.matchList.Match(newVeg);
        _ = Enum.TryParse(newVeg, out DishesType last);
        WasOpenedInVain = isReady && !isDirect;
        (awaited, tempting) = WasOpenedInVain
            ? (null, null) // first that guest gets its dish
            : ($"{NpcRule.Instance!.FindWish(last)}", NewRecipes.Find());
        idea = Reach.FindKnown();
        NpcRule.Instance!.StopPosition();
        TipsControl.Instance.SetIsGuild();
        FlipOverToVegPage();
        UiClick.BlockAll(true);
    }

    /// <summary>The book opens at the dish, and the dish waves.</summary>
    public void FlipOverToVegPage()
    {
        if (newVeg is null or NoDish)
            book.Open(0);
        else
        {
            book.Open(newVeg);
            book.Hint(newVeg);
        }
        OffesetGuildPos();
    }

    /// <summary>The first time, a light falls on the dish.</summary>
    public void OffesetGuildPos()
    {
        if (!TipsControl.Instance.RecipeGuild())
            return;
        Run(LightUp());
    }

    private Routine LightUp()
    {
        yield return Wait.Seconds(LightDelay);
        yield return Wait.Until(() => book.IsReady || !isOpen || !book.Interactable); // a slow computer still opens it
        if (!book.IsReady)
            yield break; // closed again, or chosen already
        var place = book.GetGuildPos(newVeg);
        var light = UMaskControl.Instance;
        light.MaskVector3Pos(place, LightSize / RestaurantScreenAdapt.Growth);
        yield return Tweens.Value(0, Darkness, DimTime, light.SetAlpha, owner: light);
    }

    public void Close()
    {
        isOpen = false;
        bookObject.IsOn = false;
        NpcRule.Instance!.InitialPosition();
        UiClick.BlockAll(false);
    }

    /// <summary>A recipe was tapped that can be bought or cooked.</summary>
    public void MatchCallBack(Component? tapped)
    {
        if (tapped is not RecipeItem item)
            return;
        if (item is { Price: >= 1, IsLocked: true })
        {
            if (!item.Afforable || !RecipeBook.Unlock(item))
                return;
            tempting = Reach.Contains(item.DishName) ? item.DishName : null;
            book.UpdateItems();
            book.RecipeWasBought();
            var place = book.GetGuildPos(item.DishName);
            Payment.Create(Purse, book, item, BookView, () => book.PlayUnlockFx(place));
        }
        else
            GoMakeDish(item.DishName);
    }

    private void GoMakeDish(string dish)
    {
        SoundData.PlaySoundByKey(Enum.Parse<DishesType>(dish));
        StaticManager.flyId = DropFAareaManage.Instance.GetSpawnPosition(
            KeyConfigureManager.Instance.GetKeyByName(dish)
        );
        DropFAareaManage.Instance.SetLoadNewVeg(dish);
        StaticManager.ChosenDish = dish;
        book.Interactable = false;
        UMaskControl.Instance.HideMask();
        if (ControlUV.Ins is { } iris)
            (iris.Last, iris.LastSeenBy) = (book.GetGuildPos(dish), BookView);
        Ways.LoadSceneName(nameof(SceneType.厨房));

        KAnalysis.Collect("048", dish);
        if (RecipeBook.AllRecipeUnlocked)
            KAnalysis.Collect("051", dish);
        if (newVeg != NoDish && !isDirect)
            KAnalysis.Collect("052", dish == newVeg ? "yes" : "no");
        TipsControl.Instance.SetEndGudie();
    }
}
