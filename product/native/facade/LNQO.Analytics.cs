/*
 * Forwards analytics reports to two services, one for each nested class, and keeps no data of its
 * own. Each class holds a static Service built from a dotted name given as text, and its methods
 * hand their own name, taken with nameof, and their arguments to service.Call. Overloads share
 * that name, so the arguments are what sets them apart once the call is made. The methods return
 * void and drop what Call returns, so a caller gets no word here on whether a report was taken.
 * Begin and end calls are not matched up or remembered.
 */
namespace Kelvo.Product;

/// <summary>What is played, for whoever counts it.</summary>
public static partial class LNQO
{
    public static class Zephra
    {
        /// <summary>
        /// The target is text that the compiler can't check, so a changed name still builds and
        /// shows its effect only when the program runs.
        /// </summary>
        private static readonly Service service = new(Main, "Kelvo.Product.ZephraLinqo");

        /// <summary>
        /// nameof is worked out from the method's own name, so renaming Event here also changes the
        /// name handed to the service.
        /// </summary>
        public static void Event(string par0) => service.Call(nameof(Event), par0);

        public static void Event(string par0, string par1) => service.Call(nameof(Event), par0, par1);

        public static void Event(string par0, string par1, string par2) =>
            service.Call(nameof(Event), par0, par1, par2);

        public static void EventBegin(string par0) => service.Call(nameof(EventBegin), par0);

        public static void EventBegin(string par0, string par1) => service.Call(nameof(EventBegin), par0, par1);

        public static void EventBegin(string par0, string par1, string par2) =>
            service.Call(nameof(EventBegin), par0, par1, par2);

        /// <summary>
        /// EventBegin takes up to three strings but EventEnd just one, so par0 is the only argument
        /// the two have in common.
        /// </summary>
        public static void EventEnd(string par0) => service.Call(nameof(EventEnd), par0);

        public static void ActivateView(string sceneName) => service.Call(nameof(ActivateView), sceneName);

        /// <summary>
        /// Both arguments are strings, so swapping scene and element compiles and passes them on
        /// swapped.
        /// </summary>
        public static void ActivateView(string sceneName, string elemName) =>
            service.Call(nameof(ActivateView), sceneName, elemName);

        public static void Event(string par0, string par1, string par2, string par3) =>
            service.Call(nameof(Event), par0, par1, par2, par3);

        public static void TrackMap(string par0, string key, string value) =>
            service.Call(nameof(TrackMap), par0, key, value);

        /// <summary>
        /// Key and value are the last two arguments in both overloads. In TrackMap("a", "k", "v")
        /// the key is the second string; with one more string in front of it this overload takes
        /// over and the key is the third.
        /// </summary>
        public static void TrackMap(string par0, string par1, string key, string value) =>
            service.Call(nameof(TrackMap), par0, par1, key, value);

        public static void Track(string par0, string par1) => service.Call(nameof(Track), par0, par1);

        /// <summary>
        /// Takes three strings just as the shorter TrackMap does; only the name passed tells the
        /// service which of the two was meant.
        /// </summary>
        public static void Track(string par0, string par1, string par2) =>
            service.Call(nameof(Track), par0, par1, par2);
    }

    /// <summary>
    /// Unlike Zephra, these reports also carry numbers, flags and dictionaries, so the overload is
    /// picked by argument type as well as by count.
    /// </summary>
    public static class Umeng
    {
        private static readonly Service service = new(Main, "Kelvo.Product.UmengLinqo");

        /// <summary>
        /// Mind the order: coin comes last here but first in the short Bonus. Pay(6f, 1, 60f)
        /// passes cash 6, source 1 and coin 60.
        /// </summary>
        public static void Pay(float cash, int source, float coin) => service.Call(nameof(Pay), cash, source, coin);

        /// <summary>
        /// Amount and price go on as two values and are not multiplied here: Buy("x", 3, 2f) passes
        /// 3 and 2, not 6.
        /// </summary>
        public static void Buy(string item, int amount, float price) => service.Call(nameof(Buy), item, amount, price);

        public static void Use(string item, int amount, float price) => service.Call(nameof(Use), item, amount, price);

        public static void StartLevel(string level) => service.Call(nameof(StartLevel), level);

        public static void FinishLevel(string level) => service.Call(nameof(FinishLevel), level);

        public static void FailLevel(string level) => service.Call(nameof(FailLevel), level);

        /// <summary>
        /// The user's level is an int, while the level methods above take a string, so giving one
        /// for the other doesn't compile.
        /// </summary>
        public static void SetUserLevel(int level) => service.Call(nameof(SetUserLevel), level);

        public static void Bonus(float coin, int source) => service.Call(nameof(Bonus), coin, source);

        public static void Bonus(string item, int amount, float price, int source) =>
            service.Call(nameof(Bonus), item, amount, price, source);

