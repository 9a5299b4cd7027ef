using Kelvo.Product;
using Kitchen;

Content.Register();
if (args is ["bench", .. var scenes]) return Bench.Run(scenes);
return Launch.Run("Pobbi's Kitchen", args, start: () =>
{
    Host.Registered = new DesktopHost();
    Scenes.LoadingTime = 1; // one hop of the dish
    Scenes.Load("");
});
