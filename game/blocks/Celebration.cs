namespace Kitchen;

/// <summary>A stage is done: Pobbi pops up in the corner of the picture and cheers, among stars and confetti. At home in every stage.</summary>
public sealed class Celebration : Component
{
    private const string Yippee = "audio/sfx/BB00_02";
    private const float Distance = 0.3f;        // from the camera, nearer than all that is cooked
    private const float PobbiSize = 0.66f, RiseTime = 0.35f;
    private static readonly Vector2 corner = new(0.84f, -0.13f), party = new(0.5f, 0.35f); // in the picture, from 0 to 1

    public required SceneObject Pobbi { get; init; }
    public required SceneObject Party { get; init; }
    public bool IsSilent { get; init; } // he has something to say

    public static SceneObject Create() => Create(isSilent: false);

    public static SceneObject Create(bool isSilent)
    {
        var whole = new SceneObject("celebration");
        var pobbi = whole.Add(Cast.Place("pobbi"));
        var party = whole.Add(new SceneObject("party"));
        party.Add(Effects.Confetti()).StartsAlone = true;
        party.Add(new SceneObject("stars")).Add(Effects.Stars()).StartsAlone = true;
        whole.Add(new Celebration { Pobbi = pobbi, Party = party, IsSilent = isSilent });
        return whole;
    }

    protected override void SwitchedOn()
    {
        var view = Camera;
        float height = 2 * Distance * MathF.Tan(view.ViewAngle / 2 * MathF.PI / 180);
        Place(Party, party, height / 0.3f); // as large as over a bowl
        Place(Pobbi, corner, height * PobbiSize);
        Pobbi.Turn = World.Turn(new(0, 180 - 14, 0));
        var stand = Pobbi.At;
        Pobbi.At -= new Vector3(0, height * PobbiSize, 0);
        Pobbi.MoveLocalTo(stand, RiseTime, Ease.OutBack);
        Pobbi.Get<Animator>()!.Trigger("happy");
        if (!IsSilent) AudioManager.Play(Yippee, AudioPlayMode.Multiple);

        void Place(SceneObject thing, Vector2 place, float size)
        {
            Object.Place = view.Object.Place with { Scale = Vector3.One };
            thing.Pose = new(Object.ToLocal(view.FromViewport(new(place, Distance))), Quaternion.Identity, new(size));
        }
    }
}
