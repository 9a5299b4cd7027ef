namespace Engine.Tests;

public class ReadingOrderTests
{
    /// <summary>Arabic letters stand here as "AB C"; numbers and Latin words keep their way within them.</summary>
    [Theory]
    [InlineData("AB 12 CD", " CD|12|AB ")]
    [InlineData("AB 3.5 (C)!", " (C)!|3.5|AB ")]
    [InlineData("AB Pobbi's 2 pans C", " C|Pobbi's 2 pans|AB ")]
    [InlineData("12 AB", " AB|12")]
    [InlineData("Pobbi says AB.", "Pobbi says |AB|.")]
    public void AnArabicLineRunsToTheLeft(string text, string parts)
    {
        string Arabic(string plain) =>
            string.Concat(plain.Select(one => one is 'A' or 'B' or 'C' or 'D' ? (char)(one - 'A' + '\u0628') : one));
        Assert.False(ReadingOrder.IsPlain(Arabic(text)));
        Assert.Equal(Arabic(parts), string.Join('|', ReadingOrder.Parts(Arabic(text)).Select(part => part.Text)));
    }

    /// <summary>Letters are joined: a word is narrower than its letters one by one. What no typeface has is a box.</summary>
    [Fact]
    public void ArabicLettersJoin()
    {
        using var play = new Playthrough();
        const string Word = "مطبخ";
        Assert.True(Lettering.Ours.Measure(Word, 40) < 0.9f * Word.Sum(one => Lettering.Ours.Measure($"{one}", 40)));
    }
}
