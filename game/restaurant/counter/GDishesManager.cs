using Kitchen.Blocks.Transition;
using Kitchen.Foundation;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Guests;
using Kitchen.Restaurant.Hud;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Counter;

/// <summary>
/// Begins each visit to the restaurant. A dish that comes back from the kitchen is shown large and flies to the counter;
/// then, or at once if there is none, the guests go on.
/// </summary>
public sealed class GDishesManager : APeriod
{
    public const float DimTime = GrowTime + HoldTime;

    private const float Entrance = 0.02f; // until the dish begins to grow
    private const float ShowTime = 1.8f;
    private const float GrowTime = 1;
    private const float HoldTime = 0.3f;
    private const float FlyTime = 0.3f;
    private const int Growth = 4;

    /// <summary>Where the dish is shown; a camera of its own puts it into the middle of the picture.</summary>
    public static readonly Vector3 Stage = new(-0.17f, 0.218f, 0);
    private static readonly Vector3 lean = new(10, 0, 0),
        above = new(0, 0.02f, 0);

    public required Particles _foodEffect { get; init; } // around the dish
    public required Particles _replaceEffect { get; init; } // on the counter
    public required GCanvasControl _Canvas { get; init; }
    public required Vector3 CameraShift { get; init; } // of the stage's camera against the room's

    /// <summary>A finished dish has the stage.</summary>
    public bool IsDisplayingDishes { get; private set; }

    private static DishesConfigure _Configure => Menu.Today.Shown;

    private string? key; // the dish
    private int flyId; // its place
    private SceneObject? _veg;

    protected override void Created()
    {
        if (!SearchInvoke())
        {
            NpcRule.Instance!.IsPause = false;
            return;
        }
        IsDisplayingDishes = true;
        NpcRule.Instance!.InitialState();
        float delay = ControlUV.Ins?.TimeInTheDark ?? 0;
        LifeTime = ShowTime + delay;
        After(Entrance + delay, () => Begin([]));
        _Canvas.ShowMask();
        CanvasManager.Instance.HoldButtons(true); // until the dish stands on the counter
    }

    /// <summary>Has a dish come back that can be shown?</summary>
    public bool SearchInvoke()
    {
        (key, flyId) = (StaticManager.vegName, StaticManager.flyId);
        if (key == null)
            return false;
        Log.Info($"{key}   ");
        if (
            Array.Find(_Configure.dishes, one => one.dish.ToString() == key) is not { plateTemplate: { } template } dish
        )
        {
            Log.Error($"\"{key}\" isn't on the menu yet: it goes to the counter unseen.");
            return false;
        }
        KAnalysis.Collect("049", key);
        _veg = Templates.Create(template, Object);
        _veg.SetLayer(Layers.Shown, below: true);
        (_veg.WorldAt, _veg.Angles, _veg.Scale) = (Stage, lean, new(dish.scale));
        return true;
    }

    public override void Begin(string[] _)
    {
        Sounds.Say(Lines.TheFoodIsReady);
        AudioManager.Play(Sfx.DishAppears, AudioPlayMode.Multiple);
        Log.Info($"{flyId}");
        Run(Present(_veg!));
    }

    private Routine Present(SceneObject dish)
    {
        _foodEffect.Play();
        yield return dish.ScaleTo(dish.Scale * Growth, GrowTime, Ease.OutBack);
        yield return Wait.Seconds(HoldTime);

        var endPos = GPositionManager.Instance.MoveRelevantPos();
        AudioManager.Play(Sfx.DishFliesOff, AudioPlayMode.Multiple);
        yield return dish.MoveTo(Plate.Leaning(endPos + CameraShift, Plate.CounterSize), FlyTime, Ease.InQuad);

        IsDisplayingDishes = false;
        _Canvas.HideMask();
        AudioManager.Play(Sfx.DishLands, AudioPlayMode.Multiple);
        _replaceEffect.Object.WorldAt = endPos + above;
        _replaceEffect.Play();
    }

    public override void Exit()
    {
        if (key is { } dish)
        {
            key = null;
            StaticManager.ForgetDish(); // first of all: one that can't be put down must not come back for ever
            NewRecipes.Cooked(dish);
            DropFAareaManage.Instance.LoadFoodData(dish, flyId);
            DropFAareaManage.Instance.ShowFoodVeg(dish, flyId);
        }
        if (IsDisplayingDishes)
            _Canvas.HideMask(); // a long frame has cut the show short
        CanvasManager.Instance.HoldButtons(false);
        NpcRule.Instance!.IsPause = false;
        GNotify.GameInfo.Gam_Scene_Replace.Send(SceneType.餐厅);
        Object.Destroy();
    }
}
