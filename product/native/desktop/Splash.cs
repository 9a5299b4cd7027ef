using Kitchen.Blocks.Transition;
using Kitchen.Foundation;
using Kitchen.Foundation.Sound;

namespace Kelvo.Product;

/// <summary>The first picture: Pobbi pops up and waves, over everything until the harbour is there.</summary>
public sealed class Splash : Component
{
    private const int Order = Iris.Order + 100;

    // seconds; degrees
    private const float PopTime = 0.45f;
    private const float SwayTime = 0.9f;
    private const float FadeTime = 0.4f;
    private const float Sway = 1.5f;
    private const float Squeezed = 0.94f; // by a tap
    private const float Breadth = 1.2f; // of the title, for each height of the picture

    private Group group = null!;

    public static Splash Show()
    {
        var thing = SceneObject.Create("splash");
        thing.KeepAcrossScenes();
        thing.Add(new Canvas { Order = Order });
        return thing.Add<Splash>();
    }

    protected override void Created()
    {
        group = Object.Add<Group>();
        SceneObject.Create("ground", Object).Add(new Picture { Colour = Palette.Cream }).Cover();
        var picture = SceneObject.Create("picture", Object);
        picture.Add(new Picture { Image = Assets.Image("icons/ui/splash"), Size = new(Canvas.Width, Canvas.Height) });
        float size = Math.Min(1, Window.Size.X / Window.Size.Y / Breadth);
        picture.Scale = new(0.8f * size);
        picture.ScaleTo(size, PopTime, Ease.OutBack);
        picture.Turn = World.Turn(new(0, 0, -Sway));
        picture.TurnTo(World.Turn(new(0, 0, Sway)), SwayTime, Ease.InOutSine).With(loop: Again.ThereAndBack);

        var yippee = picture.Add(
            new SoundSource { Clip = Assets.Clip("sound/sfx/" + Sounds.BareKey(Sfx.Yippee)), StartsAlone = true }
        );
        picture.Add(
            new TouchArea
            {
                Pressed = _ =>
                {
                    yippee.Play();
                    Tweens
                        .Sequence()
                        .Then(picture.ScaleTo(size * Squeezed, 0.08f))
                        .Then(picture.ScaleTo(size, 0.3f, Ease.OutBack));
                },
            }
        );
    }

    public void Fade() => group.FadeTo(0, FadeTime).With(ended: () => Object.Destroy());

    /// <summary>It is the largest picture of all, and nobody sees it again.</summary>
    protected override void Destroyed()
    {
        Assets.Sweep();
        Game.TidyAside();
    }
}
