using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Stirring;

/// <summary>A thing with a job of its own at the bowl.</summary>
public abstract class StirStageCommonStepController : CommonStepBase
{
    protected StirStageSubMainController? ctrl => (StirStageSubMainController?)controller;
}
