namespace Tests.Restaurant;

public class ServingTests
{
    public enum Drop
    {
        Right,
        OnBubble,
        Wrong,
        Busy,
        Floor,
    }

    /// <summary>A portion is taken, or it is back on its plate half a second later.</summary>
    [Theory]
    [InlineData(Drop.Right, true)]
    [InlineData(Drop.OnBubble, true)]
    [InlineData(Drop.Wrong, false)]
    [InlineData(Drop.Busy, false)]
    [InlineData(Drop.Floor, false)]
    public void WhereAPortionGoes(Drop drop, bool isTaken)
    {
        using var dinner = new Dinner(dishes: ["chaodan", "ChaoFan"]);
        var guest = dinner.AwaitOrder();
        string wish = Dinner.Wish!.Value.Dish,
            other = wish == "chaodan" ? "ChaoFan" : "chaodan";
        if (drop == Drop.Busy)
        {
            dinner.Serve(guest, wish);
            dinner.Play.Wait(1);
        }

        var portion = Dinner.Portion(drop == Drop.Wrong ? other : wish);
        var place = portion.WorldAt;
        Spot goal = drop switch
        {
            Drop.OnBubble => guest.Object.GetBelow<SpriteAttribute>()!.Object,
            Drop.Floor => new Vector2(900, 500),
            _ => guest.Object,
        };
        dinner.Play.Drag(portion, goal);
        dinner.Play.Wait(0.6f);

        Assert.Equal(isTaken, portion.IsDestroyed);
        Assert.Equal(
            isTaken || drop == Drop.Busy ? 2 : 3,
            Enumerable.Range(0, 3).Count(i => Saved.Whole($"{(wish == "chaodan" ? 1 : 2)}{wish}{i}") == i)
        );
        if (isTaken)
            return;
        Assert.True(Vector3.Distance(place, portion.WorldAt) < 0.001f);
        Assert.Equal(0, portion.Layer);
    }

    /// <summary>Where only one portion is left, most of the plate is empty: a finger there takes it all the same.</summary>
    [Fact]
    public void AFingerOnThePlateTakesThePortionThatIsLeft()
    {
        using var dinner = new Dinner(dishes: "chaodan");
        foreach (string served in new[] { "1chaodan0", "1chaodan1" })
            Saved.Set(served, -1);
        dinner.Enter();
        var guest = dinner.AwaitOrder();
        var plate = Dinner.Portion("chaodan").Parent!;
        var rim = Scenes.Active.Camera.ToScreen(plate.WorldAt - new Vector3(0, 0, 0.04f));
        dinner.Play.Drag(new Vector2(rim.X, rim.Y), guest.Object);
        Assert.False(guest.IsWaiting);
    }

    /// <summary>Guests sit behind the plates: who taps one, or lets go of the food over it, serves nobody.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATapOnAPlateServesNobody(bool isDragged)
    {
        using var dinner = new Dinner(dishes: ["chaodan", "chaodan", "chaodan"]);
        var guest = dinner.AwaitOrder();
        var camera = Scenes.Active.Camera;
        var hits = new List<Hit>();
        (SceneObject Plate, Vector2 At)[] before =
        [
            .. from place in DropFAareaManage.Instance.foodArea
            from plate in place.area.Children
            from spot in Enumerable.Range(0, 400)
            let at = camera.ToScreen(plate.WorldAt).AsVector2() + new Vector2(spot % 20 - 10, spot / 20 - 5) * 6
            where IsBefore(plate, at)
            select (plate, at),
        ];
        Assert.NotEmpty(before);
        var (taken, goal) = before[before.Length / 2];
        if (isDragged)
            dinner.Play.Drag(camera.ToScreen(taken.WorldAt).AsVector2() - new Vector2(0, 8), goal);
        else
            dinner.Play.Tap(goal);
        dinner.Play.Wait(0.2f);
        Assert.True(guest.IsWaiting);

        bool IsBefore(SceneObject plate, Vector2 at)
        {
            Rays.All(camera.Ray(at), hits);
            return hits.Exists(hit => hit.Object == plate) && hits.Exists(hit => hit.Object == guest.Object);
        }
    }

