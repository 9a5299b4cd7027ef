using Kitchen.Foundation;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Book;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Lesson;

namespace Kitchen.Restaurant.Hud;

/// <summary>Who asked for the book: its button or a guest's bubble.</summary>
public enum ClickType
{
    direct,
    notDirect,
}

/// <summary>The button that opens the recipe book.</summary>
public sealed class CookBookBtn : Component, ILeft
{
    private const int OpeningEvent = 13;

    public required Animator Animator { get; init; } // states "init" and "Pressed"

    public ClickType click { get; set; }
    public DishesType keyType { get; set; } // the dish that the book opens at

    /// <summary>The book is open, or has to wait until a finished dish stands on the counter.</summary>
    public bool IsLock { get; set; }

    /// <summary>The book has the screen, from its opening to the end of its closing.</summary>
    public bool IsPay { get; set; }

    /// <summary>A guest eats, or its coin is on the way.</summary>
    public bool IsPlayMoney { get; set; }

    /// <summary>A guest's wish is brought here by a finger, as the first lesson shows it flying.</summary>
    void ILeft.Left(Touch touch)
    {
        if (!touch.WasLifted)
            return;
        if (touch.Object.Alive()?.GetAbove<Npc>()?.Wish is { } wish)
            CanvasManager.Instance.ClickButton(wish);
        else if (TipsControl.Instance.FlyingWish.IsOn)
            ClickBooKBut(); // caught on its way
    }

    public void ClickBooKBut()
    {
        Sounds.Tap();
        if (IsLock)
            return;
        TipsControl.Instance.ExitUiBookGuild();
        IsLock = true;
        if (click == ClickType.direct && NpcRule.Instance?.FindWish(keyType) is { } wish)
            keyType = wish; // what somebody wanted earlier may be served, or forgotten with the last visit
        NpcData.Instance?.StopAllIdSound();
        GNotify.GameInfo.Gam_Book_Open.Send();
        RecipeManager.Instance.LoadNewVegData(keyType);
        RecipeManager.Instance.LoadBookData(keyType.ToString(), click);
        GNotify.GameInfo.Gam_Menu_Block.Send(true);
        KAnalysis.CollectByAge(click == ClickType.notDirect ? "浮现框" : "左下角的菜单", OpeningEvent);
        click = ClickType.direct;
    }

    public void ShakeCookBook() => Animator.Play("Pressed");

    public void Appear() => Animator.Play("init");
}
