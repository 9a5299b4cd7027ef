namespace Kitchen.Foundation.Flows;

/// <summary>A flow that stands in a scene.</summary>
public abstract class MonoFlow : Component, IFlow
{
    public string debugName { get; set; } = "";
    public string? Name => debugName;
    public bool Done { get; protected set; }

    public virtual void CleanUp() => Done = false;

    public abstract void Execute();

    protected override void Created()
    {
        if (debugName == "")
            debugName = GetType().Name;
    }
}
