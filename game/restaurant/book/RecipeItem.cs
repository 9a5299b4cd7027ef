using Kitchen.Foundation;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Hud;
using Kitchen.Restaurant.Money;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Book;

/// <summary>A dish in the recipe book: known, for sale, or still too dear.</summary>
public sealed class RecipeItem : Component
{
    // seconds
    private const float HintDelay = 1.8f;
    private const float Beat = 0.25f;
    private const float DipTime = 0.1f;
    private const float FadeTime = 0.5f;
    private const float PriceStays = 0.1f;
    private const float LikesCome = 0.6f;

    // sizes
    private const float Dipped = 0.92f;
    private const float Chosen = 1.2f;
    private const float Waving = 1.5f;

    private static readonly (float Angle, float Seconds)[] no = [(25, 0.1f), (-25, 0.2f), (25, 0.2f), (0, 0.1f)]; // it shakes its head
    private const string Grey = "lockMat";
    private const int Wealthy = 15; // coins: with fewer, a tap says little about the child's taste

    public required Label label { get; init; }
    public required SceneObject lockItem { get; init; }
    public required Picture image { get; init; }
    public required Picture Card { get; init; }
    public required Group priceImage { get; init; }
    public required Picture[] PriceParts { get; init; }
    public required Group likeContainer { get; init; }
    public required SceneObject diamond { get; init; }

    public string DishName { get; private set; } = "";
    public int Price { get; private set; }
    public int Likes { get; private set; }
    public bool IsLocked { get; private set; }
    public bool Afforable { get; private set; }

    /// <summary>Where a finger belongs.</summary>
    public Element GuildPos => image;

    private bool islockClick, // too dear: a tap makes it shake its head
        hasHinted;
    private Running? shaking;

    public void SetData(string dish, int price, int likes)
    {
        (DishName, Price, Likes) = (dish, price, likes);
        image.Image = MenuSprite.Of(dish);
        Card.Image = RecipeItemTemplate.CardOf(dish);
        RecipeItemTemplate.FillLikes(likeContainer.Object, Math.Max(likes, 1));
        diamond.IsOn = RecipeConfig.IsDiamond(dish);
        UpdateData();
        CoinsSpawnManager.Instance.UpdateMenu += UpdateData;
    }

    public void UpdateData()
    {
        bool wasLocked = IsLocked;
        IsLocked = Price >= 1 && !RecipeBook.CheckUnlock(DishName);
        Afforable = !IsLocked || GlobalIns.store.Money >= Price;
        islockClick = !Afforable;
        if (IsLocked != wasLocked) // else its lock may just be springing open
        {
            lockItem.IsOn = priceImage.Object.IsOn = IsLocked;
            likeContainer.Object.IsOn = !IsLocked;
        }
        label.Text = $"{Price}";
        image.Look = Afforable ? "" : Grey;
        foreach (var part in PriceParts)
            part.Look = image.Look;
    }

    /// <summary>A finger lies on it.</summary>
    public void Dip(bool isDown) => image.Object.ScaleTo(isDown ? Dipped : 1, DipTime);

    public void Click()
    {
        if (!IsLocked || Afforable)
        {
            Tweens.Sequence().Then(image.Object.ScaleTo(Chosen, Beat)).Then(image.Object.ScaleTo(1, Beat));
            ULog.Debug(StaticManager.flyId, DishName);
            if (GlobalIns.store.Money >= Wealthy)
                TotalRecord.RecordStatics(Enum.Parse<DishesType>(DishName));
            GNotify.GameInfo.Gam_Click_Item.Send(this);
        }
        else if (islockClick)
            Run(Refuse());
    }

    private Routine Refuse()
    {
        islockClick = false;
        Sounds.Answer(Lines.YouNeedMoreCoins);
        CanvasManager.Instance.txt_Money.Wave();
        yield return ShakeItsHead();
        islockClick = true;
    }

    public Running ShakeItsHead()
    {
        shaking?.Stop();
        return shaking = Run(Shake());

        Routine Shake()
        {
            foreach (var (angle, seconds) in no)
                yield return image.Object.TurnTo(World.Turn(new(0, 0, angle)), seconds);
        }
    }

    public void Unlock()
    {
        if (!IsLocked)
            return;
        IsLocked = lockItem.IsOn = false;
        priceImage.FadeTo(0, FadeTime).With(delay: PriceStays, ended: () => priceImage.Object.IsOn = false);
        likeContainer.Object.IsOn = true;
        likeContainer.Alpha = 0;
        likeContainer.FadeTo(1, FadeTime).With(delay: LikesCome);
        AudioManager.Play(Sfx.LockOpens, AudioPlayMode.Multiple);
    }

    /// <summary>It is the child's own now, and wants to be cooked.</summary>
    public void Rejoice()
    {
        image.Object.Scale = new(1.4f);
        image.Object.ScaleTo(1, 3 * Beat, Ease.OutBack);
        Wave();
    }

    /// <summary>"This one!" Once for each book.</summary>
    public void Hint()
    {
        if (hasHinted)
            return;
        hasHinted = true;
        Wave();
    }

    private void Wave()
    {
        var waving = Tweens.Sequence().Pause(HintDelay);
        foreach (float size in (float[])[Waving, 1, Waving, 1])
            waving.Then(image.Object.ScaleTo(size, Beat));
    }
}
