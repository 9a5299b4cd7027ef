namespace Kitchen.Foundation.Saving;

/// <summary>Loads when it comes and saves when it goes. The game's progress is written in the frame in which it changes.</summary>
public abstract class BaseData : Component
{
    protected override void Created() => OnLoadData();

    public abstract void OnLoadData();

    public abstract void SaveData();

    protected override void Destroyed() => SaveData();
}
