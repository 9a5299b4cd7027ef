using Kitchen.Foundation.Singletons;

namespace Kitchen.Restaurant.Lesson;

/// <summary>Passes questions about the first lesson on to <see cref="TipsControl"/>, which the game asks itself.</summary>
public sealed class TipManager : KSingleton<TipManager>
{
    public Tips? _tips { get; init; }

    public bool IsGuild() => TipsControl.Instance.IsGuild();

    public bool IsEndFinalGuild() => TipsControl.Instance.IsEndFinalGuild();

    public bool IsEndAllGuild() => TipsControl.Instance.IsEndAllGuild();
}
