using Kelvo.Product;
using Kitchen;
using Kitchen.Foundation;

if (args is ["pack", .. var wish])
    return Packing.Run(wish);
Content.Register();
if (args is ["bench", .. var scenes])
    return Bench.Run(scenes);
Art.Prepare("harbour", "pobbi"); // while the window opens
return Launch.Run(
    "Pobbi's Kitchen",
    args,
    start: StartUp.Begin,
    ground: Palette.Cream,
    new Option("dish", "chaodan", "for developers: what is cooked in the kitchen"),
    new Option("stage", "2", "for developers: and where it begins")
);
