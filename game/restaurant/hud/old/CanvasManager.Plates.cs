namespace Kitchen.Restaurant.Hud;

/// <summary>Somebody wants what stands on the counter: the buttons have nothing to tell. In the game the food itself waves.</summary>
partial class CanvasManager
{
    public void MakeVecMesInit(Notifier.Args news) { }
}