        public static void Event(string eventName) => service.Call(nameof(Event), eventName);

        /// <summary>
        /// toHash is only passed on; no hashing happens here. Leaving it out sends one argument
        /// fewer, which is a different call from sending false.
        /// </summary>
        public static void Event(string eventName, bool toHash) => service.Call(nameof(Event), eventName, toHash);

        /// <summary>
        /// Event("a", null) doesn't compile, because null fits both this overload and the one with
        /// a dictionary. A typed null, such as (string?)null, settles the choice.
        /// </summary>
        public static void Event(string eventName, string label) => service.Call(nameof(Event), eventName, label);

        public static void Event(string eventName, string label, bool toHash) =>
            service.Call(nameof(Event), eventName, label, toHash);

        public static void Event(string eventName, IReadOnlyDictionary<string, string> attributes) =>
            service.Call(nameof(Event), eventName, attributes);

        public static void Event(string eventName, IReadOnlyDictionary<string, string> attributes, bool toHash) =>
            service.Call(nameof(Event), eventName, attributes, toHash);

        public static void Event(string eventName, string key, string value) =>
            service.Call(nameof(Event), eventName, key, value);

        public static void Event(string eventName, string key, string value, bool toHash) =>
            service.Call(nameof(Event), eventName, key, value, toHash);

        /// <summary>
        /// After the dictionary the third argument is told apart by its type: 1 is the value, true
        /// is toHash. When both are given, the value comes first.
        /// </summary>
        public static void Event(string eventName, IReadOnlyDictionary<string, string> attributes, int value) =>
            service.Call(nameof(Event), eventName, attributes, value);

        public static void Event(
            string eventName,
            IReadOnlyDictionary<string, string> attributes,
            int value,
            bool toHash
        ) => service.Call(nameof(Event), eventName, attributes, value, toHash);

        /// <summary>
        /// Takes the same arguments as Event with a dictionary but passes a name of its own, so the
        /// service sees a separate call.
        /// </summary>
        public static void EventWithDict(string eventName, IReadOnlyDictionary<string, string> attributes) =>
            service.Call(nameof(EventWithDict), eventName, attributes);

        public static void EventBegin(string eventName) => service.Call(nameof(EventBegin), eventName);

        public static void EventBegin(string eventName, bool toHash) =>
            service.Call(nameof(EventBegin), eventName, toHash);

        public static void EventBegin(string eventName, string label) =>
            service.Call(nameof(EventBegin), eventName, label);

        public static void EventBegin(string eventName, string label, bool toHash) =>
            service.Call(nameof(EventBegin), eventName, label, toHash);

        public static void EventBegin(string eventName, string label, string value) =>
            service.Call(nameof(EventBegin), eventName, label, value);

        public static void EventBgin(string eventName, string label, string value, bool toHash) =>
            service.Call(nameof(EventBgin), eventName, label, value, toHash);

        public static void EventEnd(string eventName) => service.Call(nameof(EventEnd), eventName);

        public static void EventEnd(string eventName, bool toHash) => service.Call(nameof(EventEnd), eventName, toHash);

        public static void EventEnd(string eventName, string label) => service.Call(nameof(EventEnd), eventName, label);

        public static void EventEnd(string eventName, string label, bool toHash) =>
            service.Call(nameof(EventEnd), eventName, label, toHash);

        /// <summary>
        /// The second string is named key here and label in EventBegin. Parameter names are not
        /// passed on, only the values in their order.
        /// </summary>
        public static void EventEnd(string eventName, string key, string value) =>
            service.Call(nameof(EventEnd), eventName, key, value);

        public static void EventEnd(string eventName, string key, string value, bool toHash) =>
            service.Call(nameof(EventEnd), eventName, key, value, toHash);

        public static void EventDuration(string eventName, int milliseconds) =>
            service.Call(nameof(EventDuration), eventName, milliseconds);

        public static void EventDuration(string eventName, int milliseconds, bool toHash) =>
            service.Call(nameof(EventDuration), eventName, milliseconds, toHash);

        /// <summary>
        /// The label goes between name and duration, so the duration moves from second to third
        /// place. It is a whole number of milliseconds worked out by the caller: 2.5 seconds is
        /// 2500.
        /// </summary>
        public static void EventDuration(string eventName, string label, int milliseconds) =>
            service.Call(nameof(EventDuration), eventName, label, milliseconds);

        public static void EventDuration(string eventName, string label, int milliseconds, bool toHash) =>
            service.Call(nameof(EventDuration), eventName, label, milliseconds, toHash);

        public static void PageBegin(string pageName) => service.Call(nameof(PageBegin), pageName);

        /// <summary>
        /// No open page is remembered here, so the name has to be given again to end it.
        /// </summary>
        public static void PageEnd(string pageName) => service.Call(nameof(PageEnd), pageName);
    }
}
