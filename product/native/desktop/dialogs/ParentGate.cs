using Kitchen.Foundation.Sound;

namespace Kelvo.Product;

/// <summary>Are you a grown-up? Who solves the little multiplication is.</summary>
public static class ParentGate
{
    private const string Passed = "1";
    private const string Refused = "0";
    private const int Digits = 10;
    private const float DigitSize = 108;
    private static readonly Vector2 size = new(800, 500);

    /// <summary>`answered` hears it once: "1" from a grown-up, else "0".</summary>
    public static Dialog Show(Action<string> answered)
    {
        string answer = Refused;
        var dialog = Dialog.Show("gate", size, () => answered(answer));
        var card = dialog.Card;
        card.Add(Pieces.Icon("lock", 130)).Get<Element>()!.PutAt(Align.Top, new(0, 16));
        var close = card.Add(Pieces.Disc("close", 84, dialog.Close));
        close.Get<Element>()!.PutAt(Align.TopRight, new(-16, -16));
        close.Get<Button>()!.Clicked += Sounds.Tap;

        var question = card.Add("question");
        var label = question.Add(new Label { TextSize = 92, Place = new(0, 100) });
        question.Add(new PVTextQuestionDisplay { label = label });

        var buttons = card.Add("answers");
        buttons.Add(new PVSpriteNumberProvider { sprites = DigitPictures.All });
        for (int i = 0; i < Digits; i++)
            buttons.Add(MakeButton(i));

        var verifier = card.Add(new ParentVerifier { questionContainer = question, answerContainer = buttons });
        verifier.Success += (_, _) =>
        {
            answer = Passed;
            dialog.Close();
        };
        return dialog;
    }

    /// <summary>In two rows.</summary>
    private static SceneObject MakeButton(int index)
    {
        var (row, column) = Math.DivRem(index, Digits / 2);
        var disc = Pieces.Icon("blank", DigitSize * 1.2f);
        disc.Name = $"answer{index}";
        disc.Get<Element>()!.Place = new((column - 2) * 132, -30 - row * 128);
        var digit = disc.Add("digit").Add(new Picture());
        digit.Object.Scale = new(1 / DigitPictures.Sharpness);
        var mark = disc.Add(Pieces.Icon("check", 52));
        mark.Get<Element>()!.PutAt(Align.TopRight, new(-18, -18));
        disc.Add(new Toggle { Mark = mark }).Changed += _ => Sounds.Tap();
        disc.Add(new PVToggleAnswerButton { numberImg = digit });
        return disc;
    }
}
