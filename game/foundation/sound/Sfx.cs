namespace Kitchen.Foundation.Sound;

/// <summary>Every effect, for `AudioManager.Play` or a `SoundSource`. Made by `sound/make` from `sound/effects.tsv`.</summary>
public static class Sfx
{
    // ---- Everywhere

    public const string Tap = "audio/sfx/TY00_01"; // a button or anything else is tapped
    public const string Fanfare = "audio/sfx/TY00_02"; // a stage is done
    public const string SlidesIn = "audio/sfx/TY00_03"; // a plate, bowl or tray slides in
    public const string Ping = "audio/sfx/TY00_04"; // a plate has become empty
    public const string Wobble = "audio/sfx/TY00_05"; // that wasn't it: a soft wobble, try again
    public const string SlidesOut = "audio/sfx/TY00_06"; // a plate, bowl or tray slides out
    public const string PowderPours = "audio/sfx/TY00_08"; // flour or coconut runs out of its bag

    // ---- Harbour

    public const string Splash = "audio/sfx/CJ00_00"; // somebody taps the water
    public const string RestaurantOpens = "audio/sfx/CJ00_01"; // the restaurant's door opens, its bell rings
    public const string LeapsOff = "audio/sfx/CJ00_02"; // Pobbi leaps off the boat
    public const string PobbiLands = "audio/sfx/CJ00_03"; // Pobbi lands on the pier
    public const string PlayButtonGrows = "audio/sfx/CJ00_04"; // the play button grows in
    public const string BoatGlidesIn = "audio/sfx/CJ00_05"; // the boat glides in: ripples along its side
    public const string RestaurantShuts = "audio/sfx/CJ00_07"; // the door closes

    // ---- Restaurant

    public const string Doorbell = "audio/sfx/CJ01_00"; // a guest comes in
    public const string WasNotOrdered = "audio/sfx/CJ01_02"; // the guest didn't order that dish
    public const string PopsUp = "audio/sfx/CJ01_03"; // an order bubble pops up
    public const string CoinDrops = "audio/sfx/CJ01_04"; // a coin drops on the table
    public const string CoinFliesOff = "audio/sfx/CJ01_05"; // the coin flies off to the counter
    public const string CoinArrives = "audio/sfx/CJ01_06"; // the coin arrives, the number goes up
    public const string DishAppears = "audio/sfx/CJ01_09"; // the finished dish appears, large and shining
    public const string DishFliesOff = "audio/sfx/CJ01_10"; // the finished dish flies to the counter
    public const string DishLands = "audio/sfx/CJ01_11"; // the finished dish lands on the counter
    public const string Drums = "audio/sfx/CJ01_12"; // a hungry guest drums on the table
    public const string BookFlies = "audio/sfx/CJ01_14"; // the recipe book flies in or out
    public const string BookUnfolds = "audio/sfx/CJ01_15"; // the recipe book opens
    public const string PagesAreReady = "audio/sfx/CJ01_16"; // the pages are ready
    public const string LeafTurns = "audio/sfx/CJ01_17"; // a leaf turns
    public const string LockOpens = "audio/sfx/CJ01_18"; // a recipe's lock springs open, coins ring into its card
    public const string Celebration = "audio/sfx/CJ01_21"; // a new recipe is celebrated

    // ---- Guests: a way to the table takes 3 s, one step each 0.4 s; the file holds the whole way

