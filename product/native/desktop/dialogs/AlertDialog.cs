using Kitchen.Foundation;
using Kitchen.Foundation.Sound;

namespace Kelvo.Product;

/// <summary>A message for grown-ups, with one or two buttons.</summary>
public static class AlertDialog
{
    private const float Edge = 56;
    private const float TextSize = 36;
    private static readonly Vector2 size = new(760, 380);
    private static readonly Vector2 button = new(230, 78);

    public static Dialog Show(
        string title,
        string message,
        string ok,
        string cancel,
        AlertView.OnClickListener? listener
    )
    {
        var dialog = Dialog.Show("alert", size);
        Write("title", title, TextSize * 1.2f, new(0, size.Y / 2 - 62), 60);
        Write("message", message, TextSize, new(0, title == "" ? 50 : 22), 4 * TextSize * 1.25f);
        bool hasBoth = ok != "" && cancel != "";
        float aside = hasBoth ? button.X / 2 + 20 : 0;
        Add(ok, 0, Palette.Leaf, aside);
        Add(cancel, 1, null, -aside);
        return dialog;

        void Write(string name, string text, float textSize, Vector2 place, float high) =>
            dialog
                .Card.Add(name)
                .Add(
                    new Label
                    {
                        Text = text,
                        TextSize = textSize,
                        Size = new(size.X - 2 * Edge, high),
                        Place = place,
                        Overflows = false,
                    }
                );

        void Add(string text, int index, Colour? colour, float x)
        {
            if (text == "")
                return;
            var pill = dialog.Card.Add(Pieces.Pill(text, button.X, button.Y, colour));
            pill.Name = index == 0 ? "ok" : "cancel";
            pill.Get<Element>()!.PutAt(Align.Bottom, new(x, 76));
            pill.Add(new Button()).Clicked += () =>
            {
                Sounds.Tap();
                dialog.Close();
                listener?.onClick(index);
            };
        }
    }
}
