namespace Kitchen.Foundation.Stage;

/// <summary>Things of a stage that come and go together.</summary>
public sealed class CookingStageObjectCollection
{
    public string stageName { get; init; } = "";
    public List<SceneObject> objectList { get; init; } = [];

    public void AddObject(SceneObject transform) => objectList.Add(transform);

    public void RemoveAllObjects() => objectList.Clear();

    public void SwitchAllObjects(bool state)
    {
        foreach (var thing in objectList)
            thing.Alive()?.IsOn = state;
    }

    public void SendMessageToAllObjects(string msg)
    {
        foreach (var thing in objectList)
            thing.Alive()?.Tell(msg);
    }
}
