using System.Runtime.CompilerServices;
using Kitchen.DishRun;
using Kitchen.Foundation.Screen;

namespace Tests.Drawing;

/// <summary>
/// Stations as the child sees them, each view for a second, with what lies over the picture:
/// ./shot tests/stations --views "dough camera_dough wrap, mixer camera_mixer" --at 0.5,1.5 --out s.png
/// (station, camera, for whose stage it is dressed, and perhaps a pose: "oven camera_oven oven open" shows the door open)
/// </summary>
public static class StationViews
{
#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register() => Templates.Add("tests/stations", Create);

    private static SceneObject Create()
    {
        var show = new SceneObject("views");
        show.Add(new Daylight());
        var eye = show.Add(new SceneObject("eye"));
        eye.Add(new Camera { IsMain = true });
        eye.Add<KitchenScreenAdapt>();
        var canvas = show.Add(new SceneObject("interface"));
        canvas.Add<Canvas>();
        canvas.Add(Pieces.Disc("home", 86, () => { })).Get<Element>()!.PutAt(Align.TopLeft, new(62, -64));
        var strip = canvas.Add(StageStrip.Create(["cut", "wok", "oven"])).Get<StageStrip>()!;
        show.Add(
            new Show
            {
                Eye = eye,
                Strip = strip,
                Views = (Game.Setting("views") ?? "dough camera_dough wrap").Split(',', StringSplitOptions.TrimEntries),
            }
        );
        return show;
    }

    private sealed class Show : Component
    {
        public required SceneObject Eye { get; init; }
        public required StageStrip Strip { get; init; }
        public required string[] Views { get; init; }

        protected override void FirstFrame()
        {
            Strip.Show(0);
            Run(Each());
        }

        private Routine Each()
        {
            foreach (string view in Views)
            {
                string[] words = view.Split(' ');
                var station = Object.Add(Art.Place("stations/" + words[0]));
                GKitchen.Dress(station, words.ElementAtOrDefault(2) ?? words[0]);
                foreach (string pose in words.Skip(3))
                    Put(station, "_" + pose);
                var camera = station[words[1]];
                Eye.Place = camera.Place;
                Eye.Get<Camera>()!.ViewAngle = camera.Get<Camera>()!.ViewAngle;
                yield return Wait.Seconds(1);
                station.DestroyNow();
            }
        }

        /// <summary>Things go where their marks with this ending are.</summary>
        private static void Put(SceneObject parent, string ending)
        {
            foreach (var mark in parent.Children)
            {
                if (mark.Name.EndsWith(ending) && parent.Find(mark.Name[..^ending.Length]) is { } thing)
                    thing.Pose = mark.Pose;
                Put(mark, ending);
            }
        }
    }
}
