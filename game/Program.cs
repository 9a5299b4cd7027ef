using Kelvo.Product;
using Kitchen;

Content.Register();
if (args is ["bench", .. var scenes]) return Bench.Run(scenes);
Art.Prepare("harbour", "pobbi"); // while the window opens
return Launch.Run("Pobbi's Kitchen", args, start: () =>
{
    Host.Registered = new DesktopHost();
    Game.BeforeFirstScene += KVProductForceInitialize.StopMotraFromSendingData;
    Scenes.LoadingTime = 1; // one hop of the dish
    Scenes.Load("");
});
