using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Tests;

/// <summary>Who may know whom: the folders tell it, and every word in the code is asked where it comes from.</summary>
public class LayerTests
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

    /// <summary>Each file with a class of another file that it names, and where that one lies.</summary>
    private static readonly Lazy<(string Path, string Class, string Place)[]> needs = new(() =>
        [
            .. SourceCode.Files.SelectMany(file =>
                (
                    from word in file.Code.SyntaxTree.GetRoot().DescendantNodes().OfType<SimpleNameSyntax>()
                    let type = TypeOf(file.Code.GetSymbolInfo(word).Symbol)
                    where type != null
                    let places = type.DeclaringSyntaxReferences.Select(one => one.SyntaxTree.FilePath)
                    where places.Any() && !places.Contains(file.Path)
                    select (file.Path, type.Name, places.FirstOrDefault(place => !IsOld(place), places.First()))
                ).Distinct()
            ),
        ]
    );

    [Fact]
    public void NobodyKnowsALayerAbove()
    {
        var upwards =
            from one in needs.Value
            where one.Path.StartsWith("game/") && one.Place.StartsWith("game/")
            let needed = one.Place.Split('/')[1]
            where
                Array.IndexOf(layers, one.Path.Split('/')[1]) is >= 0 and var home
                && Array.IndexOf(layers, needed) > home
            select $"{one.Path["game/".Length..]}: {needed}";
        Assert.Empty(upwards.Distinct().Except(known));
    }

    /// <summary>What the game never starts must not look alive.</summary>
    [Fact]
    public void NobodyNamesWhatLiesInAnOldFolder()
    {
        var named =
            from one in needs.Value
            where IsOld(one.Place) && !IsOld(one.Path)
            select $"{one.Path}: {one.Class}";
        Assert.Empty(named);
    }

    private static bool IsOld(string path) => path.Contains("/old/");

    private static INamedTypeSymbol? TypeOf(ISymbol? symbol) =>
        symbol as INamedTypeSymbol ?? (symbol is INamespaceSymbol ? null : symbol?.ContainingType);
}
