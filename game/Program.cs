using Kelvo.Product;
using Kitchen;

Content.Register();
if (args is ["bench", .. var scenes])
    return Bench.Run(scenes);
Art.Prepare("harbour", "pobbi"); // while the window opens
return Launch.Run("Pobbi's Kitchen", args, start: StartUp.Begin);
