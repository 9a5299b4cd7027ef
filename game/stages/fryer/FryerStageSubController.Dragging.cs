using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Fryer;

/// <summary>From the plate into the basket, piece by piece.</summary>
public sealed partial class FryerStageSubController
{
    private const string currentIngredientComponenName = "CURRENTINGREDIENTCOMPONENT"; // only such pieces can be taken
    private const float Fall = 0.2f;
    private const float ShakeLength = 0.05f; // of the window's shorter side; the hand's way is longer in any window
    private const float RibSize = 0.33f;
    private const float FingerRoom = 0.06f; // around a piece: ribs are thin, and small hands needn't aim

    // seconds
    private const float Admire = 1;
    private const float LeaveTime = 0.5f;
    private const float CloserTime = 0.5f;

    private readonly List<Hit> hits = [];
    private Vector3[] ingredientPartLocalPosition = [];
    private SceneObject? currentIngredientPlate,
        currentIngredient;
    private readonly InHand hand = new();

    public bool isDraggingIngredient => hand.IsHeld;
    public float ingredientToCameraDistance => hand.Distance;
    public Vector3 ingredientOriginalPosition => hand.Origin;

    /// <summary>The pieces that still lie on the plate.</summary>
    public SceneObject? currentIngredientPlateParent { get; private set; }

    private Routine DragIngredientStep()
    {
        string path = $"{resourcesDirPath}/{Step.Text("prefab")}";
        currentIngredientPlate = Templates.Create(path, ingredientParent);
        if (currentIngredientPlate == null)
        {
            Log.Error($"\"{path}\" is missing.");
            yield break;
        }
        currentIngredientPlate.At = default;
        currentIngredientPlateParent = currentIngredientPlate[SlidingTray.Food];
        foreach (var piece in currentIngredientPlateParent.Children)
        {
            piece.Name = currentIngredientComponenName;
            piece.Add(
                new BallCollider
                {
                    Middle = piece.ToLocal(piece.GetBelow<Renderer>()!.Bounds.Middle),
                    Radius = FingerRoom / piece.WorldScale.X,
                    IsZone = true,
                }
            );
            BannerComponent.AddBannerComponent(Step, piece);
        }
        ingredientPartLocalPosition =
        [
            .. Step.Numbered("Part").Take(Step.Whole("partCount")).Select(part => part.Vector("pos")),
        ];

        ingredientParent.SlideIn();
        yield return Wait.Seconds(ComeTime);
        uiController!.SwitchUICollection("DragIngredientStep");
        while (currentIngredientPlateParent.Children is { Count: > 0 } waiting)
        {
            for (int i = 0; i < waiting.Count; i++)
                Grip.Offer(waiting[i]);
            yield return null;
        }
        yield return Wait.Seconds(Admire);
        ingredientParent.SlideOut();
        yield return Wait.Seconds(LeaveTime);
        mainCameraController!.TweenToZoomInCamera(CloserTime, 0);
        uiController.SwitchAllUICollection(false);
    }

    public void OnDragIngredientPointerDown(float x, float y)
    {
        if (isDraggingIngredient || FindPiece(new(x, y)) is not { } piece)
            return;
        currentIngredient = piece;
        currentIngredient.Get<Body>()!.IsHeld = true;
        Sounds.Take();
        hand.Take(piece, new Vector2(x, y), InHand.Nearer * hand.DistanceTo(currentIngredientPlate!));
    }

    /// <summary>The piece below the finger, else the nearest one beside it.</summary>
    private SceneObject? FindPiece(Vector2 finger)
    {
        Rays.All(Camera.Ray(finger), hits);
        SceneObject? near = null;
        float least = float.PositiveInfinity;
        foreach (var hit in hits)
        {
            if (hit.Object.Name != currentIngredientComponenName)
                break; // it lies over the others
            if (!hit.Collider.IsZone)
                return hit.Object;
            float far = Vector2.Distance(Camera.ToScreen(hit.Object.WorldAt).AsVector2(), finger);
            if (far < least)
                (near, least) = (hit.Object, far);
        }
        return near;
    }

    public void OnDragIngredientSlide(float x, float y) => hand.Follow(new Vector2(x, y));

    public void OnDragIngredientPointerUp(float x, float y)
    {
        if (hand.LetGo(new Vector2(x, y), fryerBasketCollider))
            DropIntoBasket(currentIngredient!);
    }

    private void DropIntoBasket(SceneObject piece)
    {
        var from = piece.WorldAt;
        piece.MoveUnder(fryerBasketIngredientParent);
        int place = fryerBasketIngredientParent.Children.Count - 1;
        if (ingredientPartLocalPosition is { Length: > 0 } places)
            piece.At = places[place % places.Length] + new Vector3(0, Fall, 0);
        piece.FlyFrom(from);
        piece.Get<Body>()!.IsHeld = false;
        piece.Name += "_Dragged";
        if (currentDishName == nameof(DishesType.TangCuPaiGu))
            piece.Scale = new(RibSize);
        AudioManager.Play(Sfx.DropsIntoBasket, AudioPlayMode.Multiple);
    }

    // ---- the basket is shaken while it fries

    private Vector2 shakenFrom;

    public void OnShakeBasketPointerDown(SlideInputReceiver receiver)
    {
        shakenFrom = receiver.pointerDownPosition;
        Refusal.On(fryerBasket).BeginAnywhere();
    }

    /// <summary>Who shakes it to and fro needn't lift the finger.</summary>
    public void OnShakeBasketSlide(SlideInputReceiver receiver) => Shake(receiver.currentPointerPosition);

    public void OnShakeBasketPointerUp(SlideInputReceiver receiver) => Shake(receiver.pointerUpPosition);

    private void Shake(Vector2 finger)
    {
        if (Vector2.Distance(finger, shakenFrom) < ShakeLength * Math.Min(Window.Size.X, Window.Size.Y))
            return;
        shakenFrom = finger;
        Refusal.On(fryerBasket).Succeeded();
        if (fryerBasket.Get<Animator>()!.State().Name != FryerTemplate.Shaking)
            ShakeFryerBasketStep();
    }

    public void ShakeFryerBasketStep()
    {
        fryerBasket.Get<Animator>()!.Trigger("YouZha");
        AudioManager.Play(Sfx.BasketIsShaken, AudioPlayMode.Multiple);
    }
}
