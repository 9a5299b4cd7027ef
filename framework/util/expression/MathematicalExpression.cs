/*
 * Turns a formula into a float by way of tokens and reverse Polish order. Tokenize cuts the text
 * and counts the arguments of each call, ShuntingYard puts operators and functions behind their
 * values, and Evaluate works through that with a stack; the overloads that take text run the
 * earlier steps themselves. "max(x, 2) * -3" becomes x, 2, max, 3, sign, *, which with x = 5 gives
 * 5 * -3 = -15. With doCache the steps share the lists of the instance, so two calls on one
 * instance must not overlap.
 */
using System.Globalization;
using System.Text;

namespace Kelvo.Zanbo;

/// <summary>
/// Works out a formula such as "max(x, 2) * -3" in three steps that can also be called one by one. `doCache`: for formulas in
/// every frame, the lists are used again; what a step answers then lasts until the next call.
/// </summary>
public sealed partial class MathematicalExpression
{
    /// <summary>
    /// Counting arguments recurses once for each level of calls, so this limits the use of the
    /// thread's stack; the 257th level throws.
    /// </summary>
    private const int Deepest = 256; // calls within calls

    private readonly Dictionary<string, Operator> _operators = [];
    private readonly Dictionary<string, Function> _functions = [];
    /// <summary>
    /// This and the lists below are null without doCache; each step then makes new ones, and the
    /// caller may keep what it gets.
    /// </summary>
    private readonly StringBuilder? _tokenBuilder;
    private readonly List<Token>? _tokensCache,
        _shuntingList,
        _shuntingStack;
    private readonly List<float>? _evalStack;

    public MathematicalExpression(bool doCache = false)
    {
        foreach (var one in operators)
            _operators.Add(one.Name, one);
        foreach (var one in functions)
            _functions.Add(one.Name, one);
        if (doCache)
            (_tokenBuilder, _tokensCache, _shuntingList, _shuntingStack, _evalStack) = (new(), [], [], [], []);
    }

    /// <summary>`numArguments` -1: as many as come. `force` replaces one of the same name.</summary>
    public void AddFunction(
        string name,
        int numArguments,
        Func<IReadOnlyList<float>, float> evaluator,
        bool force = false
    )
    {
        // Tokenize lowers the names of calls, so the key must be in lower case too. Only letters,
        // with digits at the end if need be, can be reached from a formula: "log10" works, while
        // the "_" in "my_log" is a wrong character.
        name = name.Trim().ToLowerInvariant();
        if (!force && _functions.ContainsKey(name))
            throw new InvalidOperationException(
                $"function \"{name}\" is already exists, to replace it, you must specify argument \"force\" equals \"true\""
            );
        _functions[name] = new(name, numArguments, evaluator);
    }

    // ---- from text to tokens

    public List<Token> Tokenize(string expression)
    {
        var tokens = Emptied(_tokensCache);
        var builder = (_tokenBuilder ?? new()).Clear();
        for (int i = 0; i < expression.Length; i++)
        {
            // Each character joins the builder, which is emptied into a token when the run ends.
            // White space adds nothing but does end a run, as the look at the next character below
            // sees it.
            char c = expression[i];
            var type = DetermineType(c);
            if (type == TokenType.None)
                continue;
            builder.Append(c);
            // The space past the end closes the last number or name like any other.
            char after = i + 1 < expression.Length ? expression[i + 1] : ' ';
            // In "5 - 3" the minus follows a value and stays an operator; in "-3", "2 * -3" or
            // "max(1, -2)" it follows none and is a sign. This needs the tokens so far, so
            // DetermineType can't decide it.
            if (c == '-' && !EndsWithValue(tokens))
                type = TokenType.NegativeSign;
            // Only numbers and names have more than one character. In "12+3" the 1 waits because
            // another digit follows, and the 2 closes "12".
            bool goesOn = type is TokenType.Number or TokenType.Variable && type == DetermineType(after);
            if (goesOn)
                continue;
            string text = builder.ToString();
            builder.Clear();
            // Comes before the test for a bracket, since in "atan2(" the letters are followed by a
            // digit. A name counts as a call only if the bracket follows directly.
            if (type == TokenType.Variable && FindNumberedFunction(expression, i, text) is { } numbered)
            {
                tokens.Add(new(TokenType.Function, numbered));
                // Skips the digits taken into the name: for "atan2(" i goes from the "n" to the
                // "2", and the loop continues at the bracket.
                i += numbered.Length - text.Length;
            }
            else if (type == TokenType.Variable && after == '(')
                tokens.Add(new(TokenType.Function, text.ToLowerInvariant()));
            else
                tokens.Add(new(type, text));
        }
        // Arguments can be counted only once the list is complete. The recursion has already dealt
        // with the calls inside, so i jumps to the closing bracket of the outer one.
        for (int i = 0; i < tokens.Count; i++)
            if (tokens[i].Type == TokenType.Function)
                i = CheckFunctionNumArguments(tokens, i, depth: 0);
        return tokens;
    }

