namespace Kitchen.Restaurant.Book;

/// <summary>Switches pages and what can be tapped on them on and off together with itself. The game's pages need no such list.</summary>
public sealed class FlipOverList : Component
{
    public required List<SceneObject> PageList { get; init; }
    public required List<SceneObject> colliderList { get; init; }

    protected override void SwitchedOn() => Switch(true);

    protected override void SwitchedOff() => Switch(false);

    private void Switch(bool isOn)
    {
        foreach (var thing in PageList)
            thing.IsOn = isOn;
        foreach (var thing in colliderList)
            thing.IsOn = isOn;
    }
}
