/*
 * Sets the older mixer into the mixer station and starts it with one dish. Create places the mixer
 * and a camera of its own, then leaves the start to the Start component, which runs the given
 * action in its first frame.
 */
using System.Runtime.CompilerServices;
using Kitchen.Stages.Mixer;

namespace Tests.Drawing;

/// <summary>The older mixer with a dish, which the game never starts: ./shot tests/old_mixer --at 3 --out old.png</summary>
public static class OldMixer
{
#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register() => Templates.Add("tests/old_mixer", () => Create(DishesType.doufu, () => { }));

    public static SceneObject Create(DishesType dish, Action completed)
    {
        var room = new SceneObject("room");
        room.Add(new Daylight());
        var station = room.Add(Art.Place("stations/mixer"));
        // The station's own mixer and plate are hidden, since the older mixer stands at the same
        // origin.
        station["mixer"].IsOn = station["mixer_plate"].IsOn = false;
        var (far, near) = (station["camera_mixer"], station["camera_mixer_close"]);
        // Both cameras are off but still needed: the eye copies the far one's place and angle, and
        // the controller keeps both for zooming.
        far.Get<Camera>()!.IsOn = near.Get<Camera>()!.IsOn = false;

        var eye = room.Add(new SceneObject("eye") { Pose = far.Place });
        eye.Add(new Camera { IsMain = true, ViewAngle = far.Get<Camera>()!.ViewAngle });
        eye.Add(new MixerCameraController { zoomOutCamera = far.Get<Camera>(), zoomInCamera = near.Get<Camera>() });
        var mixer = station["origin_mixer"].Add(OldMixerTemplate.Create());
        mixer.At = MixerMainController.Corner;
        room.Add(
            new Start
            {
                Begin = () =>
                    mixer.Get<MixerSubController>()!.StartStageInSubController(dish, completed, null, null, 0, false),
            }
        );
        return room;
    }

    private sealed class Start : Component
    {
        public required Action Begin { get; init; }

        protected override void FirstFrame() => Begin();
    }
}
