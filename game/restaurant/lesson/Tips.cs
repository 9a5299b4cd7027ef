using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Singletons;

namespace Kitchen.Restaurant.Lesson;

/// <summary>The hand that shows where to tap, and the light around it.</summary>
public sealed partial class Tips : KSingleton<Tips>
{
    private const float DimTime = 0.4f;

    public required Picture UhandGuild { get; init; }

    private Running? pointing;
    private Tween? dimming;

    /// <summary>The light falls on `place`; soon the hand glides to and fro at `target`, for ever unless `loops` says how often.</summary>
    public void UEnterGuild(Element place, Element target, Vector2 way, float runTime, float delay, int loops = 0)
    {
        UExitGuild();
        var light = ControlMaskDiving.Instance;
        light.MaskVector2Pos(place);
        dimming = Tweens.Value(0, Spotlight.Darkness, DimTime, light.SetAlpha, owner: light);
        pointing = Run(Point(target, way, runTime, delay, loops));
    }

    public void UExitGuild()
    {
        pointing?.Stop();
        dimming?.Stop();
        Tweens.Stop(UhandGuild);
        UhandGuild.Object.IsOn = false;
        ControlMaskDiving.Instance.HideMask();
    }

    private Routine Point(Element target, Vector2 way, float runTime, float delay, int loops)
    {
        yield return Wait.Seconds(delay);
        (UhandGuild.AnchorLow, UhandGuild.AnchorHigh, UhandGuild.Place) = (
            target.AnchorLow,
            target.AnchorHigh,
            target.Place
        );
        UhandGuild.Colour = UhandGuild.Colour.WithAlpha(0);
        UhandGuild.Object.IsOn = true;
        UhandGuild.FadeTo(1, delay);
        yield return UhandGuild
            .PlaceTo(target.Place + way, runTime, Ease.InOutSine)
            .With(loop: Again.ThereAndBack, rounds: loops);
    }
}
