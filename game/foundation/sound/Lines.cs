namespace Kitchen.Foundation.Sound;

/// <summary>Every spoken line, for `Sounds.Say`. Made by `sound/make` from `sound/lines.tsv`.</summary>
public static class Lines
{
    // ---- Pobbi guides

    public const string HelloIAmPobbi = "00001"; // Hello! I'm Pobbi! (Pobbi greets at the harbour)
    public const string WelcomeToMyKitchen = "00002"; // Welcome to my kitchen! (Pobbi greets in the kitchen)
    public const string HereComesAGuest = "00003"; // Look! Here comes a guest! (the first guest comes in)
    public const string OpenTheRecipeBook = "00004"; // Open the recipe book! (the hand points at the recipe book)
    public const string TheFoodIsReady = "00005"; // Hooray! The food is ready! (the finished dish is shown)
    public const string BringTheFood = "00007"; // Bring the food to your guest! (a guest waits while a dish stands ready)
    public const string TapHere = "00012"; // Tap here! (the hand taps something, and nobody follows it)
    public const string YouNeedMoreCoins = "1018"; // You need more coins! (a recipe costs more than there is)
    public const string YouHaveANewRecipe = "1021"; // You have a new recipe! (a recipe has been unlocked)
    public const string WellDone = "02021"; // Well done! (praise)
    public const string SmellsGood = "02022"; // Wow, that smells good! (praise at the wok)

    // ---- Cutting board: a piece comes onto the board ("voice" of the ingredient)

    public const string CutTheTomato = "02001"; // Cut the tomato! (tomato)
    public const string CutTheCarrot = "02002"; // Cut the carrot! (carrot)
    public const string CutTheCucumber = "02003"; // Cut the cucumber! (cucumber)
    public const string CutTheSausage = "02004"; // Cut the sausage! (sausage)
    public const string CutTheSpringOnion = "02005"; // Cut the spring onion! (spring onion)
    public const string FollowTheLine = "02006"; // Follow the line! (reminder: swipe along the line)
    public const string TapTap = "02007"; // Tap, tap! Chop, chop! (reminder: tap to chop)
    public const string PutItInTheBowl = "02009"; // Put it in the bowl! (reminder: the pieces belong in the container)
    public const string CutTheGreenPepper = "30290"; // Cut the green pepper! (green pepper)
    public const string PullTheSquid = "30291"; // Give the squid a pull! (the squid waits for a swipe)
    public const string CutTheMeat = "30293"; // Cut the meat! (pork belly)
    public const string CutTheTofu = "30390"; // Cut the tofu! (tofu)
    public const string PullTheLeavesDown = "30590"; // Pull the leaves down! (cabbage and lettuce)
    public const string RubItUpAndDown = "30591"; // Rub it up and down! (something is grated)
    public const string GrateTheCarrot = "30592"; // Grate the carrot! (carrot for the grater)
    public const string CutTheOnion = "30690"; // Cut the onion! (onion)
    public const string CutTheBread = "30691"; // Cut the bread! (baguette and toast)
    public const string GrateTheCheese = "30692"; // Grate the cheese! (cheese for the grater)
    public const string TakeAShrimp = "31290"; // Take a shrimp! (the plate of shrimps waits)
    public const string FirstTheHead = "31291"; // First the head! (the shrimp waits for a swipe to the left)
    public const string NowItsShell = "31292"; // Now its shell! (the shrimp waits for a swipe to the right)
    public const string CutTheGarlic = "31390"; // Cut the garlic! (garlic)
    public const string SliceTheMeat = "31391"; // Slice the meat! (boiled pork waits for the long knife)
    public const string CutTheRibs = "31490"; // Cut the ribs! (ribs)
    public const string CarveTheDuck = "31590"; // Carve the duck! (the duck waits for the long knife)
    public const string CutTheMango = "31790"; // Cut the mango! (mango)
    public const string CutTheTortilla = "31890"; // Cut the tortilla! (corn flatbread)
    public const string CutTheRedPepper = "31891"; // Cut the red pepper! (red pepper)
    public const string CutTheCheese = "31991"; // Cut the cheese! (cheese for the sandwich)
    public const string CutTheSandwich = "31992"; // Cut the sandwich! (the sandwich waits for a swipe)

    // ---- Egg bowl

    public const string TapTheEgg = "02008"; // Tap the egg! (crack the egg)
    public const string WhiskIt = "02010"; // Whisk it round and round! (whisk the egg)