    public const string HedgehogWalks = "audio/sfx/CW04_00"; // the hedgehog walks to its table
    public const string BearWalks = "audio/sfx/FH05_05"; // the bear walks to its table
    public const string NukaWalks = "audio/sfx/KJO1_00"; // the big Nuka walks to its table
    public const string SmallNukaWalks = "audio/sfx/XKJ02_00"; // the small Nuka walks to its table
    public const string HippoWalks = "audio/sfx/HM05_00"; // the hippo walks to its table
    public const string HedgehogGrumbles = "audio/sfx/CW04_01"; // the hedgehog has waited long (生气)
    public const string HedgehogSaysNo = "audio/sfx/CW04_02"; // the hedgehog shakes its head (摇头)
    public const string HedgehogEats = "audio/sfx/CW04_03"; // the hedgehog eats (吃东西)
    public const string HedgehogPays = "audio/sfx/CW04_04"; // the hedgehog brings up a coin (付钱)
    public const string HedgehogIsFull = "audio/sfx/CW04_06"; // the hedgehog has eaten it all (好吃)
    public const string HedgehogGiggles = "audio/sfx/CW04_07"; // the hedgehog is tickled
    public const string BearGrumbles = "audio/sfx/FH05_01"; // the bear has waited long (生气)
    public const string BearSaysNo = "audio/sfx/FH05_02"; // the bear shakes its head (摇头)
    public const string BearEats = "audio/sfx/FH05_03"; // the bear eats (吃东西)
    public const string BearPays = "audio/sfx/FH05_04"; // the bear brings up a coin (付钱)
    public const string BearIsFull = "audio/sfx/FH05_06"; // the bear has eaten it all (好吃)
    public const string BearGiggles = "audio/sfx/FH05_07"; // the bear is tickled
    public const string NukaGrumbles = "audio/sfx/KJ01_01"; // the big Nuka has waited long (生气)
    public const string NukaSaysNo = "audio/sfx/KJ01_02"; // the big Nuka shakes its head (摇头)
    public const string NukaEats = "audio/sfx/KJ01_03"; // the big Nuka eats (吃东西)
    public const string NukaPays = "audio/sfx/KJ01_04"; // the big Nuka brings up a coin (付钱)
    public const string NukaIsFull = "audio/sfx/KJ01_06"; // the big Nuka has eaten it all (好吃)
    public const string NukaGiggles = "audio/sfx/KJ01_07"; // the big Nuka is tickled
    public const string SmallNukaGrumbles = "audio/sfx/XKJ02_01"; // the small Nuka has waited long (生气)
    public const string SmallNukaSaysNo = "audio/sfx/XKJ02_02"; // the small Nuka shakes its head (摇头)
    public const string SmallNukaEats = "audio/sfx/XKJ02_03"; // the small Nuka eats (吃东西)
    public const string SmallNukaPays = "audio/sfx/XKJ02_04"; // the small Nuka brings up a coin (付钱)
    public const string SmallNukaIsFull = "audio/sfx/XKJ02_06"; // the small Nuka has eaten it all (好吃)
    public const string SmallNukaGiggles = "audio/sfx/XKJ02_07"; // the small Nuka is tickled
    public const string HippoGrumbles = "audio/sfx/HM05_01"; // the hippo has waited long (生气)
    public const string HippoSaysNo = "audio/sfx/HM05_02"; // the hippo shakes its head (摇头)
    public const string HippoEats = "audio/sfx/HM05_03"; // the hippo eats (吃东西)
    public const string HippoPays = "audio/sfx/HM05_04"; // the hippo brings up a coin (付钱)
    public const string HippoIsFull = "audio/sfx/HM05_06"; // the hippo has eaten it all (好吃)
    public const string HippoGiggles = "audio/sfx/HM05_07"; // the hippo is tickled

    // ---- Pobbi

    public const string Footstep = "audio/sfx/BB00_00"; // one step of Pobbi's on wood
    public const string PobbiLeaps = "audio/sfx/BB00_01"; // Pobbi leaps: hup!
    public const string Yippee = "audio/sfx/BB00_02"; // Pobbi is happy: yippee!
    public const string PobbiMarvels = "audio/sfx/BB00_04"; // Pobbi marvels: ooh!

    // ---- Kitchen: between the stages

    public const string CardPopsUp = "audio/sfx/CJ02_01"; // the card with the dish's stages pops up
    public const string CardShowsIcons = "audio/sfx/CJ02_02"; // the stages' pictures appear on it
    public const string CardGoesAway = "audio/sfx/CJ02_03"; // the card goes away
    public const string StageIsChecked = "audio/sfx/CJ02_04"; // a stage gets its check mark

    // ---- Cutting board

