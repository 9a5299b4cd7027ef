using Kitchen.Blocks.Hints;
using Kitchen.Foundation;
using Kitchen.Foundation.Interface;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Hud;
using Kitchen.Restaurant.Lesson;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Book;

/// <summary>
/// The recipe book flies in over the room, opens and shows two pages at a time. Each page is drawn into a picture of its
/// own; turning a leaf only hands the pictures on.
/// </summary>
public sealed partial class RecipeBook : WinBase, IPressed, IDragged, IReleased, IClicked
{
    private const int Spread = 2; // pages that lie open
    public const float Y_OFFSET = 6; // between the pages, so that none is in another one's picture

    // seconds
    private const float GrowTime = 0.5f;
    private const float Breath = 0.15f;
    private const float OpenTime = 0.5f;
    private const float FadeTime = 0.5f;
    private const float CloseDelay = 0.8f;
    private const float ShutTime = 0.5f;
    private const float AwayTime = 0.8f;
    private const float VanishTime = 0.3f;

    // it has understood that it shall close: size, seconds
    private const float Dipped = 0.95f;
    private const float DipTime = 0.12f;
    private const float RiseTime = 0.4f;

    // its animator's
    private const string Opens = "open";
    private const string Turns = "turn";
    private const string OpenSpeed = "open_flag";
    private const string TurnSpeed = "turn_flag";

    public required Renderer[] pageRenderers { get; init; } // left, the leaf's front and back, right
    public required Func<SceneObject> pageTemplate { get; init; }
    public required SceneObject pageContainer { get; init; }
    public required Image defaultTexture { get; init; } // of a side without a page
    public required Group uiCanvas { get; init; } // its buttons
    public required BookManage _btnManager { get; init; }
    public required SceneObject collidersParent { get; init; }
    public required SceneObject[] colliders { get; init; } // 0 to 3 left, 4 to 7 right
    public required Particles unlockFx { get; init; }
    public required Vector3[] flyPositions { get; init; } // 1: from where it comes, 2: where it lies open
    public required Vector3 endPos { get; init; } // at its button, where it vanishes, in a window of 16:9

    public event EventHandler? Opened,
        Closed;

    private readonly List<RecipePage> pages = [];
    private Animator anim = null!;
    private int firstPage; // of the four that the sides show
    private bool isTurning,
        isOpenOrClosing;

    // a page is a spread here: two sides
    public int PageCount => pages.Count / Spread;
    public int PageIndex { get; private set; }

    public bool CanTurn => !isTurning && IsReady;

    /// <summary>It lies open and answers.</summary>
    public bool IsReady => IsOpen && !isOpenOrClosing && Interactable;

    /// <summary>Once a dish is on its way to the kitchen the book stays as it is.</summary>
    public bool Interactable { get; set; }

    public RecipePage? GetPage(int index) => index >= 0 && index < pages.Count ? pages[index] : null;

    public static RecipeConfig Config => Menu.Today.Recipes;

    /// <summary>It stands farther aside in a wider window.</summary>
    private Vector3 Button => endPos with { X = endPos.X * MathF.Max(ScreenAdapt.Ratio * 9 / 16, 1) };

    protected override void Created()
    {
        anim = Object.Get<Animator>()!;
        uiCanvas.Object.IsOn = false;
        Object.Scale = Vector3.Zero;
    }

    public void Init()
    {
        if (pages.Count > 0)
            return;
        foreach (var content in Config.Offered())
        {
            var page = Templates.Create(pageTemplate, pageContainer);
            page.At = new(0, -Y_OFFSET * pages.Count, 0);
            pages.Add(page.Get<RecipePage>()!);
            pages[^1].SetData(content);
        }
    }

    // ---- in

    public override void Open() => Open(0);

    public void Open(string dish) => Open(Find(dish)?.Page ?? 0);

    public void Open(int page)
    {
        Interactable = true;
        AudioManager.Play(Sfx.BookFlies);
        CanvasManager.Instance.ShowMask(true);
        if (isOpenOrClosing || IsOpen)
            return;
        int spread = page / Spread;
        PageIndex = spread >= 0 && spread < PageCount ? spread : 0;
        ShowPages(0);
        DrawPages(Spread);
        ShowButton();
        isTurning = false;
        base.Open();
        Run(FlyIn());
    }

    private Routine FlyIn()
    {
        isOpenOrClosing = true;
        anim.Set(OpenSpeed, 0f);
        anim.Play(Opens);
        Object.At = flyPositions[1];
        yield return Object.ScaleTo(1, GrowTime, Ease.OutBack);
        yield return Wait.Seconds(Breath);

        Object.MoveLocalTo(flyPositions[2], OpenTime);
        anim.Set(OpenSpeed, 1f);
        anim.Play(Opens);
        AudioManager.Play(Sfx.BookUnfolds, AudioPlayMode.Multiple);
        yield return Wait.Seconds(OpenTime);

        collidersParent.IsOn = true;
        (uiCanvas.Alpha, uiCanvas.TakesFingers) = (0, true);
        uiCanvas.Object.IsOn = true;
        uiCanvas.FadeTo(1, FadeTime);
        AudioManager.Play(Sfx.PagesAreReady, AudioPlayMode.Multiple, delay: FadeTime);
        (isOpenOrClosing, openSince) = (false, Time.Now);
        Opened?.Invoke(this, EventArgs.Empty);
    }

