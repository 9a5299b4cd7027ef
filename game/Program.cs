using Kelvo.Product;
using Kitchen;

Content.Register();
if (args is ["bench", .. var scenes]) return Bench.Run(scenes);
return Launch.Run("Pobbi's Kitchen", args, start: () =>
{
    Host.Registered = new DesktopHost();
    Scenes.Load("");
});
