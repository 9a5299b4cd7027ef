namespace Kitchen.Blocks.Progress;

/// <summary>Shows on the food itself how far it is, from 0 to 1.</summary>
public interface IBakeProgress
{
    void BakeProgress(float progress);
}

public sealed class ProgressEventArgs(float part) : EventArgs
{
    public float progress => part;
}

/// <summary>Pieces that brown together.</summary>
public sealed class ChildrenTextureProgress : Component, IBakeProgress
{
    public SceneObject[] children { get; set; } = [];
    public bool autoFindChildren { get; set; }
    public bool changeColor { get; set; }
    public Colour finalColor { get; set; } = Colour.White;

    private Material[] materials = [];
    private Colour[] startColors = [];

    protected override void FirstFrame()
    {
        if (autoFindChildren)
            children = [.. Object.Children];
        materials = [.. children.Select(child => child.Get<Renderer>()!.Material)];
        startColors = [.. materials.Select(material => material.Colour)];
    }

    public void BakeProgress(float progress)
    {
        for (int i = 0; i < materials.Length; i++)
        {
            materials[i].Set(LookValue.Degree, progress);
            if (changeColor)
                materials[i].Colour = Colour.Blend(startColors[i], finalColor, progress);
        }
    }
}
