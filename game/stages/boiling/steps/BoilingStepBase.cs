using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Boiling;

public abstract class BoilingStepBase : CommonStepBase
{
    protected BoilingStageController? boilCtrl => controller as BoilingStageController;
}
