/*
 * Builds the scene objects for the cooking steps at the wok. Each public method takes nothing and
 * returns the root of a new tree of models, colliders, effects and controls, which WokProcedures
 * lists as a step. Dishes and rice share Served, salt and soy sauce share Condiment, and the
 * rubbing steps share Rub. Once a tree is built, this code acts again only through the small
 * functions it hands over, such as those for the streams, the shimmer and the landing rice. Food
 * and rubbing steps are matched by plain text, so the kinds must be spelt alike.
 */
namespace Kitchen;

/// <summary>What comes to the pan: bottles, the bowl of egg, dishes with food.</summary>
internal static class WokSteps
{
    private static readonly Colour golden = Colour.Hex(0xFFB224, 0.5f); // fried egg never gets brown
    private const float BottleSize = 0.75f, PieceSize = 0.034f, BowlSize = 0.8f;
    private const float EggSize = 0.88f, CutSize = 1.25f; // of the pieces: tomato must shine out between egg

    // ---- oil

    public static SceneObject Oil()
    {
        var step = new SceneObject("oil") { At = StoveSpots.Pan };
        // Pouring puts the bottle's mouth exactly where this object stands, so 0.19 is the height
        // of the mouth above the pan's bottom.
        var bottle = step.Add(new SceneObject("bottle") { At = new(0, 0.19f, 0) });
        bottle.Add(new BallCollider { Radius = 0.17f, Middle = new(-0.08f, 0.06f, 0) });
        bottle.Add(Pouring("oil_bottle"));

        var stream = step.Add(new SceneObject("stream"));
        var oil = bottle.Add(new StirFryDragOil
        {
            OilComplete = OilLayer(step),
            particles = stream.Add(Drops(Colour.Hex(0xFFDD6A))),
            tour = step.Add(Prompt.Create(Glove.Circle(bottle, 110), "02011", speaks: false)),
            voiceKey = "02011",
        });
        // The prompt starts hidden and doesn't speak by itself; its voice key is given to
        // StirFryDragOil as well.
        oil.tour.IsOn = false;
        stream.Add(new SoundSource { Clip = Assets.Clip("sound/sfx/CJ04_09"), Loop = true });
        // Has to come after `oil` is made: the stream asks `oil.isDrag` anew whenever it calls
        // Flows, and so runs only while the bottle is dragged.
        stream.Add(new Stream { Liquid = stream.Add(Art.Place("oil_bottle/oil_bottle_stream")), Length = 0.55f, Flows = () => oil.isDrag });
        step.Add(new OilControl());
        return step;
    }

    /// <summary>
    /// The pool of oil with its sound and drops. It is switched off here and handed to
    /// StirFryDragOil as OilComplete.
    /// </summary>
    private static SceneObject OilLayer(SceneObject step)
    {
        var layer = step.Add(new SceneObject("shine") { IsOn = false });
        layer.Add(new StaysInPan());
        var pool = layer.Add(Art.Place("oil_bottle/oil_bottle_pool"));
        // Drops the place the model brings along, so that the pool lies in the middle of the layer
        // and turns about it.
        pool.At = Vector3.Zero;
        layer.Add(new SoundSource { Clip = Assets.Clip("sound/sfx/CJ04_07"), Loop = true });
        // The clip lasts two seconds, so half the time gives a part from 0 to 1, one full round.
        layer.Add(new ClipPlayer { Clip = new("shimmer", 2, (_, time) => Shimmer(pool, time / 2)) { Loops = true }, StartsAlone = true });
        var fat = Effects.Sizzle();
        fat.StartsAlone = false;
        layer.Add(new OilColor { rend = pool.Get<Renderer>()!, particles = layer.Add(new SceneObject("drops") { At = new(0, 0.02f, 0) }).Add(fat) });
        return layer;
    }

    /// <summary>
    /// One round of a gentle sway. At part 0 the pool is 1.03 wide and 0.97 deep and not turned; at
    /// 0.25 it is turned by 7 degrees with its plain size. Part 1 equals part 0, so the loop has no
    /// jump.
    /// </summary>
    private static void Shimmer(SceneObject pool, float part)
    {
        var (sin, cos) = MathF.SinCos(part * MathF.Tau);
        pool.Angles = new(0, 7 * sin, 0);
        pool.Scale = new(1 + 0.03f * cos, 1, 1 - 0.03f * cos);
    }

