using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Boiling;

/// <summary>A step at the pot: it knows its stage once it has started.</summary>
public abstract class BoilingStepBase : CommonStepBase
{
    protected BoilingStageController? boilCtrl => controller as BoilingStageController;
}
