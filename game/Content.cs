namespace Kitchen;

/// <summary>Everything that can be gone to or made by name.</summary>
public static class Content
{
    public static void Register()
    {
    }
}
