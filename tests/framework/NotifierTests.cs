/*
 * Checks the order in which a Notifier calls its handlers, how they are removed, and what happens
 * if one changes the list or fails during a message. Handlers note themselves in calls, so the
 * list shows who was told and when. xUnit makes a new object for each test, so bus and calls begin
 * empty.
 */
namespace Kelvo.Zanbo.Tests;

public class NotifierTests
{
    private readonly Notifier bus = new();
    private readonly List<string> calls = [];

    [Fact]
    public void TheNewestHandlerHearsFirstAndOnceAtMost()
    {
        Action<Notifier.Args> second = args => calls.Add($"second {args.data}");
        bus.Watch("dish", () => calls.Add("first"));
        bus.Watch("dish", second, autoRemove: true);
        bus.Watch("dish", second); // the same again: its place stays, the flag changes
        bus.Watch("dish", Third);
        bus.Watch("dish", Third); // equal, but made anew: counts twice
        bus.Send("dish", this, "tofu");
        Assert.Equal(["third", "third", "second tofu", "first"], calls);

        calls.Clear();
        // One Unwatch takes away both entries of Third. "second" is still there after the first
        // message because watching it again had set autoRemove back to false.
        bus.Unwatch("dish", Third);
        bus.Send("dish", null);
        Assert.Equal(["second ", "first"], calls);

        calls.Clear();
        bus.Purge();
        bus.Send("dish", null);
        Assert.Empty(calls);
    }

    private void Third() => calls.Add("third");

    /// <summary>What a handler does to the list in the middle of a message: nobody is told twice, nobody who stays is left out.</summary>
    [Theory]
    [InlineData("nothing", "c b a", "c b a")]
    [InlineData("remove a", "c b", "c b")]
    [InlineData("remove b", "c a", "c a")]
    [InlineData("remove c", "c b a", "b a")]
    [InlineData("add", "c b a", "d c b a")]
    [InlineData("send", "c c b a b a", "c b a")]
    [InlineData("purge", "c", "")]
    public void HandlersMayChangeTheList(string change, string now, string later)
    {
        bool isFirst = true;
        Dictionary<string, Action> handlers = [];
        handlers["a"] = () => calls.Add("a");
        handlers["b"] = () => calls.Add("b");
        // Added last, this one is called first, so its change happens while "b" and "a" are still
        // waiting.
        handlers["c"] = Change;
        foreach (var handler in handlers.Values)
            bus.Watch("dish", handler);

        // With "send", c's inner message runs to its end, "c b a", before the outer one goes on
        // with "b a". With "add", d is heard only in the next message, and then first.
        bus.Send("dish", null);
        Assert.Equal(now, string.Join(' ', calls));
        calls.Clear();
        bus.Send("dish", null);
        Assert.Equal(later, string.Join(' ', calls));

        void Change()
        {
            calls.Add("c");
            if (!isFirst)
                return;
            // Has to be set before the change: the inner message of "send" calls this handler
            // again and would never come to an end.
            isFirst = false;
            if (change.StartsWith("remove"))
                bus.Unwatch("dish", handlers[change[^1..]]);
            if (change == "add")
                bus.Watch("dish", () => calls.Add("d"));
            if (change == "send")
                bus.Send("dish", null);
            if (change == "purge")
                bus.Purge();
        }
    }

    [Fact]
    public void AnErrorReachesTheSenderAndTheHandlerStays()
    {
        bus.Watch("dish", () => calls.Add("older"));
        bus.Watch("dish", () => throw new InvalidOperationException(), autoRemove: true);
        // Sent twice, because an autoRemove handler that throws isn't used up: it throws again,
        // and the older handler behind it is never reached.
        Assert.Throws<InvalidOperationException>(() => bus.Send("dish", null));
        Assert.Throws<InvalidOperationException>(() => bus.Send("dish", null));
        Assert.Empty(calls);
        // Both arguments are wrong here, so the name "key" also shows which one is checked first.
        Assert.Equal("key", Assert.ThrowsAny<ArgumentException>(() => bus.Watch("", (Action)null!)).ParamName);
        Assert.Equal("handler", Assert.ThrowsAny<ArgumentException>(() => bus.Watch("dish", (Action)null!)).ParamName);
    }
}
