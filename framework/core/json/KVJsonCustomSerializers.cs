/*
 * Gives small geometric values a JSON form with named members. Each sealed class hands
 * MembersSerializer two functions: one turns the value into an anonymous object for
 * KVJson.Serialize, the other rebuilds it from the parsed members through Get. KVJsonObject.To
 * calls Deserialize when it finds a serializer for the wanted type. Names in the two functions
 * must agree, since a name that isn't found silently reads as zero.
 */
namespace Kelvo.Zanbo
{
    /// <summary>Writes one kind of value its own way, and reads it back.</summary>
    public interface IKVJsonCustomSerializer
    {
        Type TargetType { get; }
        string Serialize(object value);
        /// <summary>
        /// Must not give null: KVJsonObject.To would take that for a missing serializer and fill a
        /// record by reflection.
        /// </summary>
        object Deserialize(Dictionary<string, KVJsonObject?> members);
    }
}

namespace Kelvo.Zanbo.KVJsonCustomSerializers
{
    public abstract class MembersSerializer<T>(Func<T, object> write, Func<Dictionary<string, KVJsonObject?>, T> read)
        : IKVJsonCustomSerializer
        where T : struct
    {
        public Type TargetType => typeof(T);

        /// <summary>
        /// The cast unboxes, so a value of another type throws, even one that could be converted.
        /// </summary>
        public string Serialize(object value) => KVJson.Serialize(write((T)value));

        public object Deserialize(Dictionary<string, KVJsonObject?> members) => read(members);
    }

    /// <summary>
    /// Absent members read as 0, w included, so an empty object gives four zeros and not the
    /// identity rotation.
    /// </summary>
    public sealed class QuaternionSerializer()
        : MembersSerializer<Quaternion>(
            q => new
            {
                x = q.X,
                y = q.Y,
                z = q.Z,
                w = q.W,
            },
            its => new(its.Get<float>("x"), its.Get<float>("y"), its.Get<float>("z"), its.Get<float>("w"))
        );

    public sealed class Vector4Serializer()
        : MembersSerializer<Vector4>(
            v => new
            {
                x = v.X,
                y = v.Y,
                z = v.Z,
                w = v.W,
            },
            its => new(its.Get<float>("x"), its.Get<float>("y"), its.Get<float>("z"), its.Get<float>("w"))
        );

    public sealed class Vector3Serializer()
        : MembersSerializer<Vector3>(
            v => new
            {
                x = v.X,
                y = v.Y,
                z = v.Z,
            },
            its => new(its.Get<float>("x"), its.Get<float>("y"), its.Get<float>("z"))
        );

    /// <summary>
    /// Whole numbers come from Convert.ChangeType, which rounds halves to even: a double 2.5 gives
    /// 2 and 3.5 gives 4.
    /// </summary>
    public sealed class Vector3IntSerializer()
        : MembersSerializer<Whole3>(
            v => new
            {
                x = v.X,
                y = v.Y,
                z = v.Z,
            },
            its => new(its.Get<int>("x"), its.Get<int>("y"), its.Get<int>("z"))
        );

    public sealed class Vector2Serializer()
        : MembersSerializer<Vector2>(
            v => new { x = v.X, y = v.Y },
            its => new(its.Get<float>("x"), its.Get<float>("y"))
        );

    public sealed class Vector2IntSerializer()
        : MembersSerializer<Whole2>(v => new { x = v.X, y = v.Y }, its => new(its.Get<int>("x"), its.Get<int>("y")));

    /// <summary>
    /// Stored as corner and size, not as two corners: corner (1, 2) with size (3, 4) becomes x 1, y
    /// 2, width 3, height 4.
    /// </summary>
    public sealed class RectSerializer()
        : MembersSerializer<Area>(
            area => new
            {
                x = area.Corner.X,
                y = area.Corner.Y,
                width = area.Size.X,
                height = area.Size.Y,
            },
            its => new(its.Get<float>("x"), its.Get<float>("y"), its.Get<float>("width"), its.Get<float>("height"))
        );

    public sealed class RectIntSerializer()
        : MembersSerializer<WholeArea>(
            area => new
            {
                x = area.Corner.X,
                y = area.Corner.Y,
                width = area.Size.X,
                height = area.Size.Y,
            },
            its => new(new(its.Get<int>("x"), its.Get<int>("y")), new(its.Get<int>("width"), its.Get<int>("height")))
        );

    /// <summary>
    /// The nested values pass through KVJsonObject.To again, so they have the form used for a
    /// Vector3 on its own.
    /// </summary>
    public sealed class BoundsSerializer()
        : MembersSerializer<Bounds>(
            b => new { center = b.Middle, size = b.Size },
            its => new(its.Get<Vector3>("center"), its.Get<Vector3>("size"))
        );

    /// <summary>
    /// Anchored at the corner, unlike Bounds, which stores its middle.
    /// </summary>
    public sealed class BoundsIntSerializer()
        : MembersSerializer<WholeBounds>(
            b => new { position = b.Corner, size = b.Size },
            its => new(its.Get<Whole3>("position"), its.Get<Whole3>("size"))
        );

    internal static class MembersExtension
    {
        /// <summary>
        /// A missing name, a null and a value that can't be converted all end as default; To logs
        /// the last case.
        /// </summary>
        public static T Get<T>(this Dictionary<string, KVJsonObject?> members, string name)
            where T : struct => members.GetValueOrDefault(name)?.To<T>() ?? default;
    }
}
