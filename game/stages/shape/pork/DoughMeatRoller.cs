using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Helpers;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>Lays meat and cucumber on the mat. A swipe to the left that begins there rolls them up.</summary>
public sealed class DoughMeatRoller : Component
{
    public const int STEP_SPAWN_MEAT = 0;
    public const int STEP_SPAWN_CUCUMBERS = 1;
    public const int STEP_SPAWN_BEGIN_ROLL = 2;

    public const string MeatTemplate = "Kitchen/DoughStage/v2/suannibairou/roupian";
    public const string CucumberTemplate = "Kitchen/DoughStage/v2/suannibairou/huanggua";
    private const float Shortest = 0.1f; // of the window's width
    private const float LandTime = 0.2f; // seconds
    private const float GrowTime = 0.5f;
    private const float Large = 1.3f; // once it has the mat for itself

    // share that is rolled up while a finger pulls
    private const float MostPulled = 0.4f;
    private const float PulledByAll = 0.9f; // by a pull over the whole window, if there were no end
    private const float Follows = 1.6f; // at most, each second

    public required TourObj tour { get; init; }
    public required SceneObject circle { get; init; } // shows where things go

    public SceneObject? CurrentRoll => meat;
    public bool RollComplete { get; set; }
    public bool IsWaiting => isRollingBegan;
    public Pose From { get; set; } // where the piece was let go

    private int currentStep;
    private DoughSuanNiBaiRou controller = null!;
    private SceneObject? meat;
    private bool isRollingBegan,
        isMouseDown;
    private Vector2 mousePosition;
    private float pulled;

    public void Init(DoughSuanNiBaiRou controller) => this.controller = controller;

    public void SetCircleVisible(bool state) => circle.IsOn = state;

    /// <summary>Only the next step counts.</summary>
    public void Step(int number)
    {
        if (number != currentStep)
            return;
        currentStep++;
        if (number == STEP_SPAWN_MEAT)
            SpawnMeat();
        else if (number == STEP_SPAWN_CUCUMBERS)
            Land(Templates.Create(CucumberTemplate, meat));
        else
            BeginRoll();
    }

    private void SpawnMeat()
    {
        Log.Fixed("生成饭团");
        meat = Templates.Create(MeatTemplate, controller.dropArea.Object);
        if (meat == null)
            return;
        BannerComponent.AddBannerComponentVector3(meat, new(200, 90, 0));
        Land(meat);
    }

    private void Land(SceneObject? food)
    {
        if (food == null)
            return;
        var place = food.Pose;
        (food.WorldAt, food.WorldTurn) = (From.At, From.Turn);
        food.MoveLocalTo(place.At, LandTime);
        food.TurnTo(place.Turn, LandTime);
    }

    /// <summary>While the plates leave.</summary>
    public void Enlarge()
    {
        if (meat != null)
            meat.MoveTo(meat.Pose with { At = meat.At * Large, Scale = new(Large) }, GrowTime, Ease.InOutSine);
    }

    public void BeginRoll()
    {
        (RollComplete, isRollingBegan) = (false, true);
        Pointer.BeginAnew(); // some roll already
        tour.StartTour();
    }

    protected override void Update()
    {
        if (!isRollingBegan)
            return;
        if (Pointer.WentDown && FFU.DoRaycastFromMouse(controller.dropArea))
        {
            (isMouseDown, mousePosition) = (true, Pointer.At);
            var refusal = Refusal.On(meat!);
            refusal.Towards = -Vector2.UnitX;
            refusal.Begin();
            tour.Suppress();
        }
        else if (Pointer.WentUp && isMouseDown)
        {
            isMouseDown = false;
            if ((Pointer.At.X - mousePosition.X) / Window.Size.X < -Shortest)
                RollUp();
        }
        if (isRollingBegan)
            Follow();
    }

    /// <summary>The slice's end curls up under the finger, and lies down again when that lets go too early.</summary>
    private void Follow()
    {
        float way = isMouseDown ? (mousePosition.X - Pointer.At.X) / Window.Size.X * PulledByAll : 0,
            wanted = Math.Clamp(way, 0, MostPulled);
        if (wanted == pulled)
            return;
        float step = Follows * Time.Delta;
        pulled += Math.Clamp(wanted - pulled, -step, step);
        foreach (var part in meat!.AllBelow<RollsBySwipe>())
            part.Pull(pulled);
    }

    private void RollUp()
    {
        tour.StopTour();
        Refusal.On(meat!).Succeeded();
        AudioManager.Play(Sfx.RollsUp, AudioPlayMode.Multiple);
        meat!.AllBelow<Animator>().SetTrigger("roll");
        (RollComplete, isRollingBegan, currentStep, pulled) = (true, false, STEP_SPAWN_MEAT, 0);
    }
}
