using System.Runtime.CompilerServices;

namespace Engine.Tests;

public class FrameTests
{
    /// <summary>Writes down what happens to it.</summary>
    private sealed class Diary : Component
    {
        public required List<string> Lines { get; init; }
        private int updates;

        protected override void Created() => Add("created");

        protected override void SwitchedOn() => Add("on");

        protected override void SwitchedOff() => Add("off");

        protected override void FirstFrame() => Add("first");

        protected override void AfterUpdate() => Add("after");

        protected override void Destroyed() => Add("destroyed");

        protected override void Update()
        {
            Add("update");
            if (++updates > 1)
                return;
            Run(Story());
            Tweens.Value(0, 1, 0, t => Add($"tween {t}"), owner: this);
            Object.Destroy(after: 0.04f);
        }

        private Routine Story()
        {
            try
            {
                Add("story");
                yield return Wait.EndOfFrame;
                Add("end of frame");
                yield return null;
                Add("next");
                yield return Wait.Seconds(10);
            }
            finally
            {
                Add("cleaned up");
            }
        }

        private void Add(string line) => Lines.Add($"{Object.Name} {line}");
    }

    public static TheoryData<string, Action> Calls =>
        new()
        {
            { "later", () => Game.Later(Fail) },
            { "a tween begins", () => Tweens.Move(null, 1, Ease.Linear, Read, (_, _) => { }) },
            { "a tween is completed", () => Tweens.Value(0, 1, 1, _ => Fail()).Stop(complete: true) },
            { "a tween has ended", () => Tweens.Call(0, Fail) },
        };

    /// <summary>Such errors are reported, so none of those that the engine catches may look as if the game had dealt with it.</summary>
    [Theory]
    [MemberData(nameof(Calls))]
    public void AnErrorInWhatTheEngineCallsHasEscaped(string call, Action begin)
    {
        _ = call;
        using var play = new Playthrough();
        List<bool> escaped = [];
        Log.Written += entry => escaped.Add(entry.IsEscaped);
        begin();
        play.Step(3);
        Assert.Equal([true], escaped);
        play.Game.Exceptions.Clear();
    }

    private static float Read() => throw new InvalidOperationException("no place");

    private static void Fail() => throw new InvalidOperationException("broken");

    [Fact]
    public void AFrameKeepsItsOrder()
    {
        var lines = new List<string>();
        var parent = new SceneObject("a");
        parent.Add(new Diary { Lines = lines });
        parent.Add(new SceneObject("b") { IsOn = false }).Add(new Diary { Lines = lines });
        Assert.Empty(lines); // no game runs yet

        using var play = new Playthrough(parent) { FrameTime = 0.02f };
        play.Step();
        Assert.Equal(
            ["a created", "a on", "a first", "a update", "a story", "a tween 1", "a after", "a end of frame"],
            lines
        );

        lines.Clear();
        parent["b"].IsOn = true;
        Assert.Equal(["b created", "b on"], lines);
        parent["b"].IsOn = false;
        play.Step();
        Assert.Equal(["b created", "b on", "b off", "a update", "a next", "a after"], lines); // off again: no first frame

        lines.Clear();
        play.Step();
        Assert.Equal(["a update", "a after", "a off", "a cleaned up", "a destroyed", "b destroyed"], lines);
        Assert.True(parent == null);
    }

    /// <summary>Counts its frames, and does something when it is created or destroyed.</summary>
    private sealed class Visitor : Component
    {
        public Action<Visitor> Comes { get; init; } = _ => { };
        public Action<Visitor> Goes { get; init; } = _ => { };
        public int FirstFrames { get; private set; }
        public int Updates { get; private set; }

        protected override void Created() => Comes(this);

        protected override void FirstFrame() => FirstFrames++;

        protected override void Update() => Updates++;

        protected override void Destroyed() => Goes(this);
    }

    public static TheoryData<string, Action<Component>, int> Ends =>
        new()
        {
            { "itself", one => one.Destroy(), 0 },
            { "its object", one => one.Object.Destroy(), 0 },
            { "what it hangs on", one => one.Object.Parent!.Destroy(), 0 },
            { "its object, later", one => one.Object.Destroy(after: 10), 1 },
        };

