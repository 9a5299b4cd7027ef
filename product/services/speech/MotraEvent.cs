/*
 * Wraps a multicast delegate in an object, for no value, one or two, so that it can be passed
 * around and subscribed to by reference. Invoke calls the listeners in the order they were added,
 * on the caller's thread, and does nothing if there are none.
 */
namespace Kelvo.Product.SpeechEvaluation;

/// <summary>Listeners that can be handed to other code as one thing.</summary>
public class MotraEvent
{
    private Action? listeners;

    public void AddListener(Action listener) => listeners += listener;

    public void RemoveListener(Action listener) => listeners -= listener;

    public void RemoveAllListeners() => listeners = null;

    public void Invoke() => listeners?.Invoke();
}

public class MotraEvent<T>
{
    private Action<T>? listeners;

    public void AddListener(Action<T> listener) => listeners += listener;

    /// <summary>
    /// Needs the same delegate that was added: a second lambda with the same text doesn't match,
    /// and then nothing is removed.
    /// </summary>
    public void RemoveListener(Action<T> listener) => listeners -= listener;

    public void RemoveAllListeners() => listeners = null;

    /// <summary>
    /// A listener that throws keeps the later ones from being called, and the exception reaches the
    /// caller.
    /// </summary>
    public void Invoke(T value) => listeners?.Invoke(value);
}

public class MotraEvent<T1, T2>
{
    private Action<T1, T2>? listeners;

    public void AddListener(Action<T1, T2> listener) => listeners += listener;

    public void RemoveListener(Action<T1, T2> listener) => listeners -= listener;

    public void RemoveAllListeners() => listeners = null;

    public void Invoke(T1 first, T2 second) => listeners?.Invoke(first, second);
}
