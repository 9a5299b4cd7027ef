using Kitchen.Foundation;
using Kitchen.Foundation.Settings;
using Kitchen.Foundation.Shared;
using Kitchen.Foundation.Stage;
using Kitchen.Restaurant.Counter;
using Kitchen.Restaurant.Lesson;

namespace Kitchen.Restaurant.Orders;

/// <summary>For developers: a tap leads straight to the kitchen and the first dish. Children choose it in the recipe book.</summary>
public sealed class UIClickManage : Component, IClicked
{
    private const string Dish = nameof(DishesType.chaodan);

    public CMenuDic[] vegDic { get; init; } = [];

    public Func<SceneObject>? SearchByKey(string key) => vegDic.FirstOrDefault(dish => dish.id == key)?.template;

    void IClicked.Clicked(Touch touch)
    {
        if (!Game.IsForDevelopers)
            return;
        StaticManager.flyId = DropFAareaManage.Instance.GetSpawnPosition(
            KeyConfigureManager.Instance.GetKeyByName(Dish)
        );
        StaticManager.ChosenDish = Dish;
        TipsControl.Instance.EndGuild();
        Scene.First<SceneLoader>()!.LoadSceneName(nameof(SceneType.厨房));
    }
}
