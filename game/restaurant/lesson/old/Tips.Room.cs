using Kitchen.Foundation.Stage;

namespace Kitchen.Restaurant.Lesson;

/// <summary>A second hand, for things in the room. It was never taught to point; the game's stands on the screen.</summary>
partial class Tips
{
    public SceneObject? GhandGuild { get; init; }
    public List<KeyValues> _listName { get; init; } = [];

    public void GEnterGuild() { }

    public void GExitGuild() { }

    public void ChooseType(DishesType dish) { }
}
