namespace Engine;

/// <summary>Hooks of lower classes run first; the default is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public class OrderAttribute(int order) : Attribute
{
    public int Order => order;
}