    public const string Thud = "audio/sfx/CJ03_01"; // an ingredient lands on the board
    public const string KnifeCuts = "audio/sfx/CJ03_02"; // the knife takes off a tip or an end
    public const string Chop = "audio/sfx/CJ03_02_01"; // a swipe cuts (in turns with the next)
    public const string ChopAgain = "audio/sfx/CJ03_02_02"; // a swipe cuts (in turns with the one before)
    public const string Rattles = "audio/sfx/CJ03_03"; // the container wiggles, pieces are picked up; may also be looped
    public const string TumblesIn = "audio/sfx/CJ03_04"; // the pieces tumble into the container
    public const string KnifeTaps = "audio/sfx/CJ03_05"; // a tap chops
    public const string KnifeSaws = "audio/sfx/CJ03_06"; // the knife is drawn through, a little at a time
    public const string LastPlateStands = "audio/sfx/CJ03_07"; // the last plate of the final row glides in and stands
    public const string PlateStands = "audio/sfx/CJ03_08"; // each plate before it
    public const string LeafIsPeeled = "audio/sfx/CJ03_09"; // a leaf is peeled off a head of cabbage
    public const string Grates = "audio/sfx/CJ03_10"; // a stroke over the grater
    public const string FoodHops = "audio/sfx/CJ03_11"; // an ingredient hops nearer
    public const string ShrimpLosesHead = "audio/sfx/CJ17_01_01"; // a shrimp's head comes off
    public const string ShellCracks = "audio/sfx/CJ17_02"; // a shrimp's shell is peeled
    public const string ShrimpIsClean = "audio/sfx/CJ17_01_02"; // a shrimp is done
    public const string PorkIsCut = "audio/sfx/CJ18_01"; // a long knife goes through boiled pork
    public const string DuckIsCut = "audio/sfx/CJ19_02"; // a long knife goes through the duck's crisp skin
    public const string DuckSliceLands = "audio/sfx/CJ19_03"; // a slice of duck lands on its plate

    // ---- Egg bowl

    public const string EggIsTapped = "audio/sfx/CJ08_01"; // the egg is tapped
    public const string EggBreaks = "audio/sfx/CJ08_02"; // the egg breaks, its inside plops into the bowl
    public const string Whisking = "audio/sfx/CJ08_03"; // whisking; looped while the finger moves

    // ---- Steak

    public const string HammerBlow = "audio/sfx/CJ25_01"; // the hammer hits the steak

    // ---- Mixer

    public const string MixerButton = "audio/sfx/CJ05_02"; // the big button goes down
    public const string MixerRuns = "audio/sfx/CJ05_03"; // the mixer runs; looped while the button is held
    public const string MixerLidLands = "audio/sfx/CJ05_04"; // the lid lands on the jar
    public const string MixerRunsDown = "audio/sfx/CJ05_05"; // the mixer runs down

    // ---- Wok

    public const string KnobClicks = "audio/sfx/CJ04_01"; // the fire knob turns
    public const string Take = "audio/sfx/CJ04_02"; // something is picked up or stirred
    public const string FireBurns = "audio/sfx/CJ04_03"; // the fire burns; looped, softly
    public const string FoodLands = "audio/sfx/CJ04_04"; // food falls into a pan or onto its place
    public const string Hiss = "audio/sfx/CJ04_19"; // what falls there meets hot fat or coals
    public const string FallsIntoBowl = "audio/sfx/CJ04_04_01"; // food falls into a bowl
    public const string PanIsPushed = "audio/sfx/CJ04_05"; // the pan is pushed
    public const string PanIsTossed = "audio/sfx/CJ04_06"; // the food is tossed and lands
    public const string OilSizzles = "audio/sfx/CJ04_07"; // the oil sizzles; looped while the fire is on
    public const string Plop = "audio/sfx/CJ04_08"; // something soft plops down
    public const string OilPours = "audio/sfx/CJ04_09"; // oil runs from its bottle (2 s)
    public const string SaltTrickles = "audio/sfx/CJ04_10"; // salt trickles from the shaker (2 s)
    public const string SaucePours = "audio/sfx/CJ04_11"; // soy sauce runs from its bottle (2 s)
    public const string OilFlows = "audio/sfx/CJ04_09_01"; // oil runs while its bottle is held over the pan; looped
    public const string ShakerFlows = "audio/sfx/CJ04_10_01"; // a shaker is shaken; looped
    public const string SauceFlows = "audio/sfx/CJ04_11_01"; // a bottle pours while it is held, the cookies' dough runs into its bag; looped
    public const string EggPours = "audio/sfx/CJ04_12"; // the beaten egg runs into the pan
    public const string FlamesLightUp = "audio/sfx/CJ04_13"; // the flames light up
    public const string RiceComesLoose = "audio/sfx/CJ04_14"; // a lump of rice comes loose
    public const string EggTears = "audio/sfx/CJ04_15"; // the fried egg tears
    public const string LiquidPours = "audio/sfx/CJ04_16"; // a liquid is poured in

    // ---- Oven

