using Kitchen.Foundation;
using Kitchen.Foundation.Singletons;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Lesson;
using Kitchen.Restaurant.Money;

namespace Kitchen.Restaurant.Hud;

/// <summary>The buttons and the coin counter over the restaurant.</summary>
public sealed partial class CanvasManager : KSingleton<CanvasManager>
{
    private const float FadeTime = 0.3f;

    public required SceneObject btn_Return { get; init; }
    public required CookBookBtn btn_CookBook { get; init; }
    public required ShowMoney txt_Money { get; init; }
    public required Curtain mask { get; init; } // behind the open book
    public required Group Buttons { get; init; }

    protected override void OnAwake()
    {
        this.Hear(GNotify.GameInfo.Gam_Click_Veg, ClickButton);
        this.Hear(GNotify.GameInfo.Gam_NewVec_Mention, MakeUpNewVecTip);
        this.Hear(GNotify.GameInfo.Gam_Close_Book, SetLockBook);
        this.Hear(GNotify.GameInfo.Gam_Menu_Block, IsPayState);
        this.Hear(GNotify.GameInfo.Gam_Lock_Pay, LockBtnInPay);
    }

    /// <summary>Until the first lesson is learnt there is nothing to press.</summary>
    protected override void FirstFrame()
    {
        if (!TipsControl.Instance.IsEndAllGuideReadOnly())
            btn_CookBook.Object.IsOn = btn_Return.IsOn = false;
    }

    /// <summary>A bubble was tapped.</summary>
    public void ClickButton(string? dish)
    {
        if (!Enum.TryParse(dish, out DishesType wish))
            return;
        if (!btn_CookBook.IsLock) // else nothing comes of it, now or later
            (btn_CookBook.click, btn_CookBook.keyType) = (ClickType.notDirect, wish);
        btn_CookBook.ClickBooKBut();
    }

    /// <summary>A guest wants something that has to be cooked.</summary>
    public void MakeUpNewVecTip(string?[] order)
    {
        btn_CookBook.ShakeCookBook();
        if (order is [var first, ..] && Enum.TryParse(first, out DishesType dish))
            btn_CookBook.keyType = dish;
    }

    public void OnShowButton()
    {
        btn_CookBook.Object.IsOn = true;
        btn_CookBook.Appear();
    }

    public void IsPayState(bool isOpen) => btn_CookBook.IsPay = isOpen;

    public void LockBtnInPay(bool isEating) => btn_CookBook.IsPlayMoney = isEating;

    public bool IsOpenState() => btn_CookBook.IsLock;

    public void LockButton() => btn_CookBook.IsLock = true;

    public void SetLockBook() => btn_CookBook.IsLock = false;

    /// <summary>The book has the child's whole attention, and buttons of its own.</summary>
    public void ShowMask(bool show)
    {
        mask.Draw(show);
        if (show)
            ShowButtons(false); // they come back when it is gone
    }

    /// <summary>Without them nobody leaves the room or opens the book, not even by a guest's bubble.</summary>
    public void HoldButtons(bool hold)
    {
        btn_CookBook.IsLock = hold;
        ShowButtons(!hold);
    }

    public void ShowButtons(bool show)
    {
        Buttons.TakesFingers = show;
        Buttons.FadeTo(show ? 1 : 0, FadeTime);
    }

    public void ShowMoney() => txt_Money.ShowMoneyTxt();

    public void ShowNums(int amount, bool gained) => txt_Money.ShowTweenNum(amount, gained);
}
