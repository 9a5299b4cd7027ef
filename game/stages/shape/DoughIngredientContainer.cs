using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>A plate, a bowl, a bottle that slides in from outside the picture, and out again.</summary>
public class DoughIngredientContainer : Component
{
    private const float SlideTime = 0.5f; // seconds
    private const float Rocks = 5; // degrees
    private const float HalfWidth = 0.11f; // it rocks on its edges, or they would dip into the mat

    public required Vector3 startOffset { get; init; } // from its place to where it waits, in the world
    public string? soundKey { get; init; } // a line, spoken as it comes

    public bool IsOut { get; set; }
    public bool MovementCompleted { get; set; }

    private Vector3 origin;
    private float height;
    private Tween? shakeTween;

    protected override void Created()
    {
        (origin, height) = (Object.WorldAt, Object.At.Y);
        Object.WorldAt = origin + startOffset;
        IsOut = true;
        KeepClear();
    }

    /// <summary>Keeps the food clear of a banner above the picture.</summary>
    private void KeepClear()
    {
        if (Object.Name.Contains("roupian"))
            BannerComponent.AddChildsComponent(Object, new(80, 65, 0));
        else if (Object.Name.Contains("huanggua"))
            BannerComponent.AddChildsComponent(Object, new(50, 40, 0));
        else if (Object.Name.Contains("dunfentiao_water"))
            BannerComponent.AddBannerComponentVector3(Object, new(130, 185, 0));
    }

    public void MoveIn()
    {
        (MovementCompleted, IsOut) = (false, false);
        Object.WorldAt = origin + startOffset;
        Object.MoveTo(origin, SlideTime).With(ended: () => MovementCompleted = true);
        if (!string.IsNullOrEmpty(soundKey))
            Sounds.Say(soundKey);
        Sounds.Slide();
    }

    public void MoveOut()
    {
        MovementCompleted = false;
        Object.WorldAt = origin;
        Object.MoveTo(origin + startOffset, SlideTime).With(ended: () => IsOut = MovementCompleted = true);
        Sounds.PutAway();
    }

    /// <summary>Rocks the plate about a direction: look here!</summary>
    public void Shake(Vector3 direction)
    {
        shakeTween?.Stop();
        direction = direction.Length() < 1e-5f ? Vector3.Zero : Vector3.Normalize(direction);
        shakeTween = Tweens
            .Sequence(Object)
            .Then(Turn(Rocks, 0.1f))
            .Together(Lift(Rocks, 0.1f))
            .Then(Turn(-Rocks, 0.2f))
            .Then(Turn(Rocks, 0.2f))
            .Then(Turn(-Rocks, 0.2f))
            .Then(Turn(0, 0.1f))
            .Together(Lift(0, 0.1f));

        Tween Turn(float degrees, float seconds) => Object.TurnWorldTo(World.Turn(direction * degrees), seconds);
    }

    /// <summary>Lifts the plate as high as it must stand to lean so far.</summary>
    public Tween Lift(float degrees, float seconds) =>
        Object.MoveLocalYTo(height + HalfWidth * MathF.Sin(degrees * MathF.PI / 180), seconds);

    public void StandStill()
    {
        Object.WorldTurn = Quaternion.Identity;
        Object.At = Object.At with { Y = height };
    }
}

/// <summary>A plate with several kinds of food, of which each is to be used once.</summary>
public sealed class DoughIngredientGroup : DoughIngredientContainer
{
    public required DoughIngredientGroupItem[] containers { get; init; }

    public bool Complete => Array.TrueForAll(containers, static item => item.Complete);

    public void Reset()
    {
        foreach (var item in containers)
            item.Complete = false;
    }
}

/// <summary>The pieces of one kind hang below it.</summary>
public sealed class DoughIngredientGroupItem : Component
{
    public bool Complete { get; set; }
}
