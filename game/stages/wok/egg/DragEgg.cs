using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Food;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Wok;

/// <summary>An egg sheet that comes apart by itself while it is led about the pan: "element0-0", ... is the whole one, "element3-0", ... what is left.</summary>
public sealed class DragEgg : BaseDrag, IstirFryInterface
{
    private const int Stages = 4;
    private const float StageTime = 2;
    private const float AppearTime = 2;
    private const float Slowness = 0.1f; // seconds until it has come to the hand
    private const float Reach = 0.2f; // from the sheet's middle to a strip's end

    // kept free of the edges
    private const float MoreBeside = 0.03f;
    private const float MoreAbove = 0.02f;
    private static readonly float[] oil = [0.9f, 0.7f, 0.5f]; // what is left of it after each stage

    public float dis { get; init; } = 0.1f;
    public SceneObject? guide { get; init; } // shows how, until it is done
    public List<EggData> list { get; } = [];
    public float dragTime { get; private set; }
    public int scaleIndex { get; private set; }

    private InvisibleBounds bounds = null!;
    private StirFryEggControl? control; // else it stands by itself and uses what is in the pan
    private Action? complete;
    private Vector3 middle; // of the pan

    protected override void FirstFrame()
    {
        base.FirstFrame();
        control = Object.GetAbove<StirFryEggControl>();
    }

    public void StartSteps(Action OnComplete)
    {
        complete = OnComplete;
        middle = Object.WorldAt;
        bounds = Scene.First<InvisibleBounds>()!;
        for (int stage = 0; stage < Stages; stage++)
            Init(stage);
        Set(0);
        var look = list[0].obj[0].Get<Renderer>()!.Material;
        look.Set(LookValue.Alpha, 0f);
        look.ValueTo(LookValue.Alpha, 1, AppearTime);
        Pointer.BeginAnew(); // some stir already
    }

    public void Init(int stage)
    {
        var data = new EggData();
        for (int n = 0; Object.Find($"element{stage}-{n}") is { } part; n++)
            data.obj.Add(part);
        list.Add(data);
    }

    public void Set(int stage)
    {
        for (int i = 0; i < Stages; i++)
            foreach (var part in list[i].obj)
                part.IsOn = i == stage;
    }

    protected override void DragBegin(SceneObject obj) => Sounds.Take();

    protected override void OnDraging(Vector3 posi)
    {
        dragTime += Time.Delta;
        var place = bounds.Clamp(BelowHand(posi), dis + MoreBeside, dis + MoreAbove, dis);
        Object.WorldAt = Vector3.Lerp(Object.WorldAt, place, Math.Min(Time.Delta / Slowness, 1));
        SetScale();
    }

    /// <summary>In a pan it comes wherever the hand is. Led from where that took hold of it, it would end up at the wall.</summary>
    private Vector3 BelowHand(Vector3 posi) =>
        meshCollider.Alive() is { } pan && Camera.Ray(Pointer.At).Meet(new(Vector3.UnitY, -pan.WorldAt.Y)) is { } hand
            ? middle + hand - pan.WorldAt
            : AtOwnHeight(posi);

    public void SetScale()
    {
        while (scaleIndex < Stages - 1 && dragTime > (scaleIndex + 1) * StageTime)
        {
            (control.Alive()?.oilColor ?? Scene.First<OilColor>())?.SetAlpha(oil[scaleIndex]);
            Set(++scaleIndex);
            AudioManager.Play(Sfx.EggTears, AudioPlayMode.Multiple);
            if (scaleIndex == Stages - 1)
                Finish();
        }
    }

    private void Finish()
    {
        complete?.Invoke();
        Log.Info("鸡蛋完成");
        var pan = control.Alive()?.foodParent ?? Scene.First<StirFryDragFoodIndex>()!.foodParent;
        var way = Object.WorldAt - middle;
        float higher = PanShape.Seen(Reach + way.Length() / 2) - PanShape.Seen(Reach);
        foreach (var part in list[^1].obj)
        {
            var home = part.WorldAt - way; // where the sheet was led to, near the wall, it would stick in that
            part.DropInto(pan);
            part.WorldAt = home;
            part.FlyFrom(home + way / 2 + higher * Vector3.UnitY); // from where the crumpled sheet was seen, over the wall
        }
        isCanDrag = false;
        guide.Alive()?.Destroy();
    }
}

/// <summary>What is seen of the egg at one stage.</summary>
public sealed class EggData
{
    public List<SceneObject> obj { get; } = [];
}