    [Theory]
    [MemberData(nameof(Ends), DisableDiscoveryEnumeration = true)]
    public void WhatGoesDoesNotBegin(string what, Action<Component> end, int begins)
    {
        using var play = new Playthrough();
        var visitor = SceneObject.Create("house").Add("room").Add(new Visitor { Comes = end });
        play.Step();
        Assert.Equal((what, begins, begins), (what, visitor.FirstFrames, visitor.Updates));
        Assert.Equal(begins == 0, visitor.IsDestroyed);
    }

    [Fact]
    public void WhoIsTakenOffWhatGoesBeginsAfterAll()
    {
        using var play = new Playthrough();
        var house = SceneObject.Create("house");
        var visitor = house.Add("room").Add(new Visitor { Comes = _ => house.Destroy() });
        play.Run(Rescue());
        play.Step(2);
        Assert.True(house.IsDestroyed);
        Assert.Equal((1, 1), (visitor.FirstFrames, visitor.Updates));

        Routine Rescue()
        {
            yield return Wait.EndOfFrame;
            visitor.Object.MoveUnder(null);
        }
    }

    public static TheoryData<string, Func<SceneObject, SceneObject>> Places =>
        new()
        {
            { "on it", house => house },
            { "below it", house => house.Children[0] },
            { "on a new child", house => house.Add("annexe") },
        };

    [Theory]
    [MemberData(nameof(Places), DisableDiscoveryEnumeration = true)]
    public void WhatIsAddedToADyingObjectDiesWithIt(string where, Func<SceneObject, SceneObject> find)
    {
        using var play = new Playthrough();
        var heirs = new List<Visitor>();
        var house = SceneObject.Create("house");
        house.Add("room");
        house.Add(new Visitor { Goes = Leave });
        play.Step();
        house.DestroyNow();
        play.Step(2);
        Assert.True(heirs[0].IsDestroyed, where);
        Assert.All(heirs, heir => Assert.Equal(0, heir.Updates));

        void Leave(Visitor _) => heirs.Add(find(house).Add(new Visitor { Goes = Leave })); // without end
    }

    [Order(-5)]
    private sealed class Curtain : Component
    {
        protected override void Created() => Object.Scene!.Named("stage")!.Tag += "curtain ";
    }

    private sealed class Singer : Component
    {
        protected override void Created() => Object.Scene!.Named("stage")!.Tag += "singer ";

        public Routine Sing()
        {
            try
            {
                yield return Wait.Seconds(100);
            }
            finally
            {
                Run(Bow());
            }
        }

        public static Routine Bow()
        {
            yield return null;
        }

        protected override void Destroyed() => Object.DestroyNow();
    }

    [Fact]
    public void ASceneWakesInOrderAndEndsWhateverItsThingsDo()
    {
        Scenes.Add(
            "tests/theatre",
            901,
            scene =>
            {
                scene.Add(new SceneObject("hall")).Add(new SceneObject("stage") { IsOn = false });
                scene.Add(new SceneObject("singer")).Add<Singer>();
                scene.Add(new SceneObject("stage")).Add<Curtain>();
            }
        );
        using var play = new Playthrough("tests/theatre");
        var stage = play.Game.Scenes.Active.Named("stage")!; // not the one that is off
        Assert.Equal("curtain singer ", stage.Tag);

        var singer = play.Find<Singer>();
        singer.Run(Singer.Bow());
        singer.Run(Singer.Bow());
        singer.Run(singer.Sing());
        play.Step(3);
        singer.StopRoutines();
        Scenes.Load("tests/theatre");
        play.Step();
        Scenes.Active.Add(stage); // gone: nothing happens
        Assert.Equal(3, Scenes.Active.Objects.Count);
    }

    private sealed class Guest : Component;

    /// <summary>Something always holds on to a thing of the last scene: a routine, a singleton. It must not keep the rest.</summary>
    [Fact]
    public void AnEndedSceneLeavesTheMemory()
    {
        Scenes.Add("tests/cellar", 902, scene => scene.Add(new SceneObject("shelf")).Add<Guest>());
        using var play = new Playthrough("tests/cellar");
        var (held, routine, wine) = Fill();
        Scenes.Load("tests/cellar");
        play.Step(2);
        GC.Collect();

        Assert.False(wine.IsAlive);
        Assert.True(routine.HasEnded && held.IsDestroyed);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static (SceneObject, Running, WeakReference) Fill()
        {
            var shelf = Scenes.Active.Named("shelf")!;
            var wine = shelf.Add(new SceneObject("bottle"));
            var held = shelf.Add(new SceneObject("glass"));
            return (held, shelf.Get<Guest>()!.Run(Drink(wine)), new(wine));
        }

        static Routine Drink(SceneObject wine)
        {
            yield return Wait.Seconds(60);
            wine.Destroy();
        }
    }

