/*
 * Pins down what KVJson reads and writes: loose or broken text, engine values, records, values
 * that don't fit, and dates. Most tests go round in a circle, from text to a wrapped value and
 * back, so that reader and writer are held to each other. Failures come in two kinds that callers
 * must tell apart: some calls throw, others log to the game's Exceptions and give null or a
 * default. The tests that look at that log begin with a Playthrough.
 */
namespace Kelvo.Zanbo.Tests;

public class JsonTests
{
    /// <summary>Read and written again; "error" where nothing can be read.</summary>
    [Theory]
    [InlineData(" {\"a\":1} ", "{\"a\":1}")]
    [InlineData("123 456", "123")]
    [InlineData("[1.5, -2, 0.0, 01]", "[1.5,-2,0.0,1]")]
    [InlineData("[1e5,1E-7,1e+30,99999999999999999999]", "[100000.0,1E-07,1E+30,1E+20]")]
    [InlineData("[12abc,1.2.3,-]", "[0,0.0,0]")]
    [InlineData("[1 2]", "[1,2]")]
    [InlineData("[,1,,2,]", "[1,2]")]
    [InlineData("{\"a\":1 \"b\":2,,}", "{\"a\":1,\"b\":2}")]
    [InlineData("{\"a\":1,\"b\":0,\"a\":2}", "{\"a\":2,\"b\":0}")]
    [InlineData("{\"a\":x}", "{\"a\":null}")]
    [InlineData("{x:1}", "null")]
    [InlineData("[:1]", "null")]
    [InlineData("True", "null")]
    [InlineData("  ", "null")]
    [InlineData("[true,false,null]", "[true,false,null]")]
    [InlineData("\"a\\u00e9\\/\\q\\n\\ud83c\\udf5c\"", "\"a\\u00e9/\\n\\ud83c\\udf5c\"")]
    [InlineData("\"abc", "\"abc\"")]
    [InlineData("[1,2", "error")]
    [InlineData("[1,2 ", "null")]
    [InlineData("{true", "error")]
    [InlineData("\"\\u12", "error")]
    [InlineData("\"\\u12xy\"", "error")]
    public void TheReaderForgivesMuch(string text, string expected)
    {
        var play = new Playthrough();
        string result;
        try
        {
            // Where the reader gives up without throwing, as for "True" or "{x:1}", the writer
            // turns the result into "null". So "null" and "error" are different outcomes in the
            // rows above.
            result = KVJson.Serialize(KVJson.Deserialize(text));
        }
        catch (FormatException)
        {
            result = "error";
        }
        Assert.Equal(expected, result);
        // The reader without wrappers has to give the same text. The "error" rows are left out, as
        // this call stands outside the try.
        if (expected != "error")
            Assert.Equal(expected, KVJson.Serialize(KVJson.DeserializeWithoutWrapper(text)));
        // Just "[1,2", which breaks off right after a digit, leaves an entry in the log; the other
        // "error" rows throw without one.
        Assert.Equal(text == "[1,2" ? 1 : 0, play.Game.Exceptions.Count);
    }

    [Fact]
    public void NeitherADeepTextNorACircleEndsTheGame()
    {
        // Nesting this deep would overflow the stack of a reader that calls itself without a
        // limit, and .NET can't catch that. A FormatException shows that the reader stops earlier.
        Assert.Throws<FormatException>(() => KVJson.Deserialize(new string('[', 100000)));
        var circle = new List<object>();
        circle.Add(circle);
        Assert.Throws<InvalidOperationException>(() => KVJson.Serialize(circle));
    }

    /// <summary>
    /// Each row is checked both ways. Values made of floats keep a ".0" even when whole, those made
    /// of integers have none, and the order of the names counts because the text is compared as it
    /// is.
    /// </summary>
    public static TheoryData<object, string> EngineValues =>
        new()
        {
            { new Vector3(1, 2.5f, 0), """{"x":1.0,"y":2.5,"z":0.0}""" },
            { new Quaternion(0, 0, 0, 1), """{"x":0.0,"y":0.0,"z":0.0,"w":1.0}""" },
            { new Whole3(1, 2, 3), """{"x":1,"y":2,"z":3}""" },
            { new Area(1, 2, 3, 4), """{"x":1.0,"y":2.0,"width":3.0,"height":4.0}""" },
            { new WholeArea(new(1, 2), new(3, 4)), """{"x":1,"y":2,"width":3,"height":4}""" },
            {
                new Bounds(Vector3.One, Vector3.Zero),
                """{"center":{"x":1.0,"y":1.0,"z":1.0},"size":{"x":0.0,"y":0.0,"z":0.0}}"""
            },
            {
                new WholeBounds(default, new(1, 2, 3)),
                """{"position":{"x":0,"y":0,"z":0},"size":{"x":1,"y":2,"z":3}}"""
            },
        };

    [Theory, MemberData(nameof(EngineValues))]
    public void PlacesAndSizesComeBack(object value, string text)
    {
        Assert.Equal(text, KVJson.Serialize(value));
        // To takes the type at run time here, and Equal needs the values themselves to be equal,
        // so a lost or swapped component shows.
        Assert.Equal(value, KVJson.Deserialize(text)!.To(value.GetType()));
    }

