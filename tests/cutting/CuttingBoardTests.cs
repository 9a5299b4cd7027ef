using System.Xml.Linq;
using Kitchen.Foundation.Sound;
using Kitchen.Testing;
using Tests.Cooking;

namespace Tests.Cutting;

public class CuttingBoardTests
{
    /// <summary>What a child that only follows the hand makes of each food: the next stage counts on these pieces.</summary>
    [Theory]
    [InlineData("FanQie", 5)]
    [InlineData("HuLuoBo", 6)]
    [InlineData("XiangChang", 6)]
    [InlineData("XiaoCong", 5)]
    [InlineData("HuLuoBoDing", 16)]
    [InlineData("HuangGuaDing", 80, 200)]
    [InlineData("QingJiaoDi", 4)]
    [InlineData("HongJiao", 8)]
    [InlineData("YouYu", 4)]
    [InlineData("WuHuaRou", 6)]
    [InlineData("PaiGu", 6)]
    [InlineData("DouFu", 12)]
    [InlineData("BaiCai", 8)]
    [InlineData("ShengCai", 4)]
    [InlineData("HuLuoBoSi", 6)]
    [InlineData("NaiLao", 16)]
    [InlineData("NaiLaoPian", 2)]
    [InlineData("HuangGuaTiao", 6)]
    [InlineData("HuLuoBoTiao", 3)]
    [InlineData("CongTiao", 3)]
    [InlineData("YangCong", 6)]
    [InlineData("MianBao", 2)]
    [InlineData("YuMiBing", 6)]
    [InlineData("MangGuo", 12)]
    [InlineData("DaSuan", 6)]
    [InlineData("XiaPlate", 5, 0, DishesType.YaoGuoXiaRen)]
    [InlineData("TuSi", 2, 0, DishesType.SanMingZhi, 1)]
    [InlineData("BaiRou", 8, 0, DishesType.SuanNiBaiRou, 1)]
    public void EachFoodArrivesAsItWasCut(
        string food,
        int pieces,
        int atMost = 0,
        DishesType dish = DishesType.ChaoFan,
        int earlierVisits = 0
    )
    {
        using var child = Child.With(food, dish, earlierVisits);
        child.FollowTheHand();
        var bowl = Assert.Single(child.FullBowls)["IngredientParent"];
        Assert.InRange(bowl.Children.Count, pieces, Math.Max(pieces, atMost));
        var around = bowl.Get<Renderer>()!.Bounds;
        foreach (var piece in bowl.Children)
            Assert.True(
                piece.Around is { Middle: var middle }
                    && middle.Y > around.Low.Y
                    && around.Contains(middle with { Y = around.Middle.Y }),
                $"{piece} lies at {piece.Middle}, the bowl is {around}"
            );
        Assert.Empty(child.Complaints);
    }

    /// <summary>At five and at eight pictures a second the hand still leads to the end.</summary>
    [Theory]
    [InlineData("XiaPlate", 0.125f, DishesType.YaoGuoXiaRen)]
    [InlineData("HuLuoBoSi", 0.2f)]
    [InlineData("HuangGuaDing", 0.2f)]
    [InlineData("BaiCai", 0.125f)]
    public void ASlowComputerCutsAsMuch(string food, float frame, DishesType dish = DishesType.ChaoFan)
    {
        using var child = Child.With(food, dish);
        child.Play.FrameTime = frame;
        child.FollowTheHand();
        Assert.InRange(Assert.Single(child.FullBowls)["IngredientParent"].Children.Count, 5, 200);
    }

    /// <summary>Thin skins bounce off a heap of dice; those that are still in the air when the bowl leaves come along in it.</summary>
    [Fact]
    public void NothingHangsAboveAFullBowl()
    {
        using var play = new Playthrough(new SceneObject("kitchen"));
        var bowl = SceneObject.Create("bowl");
        var skin = bowl.Add(Art.Model("carrot/carrot", new(0.1f, 0.4f, 0)));
        bowl.LetSettle();
        play.Wait(0.5f);
        Assert.InRange(bowl.ToLocal(skin.Middle).Y, 0, 0.2f);
    }

