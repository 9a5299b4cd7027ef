using Kitchen.Foundation.Sound;

namespace Kelvo.Product;

/// <summary>Stay or leave? In pictures, and staying is the larger one.</summary>
public static class ExitDialog
{
    private static readonly Vector2 size = new(600, 340);

    public static Dialog Show()
    {
        var dialog = Dialog.Show("exit", size);
        dialog.Card.Add(Pieces.Icon("program", 210)).Get<Element>()!.PutAt(Align.Top, new(0, 20));
        Put(Pieces.Disc("play", 190, dialog.Close), "stay", new(-95, -55));
        Put(Pieces.Disc("good_night", 116, Game.Leave), "leave", new(135, -75));
        return dialog;

        void Put(SceneObject disc, string name, Vector2 place)
        {
            disc.Name = name;
            disc.Get<Button>()!.Clicked += Sounds.Tap;
            dialog.Card.Add(disc).Get<Element>()!.PutAt(Align.Middle, place);
        }
    }
}
