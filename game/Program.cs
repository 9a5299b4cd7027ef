using Kelvo.Product;
using Kelvo.Zanbo;
using Kitchen;
using Kitchen.Foundation;
using Kitchen.Publishing;
using Kitchen.Testing;

Terminal.Join();
if (args is ["pack", .. var wish])
    return Packing.Run(wish);
if (args is ["licences", .. var lists])
    return Licences.Run(lists);
Content.Register();
if (args is ["bench", .. var scenes])
    return Bench.Run(scenes);
if (args is ["shot", .. var picture] && new Launch(picture) is { } shot && shot["cook"] != null)
    return shot["sound"] != null ? CookSound.Run(shot) : CookShot.Run(shot);

// while the window opens
Art.Prepare("harbour", "pobbi", "hippo");
_ = Task.Run(typeof(Content).Assembly.GetTypes); // the start-up looks for classes by what they can do
return Launch.Run(
    "Pobbi's Kitchen",
    args,
    start: () =>
    {
        StartUp.Begin();
        WarmUp.Begin();
    },
    ground: Palette.Cream,
    prepare: () => AppInitializer.Initialize(StartUp.Steps()),
    new Option("dish", "chaodan", "for developers: what is cooked in the kitchen"),
    new Option("stage", "2", "for developers: and where it begins")
);
