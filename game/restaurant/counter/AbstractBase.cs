using Kitchen.Foundation.Native;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Shared;

namespace Kitchen.Restaurant.Counter;

/// <summary>
/// One of the five places on the counter. What stands there and which of its portions are left is saved at every change,
/// so it is still there tomorrow.
/// </summary>
public abstract class AbstractBase : Component
{
    public const int Served = -1;

    private const float Leaves = 0.1f; // seconds until a portion that was sold before is gone; it isn't seen meanwhile

    public required int _id { get; init; }

    /// <summary>The dish that stands here and its portions: each is its own number, or <see cref="Served"/>.</summary>
    protected Dictionary<string, List<int>> _list { get; } = [];

    /// <summary>The group of the menu whose dishes stand here.</summary>
    public abstract int MenuGroup { get; }

    protected abstract int Portions { get; }

    private string KeyOf(string dish) => $"{_id}{dish}";

    private string KeyOf(string dish, int portion) => $"{_id}{dish}{portion}";

    protected override void FirstFrame() => OnLoadBaseData();

    protected override void Destroyed()
    {
        OnSaveBaseData();
        GlobalIns.matchList.Clear();
    }

    public virtual void OnLoadBaseData()
    {
        foreach (string dish in KeyConfigureManager.Instance.GetTypeName(MenuGroup))
        {
            if (!Saved.Has(KeyOf(dish)))
                continue;
            var portions = Enumerable
                .Range(0, Portions)
                .Select(i => Saved.Whole(KeyOf(dish, i), Served) == i ? i : Served)
                .ToList();
            if (portions.TrueForAll(left => left == Served))
            {
                Forget(dish);
                continue;
            }
            _list[dish] = portions;
            SpawnObject(dish, portions);
            return;
        }
    }

    /// <summary>For an area with something of its own to save; dishes and portions are saved at each change.</summary>
    public virtual void OnSaveBaseData() { }

    /// <summary>The new dish is written down; it takes the place of the old one.</summary>
    public virtual void Insert(string dish)
    {
        foreach (string old in _list.Keys)
        {
            Forget(old);
            GlobalIns.matchList.RemoveName(old);
        }
        _list.Clear();
        Saved.Set(KeyOf(dish), 0);
        for (int i = 0; i < Portions; i++)
            Saved.Set(KeyOf(dish, i), i);
    }

    /// <summary>Now it is seen.</summary>
    public virtual void SpawnRecipeVeg(string dish)
    {
        if (Object.Children is [var old, ..])
            old.DestroyNow();
        var portions = _list[dish] = [.. Enumerable.Range(0, Portions)];
        SpawnObject(dish, portions);
    }

    public virtual void SpawnObject(string dish, List<int> portions)
    {
        if (KeyConfigureManager.Instance.Search(dish) is not { } template)
            return;
        var plate = Templates.Create(template, Object);
        BannerComponent.AddCaiPinComponet(dish, plate);
        GlobalIns.matchList.AddFoodName(dish);
        for (int i = 0; i < Math.Min(plate.Children.Count, portions.Count); i++)
            if (portions[i] != i)
            {
                plate.Children[i].Scale = Vector3.Zero;
                plate.Children[i].Destroy(after: Leaves);
            }
        var food = plate.Get<FoodList>()!;
        food.foodList = portions;
        food.SetId(_id);
    }

    /// <summary>A portion was served.</summary>
    public virtual void PopList(string dish, List<int> portions)
    {
        if (portions.TrueForAll(left => left == Served))
        {
            Forget(dish);
            _list.Clear();
            Log.Info("deletetrue");
            return;
        }
        _list[dish] = portions;
        for (int i = 0; i < Portions; i++)
            Saved.Set(KeyOf(dish, i), portions[i]);
    }

    private void Forget(string dish)
    {
        Saved.Remove(KeyOf(dish));
        for (int i = 0; i < Portions; i++)
            Saved.Remove(KeyOf(dish, i));
    }
}

/// <summary>For something sweet.</summary>
public sealed class CVegArea : AbstractBase
{
    public override int MenuGroup => FoodConfigure.Sweet;
    protected override int Portions => 1;
}

/// <summary>For a Chinese dish, enough for three.</summary>
public sealed class CFVegArea : AbstractBase
{
    public override int MenuGroup => FoodConfigure.Chinese;
    protected override int Portions => 3;
}

/// <summary>For a dish from far away.</summary>
public sealed class FVegArea : AbstractBase
{
    public override int MenuGroup => FoodConfigure.Foreign;
    protected override int Portions => 1;
}
