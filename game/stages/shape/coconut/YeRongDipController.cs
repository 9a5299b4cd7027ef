using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Shape;

/// <summary>The balls are rubbed in the dish until they are white, and put on their plate.</summary>
public sealed class YeRongDipController : Component, IGeneralOperation
{
    private const float DishReach = 3; // from the camera
    private const int Told = 2; // balls; then the child knows where they go
    private const float Usual = 60; // pictures a second, for which the speed is set

    // seconds
    private const float DishIn = 1;
    private const float DishOut = 0.5f;
    private const float Pause = 0.25f;
    private const float FlyBackTime = 0.5f;
    private const float PlateTime = 1;
    private const float LastLook = 1;

    public required SceneObject dish { get; init; }
    public required SceneObject dishTar { get; init; }
    public required SceneObject dishOut { get; init; }
    public required YeRongCompletePlate plate { get; init; }
    public required SceneObject dipPlaneTrans { get; init; }
    public required float dipSpd { get; init; } // for a finger that crosses the window in a picture
    public required Particles dipParticle { get; init; }
    public required YeRongDipScalingTour scalingTour { get; init; }
    public required YeRongDipCreamingTour spinningTour { get; init; }
    public required Particles completeFx { get; init; }
    public required Finale finale { get; init; }
    public SoundSource? creamAud { get; init; }
    public SceneObject[] balls { get; set; } = [];

    public bool IsOperating { get; private set; }
    public bool CanDrag { get; private set; }
    public bool OperationCompleted { get; private set; }
    public bool IsCurrentDoughComplete => currentDragIndex >= 0 && dataList[currentDragIndex].progress >= 1;

    /// <summary>The ball in the child's hand, or the next one to be taken.</summary>
    public SceneObject? Next
    {
        get
        {
            if (!CanDrag || !IsOperating)
                return null;
            if (currentDragIndex >= 0)
                return dataList[currentDragIndex].dough;
            foreach (var data in dataList)
                if (data.progress < 1)
                    return data.dough;
            return null;
        }
    }

    private YeRongDoughDippingData[] dataList = [];
    private int currentDragIndex = -1;
    private Vector3 originPos;
    private Plane plane;
    private Collider dishCollider = null!;
    private Vector2 lastMousePosition; // shares of the window
    private float progressBefore; // of the ball in the hand
    private bool creamVoicePlayed;
    private readonly Advice isWhite = new(Lines.PutItOnThePlate);

    private static Vector2 Finger => Pointer.At / Window.Size;

    protected override void Created()
    {
        var up = dipPlaneTrans.Up;
        plane = new(up, -Vector3.Dot(up, dipPlaneTrans.WorldAt));
        dishCollider = dish.GetBelow<Collider>()!;
    }

    public void StartOperation()
    {
        IsOperating = true;
        dataList = [.. balls.Select(ball => new YeRongDoughDippingData(ball))];
        foreach (var ball in balls)
            BannerComponent.AddBannerComponentVector3(ball, new(55, 50, 0));
        Sounds.Slide();
        dish.MoveTo(dishTar.WorldAt, DishIn)
            .With(ended: () =>
            {
                CanDrag = true;
            });
        scalingTour.SetData(dataList);
        scalingTour.IsOn = true;
        scalingTour.ShowTour();
        creamVoicePlayed = false;
    }

    protected override void Update()
    {
        if (!IsOperating)
            return;
        if (plate.ItemCount >= balls.Length)
        {
            IsOperating = false;
            Run(Complete());
            return;
        }
        if (currentDragIndex < 0)
        {
            if (CanDrag)
                Offer();
            if (Pointer.WentDown)
                Grab();
        }
        else if (Pointer.IsDown)
            Drag();
        else
            Release();
    }

    private void Offer()
    {
        foreach (var data in dataList)
            if (data.CanDrag(data.dough))
                Grip.Offer(data.dough);
    }

