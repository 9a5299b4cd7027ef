using Tests;

namespace Engine.Tests;

[Collection(nameof(Alone))] // the console belongs to all
public sealed class LaunchTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pobbi").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>A slip of the keyboard opens no box that waits for a click. Later a file may be damaged, though the window is open.</summary>
    [Theory]
    [InlineData("--window banana", "banana")]
    [InlineData("--window 320x180 --hurry 10", "page seven is damaged")]
    public void WhatBreaksTheStartIsSaid(string words, string reason)
    {
        var (before, heard) = (Console.Error, new StringWriter());
        Console.SetError(heard);
        try
        {
            Assert.Equal(
                1,
                Launch.Run(
                    "Pobbi",
                    [.. words.Split(' '), "--folder", folder],
                    start: () => throw new InvalidDataException("page seven is damaged")
                )
            );
        }
        finally
        {
            Console.SetError(before);
        }
        Assert.Contains(reason, heard.ToString());
    }
}
