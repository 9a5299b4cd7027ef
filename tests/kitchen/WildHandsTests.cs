using Tests.Testing;

namespace Tests.Cooking;

public class WildHandsTests
{
    /// <summary>
    /// Several children at once, a parent who looks something up, a window pulled about, a computer that sleeps: afterwards
    /// a calm child can finish the dish all the same.
    /// </summary>
    [Theory]
    [MemberData(nameof(EachKind))]
    public void AfterAnyMessTheDishCanBeFinished(DishesType dish, int stage)
    {
        using var play = Cook.Enter($"{dish}", stage);
        play.Named("home").IsOn = false; // it leads out
        play.Wait(1.5f);
        new Mess(play, new(11)).Make(seconds: 25);

        Window.Size = new(1280, 720);
        play.Wait(1);
        SceneObject.Create("child").Add(new Copycat { IsQuick = true });
        play.Until(() => Scenes.Active.Name == "餐厅", atMost: 300);
    }

    /// <summary>Each kind of stage, in the first and in the last dish of the book that has it.</summary>
    public static TheoryData<DishesType, int> EachKind
    {
        get
        {
            var kinds =
                from dish in WholeDishTests.Book()
                from place in Enumerable.Range(0, DishTrial.StagesOf(dish).Length)
                group (Dish: dish, Stage: place + 1) by DishTrial.StagesOf(dish)[place];
            var cases = new TheoryData<DishesType, int>();
            foreach (var (dish, stage) in kinds.SelectMany(kind => new[] { kind.First(), kind.Last() }).Distinct())
                cases.Add(dish, stage);
            return cases;
        }
    }

    private sealed class Mess(Playthrough play, Random random)
    {
        private readonly bool[] isDown = new bool[3];

        public void Make(float seconds)
        {
            var hand = play.Game.Hand;
            for (float end = Time.Real + seconds; Time.Real < end && Scenes.Active.Name == "厨房"; )
            {
                int finger = random.Next(isDown.Length);
                switch (random.Next(60))
                {
                    case < 25 when isDown[finger]:
                        hand.Move(finger, Somewhere());
                        break;
                    case < 35 when isDown[finger]:
                        hand.Release(finger, Somewhere());
                        isDown[finger] = false;
                        break;
                    case < 50 when !isDown[finger]:
                        hand.Press(finger, Somewhere());
                        isDown[finger] = true;
                        break;
                    case 50:
                        hand.LoseFocus();
                        Array.Clear(isDown);
                        break;
                    case 51:
                        play.Game.Pause(true);
                        play.Game.Pause(false);
                        break;
                    case 52:
                        Window.Size = new(random.Next(300, 1900), random.Next(200, 1100));
                        break;
                    case 53:
                        play.Game.Frame(3600);
                        break;
                    case 54:
                        play.Press(Key.Space);
                        break;
                }
                play.Step(random.Next(1, 12));
            }
            for (int i = 0; i < isDown.Length; i++)
                if (isDown[i])
                    hand.Release(i, Somewhere());
            play.Step();
        }

        /// <summary>Mostly on something that answers, also beyond the window's edge.</summary>
        private Vector2 Somewhere()
        {
            if (random.Next(3) > 0)
            {
                var things = Scenes
                    .Active.All<Component>()
                    .Where(one => TouchKind.IsAnsweredBy(one.Object))
                    .Select(one => one.Object)
                    .Distinct()
                    .ToArray();
                if (things.Length > 0)
                    try
                    {
                        return new Sighting().Find(things[random.Next(things.Length)]).Middle;
                    }
                    catch (ScriptException) { }
            }
            return new Vector2(random.NextSingle() * 1.2f - 0.1f, random.NextSingle() * 1.2f - 0.1f) * Window.Size;
        }
    }
}
