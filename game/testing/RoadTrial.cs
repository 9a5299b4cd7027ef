using Kitchen.DishRun.Card;
using Kitchen.Foundation;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Book;
using Kitchen.Restaurant.Recipes;

namespace Kitchen.Testing;

/// <summary>
/// A child that only does what the hand shows plays a fresh game until it has bought, cooked and sold every dish in the
/// book. It notes how far it was when.
/// </summary>
public sealed class RoadTrial : Component
{
    private const float Standstill = 20; // minutes without a dish that gets ready

    /// <summary>In minutes since the game was started.</summary>
    public sealed class Milestones
    {
        public float? Bought { get; set; }
        public float? Cooked { get; set; }
        public float? Sold { get; set; } // all of its portions
        public int Times { get; set; } // it was cooked
    }

    public bool IsQuick { get; init; }

    /// <summary>Seconds that the child would take for a dish: it is spared the kitchen. Without it everything is really cooked.</summary>
    public Func<DishesType, float>? Spared { get; init; }

    public Dictionary<DishesType, Milestones> Dishes { get; } = [];
    public List<string> Errors { get; } = [];
    public string? Trouble { get; private set; }
    public bool IsOver => Trouble != null || Dishes.Values.All(dish => dish.Sold != null);
    public float Minutes { get; private set; }

    private Copycat child = null!;
    private float spared, // seconds
        lastCooked;

    protected override void Created()
    {
        Object.KeepAcrossScenes();
        foreach (var recipe in Menu.Today.Recipes.Offered().SelectMany(page => page.items))
            Dishes[Enum.Parse<DishesType>(recipe.dishName)] = new() { Bought = recipe.price < 1 ? 0 : null };
        child = SceneObject.Create("child").Add(new Copycat { IsQuick = IsQuick });
        Log.Written += Note;
        this.Hear(GNotify.CookRoom._eatUp, dish => Find(dish!).Sold ??= Minutes);
        Run(Cook(), pauses: true);
    }

    protected override void Destroyed() => Log.Written -= Note;

    private void Note(LogEntry entry)
    {
        if (DishTrial.IsFault(entry))
            Errors.Add(entry.Text);
    }

    private Milestones Find(string dish) => Dishes[Enum.Parse<DishesType>(dish)];

    protected override void Update()
    {
        Minutes = (Time.Real + spared) / 60;
        foreach (var (dish, milestones) in Dishes)
            if (milestones.Bought == null && RecipeBook.CheckUnlock($"{dish}"))
                milestones.Bought = Minutes;
        if (Minutes - lastCooked > Standstill)
            Trouble ??=
                $"Nothing got ready for {Standstill} minutes. The last hand: {child.Doing.Alive()?.Kind} at {child.At:0} in {Scenes.Active.Name}.";
    }

    private Routine Cook()
    {
        while (true)
        {
            yield return Wait.Until(() => Scenes.Active.First<ProcessManager>() != null);
            var card = Scenes.Active.First<ProcessManager>()!;
            if (Spared != null)
            {
                card.OnCompleteBack();
                spared += Spared(Enum.Parse<DishesType>(card.DishName));
                yield return null;
            }
            yield return Wait.Until(() => card.IsComplete || card.IsDestroyed);
            if (card.IsComplete)
            {
                var milestones = Find(card.DishName);
                milestones.Cooked ??= Minutes;
                milestones.Times++;
                lastCooked = Minutes;
            }
            yield return Wait.Until(() => card.IsDestroyed);
        }
    }
}
