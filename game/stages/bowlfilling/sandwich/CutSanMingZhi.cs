using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.BowlFilling;

/// <summary>
/// The knife over a finished sandwich: one swipe to the right cuts all its layers, and two halves part a little. It hangs
/// below the lowest layer, which carries the others; places count from what that layer's parent hangs below.
/// </summary>
public sealed class CutSanMingZhi : Component
{
    // on the lowest layer
    public const string UpperSlice = "tusipian";
    public const string Controls = "Canvas"; // the line and the knife
    public const string Carrying = "DragUI"; // of the cut sandwich
    public const string Served = "sanmingzhi";

    // beside it
    public const string Plate = "tusipian2(Clone)"; // takes the halves
    public const string Dressing = "ShaLa(Clone)"; // what was squeezed out stays, until the cut

    private const string Lettuce = "Kitchen/BowlFillingStage/sanmingzhi/cai";
    private const int MostLayers = 9;
    private const float Gap = 0.007f; // of each half to the middle

    private static readonly Vector3 middle = new(-0.384f, 0.524f, 2.346f);
    private static readonly Vector3 clearOfBanner = new(150, 90, 0);
    private static readonly string[] uncut = ["VXNO@1CC_bokai_dj_yezi", "VXNO@1CC_bokai_dj_yezi (1)"];
    private static readonly Pose leftLeaf = new(new(-0.396f, 0.46347f, 2.457f), World.Turn(new(5, -7, 111)), new(0.6f));
    private static readonly Pose rightLeaf = new(
        new(-0.399f, 0.46347f, 2.352f),
        World.Turn(new(5, 186.643f, 111)),
        new(0.574f)
    );

    // the knife's way
    public required SceneObject ingredientTipTransform { get; init; }
    public required SceneObject ingredientEndTransform { get; init; }

    public bool isCut { get; private set; }
    public SceneObject sanmingzhi { get; private set; } = null!; // both halves, once it is cut

    private SceneObject left = null!,
        right = null!;
    private Plane splitPlane;

    private SceneObject Bottom => Object.Parent!;
    private SceneObject Board => Bottom.Parent!;
    private SceneObject Origin => Board.Parent!;

    public void OnSliderInputReceived(SlideInputReceiver finger)
    {
        if (isCut || finger.lastDragDistance.X <= 0)
            return;
        Log.Info($"transform={Object}");
        CreateParent();
        isCut = true;
        Log.Info("向下滑动");
        var way = ingredientTipTransform.WorldAt - ingredientEndTransform.WorldAt;
        var normal = Vector3.Normalize(Vector3.Cross(way, -Vector3.UnitY));
        splitPlane = new(normal, -Vector3.Dot(normal, ingredientTipTransform.WorldAt));
        AudioManager.Play(Sfx.KnifeCuts, AudioPlayMode.Multiple);
        SplitBottom();
        SplitOther();
        HideWhole();
        Garnish(left, leftLeaf);
        Garnish(right, rightLeaf);
        left.WorldAt = Origin.ToWorld(new(0, 0, -Gap));
        right.WorldAt = Origin.ToWorld(new(0, 0, Gap));
        Board.Find(Plate)?.Get<QPVMTweenRotation>()?.Play();
        AudioManager.Play(Sfx.Rattles, AudioPlayMode.Multiple, loop: true);
        BannerComponent.RemoveTransformAllBannerLimiT(sanmingzhi);
        BannerComponent.AddBannerComponentVector3(sanmingzhi, clearOfBanner);
    }

    public void OnPointUpInputReceived()
    {
        if (!isCut)
            return;
        Object.IsOn = false;
        Bottom.Find(Carrying)?.IsOn = true;
    }

    public void CreateParent()
    {
        Object.IsOn = false;
        sanmingzhi = Origin.Add("sanmingzhi", middle);
        left = Half("left");
        right = Half("right");

        SceneObject Half(string name)
        {
            var half = sanmingzhi.Add(name);
            half.Place = Origin.Place;
            return half;
        }
    }

    /// <summary>Its halves carry copies of all that lies on it: those go.</summary>
    public void SplitBottom()
    {
        foreach (var layer in Bottom.Children)
            layer.IsOn = false;
        if (Bottom.Get<MeshCutter>()?.IngredientSplit([splitPlane]) is not { } pieces)
        {
            Log.Info("list is null");
            return;
        }
        for (int i = 0; i < pieces.Length; i++)
        {
            while (pieces[i].Children is [var copy, ..])
                copy.DestroyNow();
            pieces[i].Name = $"C{i + 1}";
            pieces[i].MoveUnder(i == 0 ? left : right);
        }
    }

    public void SplitOther()
    {
        foreach (var layer in Bottom.Children)
        {
            if (layer.Name is Carrying or Served)
                continue;
            layer.IsOn = layer != Object;
            if (layer.Name == UpperSlice)
                layer.Get<TuSiPianDragging>()?.StartWaiting();
        }
        int lowest = Math.Max(Bottom.Children.Count - MostLayers, 0);
        for (int i = Bottom.Children.Count - 1; i >= lowest; i--)
            Split(Bottom.Children[i]);
    }

    private void Split(SceneObject layer)
    {
        Log.Info($"ingredient={layer}");
        if (layer.Get<MeshCutter>() is not { } cutter)
            return;
        if (cutter.IngredientSplit([splitPlane]) is not { } pieces)
        {
            Log.Info("list is null");
            return;
        }
        for (int i = 0; i < pieces.Length; i++)
        {
            bool isLeft = pieces.Length == 1 ? layer.Tag != MeshCutter.FoodTag : i == 0;
            pieces[i].Name = $"C{i + 1}";
            pieces[i].MoveUnder(isLeft ? left : right);
        }
    }

    /// <summary>Sauce and leaves aren't cut: others take their place.</summary>
    private void HideWhole()
    {
        foreach (var thing in Board.Children)
            if (thing.Name == Dressing)
                thing.IsOn = false;
        foreach (string leaf in uncut)
            Bottom.Find(leaf)?.IsOn = false;
    }

    private void Garnish(SceneObject half, Pose place)
    {
        if (Templates.Create(Lettuce, half) is { } leaf)
            leaf.Pose = place; // the half still stands at the origin
    }
}