    /// <summary>Two fingers beside the food on one plate take a portion each, and both come back.</summary>
    [Fact]
    public void EachFingerHasItsOwnPortion()
    {
        using var dinner = new Dinner(dishes: "chaodan");
        dinner.Play.Wait(1);
        SceneObject[] portions = [.. Dinner.Portion("chaodan").Parent!.Children];
        var places = portions.Select(portion => portion.WorldAt).ToArray();
        foreach (var portion in portions)
            portion.Get<BallCollider>()!.IsOn = false;

        var (first, second) = (Lift(portions[0]), Lift(portions[^1]));
        Assert.Equal([true, false, true], portions.Select((portion, i) => portion.WorldAt != places[i]));
        first.Release();
        second.Release();
        dinner.Play.Wait(0.6f);
        Assert.Equal(places, portions.Select(portion => portion.WorldAt), (one, other) => one.IsNear(other));

        ScriptedFinger Lift(SceneObject portion)
        {
            var at = Scenes.Active.Camera.ToScreen(portion.WorldAt).AsVector2();
            return dinner.Play.Press(at).MoveTo(at + new Vector2(0, 150));
        }
    }

    /// <summary>It glides back slowly enough to be caught again.</summary>
    [Fact]
    public void APortionOnItsWayBackCanBeCaught()
    {
        using var dinner = new Dinner(dishes: "chaodan");
        var guest = dinner.AwaitOrder();
        var portion = Dinner.Portion("chaodan");
        dinner.Play.Drag(portion, new Vector2(900, 500));
        dinner.Play.Wait(0.2f);
        var finger = dinner.Play.Press(portion).Rest(0.6f);
        Assert.Equal(8, portion.Layer); // still over all else
        finger.MoveTo(guest.Object).Release();
        Assert.False(guest.IsWaiting);
    }

    /// <summary>"Bring the food to your guest!", and the child taps the guest: what it waits for waves.</summary>
    [Fact]
    public void ATappedGuestCallsForItsFood()
    {
        using var dinner = new Dinner(dishes: "chaodan");
        var guest = dinner.AwaitOrder();
        dinner.Play.Wait(1); // it has waved at the order
        var portion = Dinner.Portion("chaodan");
        var size = portion.Scale;
        dinner.Play.Tap(guest.Object);
        dinner.Play.Wait(0.3f);
        Assert.InRange(portion.Scale.X / size.X, 0.7f, 0.9f);
    }

    /// <summary>The food is thrown, or the guest pulled to it: at once the hand shows how it goes.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoServesInVainIsShownHow(bool isThrown)
    {
        using var dinner = new Dinner(dishes: "chaodan");
        HelpingHand.Served(); // not the first time
        var guest = dinner.AwaitOrder();
        var portion = Dinner.Portion("chaodan");
        dinner.Play.Wait(0.5f);
        Assert.Null(Scenes.Active.First<Gesture>());
        if (isThrown)
            dinner.Play.Drag(portion, new Vector2(900, 500), 0.1f);
        else
            dinner.Play.Drag(guest.Object, portion);
        dinner.Play.Wait(0.5f);
        Assert.Equal(GestureKind.Carry, Scenes.Active.First<Gesture>()?.Kind);
    }

    /// <summary>Not who sits first in the row: nobody shall go hungry because of the hand.</summary>
    [Fact]
    public void TheHandServesWhoHasWaitedLongest()
    {
        using var dinner = new Dinner(dishes: ["chaodan", "ChaoFan", "shaokao"]);
        var first = dinner.AwaitOrder();
        while (Dinner.Guest(0) == first)
        {
            if (first is { IsWaiting: true, Wish: { } wish })
                dinner.Serve(first, wish);
            dinner.Play.Wait(0.5f);
        }
        var second = Dinner.Guest(1)!;
        dinner.Play.Until(() => Dinner.Guest(0) is { IsWaiting: true, Wish: not null }, atMost: 20);
        Assert.True(second.IsWaiting);

        SceneObject.Create("child").Add(new Copycat());
        dinner.Play.Until(() => !second.IsWaiting, atMost: 12);
        Assert.True(Dinner.Guest(0)!.IsWaiting);
        Assert.Equal(NpcState.开心, second.curState); // fed, not on its way out
    }
}
