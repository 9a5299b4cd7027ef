/*
 * Checks what a finger does in a scene: swipes, rays that hit things behind one another, clicks
 * that come too fast, and a thing turned into a button. Most tests share Table, whose plate covers
 * a cup and is itself half covered by a sign on a canvas. Points left and right of the sign's
 * edge, 600 and 700 across, decide what is met. The casts take no position, so a press comes
 * before them to put the pointer in place.
 */
using Kelvo.Zanbo;

namespace Kelvo.Zanbo.Tests
{
    public class PointingTests
    {
        /// <summary>On 1920 x 1080 pixels: where the finger should go, and where it went.</summary>
        [Theory]
        [InlineData(1, 0, 97, 0, true)]
        [InlineData(1, 0, 95, 0, false)] // too short
        [InlineData(0, 1, 0, 55, true)]
        [InlineData(0, 1, 0, 53, false)]
        [InlineData(1, 1, 55, 55, true)]
        [InlineData(1, 1, 53, 53, false)]
        [InlineData(0, 1, 69, 72, true)] // 44 degrees beside it
        [InlineData(0, 1, 72, 69, false)]
        [InlineData(-1, 0, -200, 10, true)] // on both sides of where angles begin anew
        [InlineData(-1, 0, -200, -10, true)]
        [InlineData(-1, -0.1f, -200, 10, true)]
        [InlineData(-1, -0.1f, -200, 200, false)]
        [InlineData(1, 0, 0, 0, false)]
        public void ASwipeGoesFarEnoughTheRightWay(float x, float y, float wayX, float wayY, bool counts)
        {
            using var play = new Playthrough();
            // The rows depend on this size: 96 is a twentieth of 1920 and 54 of 1080, and the
            // straight swipes end just above or below these. The way may turn aside by about 45
            // degrees. Around the left, angles jump from 180 to -180: (-1, -0.1) is at -174 and
            // (-200, 10) at 177, yet they are only 9 degrees apart.
            Window.Size = new(1920, 1080);
            var detector = new MouseSlideDetector();
            var finger = play.Press(new Vector2(900, 500));
            detector.Start(new(x, y, 0));
            Assert.True(detector.Started);
            finger.MoveTo(new Vector2(900 + wayX, 500 + wayY), 0.1f).Release();
            // The pair is worked out from left to right, so Started is read after Stop and has to
            // be false again.
            Assert.Equal((counts, false), (detector.Stop(), detector.Started));
        }

        /// <summary>A plate stands before a cup, and half of it behind a sign.</summary>
        private static Playthrough Table()
        {
            var table = new SceneObject("table");
            table.Add(new SceneObject("camera") { At = new(0, 0, -5) }).Add<Camera>();
            foreach (var (name, x, z) in (ReadOnlySpan<(string, float, float)>)[("plate", 0, 0), ("cup", 0, 2)])
                table.Add(new SceneObject(name) { At = new(x, 0, z) }).Add(new BoxCollider { Size = new(2) });
            // The canvas and the sign are both on layer 5, which a test can then leave out with a
            // mask. The sign is 100 wide and 60 right of the middle, so the plate's left half
            // stays free.
            var sign = table.Add(new SceneObject("canvas") { Layer = 5 });
            sign.Add<Canvas>();
            sign.Add(new SceneObject("sign") { Layer = 5 })
                .Add(new Picture { Size = new(100, 100), TakesFinger = true })
                .PutAt(Align.Middle, new(60, 0));
            return new(table);
        }

