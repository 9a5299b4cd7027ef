namespace Kitchen.Testing;

/// <summary>For the developers' tools that play the game: it says much, and only the tool itself shall be heard.</summary>
internal static class Quietly
{
    /// <summary>
    /// Gives the tool something to write to and answers its exit code. What was asked for wrongly, or can't be done on this
    /// computer, is told in a line of its own.
    /// </summary>
    public static int Run(Func<TextWriter, int> tool)
    {
        var (said, complaints) = (Console.Out, Console.Error);
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        try
        {
            return tool(said);
        }
        catch (Exception problem)
            when (problem is ScriptException or NoWindowException or IOException or UnauthorizedAccessException)
        {
            complaints.WriteLine(problem.Message);
            return 1;
        }
        finally
        {
            Console.SetOut(said);
            Console.SetError(complaints);
        }
    }
}
