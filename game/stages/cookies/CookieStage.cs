/*
 * Puts the cookie step into the station. Place hangs a CookieStage below it, and each StartStage
 * builds a set from the template, then passes dish, step and callback to the CookingStageInterface
 * found on that set, which does the real work. The station's own bag is hidden from StartStage
 * until CleanUp, which also destroys the set.
 */
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Cookies;

/// <summary>Eight rosettes from the piping bag.</summary>
public sealed class CookieStage : Component, CookingStageInterface
{
    public static readonly KitchenStage Stage = new("cookies", "cookies", Place)
    {
        Cooks = (dish, _) => dish == DishesType.quqi,
        Register = () => Templates.Add(Template, CookiesTemplate.Create),
    };

    private const string Template = "Kitchen/CookiesStage/Cookies";

    public required SceneObject[] Hidden { get; init; } // of the station: the child plays with its own
    public bool isFinalStage { get; set; }

    private SceneObject? cookies;

    private static SceneObject Place(SceneObject station)
    {
        var stage = station.Add("cookie stage");
        stage.Add(new CookieStage { Hidden = [station["cookies_bag"]] });
        return stage;
    }

    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        Show(false);
        cookies = Templates.Create(Template, Object)!;
        var queue = cookies.Get<CookingStageInterface>()!;
        queue.isFinalStage = isFinalStage;
        queue.StartStage(dish, stepIndex, onComplete);
    }

    public void CleanUp()
    {
        Show(true);
        // Nothing to destroy if StartStage never ran, since cookies is null until then.
        cookies.Alive()?.Destroy();
    }

    private void Show(bool state)
    {
        foreach (var thing in Hidden)
            thing.IsOn = state;
    }
}
