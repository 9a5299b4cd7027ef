using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Tests;

/// <summary>A picture that isn't there is seen only in the window in which a child misses it.</summary>
[Collection(nameof(SourceCode))]
public class PictureTests(SourceCode source)
{
    [Fact]
    public void EveryPictureThatTheCodeNamesIsThere()
    {
        var named =
            from file in source.Files
            from node in file.Code.SyntaxTree.GetRoot().DescendantNodes().OfType<ExpressionSyntax>()
            let name = Name(file.Code, node)
            where name != null
            select (name, file.Path);
        using var _ = new Playthrough();
        var missing = named.AsSequential().Distinct().Where(one => Assets.FindImage(one.name) == null).ToArray();
        Assert.True(missing.Length == 0, string.Join("\n", missing));
    }

    /// <summary>Pieces of the interface are called without their folder.</summary>
    private static string? Name(SemanticModel code, ExpressionSyntax node) =>
        node switch
        {
            LiteralExpressionSyntax { Token.Value: string whole }
                when whole.StartsWith("icons/") && !whole.EndsWith('/') && !whole.EndsWith('_') => whole,
            InvocationExpressionSyntax { ArgumentList.Arguments: [var first, ..] } call
                when code.GetSymbolInfo(call).Symbol is { Name: "Icon" or "Disc", ContainingType.Name: "Pieces" }
                    && code.GetConstantValue(first.Expression).Value is string piece
                    && !piece.Contains('/') => "icons/ui/" + piece,
            _ => null,
        };
}
