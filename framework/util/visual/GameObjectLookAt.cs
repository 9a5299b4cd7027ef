namespace Kelvo.Zanbo;

/// <summary>Turns a head towards something, or towards the finger, as far as a neck can.</summary>
public sealed class GameObjectLookAt : Component
{
    private Vector3 _upVector,
        _forwardVector,
        _rightVector;
    private Quaternion _originRotation; // at rest

    public required SceneObject pivot { get; init; }
    public SceneObject? referenceTransform { get; init; } // says what is forward, up and right; null: the world does
    public bool useCustomOriginRotation { get; init; }

    [ConditionalHide(nameof(useCustomOriginRotation))]
    public Vector3 customOriginRotation { get; init; } // angles within the parent
    public SceneObject? target { get; set; } // null: the finger
    public Camera? mouseCamera { get; set; } // null: the main one
    public float turnSpeed { get; set; } = 0.4f; // share of the way in each frame
    public float maxHorizontalAngle { get; set; } = 60; // from one side to the other; 0: all round
    public float maxVerticalAngle { get; set; } = 60;

    private Quaternion ParentTurn => pivot.Parent?.WorldTurn ?? Quaternion.Identity;

    public void SetOriginRotation(Vector3 rotationEuler) => _originRotation = World.Turn(rotationEuler);

    public void SetOriginRotationLocal(Vector3 rotationEuler) =>
        _originRotation = ParentTurn * World.Turn(rotationEuler);

    protected override void Created()
    {
        _originRotation = pivot.WorldTurn;
        if (useCustomOriginRotation)
            SetOriginRotationLocal(customOriginRotation);
        (_forwardVector, _upVector, _rightVector) = referenceTransform.Alive() is { } reference
            ? (reference.Forward, reference.Up, reference.Right)
            : (Vector3.UnitZ, Vector3.UnitY, Vector3.UnitX);
        mouseCamera = mouseCamera.Alive() ?? Camera;
        ULog.Info(mouseCamera.Object.Name);
    }

    protected override void AfterUpdate()
    {
        var way = LookPoint() - pivot.WorldAt;
        Quaternion sideways = Limit(TurnTo(Flatten(way, _upVector)), maxHorizontalAngle / 2),
            upwards = Limit(TurnTo(Flatten(way, _rightVector)), maxVerticalAngle / 2);
        pivot.WorldTurn = Quaternion.Lerp(
            pivot.WorldTurn,
            upwards * sideways * _originRotation,
            Math.Clamp(turnSpeed, 0, 1)
        );
    }

    private Vector3 LookPoint()
    {
        if (target.Alive() is { } thing)
            return thing.WorldAt;
        var eye = mouseCamera!;
        return eye.FromScreen(new(Pointer.At, Vector3.Distance(pivot.WorldAt, eye.Object.WorldAt) / 2));
    }

    private static Vector3 Flatten(Vector3 way, Vector3 normal) => way - Vector3.Dot(way, normal) * normal;

    /// <summary>The axis to turn about, as long as the angle in degrees.</summary>
    private Vector3 TurnTo(Vector3 way)
    {
        var axis = Vector3.Cross(_forwardVector, way);
        if (axis.LengthSquared() < 1e-12f)
            axis = _upVector; // straight on, or right behind
        return Vector3.Normalize(axis) * World.AngleBetween(_forwardVector, way);
    }

    private static Quaternion Limit(Vector3 turn, float most)
    {
        float angle = turn.Length();
        if (angle == 0)
            return Quaternion.Identity;
        return Quaternion.CreateFromAxisAngle(
            turn / angle,
            float.DegreesToRadians(most > 0 ? Math.Min(angle, most) : angle)
        );
    }
}
