namespace Kitchen.Foundation;

/// <summary>
/// A message that tells something. Whoever sends or hears it has to do with a <typeparamref name="T"/> alone; what that is on
/// the bus, often a text, is known only to `write` and `read`.
/// </summary>
public sealed class News<T>(string name, Func<T, object?> write, Func<object?, T> read)
{
    public void Send(T what) => GNotify.GAME.Send(name, write(what));

    public T Read(Notifier.Args args) => read(args.sender);

    public static implicit operator string(News<T> news) => news.ToString();

    public override string ToString() => name;
}

/// <summary>A message that tells only that something has happened. The bus wants a word for it all the same.</summary>
public sealed class Signal(string name, string word)
{
    public void Send() => GNotify.GAME.Send(name, word);

    public static implicit operator string(Signal signal) => signal.ToString();

    public override string ToString() => name;
}
