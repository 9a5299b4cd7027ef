using Kelvo.Product;
using Kitchen;

Content.Register();
return Launch.Run("Pobbi's Kitchen", args, start: () =>
{
    Host.Registered = new DesktopHost();
    Scenes.Load("");
});
