using System.Xml.Linq;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Stirring;

/// <summary>The child works on what is in the bowl: with a whisk, or a steak with bare hands.</summary>
public sealed partial class StirStageSubMainController
{
    // seconds
    private const float WhiskComes = 0.5f;
    private const float WhiskLeaves = 0.8f;
    private const float BeefLooks = 1;

    private const float FoodRises = 0.05f;

    /// <summary>Everything moves on only while the child stirs. The first movement that is at its end ends the step.</summary>
    private Routine StirStep()
    {
        Sounds.Say(Lines.WhiskIt);
        Whisk.Come(WhiskComes);

        List<QPVMTweenBase> movements = [];
        AddTween<QPVMTweenRotation>(containerIngredientParent, Step, movements, isNew: false);
        AddTween<QPVMTweenPosition>(containerIngredientParent, Step, movements, isNew: false);
        AddTween<QPVMTweenScale>(containerIngredientParent, Step, movements, isNew: false);
        yield return null;

        QPVMTweenBase? progress = null;
        int number = 0;
        foreach (var described in Step.Numbered("Result"))
        {
            if (Load(described.Text("prefab"), containerResultParent) is { } result)
            {
                result.Name = $"Result{number++}";
                progress = SetUpResult(result, described, movements) ?? progress;
            }
            yield return null;
        }
        progress ??= movements.Count > 0 ? movements[0] : null;

        stirInputReceiver.At = Step.Vector("stirInputLocalPosition");
        SwitchStirInputReceiver(true);
        var receiver = stirInputReceiver.Get<StirStageStirInputReceiver>()!;
        var refusal = Refusal.On(Whisk.Object);
        receiver.Pressed = () =>
        {
            Sounds.Take();
            refusal.Begin();
        };
        var goRound = new Advice(Lines.WhiskIt);
        var bar = ProgressBar2.instance!;
        bar.Reset();
        bar.Display();
        yield return Wait.Seconds(WhiskComes);
        indicationUISetController.Ask();

        using (var whisking = new LoopedSound(Sfx.Whisking))
        {
            float last = 0;
            for (bool isDone = progress == null; !isDone; )
            {
                float now = progress!.GetCurrentPercentage();
                whisking.IsHeard = now != last;
                last = now;
                bar.SetPercentage(now);
                Whisk.Rise = now * FoodRises;
                goRound.Watch(isInVain: Pointer.IsDown && !receiver.isStirring);
                if (receiver.IsTouched)
                    Whisk.Follow(receiver.At);
                if (receiver.isStirring)
                {
                    refusal.Succeeded();
                    isDone = MoveOn(movements);
                }
                yield return null;
            }
        }
        bar.Hide();
        SwitchStirInputReceiver(false);
        stirrerController.IsOn = false;
        indicationUISetController.SwitchIndicationUISetController(false);
        Whisk.Leave(WhiskLeaves);
    }

    /// <summary>A frame further. True: one of them is at its end.</summary>
    private static bool MoveOn(List<QPVMTweenBase> movements)
    {
        bool isDone = false;
        foreach (var movement in movements)
        {
            movement.BurstTweenBasedOnFrames(1);
            isDone |= movement.GetCurrentPercentage() >= 1;
        }
        return isDone;
    }

    /// <summary>What the food becomes, and how it comes about. Answers the movement that shows how far that is.</summary>
    private static QPVMTweenPosition? SetUpResult(SceneObject result, XElement described, List<QPVMTweenBase> movements)
    {
        (result.At, result.Scale) = (described.Vector("localPosition"), described.Vector("localScale"));
        var progress = AddTween<QPVMTweenPosition>(result, described, movements);
        AddTween<QPVMTweenRotation>(result, described, movements);
        AddTween<QPVMTweenScale>(result, described, movements);
        if (AddTween<QPVMTweenColor>(result, described, movements) is { } colour)
        {
            var tween = described.Element(nameof(QPVMTweenColor))!;
            (colour.alphaFromValue, colour.alphaToValue) = (tween.Number("afrom"), tween.Number("ato"));
        }
        return progress;
    }

    private Routine TurnOffStep()
    {
        beefInputReceiver.IsOn = true;
        ProgressBar2.instance!.Reset();
        ProgressBar2.instance.Display();
        while (beefInputReceiver.IsOn)
            yield return Wait.Seconds(BeefLooks);
    }

    /// <summary>As the element describes it, if it does. It doesn't play by itself.</summary>
    private static T? AddTween<T>(SceneObject thing, XElement parent, List<QPVMTweenBase> into, bool isNew = true)
        where T : QPVMTweenBase, new()
    {
        if (parent.Element(typeof(T).Name) is not { } described)
            return null;
        var tween = isNew ? thing.Add<T>() : thing.Get<T>() ?? thing.Add<T>();
        tween.Init(
            described.Vector("from"),
            described.Vector("to"),
            described.Number("time"),
            described.Number("delay")
        );
        into.Add(tween);
        return tween;
    }
}
