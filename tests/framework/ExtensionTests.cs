using System.Reflection;
using DescriptionAttribute = System.ComponentModel.DescriptionAttribute;

namespace Kelvo.Zanbo.Tests;

public class ExtensionTests
{
    private class Parent
    {
        private int secret = 1;
        private static string Shared { get; } = "shared";
        public int Secret => secret;

        private string Greet(string name) => $"hello {name}";

        private string Greet(int number) => $"hello number {number}";

        private static int Twice(int number) => number * 2;
    }

    private sealed class Child : Parent;

    [Fact]
    public void PrivateMembersAreReachedByName()
    {
        var child = new Child();
        var members = child.Reflection();
        members.SetFieldValue("secret", 5);
        Assert.Equal((5, 5), (members.GetFieldValue<int>("secret"), members.GetPropertyValue<int>("Secret")));
        Assert.Equal(
            ("hello a", "hello number 3"),
            (members.Invoke<string>("Greet", "a"), members.Invoke<string>("Greet", 3))
        );
        Assert.Throws<AmbiguousMatchException>(() => members.Invoke("Greet", [null]));
        Assert.Equal(
            (8, "shared"),
            (typeof(Child).Reflection().Invoke<int>("Twice", 4), typeof(Parent).Reflection().GetPropertyValue("Shared"))
        );

        Assert.Equal(child.ToString(), members.Invoke("ToString", null));
        Assert.Null(members.Invoke("None"));
        Assert.Throws<NullReferenceException>(() => members.InvokeEx("None", true));
        Assert.Throws<NullReferenceException>(() => members.GetFieldValue("none", throwExceptionIfNull: true));
        Assert.IsType<Child>(typeof(Child).InvokeConstructor([typeof(int)]));
    }

    private sealed class Note : Component
    {
        public string Text { get; set; } = "";
        private int count;

        public int Count() => ++count;
    }

    private sealed class Other : Component;

    [Fact]
    public void ObjectsAndTheirFamilies()
    {
        using var play = new Playthrough();
        var root = SceneObject.Create("root");
        var child = SceneObject.Create("child", root);
        var grandchild = SceneObject.Create("grandchild", child);
        Assert.Equal(
            ("root/child/grandchild", 0, -1),
            (grandchild.GetPath(), grandchild.IndexInParent(), root.IndexInParent())
        );

        root.SetChildrenLayer(8);
        Assert.Equal((0, 8, 8), (root.Layer, child.Layer, grandchild.Layer));

        var own = root.Add<Note>();
        Assert.Null(own.GetComponentOnlyInChildren<Note>());
        Assert.Null(own.GetComponentsOnlyInChildren<Note>());
        var note = grandchild.Add(new Note { Text = "a" });
        Assert.Same(note, own.GetComponentOnlyInChildren<Note>());
        note.Count();
        Assert.Same(own, own.GetCopyOf(note));
        Assert.Equal((root, "a", 2), (own.Object, own.Text, own.Count()));
        Assert.Null(own.GetCopyOf<Component>(root.Add<Other>()));

        root.SetActiveInChildren(false);
        Assert.Equal((true, false, true, 0), (root.IsOn, child.IsOn, grandchild.IsOn, root.GetActiveChildCount()));

        for (int i = 0; i < 9; i++)
            SceneObject.Create($"{i}", root);
        var before = root.Children.ToList();
        root.Shuffle();
        Assert.NotEqual(before, root.Children);
        Assert.Equal(before.ToHashSet(), root.Children.ToHashSet());
    }

    [Fact]
    public void ACopyIsNamedLikeItsTemplate()
    {
        using var play = new Playthrough();
        var plate = SceneObject.Create("plate");
        plate.Add(new Note { Text = "a" });
        var second = plate.Add(new Note { Text = "b" });
        var copy = plate.DoInstantiate(second, SceneObject.Create("table"));
        Assert.Equal(("table/plate", "b"), (copy.Object.GetPath(), copy.Text));
        Assert.NotSame(second, copy);
    }

    [Fact]
    public void ManyAnimatorsDoTheSame()
    {
        static Animator Make() =>
            SceneObject
                .Create("lid")
                .Add(
                    new Animator { States = new AnimatorStates().Still("shut").Add(new Clip("open", 2, (_, _) => { })) }
                );
        using var play = new Playthrough();
        Animator[] lids = [Make(), Make()];
        lids.PlayInFixedTime(Animator.Number("open"), fixedTime: 1);
        lids.SetInteger(Animator.Number("steam"), 3);
        lids.Play(-1); // nobody's number
        Assert.All(lids, lid => Assert.Equal((("open", 0.5f), 3), (lid.State(), lid.Whole("steam"))));
    }

    [Fact]
    public void DelayedCallsRepeat()
    {
        using var play = new Playthrough();
        var note = SceneObject.Create("note").Add<Note>();
        var times = new List<float>();
        note.InvokeRepeatingWaitForSeconds(() => times.Add(Time.Now), 0.5f, 3);
        note.InvokeWaitForYieldInstruction<SceneLoad>(load => times.Add(load == null ? 0 : -1), Wait.Seconds(0.1f));
        play.Wait(3);
        Assert.Equal([0, 0.5f, 1, 1.5f], times.Select(time => MathF.Round(time, 1)));
    }

    private enum Colour
    {
        [Description("deep red")]
        Red,
        Blue,
    }

    [Fact]
    public void Values()
    {
        using var play = new Playthrough();
        Assert.Equal(
            [Colour.Blue, Colour.Red, Colour.Red],
            new[] { "Blue", "blue", "1" }.Select(text => text.ToEnum<Colour>())
        );
        Assert.Equal(
            ("deep red", "Blue", "7", 2),
            (
                Colour.Red.GetDescription(),
                Colour.Blue.GetDescription(),
                ((Colour)7).GetDescription(),
                Colour.Red.GetLength()
            )
        );
        Assert.Equal(
            ["a,b,c", "a,b,cd", "a,,b", "a", ""],
            new[] { "abc", "ab,cd", "a,,b", "a", "" }.Select(text => text.AddSplit(','))
        );
        Assert.Equal(("file://C:/data/x.png", "http://a/b"), (@"C:\data\x.png".ToWWWUrl(), @"http://a\b".ToWWWUrl()));
        Assert.Equal("D41D8CD98F00B204E9800998ECF8427E", "".ToMD5String());

        int[] numbers = [1, 2, 3, 4, 5];
        Assert.Equal(
            "4 5 | 1 2 | ",
            $"{numbers.SubArray(3, 10).ToString(" ")} | {numbers.SubArray(-1, 2).ToString(" ")} | {numbers.SubArray(9).ToString(" ")}"
        );
        Assert.Equal(3, numbers.GetRandom([1, 2, 4, 5]));
        Assert.Equal(0, numbers.GetRandom(numbers)); // nothing is left to choose
        Assert.Equal([2, 3, 4], numbers.GetRandomArray(3, [1, 5]).Order());
    }
}
