using Kitchen.Foundation.Singletons;

namespace Kitchen.Restaurant.Guests;

/// <summary>Serves a dish before an animal, by numbers. In the game each guest tells its own <see cref="EatPoint"/>.</summary>
public sealed class EatManager : KSingleton<EatManager>
{
    public required List<AnimatorNode> animatorNode { get; init; } // one for each animal
    public int ID { get; init; }

    public void Search(int animal, int place, string dish)
    {
        var node = animatorNode[animal].npde[place].node;
        node.IsOn = true;
        node.Get<APeriod>()!.Begin([dish]);
    }
}