    /// <summary>A bottle upside down: its mouth is where the object above it stands.</summary>
    private static SceneObject Pouring(string name)
    {
        var bottle = Art.Place($"{name}/{name}");
        bottle[name + "_cap"].IsOn = false;
        var turn = World.Turn(new(0, 0, -128));
        // The mouth's place is scaled and turned just as the model will be, then negated, so the
        // two cancel out and the mouth ends at zero. Size and turn must be the same in both
        // places.
        bottle.Pose = new(-Vector3.Transform(bottle[name + "_mouth"].At * BottleSize, turn), turn, new(BottleSize));
        return bottle;
    }

    private static Particles Drops(Colour colour)
    {
        // Makes a steady trickle of a splash: nothing bursts out at the start, and drops keep
        // coming at a low rate in all directions. Callers may change the values afterwards, as
        // Salt does.
        var drops = Effects.Splash(colour);
        (drops.Burst, drops.Rate, drops.Loops, drops.Speed, drops.Spread) = (0, 14, true, (0.05f, 0.1f), 180);
        drops.Life = (0.2f, 0.32f);
        return drops;
    }

    // ---- egg

    public static SceneObject Egg()
    {
        var step = new SceneObject("egg");
        step.Add(Bowl(step));

        var model = Art.Place("egg_sheet");
        SceneObject[] sheets = [model["egg_sheet"], model["egg_sheet_torn_1"], model["egg_sheet_torn_2"]];
        var pieces = step.Add(new SceneObject("pieces") { At = StoveSpots.Pan });
        // The array is a copy, needed because the loop moves the pieces out of the model whose
        // children it goes through. The three sheets are left out, as they get their own place
        // below.
        foreach (var piece in model.Children.Except(sheets).ToArray())
        {
            pieces.Add(AsFood(piece, "egg")).IsOn = false;
            piece.Get<Renderer>()!.Material.Set("_Coat1", golden);
            piece.Scale *= EggSize;
        }

        var sheet = step.Add(new SceneObject("sheet") { At = StoveSpots.Pan });
        var touch = step.Add(new SceneObject("anywhere") { At = StoveSpots.AbovePan }); // in the pan: small hands needn't aim
        touch.Add(new BallCollider { Radius = 0.22f, IsZone = true });
        var hint = step.Add(Prompt.Create(Glove.Circle(sheet, 120), "02019"));
        hint.IsOn = false;
        var tearing = sheet.Add(new EggTearing { meshCollider = touch, guide = hint, eggShardContainer = pieces, dragGap = 0.17f });
        var look = sheet.Add(new SceneObject("look"));
        look.Add(new EggSheet { Tearing = tearing, Sheets = sheets });
        // Sheet, first tear and second tear get the scales 1, 1.3 and 1.6, and only the whole
        // sheet is on at first. The order of `sheets` therefore counts.
        for (int i = 0; i < sheets.Length; i++)
        {
            look.Add(sheets[i]).Get<Renderer>()!.SetLook(Material.Food);
            sheets[i].Scale = new(1 + 0.3f * i); // the torn ones are seen larger than what counts
            sheets[i].IsOn = i == 0;
        }
        // The first sheet is shared: EggSheet has it as its first look, and LiquidEggTransition as
        // its egg model.
        step.Add(new StirFryEggControl
        {
            dragEgg = tearing,
            eggLiquid = step.Add(new SceneObject("liquid")).Add(new LiquidEggTransition { eggModel = sheets[0], particle = sheet.Add(new SceneObject("steam")).Add(Effects.Steam()) }),
        });
        return step;
    }