    public const string OvenShuts = "audio/sfx/CJ07_01"; // the oven's door shuts
    public const string OvenLatches = "audio/sfx/CJ07_02"; // the door latches
    public const string OvenButton = "audio/sfx/CJ07_03"; // the oven's button goes in or out
    public const string OvenBakes = "audio/sfx/CJ07_04"; // the oven bakes (6 s)
    public const string OvenRings = "audio/sfx/CJ07_05"; // it is baked
    public const string OvenOpens = "audio/sfx/CJ07_06"; // the oven's door opens
    public const string DoughIsKneaded = "audio/sfx/CJ07_10"; // dough is kneaded
    public const string BatterPours = "audio/sfx/CJ20_01"; // batter runs into a mould

    // ---- Freezer

    public const string FreezerShuts = "audio/sfx/CJ21_06_01"; // the freezer's door shuts
    public const string FreezerHums = "audio/sfx/CJ21_06_02"; // the freezer works while its crank turns
    public const string FreezerOpens = "audio/sfx/CJ21_06_03"; // the freezer's door opens, cold air comes out
    public const string RingComesLoose = "audio/sfx/CJ21_07_01"; // the cake's ring comes loose
    public const string RingGlidesAway = "audio/sfx/CJ21_07_02"; // the ring glides away
    public const string CakeIsSetDown = "audio/sfx/CJ21_07_03"; // the cake is set down: it sinks for half a second, then it stands

    // ---- Bowls and plates

    public const string FillingIsTaken = "audio/sfx/CJ22_01_01"; // food for the sushi is taken
    public const string Pat = "audio/sfx/CJ22_01_02"; // it is laid on the mat, and patted
    public const string BottleIsSqueezed = "audio/sfx/CJ22_02"; // a bottle of dressing has been squeezed out
    public const string MatRolls = "audio/sfx/CJ22_03"; // the bamboo mat rolls

    // ---- Noodles

    public const string NoodlePress = "audio/sfx/CJ15_01"; // the noodle press works while its crank turns
    public const string NoodlesAreStirred = "audio/sfx/CJ16_01"; // noodles are stirred in hot water
    public const string NetDrips = "audio/sfx/CJ16_02"; // the net comes up and drips

    // ---- Fryer

    public const string OilSimmers = "audio/sfx/CJ06_00"; // the oil simmers; looped while the basket is up
    public const string DropsIntoBasket = "audio/sfx/CJ06_01"; // a piece drops into the basket over the oil
    public const string FoodFries = "audio/sfx/CJ06_02"; // food fries in the oil; looped while the basket is down
    public const string BasketIsShaken = "audio/sfx/CJ06_03"; // the basket is shaken
    public const string SpatulaScrapes = "audio/sfx/CJ04_18"; // the spatula goes through the pan
    public const string Boiling = "audio/sfx/CJ04_17"; // water or soup boils in the pan; looped

    // ---- Skewers and barbecue

    public const string SkewerComes = "audio/sfx/CJ09_00"; // an empty skewer slides in
    public const string PushedOn = "audio/sfx/CJ09_01"; // a piece of food is pushed onto the skewer
    public const string GrillSizzles = "audio/sfx/CJ09_02"; // food lies on the grill; looped
    public const string BrushStroke = "audio/sfx/CJ09_03"; // the brush paints sauce on the food
    public const string SkewerIsTurned = "audio/sfx/CJ09_04"; // a skewer is turned over

    // ---- Cookies

    public const string BagIsTied = "audio/sfx/CJ12_02"; // the piping bag is twisted shut
    public const string DoughSquirts = "audio/sfx/CJ12_03"; // dough is squeezed from the piping bag

    // ---- Pot

    public const string TapRuns = "audio/sfx/CJ26_00"; // water runs from the tap into the pot; looped
    public const string PotLidMoves = "audio/sfx/CJ26_02"; // the pot's lid is put on or taken off
    public const string PotLidDances = "audio/sfx/CJ26_03"; // the lid dances on the boiling pot; looped
    public const string IntoTheWater = "audio/sfx/CJ26_04"; // food falls into the pot's water

    // ---- Wrapped and shaped

    public const string DoughnutIsDipped = "audio/sfx/CJ20_04"; // a doughnut is dipped into the glaze
    public const string PancakeIsFolded = "audio/sfx/CJ19_04_01"; // a pancake is folded once
    public const string PancakeIsFoldedAgain = "audio/sfx/CJ19_04_02"; // a pancake is folded again
    public const string FillingDrops = "audio/sfx/CJ10_02"; // filling drops onto its wrapper
    public const string WrapperIsFolded = "audio/sfx/CJ10_03"; // a wrapper is folded over its filling
    public const string RollsUp = "audio/sfx/CJ10_04"; // a spring roll is rolled up
}
