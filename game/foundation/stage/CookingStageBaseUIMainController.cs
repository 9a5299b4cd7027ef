namespace Kitchen.Foundation.Stage;

/// <summary>The interface of a stage: of each step its own part, shown one at a time.</summary>
public class CookingStageBaseUIMainController : Component
{
    public CookingStepUICollection[] cookingStepUICollectionArray { get; set; } = [];

    protected Element? mRectTransform { get; private set; }
    protected Vector2 canvasScale { get; private set; }

    protected override void Created()
    {
        mRectTransform = Object.Get<Element>();
        canvasScale = Object.Scale.AsVector2();
        SwitchAllUICollection(false);
    }

    public virtual void SwitchUICollection(int index)
    {
        SwitchAllUICollection(false);
        cookingStepUICollectionArray[index].SwitchUIRootElement(true);
    }

    public virtual void SwitchUICollection(string stepName)
    {
        foreach (var part in cookingStepUICollectionArray)
            part.SwitchUIRootElement(part.stepName == stepName);
    }

    public virtual void SwitchAllUICollection(bool state)
    {
        foreach (var part in cookingStepUICollectionArray)
            part.SwitchUIRootElement(state);
    }

    public virtual void DestroyUIController() => Object.Destroy();
}

public sealed class CookingStepUICollection
{
    public required string stepName { get; init; }
    public SceneObject? uiRootElement { get; init; }

    public void SwitchUIRootElement(bool state)
    {
        if (uiRootElement.Alive() is not { } root)
            return;
        if (!state)
            root.Get<UIRootElementController>()?.OnElementDisabled();
        root.IsOn = state;
        if (state)
            root.Get<UIRootElementController>()?.OnElementEnabled();
    }
}

/// <summary>Lets the part of a step notice that it is shown or hidden.</summary>
public class UIRootElementController : Component
{
    public Action? onUIRootElementEnabled { get; set; }
    public Action? onUIRootElementDisaabled { get; set; }

    public virtual void OnElementEnabled() => onUIRootElementEnabled?.Invoke();

    public virtual void OnElementDisabled() => onUIRootElementDisaabled?.Invoke();
}
