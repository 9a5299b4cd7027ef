using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Sound;
using Kitchen.Stages.Wok;

namespace Kitchen.Blocks.Condiments;

/// <summary>
/// A bottle for the wok. The finger carries it until it is over the food, the rest goes by itself: it flies to its place,
/// tips over, pours, stands up again and rises out of the picture.
/// </summary>
public sealed class DragCondiment : DragCondimentBase
{
    // seconds; the third counts from the tilt's beginning
    private const float FlyTime = 0.3f;
    private const float TiltTime = 0.4f;
    private const float PourTime = 1;
    private const float RiseTime = 1;
    private const float RiseHeight = 1;

    public required Particles effect { get; init; }
    public bool isRotaEffect { get; init; } = true; // the stream falls straight down, however the bottle leans
    public float angel { get; init; } = -90; // degrees about z
    public string sfxKey { get; init; } = "";

    private readonly List<Body> contents = [];
    private StirFryDragFoodIndex foodIndex = null!;
    private Vector3 startPosi; // on its tray, which may still come
    private Quaternion startQua;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        foodIndex = Scene.First<StirFryDragFoodIndex>()!;
        Object.AllBelow(contents);
    }

    protected override void DragBegin(SceneObject obj)
    {
        base.DragBegin(obj);
        Hold(true);
        ProgressBar.Instance?.SetSpeed(0);
        SetDragObjLayer(Layers.Carried);
        startPosi = Object.At;
    }

    protected override void OnDraging(Vector3 posi)
    {
        Object.WorldAt = posi;
        if (!FFU.DoRaycastFromMouseAll(foodIndex.foodCollider))
            return;
        isDrag = isCanDrag = false; // nobody takes it from the air
        Run(Over());
    }

    protected override void DragOver()
    {
        SetDragObjLayer(Standing);
        Object.At = startPosi;
    }

    private Routine Over()
    {
        yield return Object.MoveTo(pourPos, FlyTime);
        Pour();
        Hold(false);
        startQua = Object.WorldTurn;
        Run(PourOut());
        yield return Wait.Seconds(PourTime);
        effect.Stop();
        yield return Object.TurnWorldTo(startQua, TiltTime);
        yield return Object.MoveTo(Object.WorldAt + RiseHeight * Vector3.UnitY, RiseTime);
        OperationComplete();
    }

    private Routine PourOut()
    {
        var upright = effect.Object.WorldTurn;
        yield return Object.TurnWorldTo(World.Turn(new(0, 0, angel)) * Object.Turn, TiltTime);
        effect.Play();
        if (sfxKey != "")
            Sounds.Say(sfxKey, AudioPlayMode.Multiple);
        if (isRotaEffect)
            effect.Object.WorldTurn = upright;
        effect.Object.MoveUnder(Object.Parent);
    }

    private void Hold(bool isHeld)
    {
        foreach (var body in contents)
            body.IsHeld = isHeld;
    }
}
