namespace Engine;

/// <summary>
/// The values of a <see cref="Material"/> that looks know; what each does stands at <see cref="Looks"/>. A material takes any
/// name, and one that is mistyped would change nothing.
/// </summary>
public static class LookValue
{
    public const string Degree = "_Degree"; // food: 0 raw, 1 done
    public const string Fresh = "_Fresh"; // food: so much of its own colour stays when it is tinted and browns
    public const string Browned = "_Browned"; // the same below a coat
    public const string Coat0 = "_Coat0"; // covers it before the others do
    public const string Coat1 = "_Coat1";
    public const string Coat2 = "_Coat2";
    public const string Stripes = "_Stripes"; // of a grate
    public const string Firmness = "_Transition"; // of egg
    public const string StirredIn = "_Color1"; // the second colour of a liquid
    public const string Stirred = "_RotVal"; // how much of it: 0 to 1
    public const string Alpha = "_alpha";
    public const string Tint = "_TintColor"; // of light
}