    /// <summary>"x1" is x and then 1, but "atan2(" is a function, since there is one of that name.</summary>
    private string? FindNumberedFunction(string expression, int last, string letters)
    {
        int end = last + 1;
        while (end < expression.Length && char.IsDigit(expression[end]))
            end++;
        // No digits, nothing behind them, or no bracket: then the letters stand alone and the
        // digits become a number of their own.
        if (end == last + 1 || end == expression.Length || expression[end] != '(')
            return null;
        string name = (letters + expression[(last + 1)..end]).ToLowerInvariant();
        return _functions.ContainsKey(name) ? name : null;
    }

    /// <summary>
    /// False for an empty list, so a minus at the very start is a sign.
    /// </summary>
    private static bool EndsWithValue(List<Token> tokens) =>
        tokens is [.., { Type: TokenType.Number or TokenType.Variable } or { Value: ")" }];

    private TokenType DetermineType(char c) =>
        c switch
        {
            _ when char.IsWhiteSpace(c) => TokenType.None,
            _ when char.IsLetter(c) => TokenType.Variable,
            _ when char.IsDigit(c) || c == '.' => TokenType.Number,
            '(' or ')' => TokenType.Parenthesis,
            ',' => TokenType.Comma,
            _ when _operators.ContainsKey(c.ToString()) => TokenType.Operator,
            _ => throw new ArgumentException($"Wrong character: \"{c}\""),
        };

    /// <summary>Counts the commas of the call at `index` and of all calls in it. Answers the place of its closing bracket.</summary>
    private int CheckFunctionNumArguments(List<Token> tokens, int index, int depth)
    {
        string name = tokens[index].Value;
        if (depth == Deepest)
            throw new ArgumentException($"There are more than {Deepest} functions within each other.");
        if (!_functions.TryGetValue(name, out var function))
            throw new ArgumentException(
                $"the function \"{name}\" is not supported, you can add your custom function by calling \"AddFunction()\" Method."
            );
        // Skips the name and its opening bracket, which Tokenize has made sure follows.
        int first = index + 2,
            commas = 0,
            brackets = 0,
            i = first;
        for (; i < tokens.Count; i++)
        {
            // Jumps to the closing bracket of the inner call, so its commas and brackets don't
            // count for this one.
            if (tokens[i].Type == TokenType.Function)
                i = CheckFunctionNumArguments(tokens, i, depth + 1);
            else if (tokens[i].Value == "(")
                brackets++;
            else if (tokens[i].Value == ")" && --brackets < 0)
                break;
            else if (tokens[i].Type == TokenType.Comma && brackets == 0)
                commas++;
        }
        // "min()" ends where it began and has 0 arguments; "max(x, 2)" has one comma and so 2. In
        // "pow((1 + 2) * 3, 2)" the inner bracket brings `brackets` to 1 and back to 0, so the
        // comma still counts, and the last bracket brings it to -1 and ends the loop.
        int count = i > first ? commas + 1 : 0;
        if (function.NumArguments >= 0 && function.NumArguments != count)
            throw new ArgumentException(
                $"function \"{name}\"NumArguments mismatch! expect: {function.NumArguments}, actual: {count}."
            );
        // Token is a struct, so the changed copy must be put back. Evaluate takes this many values
        // from its stack.
        tokens[index] = tokens[index] with { NumArguments = count };
        return i;
    }

    // ---- each operator behind its values

    public List<Token> ShuntingYard(string expression) => ShuntingYard(Tokenize(expression));

