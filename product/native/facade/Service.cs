namespace Kelvo.Product;

/// <summary>A class of services for the facade, by the names of its module and itself.</summary>
internal readonly record struct Service(string Module, string Type, Type? Generic = null)
{
    /// <summary>What came back; the default where there is no such service, or it has failed.</summary>
    public readonly record struct Answer(object? Value)
    {
        public T? As<T>() => Value is T answer ? answer : default;
    }

    /// <summary>For services that work with any type.</summary>
    public Service Of<T>() => this with { Generic = typeof(T) };

    /// <summary>Without arguments. It may be asked each frame: nothing is left to collect.</summary>
    public T? Ask<T>(string method, T? otherwise = default) => Linqo.Ask(Module, Type, method, otherwise);

    public Answer Call(string method) => Call(method, null, null);

    public Answer Call<A>(string method, A a) => Call(method, [a], [typeof(A)]);

    public Answer Call<A, B>(string method, A a, B b) => Call(method, [a, b], [typeof(A), typeof(B)]);

    public Answer Call<A, B, C>(string method, A a, B b, C c) =>
        Call(method, [a, b, c], [typeof(A), typeof(B), typeof(C)]);

    public Answer Call<A, B, C, D>(string method, A a, B b, C c, D d) =>
        Call(method, [a, b, c, d], [typeof(A), typeof(B), typeof(C), typeof(D)]);

    public Answer Call<A, B, C, D, E>(string method, A a, B b, C c, D d, E e) =>
        Call(method, [a, b, c, d, e], [typeof(A), typeof(B), typeof(C), typeof(D), typeof(E)]);

    public Answer Call<A, B, C, D, E, F>(string method, A a, B b, C c, D d, E e, F f) =>
        Call(method, [a, b, c, d, e, f], [typeof(A), typeof(B), typeof(C), typeof(D), typeof(E), typeof(F)]);

    /// <summary>For long lists of texts, numbers and switches: the types are theirs.</summary>
    public void CallWith(string method, params object?[] given) =>
        Call(method, given, [.. given.Select(one => one?.GetType() ?? typeof(string))]);

    private Answer Call(string method, object?[]? given, Type[]? types) =>
        new(Linqo.ReflectInvoke(Module, Type, method, given, types, Generic == null ? null : [Generic]));
}