    /// <summary>Each half of the cucumber lies on its cut face before it is diced, however slow the computer.</summary>
    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(0.2f)]
    public void HalvesLieFlat(float frame)
    {
        using var child = Child.With("HuangGuaDing", DishesType.YaoGuoXiaRen);
        child.Play.FrameTime = frame;
        child.WaitForLine();
        child.Cut(0.4f);
        child.Play.Until(() => child.HasKnifeToTap, 8);
        Assert.Equal(2, child.Pieces.Count);
        Assert.All(child.Pieces, half => Assert.Equal(1, MathF.Abs(half.Forward.Y), 0.001f));
    }

    /// <summary>The bowl comes and waits, and nothing flies away from it: all lies where it was cut, and nothing else does.</summary>
    [Theory]
    [InlineData("ShengCai")]
    [InlineData("HuLuoBoSi")]
    [InlineData("HuLuoBoDing")]
    [InlineData("HuangGuaTiao")]
    [InlineData("QingJiaoDi")]
    [InlineData("HongJiao")]
    [InlineData("MangGuo")]
    [InlineData("YuMiBing")]
    [InlineData("DouFu")]
    [InlineData("MianBao")]
    [InlineData("TuSi", DishesType.SanMingZhi, 1)]
    public void CutFoodWaitsForTheBowl(string food, DishesType dish = DishesType.ChaoFan, int earlierVisits = 0)
    {
        using var child = Child.With(food, dish, earlierVisits);
        Window.Size = new(1024, 768); // there the bowl stands nearer
        var hand = Scenes.Active.Add(new SceneObject("copycat"));
        hand.Add(new Copycat { IsQuick = true });
        child.Play.Until(() => child.HasToCarry, atMost: 60);
        hand.DestroyNow();
        child.Play.Wait(0.2f); // what was cut last still comes to rest
        var lay = child.Pieces.ToDictionary(piece => piece, piece => piece.Middle);
        child.Play.Wait(2);

        var (board, bowl) = (child.Play.Named("Board"), child.Bowl.Get<Renderer>()!.Bounds);
        Assert.All(
            lay,
            piece =>
            {
                var at = board.ToLocal(piece.Key.Middle);
                Assert.InRange(Vector3.Distance(piece.Key.Middle, piece.Value), 0, 0.05f);
                Assert.InRange(at.X, -0.39f, 0.39f);
                Assert.InRange(at.Z, -0.22f, 0.22f);
                Assert.False(bowl.Contains(piece.Key.Middle with { Y = bowl.Middle.Y }));
            }
        );
        var aside = child.Play.Named("IngredientCacher").Children;
        Assert.InRange(Scenes.Active.All<Juice>().Count - aside.Count, 0, lay.Count); // no rest of a loaf
    }

    /// <summary>Ten taps, a quarter turn, ten more; and each finds something to cut.</summary>
    [Fact]
    public void DicingTakesTwentyTaps()
    {
        using var child = Child.With("HuangGuaDing", DishesType.YaoGuoXiaRen);
        while (!child.HasKnifeToTap)
            child.DoNext();
        List<int> pieces = [Pieces()];
        while (child.HasKnifeToTap)
        {
            child.Play.Wait(0.7f);
            child.Play.Swipe(Window.Size / 2, Window.Size / 2, 0);
            child.Play.Wait(0.7f);
            pieces.Add(Pieces());
        }
        Assert.Equal(1 + 20, pieces.Count);
        Assert.Equal(pieces.Distinct(), pieces);

        int Pieces() => child.Play.Named("IngredientComponentsParent").Children.Count;
    }

    /// <summary>Ten slices lie on its plate, and nothing else is asked for.</summary>
    [Fact]
    public void TheDuckIsCarved()
    {
        using var child = new Child(DishesType.BeiJingKaoYa, earlierVisits: 1);
        child.FollowTheHand();
        var slices = child.Play.Named("panzi01").Children;
        Assert.Equal(10, slices.Count);
        Assert.All(slices, slice => Assert.InRange(new Vector2(slice.At.X, slice.At.Z).Length(), 0.1f, 0.19f)); // before the duck
        Assert.Empty(child.Complaints);
    }

    /// <summary>Every dish has all that it names, in every visit to the board.</summary>
    [Fact]
    public void ProceduresAndFoodsFitTogether()
    {
        using var play = new Playthrough();
        var procedures = Assets.Data<XElement>(CuttingBoardSubController.ProcedureFile)!;
        var foods = procedures.Element("Ingredients")!;
        foreach (var procedure in procedures.Element("DishProcedure")!.Elements())
        {
            var names = procedure.Elements().Select(one => one.Attribute("name")!.Value).ToArray();
            Assert.InRange(names.Length, 1, 5);
            Assert.All(names, name => Assert.NotNull(foods.Element(name)));
        }
        foreach (var tool in foods.Descendants().Attributes("prefab"))
            Assert.True(
                Templates.Exists($"{CuttingBoardSubController.resourcesParentDirPath}/{tool.Value}"),
                tool.Value
            );
    }

    /// <summary>Leaves and stalk go with the first cut: nobody wants them on a slice.</summary>
    [Theory]
    [InlineData(DishesType.chaodan)]
    [InlineData(DishesType.ChaoFan)]
    public void TheFirstCutTakesAllThatIsGreen(DishesType dish)
    {
        using var child = new Child(dish);
        child.WaitForLine();
        child.Cut();
        child.Play.Wait(1.2f); // until it has flown off
        var food = Assert.Single(Scenes.Active.All<Juice>()).Object.Get<Renderer>()!.Mesh;
        Assert.Empty(food.Corners[^2]); // the last ones are cut faces
    }

    /// <summary>Its head and shell lie far away: they don't count when it is made to fit into the bowl.</summary>
    [Fact]
    public void APeeledShrimpIsLargeEnoughOnTheFinger()
    {
        using var child = Child.With("XiaPlate", DishesType.YaoGuoXiaRen);
        var copycat = Scenes.Active.Add(new SceneObject("copycat")).Add(new Copycat { IsQuick = true });
        child.Play.Until(() => child.HasToCarry && copycat.IsDown, atMost: 20);
        child.Play.Wait(0.2f);
        var meat = Assert.Single(child.Pieces)["model/shrimp_meat"];
        Assert.InRange(meat.Get<Renderer>()!.Bounds.Size.X, 0.08f, 0.2f);
    }

    /// <summary>A quick child reaches for the food once more while the bowl still fills: that isn't wrong.</summary>
    [Fact]
    public void NothingIsTakenFromAnEmptyBoard()
    {
        using var play = Cook.Enter("chaodan", stage: 1);
        play.FrameTime = 1 / 30f;
        bool isScolded = false;
        play.CookUntil(() =>
        {
            isScolded |= Cook.Sounds.Any(sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Wobble));
            return Cook.Sounds.Any(sound => sound.Clip!.Name == Sounds.BareKey(Sfx.Fanfare));
        });
        Assert.False(isScolded);
    }

    /// <summary>The next food is on its way before the full bowl has gone.</summary>
    [Fact]
    public void NobodyLooksAtAnEmptyBoard()
    {
        using var child = new Child(DishesType.ChaoFan);
        Scenes.Active.Add(new SceneObject("copycat")).Add(new Copycat { IsQuick = true });
        child.WaitForLine();
        float seen = Time.Now,
            longest = 0;
        while (child.Completed == 0)
        {
            child.Play.Step();
            if (Scenes.Active.All<Juice>().Any(food => IsInPicture(food.Object)) || IsInPicture(child.Bowl))
                seen = Time.Now;
            longest = Math.Max(longest, Time.Now - seen);
            if (child.FullBowls.Any(bowl => bowl.IsActive))
                break; // they stay
        }
        Assert.InRange(longest, 0, 0.1f);

        static bool IsInPicture(SceneObject thing)
        {
            var bounds = thing.Get<Renderer>()!.Bounds;
            return IsSeen(bounds.Middle with { X = bounds.Low.X }) || IsSeen(bounds.Middle with { X = bounds.High.X });
        }

        static bool IsSeen(Vector3 point)
        {
            var at = Scenes.Active.Camera.ToScreen(point);
            return at.X > 0 && at.X < Window.Size.X && at.Y > 0 && at.Y < Window.Size.Y;
        }
    }
}