    /// <summary>
    /// The bowl itself starts switched off. It needs the step as well, because the stream of egg
    /// hangs there.
    /// </summary>
    private static SceneObject Bowl(SceneObject step)
    {
        var bowl = new SceneObject("egg_bowl") { At = StoveSpots.Beside, Scale = new(BowlSize), IsOn = false };
        var model = bowl.Add(Art.Place("egg_bowl/bowl"));
        // Of the states of egg in the model only the result is wanted; it is moved out to hang
        // straight under the bowl.
        model["egg_init"].IsOn = model["egg_intermediate"].IsOn = false;
        bowl.Add(model["egg_result"]).Name = "dj_jidanyeti";

        // Under the step and not the bowl, so it neither moves along with the bowl nor shrinks
        // with its scale of 0.8.
        var stream = step.Add(new SceneObject("stream") { IsOn = false });
        stream.Add(model["egg_stream"]).Pose = Pose.None with { Scale = new(1.4f, 0.8f, 1.4f) };
        var drops = stream.Add(new SceneObject("drops") { At = new(0, -0.2f, 0) }).Add(Drops(Colour.Hex(0xFFC63A)));

        bowl.Add(new BallCollider { Radius = 0.22f, Middle = new(0, 0.08f, 0) });
        bowl.Add(new Animator { States = new BowlActs(bowl, stream).States() });
        var prompt = bowl.Add(Prompt.Create(Glove.Carry(bowl, StoveSpots.AbovePan, new(0, 0.12f, 0)), "02012"));
        // The prompt goes away as soon as SlideWan calls StartPlay.
        bowl.Add(new SlideWan { effect = drops, StartPlay = () => prompt.IsOn = false });
        return bowl;
    }

    // ---- dishes

    public static SceneObject Tomato() => Dish("tomato", "02013");
    public static SceneObject Vegetables() => Dish("vegetable", "02018");

    private static SceneObject Dish(string name, string voice)
    {
        var step = Served(name, voice, out var food);
        // The name of the dish becomes the tag of each piece, which is how "vegetable" here meets
        // the same word in RubInVegetables.
        foreach (var piece in food.Children) AsFood(piece, name).Scale *= CutSize;
        food.Add(new StirFryDragFood2());
        return step;
    }

    /// <summary>`food`: what a finger takes from the dish.</summary>
    private static SceneObject Served(string name, string voice, out SceneObject food)
    {
        var step = new SceneObject(name);
        // Only rice has a folder of its own: "tomato" gives "tomato_dish", while "rice" gives
        // "rice/rice_dish". The food inside is found by name, here "tomato_dish_food" or
        // "rice_dish_food".
        var dish = step.Add(Art.Place($"{name}_dish".Replace("rice_dish", "rice/rice_dish")));
        food = dish[name + "_dish_food"];
        food.Add(new BallCollider { Radius = 0.18f, IsZone = true });
        step.Add(Prompt.Create(Glove.Carry(dish, StoveSpots.AbovePan, new(0, 0.05f, 0)), voice));
        step.Add(new StirFryDragFoodControl());
        return step;
    }

    /// <summary>It can be cooked, and hops about.</summary>
    private static SceneObject AsFood(SceneObject piece, string kind)
    {
        // The renderer must sit on the piece itself, not on a child of it.
        piece.Get<Renderer>()!.SetLook(Material.Food);
        piece.Add(new BallCollider { Radius = PieceSize }); // rolls easily, and dozens of them cost little
        piece.Add(new StirFrySpecialTag { tags = [kind] });
        return piece;
    }

    // ---- rice

    /// <summary>A ball of rice on its dish; the ball goes into the pan as a whole.</summary>
    public static SceneObject Rice()
    {
        var step = Served("rice", "02016", out var food);
        var rice = food.Add(RiceBall());
        // The ball gets no food tag, unlike the pieces of a dish. Its animator is looked up when
        // the drag completes, and plays the landing then.
        food.Add(new StirFryDragFoodKuanfen()).OnComplete += (_, _) => rice.Get<Animator>()!.Trigger("land");
        return step;
    }

