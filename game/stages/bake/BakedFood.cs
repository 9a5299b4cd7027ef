using Kitchen.Blocks.Food;
using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Progress;
using Kitchen.Foundation.Stage;
using Kitchen.Stages.Bake.Dishes;

namespace Kitchen.Stages.Bake;

/// <summary>
/// What each dish puts into the oven, as the stage before has left it. It stays raw unless an `IBakeProgress` on it, such as
/// `ChildrenTextureProgress`, passes on how far it is.
/// </summary>
internal static class BakedFood
{
    private const float MouldSize = 1.09f; // as wide as the heaters leave room for
    private const float BowlSize = 1.1f;

    private static readonly Colour golden = Colour.Hex(0xF6C48E), // doughnuts, as they then wait for their glaze
        glaze = Colour.Hex(0xE2963E), // honey, and soy over it
        roasted = Colour.Hex(0xC26A34);
    private static readonly Vector3 duckSize = new(1.35f, 1.04f, 1.35f); // flat enough for the glowing air above it
    private static readonly Vector3 poured = new(0.96f, 0.45f, 0.96f); // batter in its mould

    public static void Register()
    {
        Add(DishesType.quqi, Cookies);
        Add(DishesType.yancongtan, OnionSoup);
        Add(DishesType.YuMiPian, CornChips);
        Add(DishesType.BeiJingKaoYa, Duck);
        Add(DishesType.TianTianQuan, Doughnuts);
        Add(DishesType.MangGuoMuSi, SpongeTemplate.Create);
        Add(DishesType.SanMingZhi, BreadTemplate.Create);

        static void Add(DishesType dish, Func<SceneObject> make) =>
            Templates.Add(BakeStageControl.Ingredients + dish, make);
    }

    private static SceneObject Cookies()
    {
        const float Across = 0.145f;
        const float Along = 0.165f;
        var (flat, risen) = (new Vector3(0.92f, 0.8f, 0.92f), new Vector3(1.08f, 1.15f, 1.08f));
        var food = new SceneObject("cookies");
        food.Add(Art.Place("cookie_sheet"));
        var pieces = new SceneObject[8];
        for (int i = 0; i < pieces.Length; i++)
        {
            var cookie = pieces[i] = food.Add(Art.Place("cookie"));
            cookie.At = new((i % 4 - 1.5f) * Across, 0.008f, (i / 4 - 0.5f) * Along);
            cookie.Turn = World.Turn(new(0, i * 31, 0));
            cookie.Rises(flat, risen);
        }
        food.Add(
            new ChildrenTextureProgress
            {
                children = pieces,
                changeColor = true,
                finalColor = Colour.Hex(0xEAC0A4),
            }
        );
        return food;
    }

    private static SceneObject OnionSoup()
    {
        var food = Art.Place("onion_soup");
        food.Scale = new(BowlSize);
        var cheese = food["soup_melted"];
        cheese.Get<Renderer>()!.SetLook(Material.Food);
        cheese.Add(new Rising { Through = ["shreds", "slices", "over", "running"] });
        Melts(food, cheese, food["soup_cheese_0"], food["soup_cheese_1"]);
        return food;
    }

    private static SceneObject CornChips()
    {
        var food = Art.Place("chips_bowl");
        food.Scale = new(BowlSize);
        var cheese = food["chips_melted"];
        cheese.Rises(new(0.45f, 0.8f, 0.45f), Vector3.One); // at first the shreds hide it
        Melts(food, cheese, food["chips_cheese_0"], food["chips_cheese_1"]);
        return food;
    }

    private static void Melts(SceneObject food, SceneObject melted, params SceneObject[] shreds)
    {
        var look = melted.Get<Renderer>()!;
        food.Add(new YangCongtangProgress { rend = look, thingsToShrink = shreds });
        var top = melted.At + Vector3.UnitY * look.Mesh.Bounds.High.Y;
        food.Add(new Simmering { Look = look.Material, Bubbles = Effects.Over(food, top, Bubbles()) });
    }

    /// <summary>They swell on the hot cheese and burst.</summary>
    private static Particles Bubbles()
    {
        var bubbles = Effects.Sizzle();
        (bubbles.Rate, bubbles.Life, bubbles.Speed) = (22, (0.4f, 0.8f), (0, 0.01f));
        (bubbles.Size, bubbles.Source, bubbles.Pull) = ((0.014f, 0.028f), new(0.075f, 0, 0.06f), default);
        bubbles.SizeOverLife = Curve.Through((0, 0.1f), (0.85f, 1), (1, 1.3f));
        return bubbles;
    }

    private static SceneObject Duck()
    {
        var food = Art.Place("roasting_rack");
        food.Scale = duckSize;
        var duck = food["roasting_rack_food"].Add(Art.Place("raw_duck"));
        duck.Scale = new(1.2f, 1.06f, 1.2f);
        duck.Get<Renderer>()!.Material.Colour = glaze;
        food.Add(
            new ChildrenTextureProgress
            {
                children = [duck],
                changeColor = true,
                finalColor = roasted,
            }
        );
        return food;
    }

    /// <summary>Each ring rises out of the batter that was poured for it.</summary>
    private static SceneObject Doughnuts()
    {
        var food = Art.Place("ring_mould");
        food.Scale = new(MouldSize);
        var rings = new SceneObject[3];
        for (int i = 0; i < rings.Length; i++)
        {
            var place = food[$"ring_mould_place_{i}"];
            var batter = place.Add(Art.Place("doughnut"));
            batter.Scale = poured;
            rings[i] = place.Add(Art.Place("doughnut"));
            rings[i].Scale = new(1, 0, 1);
            rings[i].Browns(golden);
            batter.Add(new Rising { Crust = golden, With = rings[i] });
        }
        food.Add(new TianTianQuanBakeProgress { dounuts = rings, targetScale = 1.1f });
        return food;
    }

    /// <summary>It can be browned, and grows with it.</summary>
    public static void Rises(this SceneObject thing, Vector3 raw, Vector3 done)
    {
        thing.Get<Renderer>()!.SetLook(Material.Food);
        thing.Scale = raw;
        thing.Add(new Rising { Raw = raw, Done = done });
    }

    /// <summary>It takes this colour, evenly.</summary>
    public static void Browns(this SceneObject thing, Colour colour) => thing.Add(new Rising { Crust = colour });
}
