using Kelvo.Zanbo;

namespace Tests.Product;

public class ArabicTests
{
    private sealed class Speaks(string language) : ILocalization
    {
        public string GetLanguageString() => language;

        public bool IsLanguageSupported(string other) => true;
    }

    /// <summary>The first line holds the first words, and a word that is too long has a line of its own.</summary>
    [Theory]
    [InlineData("ar", 2000, "مرحبا بكم في مطبخ", Align.Right)]
    [InlineData("ar", 160, "مرحبا بكم\nفي مطبخ", Align.Right)]
    [InlineData("ar", 10, "مرحبا\nبكم\nفي\nمطبخ", Align.Right)]
    [InlineData("en", 10, "Hello", Align.Left)]
    public void ArabicStandsToTheRightInItsOwnLines(string language, float width, string shown, Align align)
    {
        using var play = new Playthrough();
        Localizer.SetLocalier(new Speaks(language));
        var label = SceneObject
            .Create("text")
            .Add(
                new Label
                {
                    Text = "Hello",
                    TextSize = 40,
                    Size = new(width, 200),
                    Align = Align.Left,
                }
            );
        var support = label.Object.Add(new Kelvo.Product.TikoArabianTextSupport());
        play.Step();
        support.text = "مرحبا بكم في مطبخ";
        play.Step();
        Assert.Equal((shown, align), (label.Text, label.Align));
    }
}
