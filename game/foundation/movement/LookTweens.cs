namespace Kitchen.Foundation.Movement;

/// <summary>The colour of a picture or of a thing's material, its alpha by a curve of its own.</summary>
public sealed class QPVMTweenColor : QPVMTweenBase
{
    public Picture? uiImageTarget { get; set; }
    public Renderer? rendererTarget { get; set; }
    public bool useUIImage { get; set; }
    public bool useRenderer { get; set; }
    public float alphaFromValue { get; set; }
    public float alphaToValue { get; set; }
    public Curve animationAlphaCurve { get; set; } = Curve.Linear();

    private float alphaCurrentValue,
        alphaDiffValue;

    private Colour Colour
    {
        get => useUIImage ? uiImageTarget!.Colour : rendererTarget!.Material.Colour;
        set
        {
            if (useUIImage)
                uiImageTarget!.Colour = value;
            else
                rendererTarget!.Material.Colour = value;
        }
    }

    protected override Vector3 Value
    {
        get => new(Colour.R, Colour.G, Colour.B);
        set => Colour = new(value.X, value.Y, value.Z, alphaCurrentValue);
    }

    protected override void Created()
    {
        base.Created();
        uiImageTarget ??= Object.Get<Picture>();
        if (uiImageTarget == null)
            rendererTarget ??= Object.Get<Renderer>();
        if (uiImageTarget == null && rendererTarget == null)
            IsOn = false;
        else if (!useUIImage && !useRenderer)
            (useUIImage, useRenderer) = (uiImageTarget != null, uiImageTarget == null);
    }

    protected override void FirstFrame()
    {
        base.FirstFrame();
        alphaDiffValue = alphaToValue - alphaFromValue;
    }

    protected override void PreStart()
    {
        if (!useCurrentValueAsStartingValue)
            return;
        (fromValue, alphaFromValue) = (Value, Colour.A);
    }

    protected override void PostCurrentValueCalculation() =>
        alphaCurrentValue = GetValueBasedOnAnimationCurve(animationAlphaCurve, alphaDiffValue, alphaFromValue);
}

/// <summary>How much of a thing is seen.</summary>
public sealed class QPVMTweenMaterialColorAlpha : QPVMTweenBase
{
    public float alphaFromValue { get; set; }
    public float alphaToValue { get; set; }

    /// <summary>Set here; the tween then changes only its alpha.</summary>
    public Colour materialColor
    {
        get => meshRenderer.Material.Colour;
        set => meshRenderer.Material.Colour = value;
    }

    private Renderer meshRenderer = null!;

    protected override bool CanBurst => false;
    protected override Vector3 Value
    {
        get => new(materialColor.A, 0, 0);
        set => materialColor = materialColor.WithAlpha(value.X);
    }

    protected override void Created()
    {
        base.Created();
        meshRenderer = Object.Get<Renderer>()!;
    }

    protected override void PreStart() =>
        (fromValue, toValue) = (fromValue with { X = alphaFromValue }, toValue with { X = alphaToValue });
}

/// <summary>How often a picture fits onto its thing; its middle stays.</summary>
public sealed class QPVMTweenUV : QPVMTweenBase
{
    public bool useSameXValueToWithAndHeight { get; set; }

    private Material material = null!;

    protected override bool CanBurst => false;
    protected override bool CanBeRelative => false;

    protected override Vector3 Value
    {
        get => new(material.ImageScale, 0);
        set
        {
            material.ImageScale = new(value.X, useSameXValueToWithAndHeight ? value.X : value.Y);
            material.ImageOffset = (Vector2.One - material.ImageScale) / 2;
        }
    }

    protected override void Created()
    {
        base.Created();
        material = Target.Get<Renderer>()!.Material;
    }
}

/// <summary>Where a piece of the interface stands, from its anchors.</summary>
public sealed class QPVMTweenUIAnchoredPosition : QPVMTweenBase
{
    private Element uiTargetTransform = null!;

    protected override bool CanBurst => false;
    protected override Vector3 Value
    {
        get => new(uiTargetTransform.Place, 0);
        set => uiTargetTransform.Place = value.AsVector2();
    }

    protected override void Created()
    {
        base.Created();
        uiTargetTransform = Target.Get<Element>()!;
    }
}

/// <summary>How much of a piece of the interface is seen, with all that belongs to it. The alpha stands in x.</summary>
public sealed class QPVMTweenUICanvasGroup : QPVMTweenBase
{
    public Group? target { get; set; }

    protected override bool CanBurst => false;
    protected override bool CanBeRelative => false;
    protected override Vector3 Value
    {
        get => new(target!.Alpha, 0, 0);
        set => target!.Alpha = value.X;
    }

    protected override void Created()
    {
        base.Created();
        target ??= Object.Get<Group>();
    }
}
