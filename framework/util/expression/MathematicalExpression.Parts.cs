/*
 * Holds the data that the steps of a formula share: the kinds of token, and the tables of built-in
 * operators and functions. The constructor copies both tables by name into dictionaries of its own
 * instance, so a function added later doesn't reach other instances. Operators work on two values,
 * functions on a list whose length Tokenize has checked before an evaluator reads from it.
 */
namespace Kelvo.Zanbo;

/// <summary>What a formula consists of, and what it can do without being taught.</summary>
public sealed partial class MathematicalExpression
{
    public enum TokenType
    {
        Number = 0,
        Variable = 1,
        Function = 2,
        Parenthesis = 3,
        Operator = 4,
        /// <summary>
        /// A minus with no value before it, as in "2 * -3"; it takes one value, where the operator
        /// "-" takes two.
        /// </summary>
        NegativeSign = 5,
        Comma = 6,
        /// <summary>
        /// Stands for white space, which Tokenize skips, so it doesn't get into its list.
        /// </summary>
        None = 7,
    }

    /// <summary>
    /// NumArguments matters for functions only and is filled in later, once the commas of the call
    /// have been counted.
    /// </summary>
    public readonly record struct Token(TokenType Type, string Value, int NumArguments = 0)
    {
        public override string ToString() => $"{Type}: {Value}";
    }

    public sealed class Operator
    {
        public required string Name { get; set; }
        public int Precedence { get; set; } // higher ones come first
        /// <summary>
        /// False for the built-in ones, so "5 - 2 - 1" is (5 - 2) - 1 = 2.
        /// </summary>
        public bool RightAssociative { get; set; }
        public required Func<float, float, float> Evaluator { get; set; }
    }

    /// <summary>`numArguments` -1: as many as come.</summary>
    public sealed class Function(string name, int numArguments, Func<IReadOnlyList<float>, float> evalueator)
    {
        public string Name => name;
        public int NumArguments => numArguments;
        public Func<IReadOnlyList<float>, float> Evalueator => evalueator;
    }

    /// <summary>
    /// A name has to be one character, since DetermineType looks up single characters. The values
    /// are floats, so 1 / 0 gives infinity and no exception.
    /// </summary>
    private static readonly Operator[] operators =
    [
        new()
        {
            Name = "+",
            Precedence = 2,
            Evaluator = (a, b) => a + b,
        },
        new()
        {
            Name = "-",
            Precedence = 2,
            Evaluator = (a, b) => a - b,
        },
        new()
        {
            Name = "*",
            Precedence = 3,
            Evaluator = (a, b) => a * b,
        },
        new()
        {
            Name = "/",
            Precedence = 3,
            Evaluator = (a, b) => a / b,
        },
        new()
        {
            Name = "%",
            Precedence = 3,
            Evaluator = (a, b) => a % b,
        },
    ];

    /// <summary>
    /// Names are in lower case because Tokenize lowers the name of a call before looking it up.
    /// min() and max() without arguments give 0 through DefaultIfEmpty. MathF.Round takes halves to
    /// the even neighbour, so round(2.5) is 2. Angles are in radians.
    /// </summary>
    private static readonly Function[] functions =
    [
        new("abs", 1, x => MathF.Abs(x[0])),
        new("pow", 2, x => MathF.Pow(x[0], x[1])),
        new("min", -1, x => x.DefaultIfEmpty().Min()),
        new("max", -1, x => x.DefaultIfEmpty().Max()),
        new("floor", 1, x => MathF.Floor(x[0])),
        new("ceil", 1, x => MathF.Ceiling(x[0])),
        new("round", 1, x => MathF.Round(x[0])),
        new("sin", 1, x => MathF.Sin(x[0])),
        new("asin", 1, x => MathF.Asin(x[0])),
        new("cos", 1, x => MathF.Cos(x[0])),
        new("acos", 1, x => MathF.Acos(x[0])),
        new("tan", 1, x => MathF.Tan(x[0])),
        new("atan", 1, x => MathF.Atan(x[0])),
        new("atan2", 2, x => MathF.Atan2(x[0], x[1])),
        new("sqrt", 1, x => MathF.Sqrt(x[0])),
    ];
}
