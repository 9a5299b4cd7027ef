using Kitchen.Blocks.Dragging;
using Kitchen.Blocks.Hints;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Sound;

namespace Kitchen.Blocks.Condiments;

/// <summary>The bottle for a <see cref="ShaLaController"/>, with the line that comes out of it.</summary>
public static class DressingBottle
{
    public const string Line = "dressing_line"; // what comes out

    private const float Seconds = 0.9f; // of a squeeze
    private const float LineLength = 0.2f;
    private const float Hovers = 0.012f; // over the line
    private const float Tall = 0.3f;
    private const float HandWay = 230; // units of the screen
    private const float Thin = 0.25f; // share of its width that a finger presses out

    /// <summary>
    /// `line`: where it begins, from the bottle's root; it grows to the child's left. `wide`: share of its waves' width.
    /// `closer`: so much nearer to the last one than usual is the next line. `tint`: of bottle and line, for white food, on which
    /// cream isn't seen.
    /// </summary>
    public static SceneObject Create(Vector3 line, float wide = 1, float closer = 0, Colour? tint = null)
    {
        var root = new SceneObject("ShaLa");
        var art = Art.Place("dressing");
        var drop = root.Add(art[Line]);
        (drop.At, drop.Scale) = (line, Vector3.Zero);

        var bottle = root.Add(ShaLaController.Squeezable);
        var squeeze = bottle.Add("squeeze");
        var model = bottle.Add(art["dressing_bottle"]);
        if (tint is { } colour)
            drop.Get<Renderer>()!.Material.Colour = model.Get<Renderer>()!.Material.Colour = colour;
        var start = line + Vector3.UnitY * Hovers;
        model.At = start;
        model.Add(new Overhead { Height = Tall });

        squeeze.Add(new Canvas { Order = WholeScreen.BelowButtons });
        var receiver = squeeze.FeelSlides();
        var shala = squeeze.Add(new ShaLaController());
        model.Add(new Refusal { Towards = Vector2.UnitY });
        receiver.onPointerDownInputRecievedCallBack = () =>
        {
            model.Rise();
            Refusal.On(model).Begin();
        };
        receiver.onSlideInputReceivedCallBack = () =>
        {
            shala.OnShaLaSliderInputReceived(receiver);
            if (receiver.lastDragDistance.Y > 0)
                Refusal.On(model).Succeeded();
        };

        Prompt.OnCall(squeeze, Glove.Swipe(model, new(0, HandWay), offset: new(0, 0.12f, 0)), Lines.PushTheBottleUp);

        root.Add(
            new Animator
            {
                States = new AnimatorStates().Add(
                    new("squeeze", new Clip("squeeze", Seconds, (_, time) => Squeeze(time / Seconds)))
                    {
                        SpeedFrom = "speed",
                    }
                ),
            }
        );
        if (closer != 0)
            root.Add(new CloserLines { Way = closer });
        return root;

        void Squeeze(float share)
        {
            if (share == 0)
                return; // it may still be on its way
            float done = Ease.InOutSine.At(share),
                pressed = 1 - Thin * MathF.Sin(Math.Min(share, 1) * MathF.PI);
            drop.Scale = new(done, 1, wide);
            model.At = start + new Vector3(LineLength * done, 0, 0);
            model.Scale = new(pressed, 1, 2 - pressed);
        }
    }
}