    private enum Size
    {
        Small,
        Large,
    }

    /// <summary>
    /// Has one member for each rule: fields and properties, an ignored field, a private setter, a
    /// property without a setter, and defaults that must outlive a text that doesn't name them.
    /// </summary>
    private sealed class Dish
    {
        public string? name = "none";
        public Size size = Size.Small;

        [KVJsonIgnore]
        public int secret = 1;
        public List<int>? Steps { get; set; } = [9];
        public Dictionary<string, float>? Prices { get; set; }
        public Dish? Side { get; private set; }
        public int Count => 5;
    }

    [Fact]
    public void RecordsAreWrittenAndRead()
    {
        // Floats are written as short as they can be read back: 0.1f stays 0.1, but 16777217f is
        // already 16777216, since a float has 24 bits of precision. NaN has no form in JSON and
        // becomes null. Size.Large is 1 as a value but "Large" as a key.
        var values = new object?[]
        {
            1f,
            0.1f,
            16777217f,
            0.1 + 0.2,
            1e20,
            double.NaN,
            1.50m,
            'x',
            Size.Large,
            "é\"\\",
            new HashSet<string> { "a" },
            new Dictionary<Size, object?> { [Size.Large] = null },
            new { Status = 1, Data = "" },
        };
        Assert.Equal(
            """[1.0,0.1,16777216.0,0.30000000000000004,1E+20,null,1.5,"x",1,"\u00e9\"\\",["a"],{"Large":null},{"Status":1,"Data":""}]""",
            KVJson.Serialize(values)
        );

        // "steps" fills Steps although the case differs, and "0.5" is read as a number. "secret",
        // "Count" and "other" are passed over. Side names only "name", so its Steps keep the
        // default [9].
        var dish = KVJson
            .Deserialize(
                """{"name":"tofu","size":"Large","secret":7,"steps":[1,2.5,3.5],"Prices":{"a":1,"b":"0.5"},"Side":{"name":null},"Count":9,"other":{}}"""
            )!
            .To<Dish>()!;
        Assert.Equal(
            ("tofu", Size.Large, 1, 0.5f, null, "9"),
            (dish.name, dish.size, dish.secret, dish.Prices!["b"], dish.Side!.name, string.Join(' ', dish.Side.Steps!))
        );
        // Halves go to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4.
        Assert.Equal([1, 2, 4], dish.Steps!);
        dish.Prices.Remove("b");
        // Of the two ignored names only the field "name" disappears; Steps is a property and is
        // still written. Replace shortens the inner dish to null, so that the expected text stays
        // readable.
        Assert.Equal(
            """{"size":1,"Steps":[1,2,4],"Prices":{"a":1.0},"Side":null}""",
            KVJson
                .Serialize(dish, new() { ignoredNames = ["name", "Steps"] })
                .Replace("""{"size":0,"Steps":[9],"Prices":null,"Side":null}""", "null")
        );
    }

    [Fact]
    public void WhatDoesntFitIsLoggedAndLeftOut()
    {
        var play = new Playthrough();
        var value = KVJson
            .Deserialize("""{"a":" TRUE ","b":"x","c":5000000000,"d":2.5,"e":[1,"x"]}""")!
            .AsDictionary()!;
        // 5000000000 is more than an int holds (2147483647), so To gives the default 0, while
        // AsInt on the same value throws below.
        Assert.Equal(
            (true, false, 0, 2),
            (value["a"]!.To<bool>(), value["b"]!.To<bool>(), value["c"]!.To<int>(), value["d"]!.AsInt())
        );
        Assert.Throws<OverflowException>(() => value["c"]!.AsInt());
        Assert.Equal(
            ("5000000000", "2.5", null),
            (value["c"]!.AsString(), value["d"]!.AsString(), value["a"]!.To<Dish>())
        );
        // One bad element costs To the whole list; AsList keeps the list and puts 0 in place of
        // "x".
        Assert.Null(value["e"]!.To<List<int>>());
        Assert.Equal([1, 0], value["e"]!.AsList<int>());
        Assert.Equal([1L, "x"], (List<object?>)value["e"]!.Unwrap()!);
        Assert.Equal(4, play.Game.Exceptions.Count);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(7)] // summer time, where there is one
    public void DatesComeBack(int month)
    {
        // The date has no fraction of a second, because the sortable form below writes none and
        // the way back couldn't restore it.
        var date = new DateTime(2024, month, 15, 12, 30, 5);
        Assert.Equal(date, TimeUtil.FromTimeStamp(TimeUtil.ToTimeStamp(date)));
        Assert.Equal(date, KVJson.Deserialize(KVJson.Serialize(date))!.To<DateTime>());
        var options = new KVJsonOptions { datetimeFormat = KVJsonOptions.DateTimeFormat.Sortable };
        Assert.Equal($"\"2024-0{month}-15T12:30:05\"", KVJson.Serialize(date, options));
        Assert.Equal(date, KVJson.Deserialize(KVJson.Serialize(date, options), options)!.To<DateTime>());
    }
}
