namespace Kitchen.Restaurant.Hud;

/// <summary>For developers who miss a button named "菜谱": says where it is and puts it before the camera.</summary>
partial class CanvasManager
{
    private static readonly Vector3 inSight = new(2.3f, -1.7f, 97.4f);

    public static void CheckButton()
    {
        if (Scenes.Active.Named("菜谱", withInactive: true) is not { } menu)
        {
            Log.Error("dont find menu");
            return;
        }
        Log.Error($"find menu, isActive {menu.IsActive}");
        Log.Error($"menu position{menu.WorldAt}");
        menu.WorldAt = inSight;
    }
}
