using Kitchen.Foundation;
using Kitchen.Foundation.Sound;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Restaurant.Orders;

/// <summary>An order bubble: what the guest wants, and a bar that tells how long it has been waiting.</summary>
public sealed class SpriteAttribute : Component
{
    private const float FlightTime = 0.8f;

    // seconds
    private const float Full = 40;
    private const float Yellow = 20;
    private const float Red = 30;
    private const float Blend = 0.5f;

    public required SceneObject origInPos { get; init; } // small, at the guest's head
    public required SceneObject endPos { get; init; }
    public required SceneObject _canvas { get; init; } // what flies from one to the other
    public required Picture _progress { get; init; }
    public required Picture[] _images { get; init; } // the first dish, the second one
    public required BoxCollider Target { get; init; } // for food that is let go here

    private int count; // how often it has been shown
    private Tween? flight;

    public void ShowVegetable(string?[] order, int id)
    {
        count++;
        BeginView();
        Empty();
        if (count == 1)
            Show(0, order[0]);
        if (count == 2 && order[1] != null)
            Show(1, order[1]);

        Tweens.Stop(id);
        _progress.FillTo(1, Full, Ease.Linear).With(id: id);
        Tweens
            .Sequence(Object)
            .Pause(Yellow)
            .Call(() => _progress.ColourTo(Palette.Sun, Blend))
            .Pause(Red - Yellow)
            .Call(() => _progress.ColourTo(Palette.Coral, Blend))
            .With(id: id);
    }

    public void BeginView()
    {
        AudioManager.Play(Sfx.PopsUp, AudioPlayMode.Multiple);
        Fly(origInPos, endPos, () => Target.IsOn = true);
    }

    public void EndView(Action complete) => Fly(endPos, origInPos, complete);

    /// <summary>What is left of the order.</summary>
    public void RefreshSprite(string?[] order)
    {
        for (int i = 0; i < _images.Length; i++)
            Show(i, order[i]);
    }

    /// <summary>Nothing is left to wish for.</summary>
    public void ExitShow()
    {
        Object.IsOn = Target.IsOn = false;
        Empty();
    }

    private void Fly(SceneObject from, SceneObject to, Action complete)
    {
        flight?.Stop();
        _canvas.Pose = from.Pose;
        flight = _canvas.MoveTo(to.Pose, FlightTime).With(id: TweenIds.BubbleFlies, ended: complete);
    }

    private void Empty()
    {
        (_progress.Filled, _progress.Colour) = (0, Palette.Leaf);
        for (int i = 0; i < _images.Length; i++)
            Show(i, null);
    }

    private void Show(int place, string? dish)
    {
        _images[place].Object.IsOn = dish != null;
        _images[place].Image = dish == null ? null : MenuSprite.Of(dish);
    }
}
