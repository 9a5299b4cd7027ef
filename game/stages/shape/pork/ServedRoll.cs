using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>A roll that is cut through on the plate. Its halves stand up beside each other.</summary>
internal sealed class ServedRoll : Component
{
    private const float Rises = 0.4f; // seconds

    // as the finished dish shows them
    private const float Apart = 0.044f; // from the middle between them
    private const float Radius = 0.0425f;
    private const float SecondTurned = -70; // degrees

    /// <summary>`from`: where it was let go.</summary>
    public void Serve(int number, Vector3 from)
    {
        AudioManager.Play(Sfx.Chop, AudioPlayMode.Multiple);
        foreach (var part in Object.Children)
            part.IsOn = false;
        Object.Pose = Pose.None;

        var pair = Turn(number);
        var place = Middle(number);
        float side = place.Z < 0 ? -1 : 1;
        StandUp(side, from, new(place, pair, Vector3.One));
        StandUp(-side, from, new(-place, pair * World.Turn(new(0, SecondTurned, 0)), Vector3.One));
    }

    /// <summary>Of one half; the other one stands opposite.</summary>
    public static Vector3 Middle(int number) => Vector3.Transform(new(0, 0, Apart), Turn(number));

    /// <summary>The first one stands behind, the others round the plate.</summary>
    private static Quaternion Turn(int number) => World.Turn(new(0, -90 - 120 * number, 0));

    /// <summary>`side`: 1 for the half that lies nearer to the child.</summary>
    private void StandUp(float side, Vector3 from, Pose stands)
    {
        var half = Object.Add(Art.Place("half_pork_roll"));
        half.Pose = new(from + new Vector3(0, Radius, 0), World.Turn(new(90 * side, 0, 0)), Vector3.One);
        half.MoveTo(stands, Rises, Ease.OutBack);
    }
}
