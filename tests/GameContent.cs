using System.Runtime.CompilerServices;

namespace Tests;

internal static class GameContent
{
    /// <summary>Every test finds the game's scenes and templates.</summary>
    [ModuleInitializer]
    internal static void Register() => Kitchen.Content.Register();
}
