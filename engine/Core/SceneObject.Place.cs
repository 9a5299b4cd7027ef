namespace Engine;

/// <summary>Where it is: within its parent, and in the world.</summary>
public sealed partial class SceneObject
{
    private Pose pose = Pose.None;
    private Matrix4x4 matrix = Matrix4x4.Identity;
    private bool isStale;

    /// <summary>Within the parent.</summary>
    public Pose Pose
    {
        get => pose;
        set
        {
            pose = value;
            Moved();
        }
    }
    public Vector3 At
    {
        get => pose.At;
        set
        {
            pose = pose with { At = value };
            Moved();
        }
    }
    public Quaternion Turn
    {
        get => pose.Turn;
        set
        {
            pose = pose with { Turn = value };
            Moved();
        }
    }
    public Vector3 Scale
    {
        get => pose.Scale;
        set
        {
            pose = pose with { Scale = value };
            Moved();
        }
    }
    public Vector3 Angles
    {
        get => World.Angles(pose.Turn);
        set => Turn = World.Turn(value);
    }

    /// <summary>The same in the world.</summary>
    public Pose Place
    {
        get => new(WorldAt, WorldTurn, WorldScale);
        set
        {
            if (Parent == null)
            {
                Pose = value;
                return;
            }
            var up = Parent.WorldScale;
            pose = new(
                Parent.ToLocal(value.At),
                Quaternion.Conjugate(Parent.WorldTurn) * value.Turn,
                new(Part(value.Scale.X, up.X), Part(value.Scale.Y, up.Y), Part(value.Scale.Z, up.Z))
            );
            Moved();

            static float Part(float whole, float of) => of == 0 ? whole : whole / of; // a size of 0 above says nothing about ours
        }
    }

    public Vector3 WorldAt
    {
        get => Matrix.Translation;
        set => At = Parent == null ? value : Parent.ToLocal(value);
    }
    public Quaternion WorldTurn
    {
        get => Parent == null ? pose.Turn : Quaternion.Normalize(Parent.WorldTurn * pose.Turn);
        set => Turn = Parent == null ? value : Quaternion.Normalize(Quaternion.Conjugate(Parent.WorldTurn) * value);
    }
    public Vector3 WorldAngles
    {
        get => World.Angles(WorldTurn);
        set => WorldTurn = World.Turn(value);
    }
    public Vector3 WorldScale => Parent == null ? pose.Scale : Parent.WorldScale * pose.Scale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldTurn);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, WorldTurn);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, WorldTurn);

    /// <summary>From within to the world.</summary>
    public ref readonly Matrix4x4 Matrix
    {
        get
        {
            if (isStale)
            {
                matrix = Parent == null ? pose.Matrix : pose.Matrix * Parent.Matrix;
                isStale = false;
            }
            return ref matrix;
        }
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, Matrix);

    public Vector3 ToLocal(Vector3 point)
    {
        if (Matrix4x4.Invert(Matrix, out var back))
            return Vector3.Transform(point, back);
        return Vector3.Transform(point - WorldAt, Quaternion.Conjugate(WorldTurn)); // flattened to nothing: the turn alone
    }

    private void Moved()
    {
        if (isStale)
            return; // then all below are stale, too
        isStale = true;
        foreach (var child in children)
            child.Moved();
    }
}
