/*
 * Lets the player carry a spoon to the bowl and empties it there in batches. StartStep opens the
 * bowl's drop collider, makes the spoon draggable and shows the hint. The drop closes the collider
 * and runs Drop, which moves the pieces under the bowl, lifts the spoon away and then sets
 * StepCompleted. SuanRongSpoon hears the same OnDrop and plays the pouring; the waits in Drop run
 * beside that animation without asking it.
 */
using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Stirring;

/// <summary>A spoon of garlic for the bowl.</summary>
public sealed class StirStageCommonStepSuanRong : StirStageCommonStepController
{
    // seconds
    private const float Tips = 0.26666668f;
    private const float BetweenBatches = 0.3f;
    private const float LastFalls = 0.5f;
    private const float Leaves = 0.5f;
    private const int Batches = 3;
    private static readonly Vector3 away = new(0, 0.5f, 0),
        spoonSize = new(180, 210, 0);

    public required SceneObject ingredientContainer { get; init; }
    public required IngredientDragDropArea spoon { get; init; }
    public string Voice { get; init; } = "";

    private SceneObject? prompt;

    public override void StartStep(object controller)
    {
        base.StartStep(controller);
        var bowl = ctrl!;
        bowl.dropCollider.IsOn = true;
        spoon.SetDraggingPlane(bowl.dragPlane);
        (spoon.Draggable, spoon.targetRegion) = (true, bowl.dropCollider);
        spoon.OnDrop += Spoon_OnDrop;
        if (Object.Find("mushaozi") is { } wood)
            BannerComponent.AddBannerComponentVector3(wood, spoonSize);
        prompt = Object.Add(Prompt.Create(Glove.Carry(spoon.Object, bowl.dropCollider.Bounds.Middle), Voice));
    }

    private void Spoon_OnDrop(object? sender, EventArgs args)
    {
        prompt.Alive()?.Destroy();
        // Only X and Z come from the collider's middle; the spoon keeps the height at which it was
        // let go.
        var over = ctrl!.dropCollider.Bounds.Middle with { Y = spoon.Object.WorldAt.Y };
        spoon.Object.WorldAt = ingredientContainer.WorldAt = over;
        ctrl.dropCollider.IsOn = false;
        Run(Drop());
    }

    private Routine Drop()
    {
        var bowl = ctrl!.containerIngredientParent;
        yield return Wait.Seconds(Tips);
        // Whole-number division: of 20 pieces 6 and 6 fall in the loop and the remaining 8 in the
        // call after it. With fewer than three pieces the batch is 0, and they fall together at
        // the end.
        int batch = ingredientContainer.Children.Count / Batches;
        for (int i = 1; i < Batches; i++)
        {
            DropSome(batch, bowl);
            yield return Wait.Seconds(BetweenBatches);
        }
        DropSome(ingredientContainer.Children.Count, bowl);
        yield return Wait.Seconds(LastFalls);
        // This goes through whatever lies directly in the bowl, so food from earlier steps loses
        // its body, too.
        foreach (var piece in bowl.Children)
            piece.Get<Body>()?.Destroy();
        spoon.Object.MoveTo(Object.WorldAt + away, Leaves);
        yield return Wait.Seconds(Leaves);
        StepCompleted = true;
    }

    private void DropSome(int count, SceneObject bowl)
    {
        if (count > 0)
            AudioManager.Play(Sfx.FallsIntoBowl, AudioPlayMode.Multiple);
        for (int i = 0; i < count; i++)
        {
            // The index stays 0 because MoveUnder takes the piece out of this list and the next
            // one moves up. So count must not be larger than the list.
            var piece = ingredientContainer.Children[0];
            piece.MoveUnder(bowl);
            piece.IsOn = true;
        }
    }
}

/// <summary>It tips over as soon as it is let go above the bowl.</summary>
public sealed class SuanRongSpoon : Component
{
    private IngredientDragDropArea idda = null!;
    private Animator anim = null!;

    protected override void FirstFrame()
    {
        (idda, anim) = (Object.Get<IngredientDragDropArea>()!, Object.Get<Animator>()!);
        idda.OnDrop += Idda_OnDrop;
    }

    private void Idda_OnDrop(object? sender, EventArgs args)
    {
        BannerComponent.ShowBanner(false);
        // A movement still running on the spoon would go on pulling at it while it pours.
        Tweens.Stop(Object);
        idda.Draggable = false;
        anim.Play("Pour");
    }
}