    [Fact]
    public void ACopyPointsIntoItself()
    {
        var owner = new SceneObject("owner");
        var pan = owner.Add(new SceneObject("pan") { At = new(1, 2, 3) });
        int calls = 0;
        var binder = owner.Add(
            new Binder
            {
                Pan = pan,
                Press = () =>
                {
                    calls++;
                    pan.At = Vector3.Zero;
                },
            }
        );

        using var play = new Playthrough(owner);
        var copy = owner.Copy();
        var twin = copy.Get<Binder>()!;
        twin.Press();

        Assert.Equal("owner(Clone)", copy.Name);
        Assert.Same(copy["pan"], twin.Pan);
        Assert.Equal(Vector3.Zero, copy["pan"].At);
        Assert.Equal(new(1, 2, 3), binder.Pan.At);
    }

    private sealed class Binder : Component
    {
        public required SceneObject Pan { get; set; }
        public required Action Press { get; set; }
    }

    /// <summary>However long the frames are, the same story takes the same time.</summary>
    [Theory]
    [InlineData(1 / 30f)]
    [InlineData(1 / 60f)]
    public void WaitsAndTweensEndOnTime(float frame)
    {
        using var play = new Playthrough { FrameTime = frame };
        var thing = SceneObject.Create("thing");
        float end = 0;
        play.Run(Story());
        play.Until(() => end > 0, atMost: 10);
        Assert.InRange(end, 3.49f, 3.5f + 6 * frame);
        Assert.Equal(new(0, 1, 0), thing.At);

        Routine Story()
        {
            yield return Wait.Seconds(1);
            yield return thing.MoveTo(new Vector3(1, 0, 0), 1);
            yield return Tweens
                .Sequence()
                .Then(thing.MoveTo(new Vector3(0, 1, 0), 0.5f))
                .Pause(0.5f)
                .Call(() => Time.Scale = 0.5f);
            yield return Wait.RealSeconds(0.5f);
            end = Time.Real;
        }
    }

    [Theory]
    [InlineData("complete", 2, true)]
    [InlineData("stop its thing", 0.6f, true)] // the calls still come
    [InlineData("destroy its owner", 0.6f, false)]
    public void ASequenceEndsAsAWhole(string how, float at, bool calls)
    {
        using var play = new Playthrough { FrameTime = 0.1f };
        SceneObject thing = SceneObject.Create("thing"),
            owner = SceneObject.Create("owner");
        bool called = false;
        var sequence = Tweens
            .Sequence(owner)
            .Then(thing.MoveTo(new Vector3(1, 0, 0), 1, Ease.Linear))
            .Then(thing.MoveTo(new Vector3(2, 0, 0), 1))
            .Call(() => called = true);
        play.Step(6);
        if (how == "complete")
            sequence.Stop(complete: true);
        else if (how == "stop its thing")
            Tweens.Stop(thing);
        else
            owner.DestroyNow();
        play.Wait(3);
        Assert.Equal((at, calls), (MathF.Round(thing.At.X, 3), called));
    }

    [Fact]
    public void AnErrorEndsOnlyItsOwnCall()
    {
        var play = new Playthrough();
        var thing = SceneObject.Create("thing");
        thing.Add(new Clumsy());
        int calls = 0;
        thing.MoveTo(Vector3.One, 0.1f).With(ended: () => throw new InvalidOperationException("tween"));
        thing.Add(new Clumsy { Fine = () => calls++ });
        play.Wait(0.5f);

        Assert.InRange(calls, 30, 31);
        Assert.Equal(2, play.Game.Exceptions.Count); // the update's once a second at most
        Assert.Throws<InvalidOperationException>(play.Dispose);
    }

    private sealed class Clumsy : Component
    {
        public Action Fine { get; set; } = () => throw new InvalidOperationException("update");

        protected override void Update() => Fine();
    }
}
