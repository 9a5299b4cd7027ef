using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Tests;

/// <summary>
/// What is destroyed equals null, but `?.`, `??` and patterns can't know that. Whoever asks so for a thing that he has kept
/// calls `Alive()` first.
/// </summary>
[Collection(nameof(SourceCode))]
public class LivingTests(SourceCode source)
{
    [Fact]
    public void WhatWasKeptIsAskedWhetherItLives()
    {
        var blind =
            from file in source.Files
            where !file.Path.StartsWith("engine/") // destroys things itself, and looks into them meanwhile
            from asked in Asked(file.Code)
            let line = asked.GetLocation().GetLineSpan().StartLinePosition.Line + 1
            select $"{file.Path}({line}): {asked} needs .Alive()";
        Assert.True(!blind.Any(), string.Join("\n", blind));
    }

    private static IEnumerable<ExpressionSyntax> Asked(SemanticModel code) =>
        from node in code.SyntaxTree.GetRoot().DescendantNodes()
        let asked = node switch
        {
            ConditionalAccessExpressionSyntax access => access.Expression,
            BinaryExpressionSyntax { RawKind: (int)SyntaxKind.CoalesceExpression } two => two.Left,
            BinaryExpressionSyntax { RawKind: (int)SyntaxKind.IsExpression or (int)SyntaxKind.AsExpression } one =>
                one.Left,
            AssignmentExpressionSyntax { RawKind: (int)SyntaxKind.CoalesceAssignmentExpression } filled
                when !IsOwnPart(filled.Right) => filled.Left,
            IsPatternExpressionSyntax pattern => pattern.Expression,
            SwitchExpressionSyntax choice => choice.GoverningExpression,
            SwitchStatementSyntax choice => choice.Expression,
            SubpatternSyntax { ExpressionColon.Expression: { } part } => part,
            _ => null,
        }
        where asked != null && code.GetSymbolInfo(asked).Symbol is { } symbol && IsKept(symbol)
        select asked;

    /// <summary>It goes together with whoever holds it.</summary>
    private static bool IsOwnPart(ExpressionSyntax found) => found.ToString().StartsWith("Object");

    private static bool IsKept(ISymbol symbol) =>
        symbol switch
        {
            IFieldSymbol field => IsLiving(field.Type),
            IPropertySymbol { Name: "Object" or "Parent", ContainingNamespace.Name: "Engine" } => false, // goes with them
            IPropertySymbol property => IsLiving(property.Type) && (IsStored(property) || IsPerGame(property)),
            _ => false,
        };

    private static bool IsStored(IPropertySymbol property) =>
        property
            .ContainingType.GetMembers()
            .OfType<IFieldSymbol>()
            .Any(field => SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, property));

    private static bool IsPerGame(IPropertySymbol property) => property.ContainingType.Name == "PerGame";

    private static bool IsLiving(ITypeSymbol? type) =>
        type switch
        {
            null => false,
            ITypeParameterSymbol open => open.ConstraintTypes.Any(IsLiving),
            _ => type.Name == "Living" || IsLiving(type.BaseType),
        };
}