    public List<Token> ShuntingYard(IEnumerable<Token> tokens)
    {
        // Neither is the list of Tokenize, which may be the very input that is being read here.
        List<Token> output = Emptied(_shuntingList),
            stack = Emptied(_shuntingStack);
        foreach (var token in tokens)
            switch (token.Type)
            {
                case TokenType.Number or TokenType.Variable:
                    output.Add(token);
                    break;
                // Both wait until their value is complete: a function for its closing bracket, a
                // sign for the next operator, a closing bracket further out, or the end.
                case TokenType.Function or TokenType.NegativeSign:
                    stack.Add(token);
                    break;
                case TokenType.Parenthesis when token.Value == "(":
                    stack.Add(token);
                    break;
                case TokenType.Parenthesis:
                    MoveUpToBracket();
                    // Drops the opening bracket. If a function lies right under it, the bracket
                    // was that of a call, and its arguments are now complete.
                    Pop(stack);
                    if (stack.Count > 0 && Peek(stack).Type == TokenType.Function)
                        output.Add(Pop(stack));
                    break;
                case TokenType.Operator:
                    // A sign binds more tightly than any operator: "-2 * 3" becomes 2, sign, 3, *.
                    while (stack.Count > 0 && Peek(stack).Type == TokenType.NegativeSign)
                        output.Add(Pop(stack));
                    // In "2 + 3 * 4" the plus stays, since it comes later than "*", giving 2, 3,
                    // 4, *, +. In "2 * 3 + 4" the "*" goes out first. A bracket or function on top
                    // ends the loop.
                    while (
                        stack.Count > 0
                        && Peek(stack).Type == TokenType.Operator
                        && CompareOperators(token.Value, Peek(stack).Value)
                    )
                        output.Add(Pop(stack));
                    stack.Add(token);
                    break;
                case TokenType.Comma:
                    // Finishes the argument but leaves the bracket, which the next argument and
                    // the closing bracket still need.
                    MoveUpToBracket();
                    break;
                default:
                    throw new ArgumentException($"Wrong token: {token}");
            }
        // A bracket still here was not closed.
        while (stack.Count > 0)
            output.Add(
                Peek(stack).Type == TokenType.Parenthesis
                    ? throw new ArgumentException("Mismatched parentheses")
                    : Pop(stack)
            );
        return output;

        // Needs an opening bracket on the stack, since Peek throws on an empty list.
        void MoveUpToBracket()
        {
            while (Peek(stack).Value != "(")
                output.Add(Pop(stack));
        }
    }

    /// <summary>Whether the one on the stack comes first.</summary>
    private bool CompareOperators(string op1, string op2) => CompareOperators(_operators[op1], _operators[op2]);

    /// <summary>
    /// With equal precedence the one on the stack goes first, so "5 - 2 - 1" is 2; for a right
    /// associative one it would wait.
    /// </summary>
    private static bool CompareOperators(Operator op1, Operator op2) =>
        op1.RightAssociative ? op1.Precedence < op2.Precedence : op1.Precedence <= op2.Precedence;

    // ---- to a value

    public float Evaluate(string expression, IReadOnlyDictionary<string, float>? varValues = null) =>
        Evaluate(ShuntingYard(expression), varValues);

    /// <summary>
    /// Expects the order that ShuntingYard makes. With doCache a list from the earlier steps is
    /// empty after this, so it can't be evaluated a second time.
    /// </summary>
    public float Evaluate(IEnumerable<Token> rpnTokens, IReadOnlyDictionary<string, float>? varValues = null)
    {
        var values = Emptied(_evalStack);
        foreach (var token in rpnTokens)
            switch (token.Type)
            {
                case TokenType.Number:
                    // The invariant culture keeps "1.5" the same on machines that write a decimal
                    // comma.
                    values.Add(float.Parse(token.Value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture));
                    break;
                case TokenType.Variable:
                    values.Add(
                        varValues != null && varValues.TryGetValue(token.Value, out float known)
                            ? known
                            : throw new ArgumentException(
                                $"couldn't evaluate variable: {token.Value}, please check your varValues"
                            )
                    );
                    break;
                case TokenType.Function:
                    float[] arguments = new float[token.NumArguments];
                    // The last argument lies on top, so the array is filled from its end: for
                    // "pow(2, 3)" the 3 comes off first and goes to place 1.
                    for (int i = arguments.Length - 1; i >= 0; i--)
                        arguments[i] = Pop(values);
                    values.Add(_functions[token.Value].Evalueator(arguments));
                    break;
                case TokenType.Operator:
                    // The right one was added last and comes off first; the other way round, "5 -
                    // 3" would give -2.
                    float right = Pop(values),
                        left = Pop(values);
                    values.Add(_operators[token.Value].Evaluator(left, right));
                    break;
                case TokenType.NegativeSign:
                    values.Add(-Pop(values));
                    break;
            }
        float result = Pop(values);
        values.Clear();
        // The tokens just read may be one of these lists, so they are cleared only after the loop.
        // If an exception skips this, Emptied clears them at the next use.
        foreach (var list in (ReadOnlySpan<List<Token>?>)[_shuntingList, _shuntingStack, _tokensCache])
            list?.Clear();
        _tokenBuilder?.Clear();
        return result;
    }

    // ---- lists as stacks

    private static List<T> Emptied<T>(List<T>? cache)
    {
        // Without a cache the caller gets a list of its own.
        cache?.Clear();
        return cache ?? [];
    }

    private static T Peek<T>(List<T> list) => list[list.Count - 1];

    private static T Pop<T>(List<T> list)
    {
        var last = Peek(list);
        list.RemoveAt(list.Count - 1);
        return last;
    }
}