    // ---- out

    public override void Close()
    {
        Sounds.Tap();
        if (IsReady)
            Run(FlyOut());
    }

    private Routine FlyOut()
    {
        isOpenOrClosing = true;
        collidersParent.IsOn = uiCanvas.TakesFingers = false;
        UMaskControl.Instance.HideMask();
        _btnManager.PlayAnimator(BTN.close);
        Tweens.Sequence().Then(Object.ScaleTo(Dipped, DipTime)).Then(Object.ScaleTo(1, RiseTime, Ease.OutBack));
        yield return Wait.Seconds(CloseDelay);

        anim.Set(OpenSpeed, -1f);
        anim.Play(Opens, at: 1);
        CanvasManager.Instance.ShowMask(false);
        uiCanvas.FadeTo(0, FadeTime);
        yield return Wait.Seconds(ShutTime);

        yield return Object.MoveLocalTo(flyPositions[1], AwayTime);
        AudioManager.Play(Sfx.BookFlies, AudioPlayMode.Multiple);
        Object.ScaleTo(0, VanishTime);
        yield return Object.MoveLocalTo(Button, VanishTime);

        CanvasManager.Instance.ShowButtons(true);
        uiCanvas.Object.IsOn = isOpenOrClosing = false;
        Closed?.Invoke(this, EventArgs.Empty);
        base.Close();
        GNotify.GameInfo.Gam_Close_Book.Send();
        GNotify.GameInfo.Gam_Menu_Block.Send(false);
        GNotify.GameInfo.Gam_Scene_Replace.Send(SceneType.餐厅);
    }

    // ---- leaves

    /// <summary>Forwards above 0, backwards below.</summary>
    public void Turn(int direction)
    {
        int step = Math.Sign(direction);
        if (step == 0 || PageIndex + step < 0 || PageIndex + step >= PageCount || !CanTurn)
            return;
        UMaskControl.Instance.HideMask();
        HelpingHand.TurnedALeaf();
        AudioManager.Play(Sfx.LeafTurns, AudioPlayMode.Multiple);
        anim.Set(TurnSpeed, (float)step);
        anim.Play(Turns, at: step > 0 ? 0 : 1);
        if (step < 0)
            ShowPages(1); // the leaf comes back with what is seen now
        DrawPages(2 * Spread);
        PageIndex += step;
        ShowButton();
        isTurning = true;
    }

    protected override void Update()
    {
        if (Pointer.WentDown && !IsReady)
            NoteTap();
        if (!isTurning || anim.State() is not (Turns, var time) || time is >= 0 and <= 1)
            return;
        if (time > 1)
            ShowPages(0);
        DrawPages(Spread);
        anim.Set(TurnSpeed, 0f);
        anim.Play(Turns);
        isTurning = false;
    }

    public void ShowButton() => _btnManager.SetButtonVisibility(PageIndex, PageCount);

    /// <summary>On the four sides that can be seen: those of this spread and the next, or from one spread `back`.</summary>
    private void ShowPages(int back)
    {
        firstPage = (PageIndex - back) * Spread;
        for (int side = 0; side < pageRenderers.Length; side++)
            SetPage(GetPage(firstPage + side), side);
    }

    private void SetPage(RecipePage? page, int side)
    {
        page?.SetIndex(side);
        pageRenderers[side].Material.Image = page?.RealTimeTexture ?? defaultTexture;
    }

    /// <summary>Only those that are seen.</summary>
    private void DrawPages(int count)
    {
        for (int i = 0; i < pages.Count; i++)
            pages[i].cam.IsOn = i >= firstPage && i < firstPage + count;
    }

    // ---- recipes

    /// <summary>The dish that somebody waits for waves.</summary>
    public void Hint(string dish) => GetItem(dish)?.Hint();

    /// <summary>None if the book doesn't have it.</summary>
    public RecipeItem? GetItem(string? dish) => Find(dish) is var (page, item) ? GetPage(page)?.GetItem(item) : null;

    /// <summary>Does the book lie open at the dish?</summary>
    public bool Shows(string dish) => !isTurning && Find(dish)?.Page / Spread == PageIndex;

    /// <summary>The button that leads from this page to the dish.</summary>
    public Picture ArrowTo(string dish) =>
        Find(dish)?.Page / Spread < PageIndex ? _btnManager._leftButton : _btnManager._rightButton;

    /// <summary>The button that closes it.</summary>
    public SceneObject WayOut => _btnManager._closeButton;

    /// <summary>Where a dish lies on its page, in the world.</summary>
    public Vector3 GetGuildPos(string? dish)
    {
        var (page, item) = Find(dish) ?? (0, 0);
        int first = page % Spread * RecipePage.Places;
        return GetPage(page) is { } built && built.GetItem(item) != null
            ? built.MiddleOf(item, place => colliders[first + place].WorldAt)
            : colliders[first + item].WorldAt;
    }

    public void UpdateItems()
    {
        foreach (var page in pages)
            page.UpdateItems();
    }

    private static (int Page, int Item)? Find(string? dish)
    {
        var pages = Config.pages;
        for (int page = 0; page < pages.Length; page++)
        for (int item = 0; item < pages[page].items.Length; item++)
            if (pages[page].items[item].dishName == dish)
                return (page, item);
        return null;
    }
}
