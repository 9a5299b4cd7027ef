namespace Kitchen;

/// <summary>Well done! Confetti and stars before the child's eyes.</summary>
public static class Celebration
{
    public static SceneObject Create()
    {
        var party = new SceneObject("celebration");
        party.Add(Effects.Confetti()).StartsAlone = true;
        party.Add(new SceneObject("stars")).Add(Effects.Stars()).StartsAlone = true;
        return party;
    }
}
