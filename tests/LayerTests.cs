using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Tests;

/// <summary>Who may know whom: the folders tell it, and every word in the code is asked where it comes from.</summary>
[Collection(nameof(SourceCode))]
public class LayerTests(SourceCode source)
{
    private static readonly string[] layers =
    [
        "foundation",
        "blocks",
        "stages",
        "dishes",
        "dishrun",
        "restaurant",
        "testing",
    ];

    /// <summary>These few have fixed duties that reach upwards.</summary>
    private static readonly string[] known =
    [
        "foundation/SceneLoader.cs: blocks", // closes the iris on the way out
        "foundation/shared/GlobalIns.cs: restaurant", // hands out the till and the orders
    ];

    [Fact]
    public void NobodyKnowsALayerAboveOrWhatLiesInAnOldFolder()
    {
        var needs = source.Files.SelectMany(Needs).ToArray();
        var upwards =
            from one in needs
            where one.Path.StartsWith("game/") && one.Place.StartsWith("game/")
            let needed = one.Place.Split('/')[1]
            where
                Array.IndexOf(layers, one.Path.Split('/')[1]) is >= 0 and var home
                && Array.IndexOf(layers, needed) > home
            select $"{one.Path["game/".Length..]}: {needed}";
        Assert.Empty(upwards.Distinct().Except(known));

        // what the game never starts must not look alive
        var named = from one in needs where IsOld(one.Place) && !IsOld(one.Path) select $"{one.Path}: {one.Class}";
        Assert.Empty(named);
    }

    /// <summary>Each class of another file that this one names, and where that lies.</summary>
    private static IEnumerable<(string Path, string Class, string Place)> Needs(
        (string Path, SemanticModel Code) file
    ) =>
        (
            from word in file.Code.SyntaxTree.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>()
            let type = TypeOf(file.Code.GetSymbolInfo(word).Symbol)
            where type != null
            let places = type.DeclaringSyntaxReferences.Select(one => one.SyntaxTree.FilePath)
            where places.Any() && !places.Contains(file.Path)
            select (file.Path, type.Name, places.FirstOrDefault(place => !IsOld(place), places.First()))
        ).Distinct();

    private static bool IsOld(string path) => path.Contains("/old/");

    private static INamedTypeSymbol? TypeOf(ISymbol? symbol) =>
        symbol as INamedTypeSymbol ?? (symbol is INamespaceSymbol ? null : symbol?.ContainingType);
}