    // ---- Wok

    public const string TurnOnTheStove = "00009"; // Turn on the stove! (the knob waits)
    public const string TurnItOnAgain = "00010"; // Oh! Turn it on again! (the child has put the fire out too early)
    public const string TurnOffTheStove = "00011"; // Now turn off the stove! (the food is done)
    public const string TapTheLittlePan = "00008"; // Tap the little pan! (the toss is taught)
    public const string PourInTheOil = "02011"; // Pour in the oil! (oil bottle)
    public const string PourInTheEgg = "02012"; // Pour in the egg! (bowl of beaten egg)
    public const string PutInTheTomatoes = "02013"; // Put the tomatoes in the pan! (dish of tomato)
    public const string ALittleSalt = "02014"; // A little bit of salt! (salt shaker)
    public const string ALittleSoySauce = "02015"; // A little soy sauce! (soy sauce bottle)
    public const string PutInTheRice = "02016"; // Put the rice in the pan! (dish with the rice ball)
    public const string StirTheRice = "02017"; // Stir the rice! (the rice ball is rubbed loose)
    public const string PutInTheVegetables = "02018"; // Put the vegetables in the pan! (dish of carrot, sausage and spring onion)
    public const string MixItUp = "02019"; // Mix it up! (reminder: stir in the pan, pull the egg apart)
    public const string PushThePanUp = "02020"; // Push the pan up! (the push is taught)

    // ---- Mixer

    public const string MeatInTheMixer = "30311"; // Put the meat in the mixer! (plate of pork beside the mixer)
    public const string HoldTheButton = "30312"; // Press and hold the button! (the mixer's button waits)
    public const string LetGo = "30313"; // All done! Let go! (enough is mixed, poured or painted, and the finger is still down)
    public const string CabbageInTheMixer = "30511"; // Put the cabbage in! (plate of cabbage beside the mixer)
    public const string ButterInTheMixer = "30911"; // Put the butter in! (plate of butter beside the mixer)
    public const string SugarInTheMixer = "30912"; // A little sugar! (sugar shaker)
    public const string ShakeItUpAndDown = "30914"; // Shake it up and down! (a shaker is held still above the bowl, or let go too early)
    public const string FlourInTheMixer = "30913"; // Pour in the flour! (bag of flour)
    public const string BiscuitsInTheMixer = "31011"; // Put the biscuits in! (plate of biscuits beside the mixer)
    public const string CoconutInTheMixer = "31013"; // Pour in the coconut! (bag of coconut)

    // ---- Wok, other dishes

    public const string PutInTheMeat = "30301"; // Put the meat in the pan! (dish of meat: mince, pork)
    public const string AddTheBeanPaste = "30302"; // Add the bean paste! (bean paste and its spoon)
    public const string PourInTheWater = "30303"; // Pour in some water! (jug of water)
    public const string AddTheSpringOnion = "30304"; // Add the spring onion! (bowl of spring onion)
    public const string PutInTheCabbage = "30401"; // Put the cabbage in the pan! (dish of cabbage)
    public const string PutInTheNoodles = "30402"; // Put the noodles in the pan! (dish of noodles)
    public const string PutInTheGlassNoodles = "30403"; // Put the noodles in the pan! (dish of glass noodles)
    public const string TurnTheButter = "30601"; // Push the butter round and round! (lump of butter in the pan)
    public const string PutInTheOnions = "30602"; // Put the onions in the pan! (dish of onion rings)
    public const string PourInTheSoup = "30603"; // Pour in the soup! (jug of stock)
    public const string PutInTheMeatballs = "30801"; // Put the meatballs in the pan! (dish of meatballs)
    public const string PourInTheTomatoSauce = "30802"; // Pour in the tomato sauce! (jug of tomato sauce)
    public const string TurnTheNoodles = "30803"; // Turn the noodles this way! (spaghetti is twirled)
    public const string PutInTheShrimps = "31201"; // Put the shrimps in the pan! (dish of shrimps)
    public const string AddTheCashews = "31202"; // Add the cashews! (bowl of cashews)
    public const string AddTheRockSugar = "31401"; // Add the rock sugar! (bowl of rock sugar)
    public const string PutInTheRibs = "31402"; // Put the ribs in the pan! (dish of ribs)
    public const string PourInTheSweetSauce = "31403"; // Pour in the sweet sauce! (jug of sweet and sour sauce)
    public const string SprinkleSesame = "31404"; // Sprinkle some sesame! (sesame shaker)
    public const string PutInTheChocolate = "31601"; // Put the chocolate in the pan! (bowl of chocolate)
    public const string StirTheChocolate = "31602"; // Stir the chocolate! (chocolate melts)
    public const string PourInTheMilk = "31603"; // Pour in the milk! (carton of milk)
    public const string PutInTheSteak = "32001"; // Put the steak in the pan! (dish with the steak)
    public const string ALittlePepper = "32002"; // A little pepper! (pepper shaker)

