using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Singletons;

namespace Kitchen.Blocks.Hints;

/// <summary>
/// The dark picture with a hole, "Mask", that leads a child to the next thing to touch. It lies below the object that is
/// moved there.
/// </summary>
internal static class Spotlight
{
    public const float Darkness = 0.6f;
    private const float DawnTime = 0.25f; // seconds

    public static void Show(SceneObject mask, float scale)
    {
        mask.IsOn = true;
        mask.Scale = new(scale);
    }

    /// <summary>It is gone at once, but its last picture fades: what comes next may be dark, too.</summary>
    public static void Hide(SceneObject mask)
    {
        if (mask.IsOn)
            Dawn(mask);
        mask.Scale = Vector3.One;
        mask.IsOn = false;
        SetAlpha(mask, Darkness);
    }

    private static void Dawn(SceneObject mask)
    {
        if (mask.Get<Picture>() is not { } dark)
            return;
        var glow = mask.Parent!.Add(new SceneObject("dawn") { Scale = mask.Scale })
            .Add(
                new Picture
                {
                    Image = dark.Image,
                    Size = dark.Size,
                    Colour = dark.Colour,
                }
            );
        glow.FadeTo(0, DawnTime).With(ended: () => glow.Object.Destroy());
    }

    public static void SetAlpha(SceneObject mask, float alpha)
    {
        alpha = Math.Clamp(alpha, 0, 1);
        Set(mask);
        foreach (var child in mask.Children)
            Set(child);

        void Set(SceneObject thing)
        {
            if (thing.Get<Picture>() is { } picture)
                picture.Colour = picture.Colour.WithAlpha(alpha);
        }
    }
}

/// <summary>The light over the recipe book.</summary>
public sealed class UMaskControl : KSingleton<UMaskControl>
{
    private static readonly Vector3 beside = new(-1.8f, -1.8f, 0);

    public SceneObject? MaskObj { get; set; } // the child "Mask" unless given
    public Camera? cameras { get; set; } // sees the things of the world

    private SceneObject Mask => MaskObj ??= Object["Mask"];
    private Element Light => Object.Get<Element>()!;

    /// <summary>Only the place counts, not what it is anchored to.</summary>
    public void MaskVector2Pos(Element anPos, float defaultScale = 0.3f)
    {
        Spotlight.Show(Mask, defaultScale);
        Light.Place = anPos.Place;
    }

    public void MaskVector3Pos(Vector3 worldPoint, float scale = 1)
    {
        Spotlight.Show(Mask, scale);
        Light.MoveOver(cameras!, worldPoint);
    }

    /// <summary>Beside a piece of another canvas.</summary>
    public void MaskVector3Pos1(Element myTransform, float scale = 1)
    {
        Spotlight.Show(Mask, scale);
        Light.MoveOver(myTransform.Canvas!.View.Alive() ?? Camera, myTransform.Object.WorldAt + beside);
    }

    public void HideMask() => Spotlight.Hide(Mask);

    public void SetAlpha(float alpha) => Spotlight.SetAlpha(Mask, alpha);
}

/// <summary>The light in the room.</summary>
public sealed class ControlMaskDiving : Singleton<ControlMaskDiving>
{
    private static readonly Vector3 beside = new(0.2f, 0, 0);

    public SceneObject? MaskObj { get; set; }
    public SceneObject? button { get; set; } // developers light it up with F

    protected override void Created()
    {
        base.Created();
        MaskObj ??= Object["Mask"];
    }

    public void MaskVector2Pos(Element anPos, float defaultScale = 1)
    {
        Spotlight.Show(MaskObj!, defaultScale);
        var light = Object.Get<Element>()!;
        (light.AnchorLow, light.AnchorHigh, light.Place) = (anPos.AnchorLow, anPos.AnchorHigh, anPos.Place);
    }

    public void MaskVector3Pos(Vector3 worldPoint, float scale = 1)
    {
        Spotlight.Show(MaskObj!, scale);
        Object.Get<Element>()!.MoveOver(Camera, worldPoint);
    }

    public void HideMask() => Spotlight.Hide(MaskObj!);

    public void SetAlpha(float alpha) => Spotlight.SetAlpha(MaskObj!, alpha);

    protected override void Update()
    {
        if (button != null && Game.IsForDevelopers && Keys.WentDown(Key.F))
            MaskVector3Pos(button.WorldAt + beside, 0.3f);
    }
}
