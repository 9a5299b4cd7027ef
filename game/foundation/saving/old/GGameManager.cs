namespace Kitchen.Foundation.Saving;

/// <summary>Has nothing to load or save of its own. The game shares its values through `GlobalIns`.</summary>
public sealed class GGameManager : BaseData
{
    public override void OnLoadData() { }

    public override void SaveData() { }
}