    // ---- Guests order and pay

    public const string HedgehogOrders = "1005"; // This one, please! (the hedgehog orders)
    public const string BearOrders = "1009"; // I'm so hungry! (the bear orders)
    public const string NukaOrders = "1001"; // Can I have this? (the big Nuka orders)
    public const string SmallNukaOrders = "1003"; // I want this one! (the small Nuka orders)
    public const string HippoOrders = "1007"; // A big plate for me! (the hippo orders)
    public const string HedgehogThanks = "1015"; // Thank you! Yummy! (the hedgehog pays)
    public const string BearThanks = "1017"; // Thank you! So good! (the bear pays)
    public const string NukasThank = "1014"; // Here you are! Thank you! (either Nuka pays)
    public const string HippoThanks = "1016"; // I'm full! Thank you! (the hippo pays)

    // ---- Oven

    public const string CloseTheDoor = "30650"; // Close the door! (the oven is open, the food is in it)
    public const string PressTheButton = "30651"; // Press the button! (the oven waits to be started)
    public const string OpenTheDoor = "30652"; // It's ready! Open the door! (it is baked)
    public const string PushItUp = "31950"; // Push it up! (the dough for the sandwich's bread: the first and the third stroke)
    public const string PourItIn = "1010"; // Pour it in! (batter waits to be poured into its tin)

    // ---- Freezer

    public const string PushTheCakeIn = "31750"; // Push the cake in! (the freezer's tray is out)
    public const string TurnItRoundAndRound = "31751"; // Turn it round and round! (the freezer's crank; the oil bottle is held still over the pan)
    public const string LiftTheRing = "31752"; // Lift the ring! (the frozen cake waits in its ring)

    // ---- Dishes: chosen in the book, picked up at the counter

    public const string TomatoesAndEggs = "01001"; // Tomatoes and eggs! (chaodan)
    public const string Barbecue = "01002"; // Barbecue! (shaokao)
    public const string SpicyTofu = "01003"; // Spicy tofu! (doufu)
    public const string PorkAndNoodles = "01004"; // Pork and noodles! (dunfentiao)
    public const string SpringRolls = "01005"; // Spring rolls! (chunjuan)
    public const string CoconutBalls = "01006"; // Coconut balls! (yerongqiu)
    public const string ChocolateCookies = "01007"; // Chocolate cookies! (quqi)
    public const string OnionSoup = "01008"; // Onion soup! (yancongtan)
    public const string FriedRice = "01011"; // Fried rice! (ChaoFan)
    public const string CashewShrimps = "01012"; // Cashew shrimps! (YaoGuoXiaRen)
    public const string GarlicPork = "01013"; // Garlic pork! (SuanNiBaiRou)
    public const string SweetAndSourRibs = "01014"; // Sweet and sour ribs! (TangCuPaiGu)
    public const string RoastDuck = "01015"; // Roast duck! (BeiJingKaoYa)
    public const string Doughnuts = "01016"; // Doughnuts! (TianTianQuan)
    public const string MangoMousse = "01017"; // Mango mousse! (MangGuoMuSi)
    public const string Sushi = "01018"; // Sushi! (shousi)
    public const string CornChips = "01019"; // Crunchy corn chips! (YuMiPian)
    public const string Sandwich = "01020"; // A sandwich! (SanMingZhi)
    public const string Spaghetti = "01021"; // Spaghetti! (yidalimian)
    public const string PepperSteak = "01022"; // Pepper steak! (HeiJiaoNiuPai)

    // ---- Fryer

    public const string IntoTheBasket = "31411"; // Into the basket! (the fryer: pieces are carried from their dish)
    public const string PullTheBasketDown = "31412"; // Pull the basket down! (the fryer: a swipe lowers the basket into the oil)
    public const string ShakeTheBasket = "31413"; // Shake the basket! (while the food fries)

    // ---- Mixing bowl: what is added

