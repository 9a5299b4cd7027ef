/// <summary>Some values handed on together. Two with the same values aren't equal.</summary>
public class Tuple<TA, TB>(TA a, TB b)
{
    public TA A { get; private set; } = a;
    public TB B { get; private set; } = b;
}

public class Tuple<TA, TB, TC>(TA a, TB b, TC c) : Tuple<TA, TB>(a, b)
{
    public TC C { get; private set; } = c;
}

public class Tuple<TA, TB, TC, TD>(TA a, TB b, TC c, TD d) : Tuple<TA, TB, TC>(a, b, c)
{
    public TD D { get; private set; } = d;
}