    private void Grab()
    {
        if (!CanDrag || !Rays.First(Camera.Ray(Pointer.At), out var hit))
            return;
        currentDragIndex = Array.FindIndex(dataList, data => data.CanDrag(hit.Object));
        if (currentDragIndex < 0)
            return;
        Sounds.Tap();
        var ball = dataList[currentDragIndex];
        ball.draggable = false;
        (originPos, lastMousePosition, progressBefore) = (ball.dough.WorldAt, Finger, ball.progress);
        Place(ball.dough);
        ball.dough.Rise(originPos);
        spinningTour.StartTour(ball);
        scalingTour.IsOn = false;
    }

    private void Place(SceneObject ball)
    {
        var point = FFU.WorldPointFromRay(plane, Camera.Ray(Pointer.At), out bool success);
        if (success)
            ball.WorldAt = dipParticle.Object.WorldAt = point;
    }

    private void Drag()
    {
        var ball = dataList[currentDragIndex];
        Place(ball.dough);
        isWhite.Watch(ball.progress >= 1 && plate.ItemCount < Told);
        if (!FFU.DoRaycastFromMouse(dishCollider, DishReach, 1 << dishCollider.Object.Layer))
            dipParticle.Stop();
        else if (ball.progress < 1)
            Coat(ball);
        else
        {
            if (!plate.IsInPlace)
                plate.MoveToTarget();
            if (!plate.IsShaking)
                plate.Shake();
        }
    }

    /// <summary>The way of the finger counts, not the number of pictures in which it is gone.</summary>
    private void Coat(YeRongDoughDippingData ball)
    {
        var finger = Finger;
        if (ball.doughMat != null)
        {
            float way = Vector2.Distance(finger, lastMousePosition);
            ball.progress = Math.Clamp(ball.progress + dipSpd * way / Usual, 0, 1);
            ball.doughMat.Set(LookValue.Degree, ball.progress);
        }
        lastMousePosition = finger;
        if (!dipParticle.IsEmitting)
            dipParticle.Play();
        if (creamAud.Alive() is { IsPlaying: false } sound)
            sound.Play();
        if (creamVoicePlayed || Engine.Sound.IsSpeaking)
            return; // once he has finished
        Sounds.Say(Lines.RollItInTheCoconut, AudioPlayMode.Multiple);
        creamVoicePlayed = true;
    }

    private void Release()
    {
        scalingTour.IsOn = true;
        dipParticle.Stop();
        var ball = dataList[currentDragIndex];
        if (ball.progress >= 1)
        {
            ball.dough.GetBelow<Collider>()?.Destroy();
            if (!plate.IsInPlace)
                plate.MoveToTarget(); // the finger lifted as soon as the ball was white
            plate.PlaceDough(ball.dough, animation: !plate.IsCollideByMouse);
            if (Array.TrueForAll(dataList, one => one.progress >= 1))
                GKitchen.FoodIsDone();
        }
        else
        {
            ball.dough.MoveTo(originPos, FlyBackTime).With(ended: () => ball.draggable = true);
            if (ball.progress == progressBefore)
                Sounds.GoesHome();
        }
        spinningTour.StopTour();
        if (plate.IsShaking)
            plate.StopShaking();
        currentDragIndex = -1;
    }

    private Routine Complete()
    {
        scalingTour.IsOn = false;
        dish.MoveTo(dishOut.WorldAt, DishOut);
        yield return Wait.Seconds(Pause);
        yield return plate.Object.MoveLocalTo(plate.Object.At * Vector3.UnitY, PlateTime);
        finale.Cheer(completeFx);
        yield return Wait.Seconds(LastLook);
        OperationCompleted = true;
    }
}

/// <summary>How far a ball is.</summary>
public sealed class YeRongDoughDippingData(SceneObject ball)
{
    public SceneObject dough { get; } = ball;
    public Material? doughMat { get; } = ball.GetBelow<Renderer>()?.Material;
    public bool draggable { get; set; } = true;
    public float progress { get; set; } = ball.GetBelow<Renderer>() == null ? 1 : 0;
    public Vector3 originScale { get; } = ball.Scale;

    public bool CanDrag(SceneObject thing) => draggable && progress < 1 && thing == dough;
}