    public const string PutInTheCarrot = "30521"; // Put in the carrot! (shreds of carrot for the filling)
    public const string PourInTheFlour = "30921"; // Pour in the flour! (bag of flour)
    public const string AddTheCocoa = "30922"; // Add the cocoa! (cocoa shaker)
    public const string MilkInTheBowl = "30923"; // Pour in the milk! (carton of milk)
    public const string PutInTheGarlic = "31321"; // Put in the garlic! (spoon of garlic)
    public const string ALittleChilliOil = "31322"; // A little chilli oil! (chili bottle)
    public const string AddSomeSugar = "31621"; // Add some sugar! (sugar shaker)
    public const string EggInTheBowl = "31622"; // Pour in the egg! (jug of beaten egg)
    public const string PutInTheMango = "31721"; // Put in the mango! (diced mango)
    public const string PourInTheYoghurt = "31722"; // Pour in the yoghurt! (cup of yoghurt)

    // ---- Steak: pounded and seasoned

    public const string SwingTheHammerDown = "32021"; // Swing the hammer down! (swipe down with the hammer)
    public const string PatPatPat = "32022"; // Pat, pat, pat! (the steak is patted)
    public const string TurnItOver = "32023"; // Turn it over! (the steak is turned over)

    // ---- Bowls and plates

    public const string PourTheSoupIntoTheBowl = "30640"; // Pour the soup into the bowl! (a pan of soup waits beside its crock)
    public const string PutInTheBread = "30641"; // Put in the bread! (slices of bread for the soup)
    public const string NowTheCheese = "30642"; // Now the cheese! (cheese waits on a plate)
    public const string ALittleLeafOnTop = "30643"; // A little leaf on top! (the last touch on a soup)
    public const string BrushTheDuckWithHoney = "31540"; // Brush the duck with honey! (the first coat of a duck)
    public const string NowSomeSoySauce = "31541"; // Now some soy sauce! (the second coat of a duck)
    public const string PutInTheCake = "31740"; // Put in the cake! (a sponge for its ring)
    public const string YoghurtOnTheCake = "31741"; // Pour in the yoghurt! (the white layer of a cake)
    public const string NowTheMangoYoghurt = "31742"; // Now the mango yoghurt! (the yellow layer of a cake)
    public const string CreamAndMangoOnTop = "31743"; // Cream and mango on top! (a cake is decorated)
    public const string AndTheChocolate = "31744"; // And the chocolate! (chocolate sticks for a cake)
    public const string FillTheBowlWithChips = "31840"; // Fill the bowl with chips! (heaps of corn chips wait)
    public const string NowTheRedPepper = "31841"; // Now the red pepper! (bits of pepper for the chips)
    public const string OlivesOnTop = "31842"; // Olives on top! (olives for the chips)
    public const string BuildASandwich = "02100"; // Let's build a sandwich! (the lower slice lies on the table)
    public const string PutOnTheLettuce = "31940"; // Put on the lettuce! (a layer of the sandwich)
    public const string NowTheTomato = "31941"; // Now the tomato! (a layer of the sandwich)
    public const string NowTheSausage = "31942"; // Now the sausage! (a layer of the sandwich)
    public const string BreadOnTop = "31943"; // Bread on top! (the last layer of the sandwich)
    public const string PutItOnThePlate = "31944"; // Put it on the plate! (the cut sandwich waits)
    public const string PushTheBottleUp = "02096"; // Push the bottle up! (dressing for sandwich and sushi)
    public const string PutTheSteakOnThePlate = "32040"; // Put the steak on the plate! (the fried steak waits)
    public const string PourOnTheGravy = "32041"; // Pour on the gravy! (a pan of gravy for the steak)
    public const string PressAndTheSauceComes = "32042"; // Press, and the sauce comes! (a bottle of pepper sauce waits)
    public const string NowTheEgg = "32043"; // Now the egg! (a fried egg for the steak)
    public const string AndTheVegetables = "32044"; // And the vegetables! (tomato, carrot and broccoli for the steak)

    // ---- Skewers and barbecue

