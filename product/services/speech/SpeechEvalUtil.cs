/*
 * Translates evaluation types to the short codes the native program uses and back, and routes its
 * named callback for the recording permission to SpeechEval.
 */
namespace Kelvo.Product.SpeechEvaluation;

/// <summary>Between our names and those of the native program.</summary>
public static class SpeechEvalUtil
{
    /// <summary>
    /// Read in both directions, so types and codes must each stay unique. A new EvalType needs a
    /// row here, or Start throws for it.
    /// </summary>
    private static readonly (EvalType, string)[] coreTypes =
    [
        (EvalType.EnglishWord, "ew"),
        (EvalType.ChineseWord, "cw"),
        (EvalType.EnglishSentence, "es"),
        (EvalType.ChineseSentence, "cs"),
    ];

    /// <summary>
    /// ChineseWord gives "cw"; a number cast to no named type finds no row and throws.
    /// </summary>
    public static string GetCoreType(EvalType t)
    {
        foreach (var (type, core) in coreTypes)
            if (type == t)
                return core;
        throw new ArgumentException("wtf?", nameof(t));
    }

    /// <summary>
    /// The match is exact, so "es" gives EnglishSentence but "ES" throws.
    /// </summary>
    public static EvalType GetEvalType(string coreType)
    {
        foreach (var (type, core) in coreTypes)
            if (core == coreType)
                return type;
        throw new ArgumentException("wtf?", nameof(coreType));
    }

    /// <summary>Answers the one question that waits for an answer by name.</summary>
    public static void NativeCallback(string callbackMethod, string data)
    {
        if (callbackMethod == "_recordPermissionAction")
            SpeechEval.OnRecordPermissionCallback(data);
    }
}
