using System.Xml.Linq;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Native;
using Kitchen.Foundation.Sound;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Stirring;

/// <summary>Camera and bowl move, and things come that have a job of their own.</summary>
public sealed partial class StirStageSubMainController
{
    private const float CameraTime = 0.5f; // nobody waits for it

    private Routine JumpToZoomOutCameraStep()
    {
        StirStageCameraController.instance?.JumpToZoomOutCamera();
        yield return null;
    }

    private Routine TweenToZoomOutCameraStep()
    {
        StirStageCameraController.instance?.TweenToZoomOutCamera(CameraTime, 0);
        yield return null;
    }

    private Routine TweenToZoomInCameraStep()
    {
        StirStageCameraController.instance?.TweenToZoomInCamera(CameraTime, 0);
        yield return null;
    }

    private Routine MoveContainerStep()
    {
        Move(container, Step);
        yield return null;
    }

    /// <summary>As the procedure describes it, if it does.</summary>
    private static void Move(SceneObject thing, XElement described)
    {
        if (described.Element(nameof(QPVMTweenPosition)) is { } way)
            thing
                .Add<QPVMTweenPosition>()
                .InitAutoDestroyComponent(
                    way.Vector("from"),
                    way.Vector("to"),
                    way.Number("time"),
                    way.Number("delay"),
                    autoPlay: true
                );
    }

    private Routine CommonStep()
    {
        var step = Step;
        if (Load(step.Text("prefab"), ingredientParent) is not { } thing)
            yield break;
        Put(thing, step);
        Sounds.Slide();
        if (step.Has("sound"))
            Sounds.Say(step.Text("sound"));
        if (thing.Find("mushaozi") is { } spoon)
            BannerComponent.AddBannerComponent(step, spoon);
        yield return Run(CommonStepInAndOut(thing, step.Element("IN")));
        if (thing.Get<StirStageCommonStepController>() is { } job)
        {
            job.StartStep(this);
            while (!job.StepCompleted)
                yield return null;
        }
        yield return Run(CommonStepInAndOut(thing, step.Element("OUT")));
        thing.Destroy();
    }

    /// <summary>Until the thing has gone all ways that the element describes.</summary>
    public Routine CommonStepInAndOut(SceneObject thing, XElement? ways)
    {
        List<QPVMTweenPosition> movements = [];
        foreach (var way in ways?.Elements(nameof(QPVMTweenPosition)) ?? [])
        {
            var movement = thing.Add<QPVMTweenPosition>();
            movement.Init(
                way.Vector("from"),
                way.Vector("to"),
                way.Number("time"),
                way.Number("delay"),
                autoPlay: true
            );
            movements.Add(movement);
        }
        while (movements.Exists(movement => movement.GetCurrentPercentage() < 1))
            yield return null;
    }
}
