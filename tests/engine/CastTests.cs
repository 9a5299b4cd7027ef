namespace Engine.Tests;

public class CastTests
{
    private sealed class Till : Component
    {
        public int Coins;

        private void OnPay() => Coins++;
    }

    [Fact]
    public void AGuestPaysAndComesToRest()
    {
        var bear = Cast.Place("bear");
        var till = bear.Add(new Till());
        using var play = new Playthrough(bear);
        bear.At = new(1, 2, 3); // the game moves it, whatever it does
        var face = bear["bear_face"].Get<Renderer>()!;
        var hand = bear["root/body/arm.R/fore.R/hand.R"];
        play.Wait(1);
        var atRest = hand.WorldAt;

        bear.Get<Animator>()!.Trigger("pay");
        play.Wait(0.9f);
        Assert.True(bear["bear_coin"].IsOn);
        Assert.InRange(face.Shape("happy"), 95, 100);
        Assert.True(Vector3.Distance(atRest, hand.WorldAt) > 0.1f);
        Assert.Equal(0, till.Coins);

        play.Wait(2.5f);
        Assert.Equal(
            (1, false, "idle", 0f),
            (till.Coins, bear["bear_coin"].IsOn, bear.Get<Animator>()!.State().Name, face.Shape("happy"))
        );
        Assert.Equal(new(1, 2, 3), bear.At);

        int blinks = 0;
        for (bool wasShut = false; play.Game.Time.Now < 33; play.Step())
        {
            bool isShut = face.Shape("blink") > 50;
            if (isShut && !wasShut)
                blinks++;
            wasShut = isShut;
        }
        Assert.InRange(blinks, 6, 15); // every 2 to 5 s
    }

    [Fact]
    public void ACostumeTakesThePlaceOfTheOwnPiece()
    {
        var pobbi = Cast.Place("pobbi");
        Assert.Equal((false, true), (pobbi["pobbi_hat"].IsOn, pobbi["pobbi_own_hat"].IsOn));
        Cast.Wear(pobbi, "hat");
        Assert.Equal(
            (true, false, true),
            (pobbi["pobbi_hat"].IsOn, pobbi["pobbi_own_hat"].IsOn, pobbi["pobbi_own_scarf"].IsOn)
        );
    }

    [Collection(nameof(Alone))]
    public class QuietTests
    {
        /// <summary>A collection at the wrong moment is a jerk under the child's finger.</summary>
        [Fact]
        public void QuietFramesAllocateNothing()
        {
            using var play = new Playthrough();
            foreach (string name in new[] { "bear", "hippo", "hedgehog", "nuka" })
            {
                var animal = Scenes.Active.Add(Cast.Place(name));
                animal.Get<Animator>()!.Play("eat");
                animal.Add(new Particles { Most = 30 });
                animal.Add(new Trail());
                animal.Add(
                    new SoundSource
                    {
                        Clip = new("munching", new(new float[Samples.Rate])),
                        Loop = true,
                        StartsAlone = true,
                    }
                );
            }
            play.Wait(1);
            Assert.Equal(0, Memory.Cost(200, () => play.Step()));
        }
    }
}
