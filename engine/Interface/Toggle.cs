namespace Engine;

/// <summary>A choice that a tap turns on and off; `Mark` is seen while it is on.</summary>
public sealed class Toggle : Component, IClicked
{
    public event Action<bool>? Changed;
    public bool IsChosen { get; private set; }
    public SceneObject? Mark { get; set; }

    public void Set(bool chosen, bool silently = false)
    {
        bool changes = chosen != IsChosen;
        IsChosen = chosen;
        ShowMark();
        if (changes && !silently)
            Changed.Tell(chosen);
    }

    protected override void Created() => ShowMark();

    internal override void CopiedFrom(Component original) => IsChosen = ((Toggle)original).IsChosen;

    void IClicked.Clicked(Touch touch) => Set(!IsChosen);

    private void ShowMark()
    {
        if (Mark.Alive() is { } mark)
            mark.IsOn = IsChosen;
    }
}