        [Fact]
        public void WhatLiesBehindIsHitButNotFirst()
        {
            using var play = Table();
            SceneObject plate = play.Named("plate"),
                cup = play.Named("cup");
            play.Press(new Vector2(600, 360)).Release();
            Assert.Equal((true, false), (RayUtil.CastFromMouse(plate), RayUtil.CastFromMouse(cup)));
            Assert.True(RayUtil.CastFromMouseAll(cup.Get<BoxCollider>()!, out var hits));
            Assert.Equal([plate, cup], hits.Select(hit => hit.Object));
            // The boxes are 2 deep and the camera stands at -5: the plate's front is about 4 away
            // and the cup's, at 1, about 6. A reach of 5 ends between them.
            Assert.False(RayUtil.CastFromMouseAll(cup, maxDistance: 5));
            Assert.True(UniversalRaycaster.IsOnTop(plate));

            play.Press(new Vector2(700, 360)).Release();
            Assert.False(UniversalRaycaster.IsOnTop(plate));
            // The mask has each layer but 5, so the sign no longer counts and the plate is on top.
            Assert.True(UniversalRaycaster.IsOnTop(plate, ~(1 << 5)));
            Assert.True(RayUtil.CastFromMouse(plate)); // it sees the world alone
        }

        [Fact]
        public void OneClickASecondComesThrough()
        {
            using var play = Table();
            int plate = 0,
                sign = 0,
                button = 0;
            play.Named("plate").Add<AntiSpamClicker3D>().Click += (_, _) => plate++;
            play.Named("sign").Add(new AntiSpamClicker { clickEvent = () => sign++ });
            play.Named("sign").Add<ButtonEvent>().Click += (_, _) => button++;
            Vector2 onPlate = new(600, 360),
                onSign = new(700, 360);
            // Lets more than a second go by first, so that the first tap is surely not held back.
            play.Wait(1.1f);
            for (int i = 0; i < 4; i++) // within a second, but for the last
            {
                play.Tap(onPlate);
                play.Tap(onSign);
                // The rounds begin about 0, 0.1, 0.2 and 1.2 s in. Only the first and the last are
                // a second apart, which gives 2 for each guarded click, while the plain
                // ButtonEvent hears all 4.
                play.Wait(i < 2 ? 0.1f : 1);
            }
            Assert.Equal((2, 2, 4), (plate, sign, button));

            // The last tap was a second ago, so it is the movement that keeps both from counting:
            // one ends on the plate but 20 pixels on, the other on the sign.
            play.Press(onPlate).MoveTo(onPlate + new Vector2(20, 0), 0.1f).Release(); // dragged
            play.Press(onPlate).MoveTo(onSign, 0.1f).Release();
            Assert.Equal(2, plate);
        }

        [Fact]
        public void AThingBecomesAButton()
        {
            using var play = Table();
            var keys = new List<string>();
            // Set before Buttonize and the tap, so that the sound's key is asked of this loader
            // and can be checked.
            AudioMaster.DefaultAudioLoader = new Ear(keys);
            play.Named("plate").Buttonize(0.5f, "squeeze", "am://kitchen/sfx/tap");
            play.Wait(1);
            play.Tap(new Vector2(600, 360));
            Assert.Equal(["am://kitchen/sfx/tap"], keys);
            Assert.Equal("squeeze False", play.Find<SimpleAnimation>().Played);
        }

        private sealed class Ear(List<string> keys) : SyncAudioLoader
        {
            public override SoundClip? Load(string key, string? lang)
            {
                keys.Add(key);
                // As many zeros as Samples.Rate on one channel: a silent second, enough for a
                // sound that can be played.
                return new(key, new Samples(new float[Samples.Rate], 1));
            }
        }
    }
}

namespace Kelvo.Zanbo
{
    /// <summary>As the library of movements has it.</summary>
    internal sealed class SimpleAnimation : Component
    {
        /// <summary>
        /// Nothing in this class writes "squeeze", yet the test expects it in Played. These private
        /// fields and DoPlay are reached from outside by name, so renaming one of them breaks the
        /// button's animation.
        /// </summary>
        private object? _data = "nothing";
        private object? data;

        public string? Played { get; private set; }

        /// <summary>
        /// Copies the value once, on creation: if only _data is changed later, DoPlay goes on using
        /// the old one.
        /// </summary>
        protected override void Created() => data = _data;

        private void DoPlay(bool again) => Played = $"{data} {again}";
    }
}
