namespace Kelvo.Zanbo.Tests;

public class ExpressionTests
{
    private static readonly Dictionary<string, float> values = new() { ["x"] = 4 };

    [Theory]
    [InlineData("1+2*3", 7)]
    [InlineData("(1+2)*3", 9)]
    [InlineData("8-3-2", 3)]
    [InlineData("2*3%4", 2)]
    [InlineData("-2*3", -6)]
    [InlineData("-2+3", 1)]
    [InlineData("2*-3", -6)]
    [InlineData("3 - -2", 5)]
    [InlineData("--2", 2)]
    [InlineData("(-3)", -3)]
    [InlineData("-7%3", -1)]
    [InlineData("7%-3", 1)]
    [InlineData("x*2.5", 10)]
    [InlineData("SIN(0)", 0)]
    [InlineData("min()", 0)]
    [InlineData("max(1, 5, 3)", 5)]
    [InlineData("pow(2+1, 2)", 9)]
    [InlineData("max((sin(0)+2), min(x, 3) - 2, 1)", 2)]
    [InlineData("atan2(1, 0)", 1.5707964f)]
    [InlineData("round(2.5)+round(3.5)", 6)]
    [InlineData("1 2", 2)]
    [InlineData("2(3)", 3)]
    public void AFormulaHasAValue(string formula, float value)
    {
        Assert.Equal(value, new MathematicalExpression().Evaluate(formula, values), 1e-6f);
        var cached = new MathematicalExpression(doCache: true);
        Assert.Equal(cached.Evaluate(formula, values), cached.Evaluate(formula, values));
    }

    [Theory]
    [InlineData("X", typeof(ArgumentException), "couldn't evaluate variable: X, please check your varValues")]
    [InlineData("sin (0)", typeof(ArgumentException), "variable: sin")]
    [InlineData("a_b", typeof(ArgumentException), "Wrong character: \"_\"")]
    [InlineData("abs(1, 2)", typeof(ArgumentException), "\"abs\"NumArguments mismatch! expect: 1, actual: 2.")]
    [InlineData("foo(1)", typeof(ArgumentException), "the function \"foo\" is not supported")]
    [InlineData("(1+2", typeof(ArgumentException), "Mismatched parentheses")]
    [InlineData("sin(1", typeof(ArgumentException), "Mismatched parentheses")]
    [InlineData("1+2)", typeof(ArgumentOutOfRangeException), "")]
    [InlineData("1,2", typeof(ArgumentOutOfRangeException), "")]
    [InlineData(" ", typeof(ArgumentOutOfRangeException), "")]
    [InlineData("1.2.3", typeof(FormatException), "")]
    public void ABrokenFormulaIsRefused(string formula, Type error, string message)
    {
        var evaluator = new MathematicalExpression(doCache: true);
        Assert.Contains(message, Assert.Throws(error, () => evaluator.Evaluate(formula, values)).Message);
        Assert.Equal(3, evaluator.Evaluate("1+2"));
    }

    [Fact]
    public void NoTextEndsTheProcess()
    {
        var evaluator = new MathematicalExpression();
        string Nested(string open, int times) =>
            $"{string.Concat(Enumerable.Repeat(open, times))}1{new string(')', times)}";
        Assert.Equal(1, evaluator.Evaluate(Nested("(", 100_000)));
        Assert.Equal(1, evaluator.Evaluate(Nested("abs(", 200)));
        Assert.Throws<ArgumentException>(() => evaluator.Evaluate(Nested("abs(", 100_000)));
    }

    [Fact]
    public void AFunctionCanBeTaught()
    {
        var evaluator = new MathematicalExpression();
        evaluator.AddFunction(" Double ", 1, x => 2 * x[0]);
        Assert.Equal(6, evaluator.Evaluate("double(3)"));
        Assert.Throws<InvalidOperationException>(() => evaluator.AddFunction("double", 1, x => 0));
        evaluator.AddFunction("double", 1, x => 0, force: true);
        Assert.Equal(0, evaluator.Evaluate("double(3)"));
    }
}