    public const string PushTheFoodOntoTheStick = "30200"; // Push the food onto the stick! (the first skewer waits)
    public const string Meat = "30201"; // Meat! (a cube of pork is taken)
    public const string Pepper = "30202"; // Pepper! (a piece of pepper is taken)
    public const string Squid = "30203"; // Squid! (a ring of squid is taken)
    public const string Mushroom = "30204"; // Mushroom! (a mushroom is taken)
    public const string Corn = "30205"; // Corn! (a slice of corn is taken)
    public const string SeaweedOnTheMat = "30700"; // Seaweed on the mat! (sheet of seaweed for the sushi)
    public const string NowTheRice = "30701"; // Now the rice! (lump of rice for the sushi)
    public const string SpreadTheRice = "30702"; // Spread the rice! (the rice is rubbed flat)
    public const string PutThemOnTheRice = "30703"; // Put them on the rice! (cucumber, carrot and omelette)
    public const string RollTheMat = "30704"; // Roll it up! (the mat is rolled)
    public const string CutTheSushi = "30705"; // Cut the sushi! (the line over the roll)
    public const string SushiOnThePlate = "30706"; // Put it on the plate! (the cut roll)
    public const string Cucumber = "30707"; // Cucumber! (sticks of cucumber are taken)
    public const string Carrot = "30708"; // Carrot! (sticks of carrot are taken)
    public const string Omelette = "30709"; // Now the egg! (strips of omelette are taken)
    public const string SwipeToTurnThemOver = "30206"; // Swipe, and they turn over! (the skewers lie on the grill)
    public const string ALittleChilli = "30207"; // A little chilli! (a bottle of chili sauce waits at the grill)
    public const string BrushOnTheSauce = "02055"; // Brush on the sauce! (the brush waits at the grill)

    // ---- Noodles: pressed and boiled

    public const string NoodlesOnThePlate = "30861"; // Put the noodles on the plate! (fresh noodles lie below the press)
    public const string NoodlesInTheWater = "30870"; // Put the noodles in the water! (a plate of noodles beside the pot)
    public const string StirTheNoodles = "30871"; // Stir the noodles! (noodles swim in the net)
    public const string PullTheNetUp = "30872"; // Done! Pull the net up! (the noodles are soft)
    public const string PutItAllInThePot = "30470"; // Put it all in the pot! (what was fried comes into the pot)
    public const string StirThePot = "30471"; // Stir the pot! (the stew is stirred)

    // ---- Cookies

    public const string PipeTheCookies = "02078"; // Let's pipe some cookies! (the cookie tray comes)
    public const string FillTheBag = "30901"; // Fill the bag! (the cookies: a swipe sends the bowl over the piping bag)
    public const string PullDown = "30902"; // Pull down! (the cookies: the piping bag is squeezed; the dough for the sandwich's bread: the second stroke)

    // ---- Pot

    public const string IntoThePot = "31301"; // Into the pot! (the pot: food is carried from its plate)
    public const string StirThisWay = "31302"; // Stir this way! (the pot: circles to the left turn the spoon)

    // ---- Wrapped and shaped

    public const string PutTheFillingOn = "30550"; // Put the filling on! (wrappers: filling for a spring roll)
    public const string FoldItOver = "30551"; // Fold it over! (a wrapper or a pancake waits to be folded)
    public const string NowTheOtherSide = "30553"; // Now the other side! (a wrapper or a pancake is folded half)
    public const string RollItUp = "30552"; // Roll it up! (a spring roll)
    public const string RollOutTheDough = "31050"; // Roll out the dough! (a lump of dough under the rolling pin)
    public const string CutItHere = "31051"; // Cut it here! (a long roll of dough; squid and cabbage, once they are pulled apart)
    public const string RollLittleBalls = "31052"; // Roll little balls! (pieces of dough)
    public const string RollItInTheCoconut = "02083"; // Roll it in the coconut! (a golden ball in the dish of coconut)
    public const string TakeASliceOfPork = "31350"; // Take a slice of pork! (plate with slices of pork)
    public const string NowTheCucumber = "31351"; // Now the cucumber! (plate with sticks of cucumber)
    public const string PourOnTheGarlicSauce = "31353"; // Pour on the garlic sauce! (bowl of garlic sauce over the pork rolls)
    public const string RollItThisWay = "31354"; // Roll it this way! (a slice of pork is rolled to the left)
    public const string CucumberAndSpringOnion = "31550"; // Cucumber and spring onion! (an empty pancake)
    public const string NowTheSauceAndTheDuck = "31551"; // Now the sauce and the duck! (a pancake with vegetables)
    public const string PourTheBatter = "31631"; // Pour the batter! (bowl of batter over the ring mould)
    public const string PutTheDoughnutIn = "31650"; // Put the doughnut in! (doughnuts beside the glaze)
    public const string ShakeOnTheSprinkles = "31652"; // Shake on the sprinkles! (shaker with sprinkles)
}
