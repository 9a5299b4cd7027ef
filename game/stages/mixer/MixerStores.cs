using System.Xml.Linq;
using Kitchen.Blocks.Condiments;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Mixer;

/// <summary>Fetches what the procedure's nodes ask for, and makes it ready.</summary>
internal static class MixerStores
{
    public const string Folder = "Kitchen/MixerStage";

    private static readonly Vector3 above = new(0, 100, 0), // where things are until they have their place
        fliesOff = new(0, 1.2f, 0); // an empty carton

    /// <summary>What a node calls "prefab". Null, and a line in the log, if nobody knows it: then the step is left out.</summary>
    public static SceneObject? Make(XElement node)
    {
        string path = Shelf(node) + node.Text("prefab");
        if (Templates.Create(path) is not { } thing)
        {
            Log.Error($"\"{path}\" is missing.");
            return null;
        }
        thing.WorldAt = above;
        return thing;
    }

    private static string Shelf(XElement node) =>
        node.Name.LocalName switch
        {
            "Effect0" => "",
            ['R', ..] => Folder + "/Result/",
            _ when node.Text("type") is "AddPowderCondiment" or "AddCondimentTween" => Bottles.Folder,
            _ => Folder + "/",
        };

    public static void PutOn(SceneObject parent, SceneObject thing, XElement node)
    {
        thing.MoveUnder(parent);
        thing.Pose = new(
            node.Vector("localPosition"),
            World.Turn(node.Vector("localRotation")),
            node.Vector("localScale", Vector3.One)
        );
    }

    /// <summary>A carton that a swipe lets pour for so many seconds.</summary>
    public static CondimentTween Open(SceneObject carton, XElement step, float seconds, string voice)
    {
        CommonFunctions.AddBasicQPVMTweenersAutoDestroyComponent(carton, step, autoStart: false);
        var bottle = carton.Get<CondimentTween>()!;
        bottle.Reset(
            SlideDirection.left,
            seconds,
            step.Vector("pourParticleRotation"),
            step.Number("pourParticleDelay"),
            fliesOff,
            voice
        );
        var streams = carton.Children[0].Children;
        for (int i = 0; i < streams.Count; i++)
            if (step.Element($"Effect{i}") is { } place)
                (streams[i].At, streams[i].Angles) = (place.Vector("localPosition"), place.Vector("localRotation"));
        return bottle;
    }

    /// <summary>What a bottle leaves in the jar, with its movements while it is poured.</summary>
    public static (SceneObject? Result, QPVMTweenBase[] Begin) BeginPoured(XElement step, SceneObject jar)
    {
        if (step.Element("Result") is not { } node || Make(node) is not { } result)
            return (null, []);
        result.MoveUnder(jar);
        return node.Element("Begin") is { } begin
            ? (result, CommonFunctions.AddBasicQPVMTweeners(result, begin, autoStart: false))
            : (result, []);
    }

    public static void EndPoured(SceneObject? result, XElement step)
    {
        if (result == null)
            return;
        Still(result);
        if (step.Element("Result")!.Element("End") is { } end)
            CommonFunctions.AddBasicQPVMTweeners(result, end, autoStart: false);
    }

    /// <summary>It loses its movements, the first of each kind.</summary>
    public static void Still(SceneObject thing)
    {
        thing.Get<QPVMTweenPosition>()?.DestroyNow();
        thing.Get<QPVMTweenScale>()?.DestroyNow();
        thing.Get<QPVMTweenRotation>()?.DestroyNow();
    }

    /// <summary>
    /// What a mixing of so many seconds makes: unseen until its movements, which go into the list, let it grow. Answers its
    /// turning, which has a time of its own.
    /// </summary>
    public static QPVMTweenRotation? Begin(XElement node, SceneObject parent, float seconds, List<QPVMTweenBase> into)
    {
        if (Make(node) is not { } result)
            return null;
        result.MoveUnder(parent);
        (result.At, result.Scale) = (default, default);
        Add<QPVMTweenPosition>();
        Add<QPVMTweenScale>();
        if (node.Element(nameof(QPVMTweenRotation)) is not { } turn)
            return null;
        var turning = result.Add<QPVMTweenRotation>();
        turning.Init(turn.Vector("from"), turn.Vector("to"), turn.Number("time"), turn.Number("delay"));
        return turning;

        void Add<T>()
            where T : QPVMTweenBase, new()
        {
            if (node.Element(typeof(T).Name) is not { } way)
                return;
            float delay = way.Number("delay");
            into.Add(result.Add<T>().Init(way.Vector("from"), way.Vector("to"), Math.Max(seconds - delay, 0), delay));
        }
    }

    /// <summary>Resting movements that begin where the thing is now.</summary>
    public static List<QPVMTweenBase> FromHere(SceneObject thing, XElement node)
    {
        List<QPVMTweenBase> tweens = [];
        Add<QPVMTweenPosition>(thing.At);
        Add<QPVMTweenScale>(thing.Scale);
        Add<QPVMTweenRotation>(thing.Angles);
        return tweens;

        void Add<T>(Vector3 now)
            where T : QPVMTweenBase, new()
        {
            if (node.Element(typeof(T).Name) is { } way)
                tweens.Add(thing.Add<T>().Init(now, way.Vector("to"), way.Number("time"), way.Number("delay")));
        }
    }
}
