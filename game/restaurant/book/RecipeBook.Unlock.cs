using System.Globalization;
using Kelvo.Product;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Hud;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Book;

/// <summary>New recipes for coins.</summary>
public sealed partial class RecipeBook
{
    private const string ALL_RECIPE_UNLOCKED_BY_COINS = "all_recipe_unlocked_by_coins";
    internal const string Owned = "dish-"; // and the dish

    public static bool AllRecipeUnlocked => Saved.Whole(ALL_RECIPE_UNLOCKED_BY_COINS) > 0;

    public static bool CheckUnlock(string dish) => Saved.Whole(Owned + dish) > 0;

    /// <summary>False: there aren't enough coins.</summary>
    public static bool Unlock(RecipeItem item)
    {
        if (GlobalIns.store.Money < item.Price)
            return false;
        item.Unlock();
        GlobalIns.store.ChangeMoney(-item.Price);
        CanvasManager.Instance.ShowNums(item.Price, gained: false);
        Saved.Set(Owned + item.DishName, 1);
        NewRecipes.Bought(item.DishName);
        KAnalysis.Collect("050", item.DishName);
        RecipeManager.Instance.book.CheckIfAllRecipeUnlocked();
        return true;
    }

    public void PlayUnlockFx(Vector3 place)
    {
        unlockFx.Object.WorldAt = place;
        unlockFx.Play();
        AudioManager.Play(Sfx.Celebration, AudioPlayMode.Multiple);
        Sounds.Say(Lines.YouHaveANewRecipe, AudioPlayMode.Restart);
    }

    private void CheckIfAllRecipeUnlocked()
    {
        if (AllRecipeUnlocked)
            return;
        Log.Info("检测通关条件");
        foreach (var page in pages)
            for (int i = 0; page.GetItem(i) is { } item; i++)
                if (item is { Price: >= 1, IsLocked: true })
                    return;
        Saved.Set(ALL_RECIPE_UNLOCKED_BY_COINS, 1);
        Log.Info("通关");
        KAnalysis.Collect("053", DaysSinceFirstPlay());
        KAnalysis.Collect("054", CoinBand(GlobalIns.store.Money));
    }

    private string DaysSinceFirstPlay() =>
        DateTime.TryParse(
            Saved.Text(GameAnalytics.FIRST_PLAY_DATE),
            CultureInfo.InvariantCulture,
            DateTimeStyles.RoundtripKind,
            out var first
        )
            ? $"{(int)(Time.Date - first).TotalDays}"
            : "no data";

    private static string CoinBand(int coins)
    {
        if (coins >= 3000)
            return "3000+";
        int width = coins < 1000 ? 100 : 1000,
            from = coins / width * width;
        return $"{from}-{from + width}";
    }
}
