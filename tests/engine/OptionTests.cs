namespace Engine.Tests;

public class OptionTests
{
    /// <summary>A slip of the keyboard is told before a window opens, and nobody's progress lands in a folder called "yes".</summary>
    [Theory]
    [InlineData("--window 1280x720 --plain --folder anna --dish chaodan", null)]
    [InlineData("--window banana", "banana")]
    [InlineData("--window", "--window")]
    [InlineData("--folder --plain", "--folder")]
    [InlineData("--folder ", "--folder")]
    [InlineData("--widow 3", "--widow")]
    [InlineData("--hurry slowly", "slowly")]
    [InlineData("--plain banana", "banana")]
    public void WhatNobodyUnderstandsIsTold(string words, string? word)
    {
        string? complaint = Option.Complaint(words.Split(' '), [new("dish", "chaodan", "")]);
        Assert.Equal(word == null, complaint == null);
        Assert.Contains(word ?? "", complaint ?? "");
    }
}
