namespace Kitchen.Stages.Cookies;

/// <summary>Once meant to show how far a cookie is. Its animator does that.</summary>
public sealed class PlayCookies : Component
{
    public float progress { get; set; }
}
