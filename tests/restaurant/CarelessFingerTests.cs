namespace Tests.Restaurant;

[Collection(nameof(Alone))]
public class CarelessFingerTests
{
    private const int Children = 10;
    private const double NewThings = 1.15; // some dishes and sounds come, and are kept, for the first time
    private const float Minute = 60;
    private const float FirstLook = 10 * Minute; // until then most are there
    private const float Whole = 20 * Minute;

    /// <summary>Small children tap, swipe and press Escape anywhere, the other hand on the screen: no error, no guest that stays for ever, no coin lost, memory at rest.</summary>
    [Fact]
    public void NothingBreaksInTwentyMinutes()
    {
        var children = Enumerable.Range(1, Children).Select(seed => new Child(seed)).ToArray();
        try
        {
            Parallel.ForEach(children, child => child.Play(FirstLook));
            long before = Held();
            Parallel.ForEach(children, child => child.Play(Whole - FirstLook));
            Assert.InRange(Held() / (double)before, 0, NewThings);
        }
        finally
        {
            foreach (var child in children)
                child.Dispose();
        }
    }

    /// <summary>Without files that only wait for the next sweep: when that comes depends on how the children's games interleave.</summary>
    private static long Held()
    {
        Assets.Sweep();
        return GC.GetTotalMemory(forceFullCollection: true);
    }

    private sealed class Child(int seed) : IDisposable
    {
        private const float SlowFrame = 0.1f;
        private const int Hand = 5; // fingers

        private readonly Random random = new(seed);
        private readonly Dinner dinner = new(seed, isFirst: true);
        private readonly List<ScriptedFinger> resting = []; // the other hand
        private int coins;

        public void Play(float seconds)
        {
            var play = dinner.Play;
            play.Game.Enter();
            play.FrameTime = SlowFrame;
            for (double end = play.Game.Time.RealSeconds + seconds; play.Game.Time.RealSeconds < end; )
            {
                switch (random.Next(18))
                {
                    case < 8:
                        play.Tap(Anywhere());
                        break;
                    case < 13:
                        play.Swipe(Anywhere(), Anywhere(), random.NextSingle());
                        break;
                    case 13:
                        play.Press(Key.Escape);
                        break;
                    case < 16 when resting.Count < Hand:
                        resting.Add(play.Press(Anywhere()));
                        break;
                    default:
                        LiftOne();
                        break;
                }
                play.Wait(random.NextSingle());
                if (Scenes.Active.Name == "欢迎界面")
                    dinner.Enter();
                if (
                    Scenes.Active.Name == "厨房"
                    && random.Next(5) == 0
                    && ProcessManager.Instance is { IsComplete: false } card
                )
                    card.OnCompleteBack();
                CountCoins();
            }
            while (resting.Count > 0)
                LiftOne();
            LookOn();
        }

        private void LiftOne()
        {
            if (resting.Count == 0)
                return;
            resting[0].MoveTo(Anywhere()).Release();
            resting.RemoveAt(0);
        }

        /// <summary>They only become more, but for what a recipe costs.</summary>
        private void CountCoins()
        {
            int change = Dinner.Coins - coins;
            Assert.True(
                change >= 0
                    || AllDishes.InTheBook.Any(dish =>
                        dish.Recipe == -change && RecipeBook.CheckUnlock($"{dish.Name}")
                    ),
                $"{-change} coins are lost."
            );
            coins += change;
        }

        /// <summary>Whoever sits there goes, sooner or later.</summary>
        private void LookOn()
        {
            foreach (string lesson in Evening.Lessons)
                Saved.Set(lesson, 1);
            dinner.Enter();
            var guests = Dinner.Guests.ToArray();
            dinner.Play.Until(() => Array.TrueForAll(guests, guest => guest.IsDestroyed), atMost: 150);
            CountCoins();
        }

        private Vector2 Anywhere() => new(random.Next(1280), random.Next(720));

        public void Dispose()
        {
            dinner.Play.Game.Enter();
            dinner.Dispose();
        }
    }
}
