using Kitchen.Blocks.Food;
using Kitchen.Foundation.Input;
using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.Mixer;

/// <summary>
/// The station's machine below a "GeneralParent", with unseen things about it: walls that keep food in the jar, places where
/// things fall and appear. They look as the child does: x to the right, z away.
/// </summary>
internal sealed class MixerThings
{
    private const float SlideTime = 0.5f;
    private const float DropHeight = 0.38f; // above the jar's bottom
    private const float Rim = 0.18f;
    private const float NearMiss = 0.23f; // a finger may be so far from the middle of the opening

    /// <summary>The jar's inside: radius and height.</summary>
    private static readonly Vector2[] glass = [new(0.12f, 0), new(0.14f, 0.03f), new(0.164f, 0.12f), new(0.172f, Rim)];
    private static readonly Vector2 sky = new(0.1f, 0.9f);
    private static readonly Quaternion child = World.Turn(new(0, 240, 0)); // so the camera looks

    public SceneObject Machine { get; }
    public MixerButtonPressReceiver Button { get; }
    public SceneObject ButtonArea { get; } // where a finger presses it

    public Collider Jar { get; } // its object holds what is in the jar
    public Collider Opening { get; }
    public SceneObject Drop { get; }
    public SceneObject Results { get; }

    /// <summary>Slides in beside the jar. Things stand at a spot of it, as the plate's own model has to.</summary>
    public SceneObject Plate { get; }
    public SceneObject PlateModel { get; }
    public Vector3 PlateSpot { get; } = new(0, 0, 0.09f);

    public MixerThings(SceneObject stage)
    {
        var station = Art.Place("stations/mixer");
        (Machine, PlateModel) = (station["mixer"], station["mixer_plate"]);
        var (foot, here, away) = (Machine.At, PlateModel.At, station["mixer_plate_away"].At);
        var all = stage.Add("GeneralParent");
        all.Add(Machine).At -= station["origin_mixer"].At + MixerMainController.Corner;
        Machine["mixer_paddle"].IsOn = Machine["mixer_blades"].IsOn = false; // each dish has its own put in

        var button = Machine["mixer_button"];
        Button = button.Add(new MixerButtonPressReceiver());
        ButtonArea = button.Add("detector");
        ButtonArea.Add(new BallCollider { Radius = 0.085f, IsZone = true });
        ButtonArea.Add<ButtonFingers>();

        var frame = all.Add(new SceneObject("frame") { At = Machine.At, Turn = child });
        var inside = frame.Add("inside", Machine["mixer_food"].At);
        inside.Add(VesselWalls.Round(glass, sky));
        var rim = new Vector3(0, Rim, 0);
        Jar = inside
            .Add("jar")
            .Add(
                new BallCollider
                {
                    Middle = rim,
                    Radius = NearMiss,
                    IsZone = true,
                }
            );
        Opening = inside.Add("opening", rim).Add(new BallCollider { Radius = NearMiss, IsZone = true });
        Drop = inside.Add("DroppingPoint", new(0, DropHeight, 0));
        Results = inside.Add("results");

        Plate = frame.Add("plate");
        Plate.Add(
            new QPVMTweenPosition
            {
                fromValue = Within(away - foot) - PlateSpot,
                toValue = Within(here - foot) - PlateSpot,
                duration = SlideTime,
            }
        );
    }

    private static Vector3 Within(Vector3 way) => Vector3.Transform(way, Quaternion.Conjugate(child));
}