    private static SceneObject RiceBall()
    {
        var rice = new SceneObject("rice");
        // The middle of the ball: 0.11 up, the same as the radius of its collider below, so the
        // ball just touches the ground it stands on.
        var body = rice.Add(new SceneObject("ball") { At = new(0, 0.11f, 0) });
        var shape = body.Add(new SceneObject("shape"));
        SceneObject[] models = [.. new[] { "rice_ball", "rice_egg", "rice_loose" }.Select(name => shape.Add(Art.Place("rice/" + name)))];
        // Taking off the body's height leaves each model where it was, though it now turns about
        // the ball's middle: one at 0 goes to -0.11. Only the first is shown to begin with.
        foreach (var model in models) (model.At, model.IsOn) = (model.At - body.At, model == models[0]);
        var ball = models[0].Get<Renderer>()!;
        ball.SetLook("rice");

        // On the shape, so it follows whatever RiceActs does with it. The crumbs hang on the body
        // and don't.
        var touch = shape.Add(new BallCollider { Radius = 0.11f });
        rice.Add(new Animator { States = new RiceActs(shape).States() });
        rice.Add(new FantuanRollAndStir());
        rice.Add(new FantuanMerge { collider = touch, rend = ball, stages = 2, mergeSpeed = 0.25f });
        rice.Add(new RiceLook { Ball = ball, Models = models, Crumbs = body.Add(new SceneObject("grains")).Add(Effects.Crumbs(Colour.Hex(0xFFFBEE))) });
        return rice;
    }

    public static SceneObject RubInEgg() => Rub("egg");
    public static SceneObject RubInVegetables() => Rub("vegetable");
    public static SceneObject RubInSoySauce() => Rub("soy sauce");

    /// <summary>
    /// `kind` is compared as text with the tags on food: "egg" and "vegetable" are those that
    /// AsFood sets, so change them together.
    /// </summary>
    private static SceneObject Rub(string kind)
    {
        var step = new SceneObject("rub in " + kind) { At = StoveSpots.AbovePan };
        step.Add(new IngredientMergeControllerTag { specialTag = kind });
        step.Add(Prompt.Create(Glove.Circle(step, 120), "02017"));
        return step;
    }

    // ---- condiments

    public static SceneObject Salt()
    {
        // Far more and finer grains than Drops gives, from a small area instead of one point;
        // speed and life stay as they are.
        var salt = Drops(Colour.White);
        (salt.Rate, salt.Size, salt.Source) = (90, (0.008f, 0.014f), new(0.03f, 0, 0.03f));
        return Condiment("salt_shaker", mouth: 0.27f, tilt: -150, "02014", salt, "CJ04_10");
    }

    public static SceneObject SoySauce()
    {
        var soy = Drops(Colour.Hex(0x8A4226));
        var tray = Condiment("soy_bottle", mouth: 0.35f, tilt: -125, "02015", soy, "CJ04_11");
        // Only now does the object of `soy` stand at the bottle's mouth, because Condiment has put
        // it there. The stream flows just as long as drops come out.
        soy.Object.Add(new Stream { Liquid = soy.Object.Add(Art.Place("soy_bottle/soy_bottle_stream")), Length = 0.4f, Flows = () => soy.IsEmitting });
        return tray;
    }

    /// <summary>`mouth`: how high up on the model it is, and there `content` comes out.</summary>
    private static SceneObject Condiment(string name, float mouth, float tilt, string voice, Particles content, string sound)
    {
        var tray = new SceneObject("condiments") { At = StoveSpots.Bottles };
        var bottle = tray.Add(new SceneObject(name));
        bottle.Add(new BallCollider { Radius = 0.17f, Middle = new(0, 0.11f, 0) });
        var model = bottle.Add(Art.Place($"{name}/{name}"));
        model.Pose = Pose.None with { Scale = new(BottleSize) };

        // `mouth` is measured on the unscaled model: 0.27 for the salt becomes 0.2025 here.
        var opening = new Vector3(0, mouth * BottleSize, 0);
        bottle.Add(new SceneObject("content") { At = opening }).Add(content);
        bottle.Add(new DragCondiment { effect = content, angel = tilt });
        model.Add(new Shaking { While = content });

        // Where the bottle must stand so that its opening, once tilted, is 0.1 above AbovePan. For
        // salt, a tilt of -150 puts the opening 0.175 below the bottle's foot, so the foot goes
        // 0.175 higher. The tray's place is taken off because `pour` is a child of the tray.
        var pour = tray.Add(new SceneObject("pour") { At = StoveSpots.AbovePan + new Vector3(0, 0.1f, 0) - Vector3.Transform(opening, World.Turn(new(0, 0, tilt))) - tray.At });
        tray.Add(new CondimentControl { endPoint = pour });
        tray.Add(Prompt.Create(Glove.Carry(bottle, StoveSpots.AbovePan, new(0, 0.11f, 0)), voice));
        return tray;
    }
}
