namespace Kitchen.Stages.Wok;

/// <summary>Is seen as large as ever, whatever becomes of the thing that it hangs on.</summary>
internal sealed class KeepsItsSize : Component
{
    protected override void AfterUpdate() => Object.Scale = Vector3.One / Object.Parent!.Scale;
}
