/*
 * Turns a dictionary into the byte stream that BinaryUtility reads back as a Dictionary of string
 * to object. Write puts down the header, the dictionary object, its comparer, the array of pairs,
 * the byte arrays and the end mark, in that order. Objects are linked by number: three are fixed,
 * and WritePairs counts up from FirstPair for the rest. The sequence of writes is the format
 * itself, so a moved, added or missing write makes what follows unreadable. A value that can't be
 * stored ends the whole run with an exception, which BinaryUtility catches.
 */
using System.Globalization;

namespace Kelvo.Zanbo;

/// <summary>Writes the one kind of MS-NRBF stream that we need; [MS-NRBF] 2.2 to 2.6 explain the records.</summary>
internal static class NrbfWriter
{
    /// <summary>
    /// Part of the type names inside the stream. BinaryUtility accepts a file only if the name of
    /// its root matches Dictionary of string and object.
    /// </summary>
    private const string Library = "mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089";
    private const string Types = $"[[System.String, {Library}],[System.Object, {Library}]]";
    private const string DictionaryName = $"System.Collections.Generic.Dictionary`2{Types}";
    private const string PairName = $"System.Collections.Generic.KeyValuePair`2{Types}";
    private const string ComparerName =
        $"System.Collections.Generic.GenericEqualityComparer`1[[System.String, {Library}]]";

    // numbers of the objects
    private const int Dictionary = 1;
    private const int Comparer = 2;
    private const int Pairs = 3;
    /// <summary>
    /// Pairs, texts and byte arrays share one run of numbers from here on, so this must stay above
    /// the fixed ones.
    /// </summary>
    private const int FirstPair = 4;

    /// <summary>
    /// The byte that opens a record and tells its kind; the format sets the values.
    /// </summary>
    private enum Record : byte
    {
        Header = 0,
        ClassWithId = 1,
        SystemClass = 4,
        Text = 6,
        Array = 7,
        Primitive = 8,
        Reference = 9,
        Null = 10,
        End = 11,
        PrimitiveArray = 15,
    }

    /// <summary>
    /// How a class declares a member, a separate numbering from Record: a text is 1 here but 6 as a
    /// record.
    /// </summary>
    private enum Member : byte
    {
        Primitive = 0,
        Text = 1,
        Object = 2,
        SystemClass = 3,
    }

    /// <summary>
    /// KindOf matches these names with those of TypeCode, so they must be spelled alike. The
    /// numbers differ: Int32 is 8 here and 9 in TypeCode.
    /// </summary>
    internal enum Primitive : byte
    {
        Boolean = 1,
        Byte = 2,
        Char = 3,
        Decimal = 5,
        Double = 6,
        Int16 = 7,
        Int32 = 8,
        Int64 = 9,
        SByte = 10,
        Single = 11,
        UInt16 = 14,
        UInt32 = 15,
        UInt64 = 16,
    }

    /// <summary>
    /// An enum has the TypeCode of its underlying number and would pass as an int, hence the first
    /// test. Texts, dates and other objects find no name here and give null.
    /// </summary>
    public static Primitive? KindOf(object value) =>
        value is not Enum && Enum.TryParse(Type.GetTypeCode(value.GetType()).ToString(), out Primitive kind)
            ? kind
            : null;

    public static byte[] Write(IReadOnlyDictionary<string, object?> values)
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write((byte)Record.Header);
        foreach (int number in (ReadOnlySpan<int>)[Dictionary, -1, 1, 0])
            writer.Write(number); // the root, no header, version 1.0

        WriteClass(writer, Dictionary, DictionaryName, "Version", "Comparer", "HashSize", "KeyValuePairs");
        // The kinds of the four members come first, together; the details for each follow in the
        // same order: number type, class name, number type, class name.
        foreach (
            var member in (ReadOnlySpan<Member>)
                [Member.Primitive, Member.SystemClass, Member.Primitive, Member.SystemClass]
        )
            writer.Write((byte)member);
        writer.Write((byte)Primitive.Int32);
        writer.Write(ComparerName);
        writer.Write((byte)Primitive.Int32);
        writer.Write($"{PairName}[]");
        // The values of Version, Comparer, HashSize and KeyValuePairs, in the order declared
        // above. The count fills both number members; BinaryUtility reads neither.
        writer.Write(values.Count);
        WriteReference(writer, Comparer);
        writer.Write(values.Count);
        WriteReference(writer, Pairs);

        // A class without members: neither kinds nor values follow.
        WriteClass(writer, Comparer, ComparerName);

        writer.Write((byte)Record.Array);
        writer.Write(Pairs);
        writer.Write((byte)0); // of one dimension
        writer.Write(1);
        // Exactly this many pairs have to follow. An empty dictionary writes 0 and still names the
        // class of its elements.
        writer.Write(values.Count);
        writer.Write((byte)Member.SystemClass);
        writer.Write(PairName);
        // WritePairs returns a finished list, so the pairs are all written before the first array.
        // As a lazy iterator it would put arrays between the pairs.
        foreach (var (id, bytes) in WritePairs(writer, values))
            WriteBytes(writer, id, bytes);

        writer.Write((byte)Record.End);
        return stream.ToArray();
    }

    /// <summary>The first pair describes its class, the others refer to it. Answers the arrays, which follow behind all pairs.</summary>
    private static List<(int Id, byte[] Bytes)> WritePairs(
        BinaryWriter writer,
        IReadOnlyDictionary<string, object?> values
    )
    {
        var arrays = new List<(int, byte[])>();
        int id = FirstPair;
        foreach (var (key, value) in values)
        {
            // True just once, as the number moves on right away. For a = 1 and b = "x" the first
            // pair is 4 and its key 5, the number 1 needs none, the second pair is 6, its key 7
            // and its text 8.
            if (id == FirstPair)
            {
                WriteClass(writer, id++, PairName, "key", "value");
                writer.Write((byte)Member.Text);
                writer.Write((byte)Member.Object);
            }
            else
            {
                writer.Write((byte)Record.ClassWithId);
                writer.Write(id++);
                // Points to the pair that carries the names and kinds of the members, so they
                // aren't repeated.
                writer.Write(FirstPair);
            }
            WriteText(writer, id++, key);
            if (value == null)
                writer.Write((byte)Record.Null);
            else if (value is string text)
                WriteText(writer, id++, text);
            else if (value is byte[] bytes)
            {
                // The array keeps the same number that the reference below writes; the reader
                // joins the two by it.
                arrays.Add((id, bytes));
                WriteReference(writer, id++);
            }
            else
                WritePrimitive(writer, value);
        }
        return arrays;
    }

    private static void WriteBytes(BinaryWriter writer, int id, byte[] bytes)
    {
        writer.Write((byte)Record.PrimitiveArray);
        writer.Write(id);
        writer.Write(bytes.Length);
        writer.Write((byte)Primitive.Byte);
        writer.Write(bytes);
    }

    /// <summary>
    /// Ends after the member names. A caller that passes members must write their kinds and then
    /// their values next.
    /// </summary>
    private static void WriteClass(BinaryWriter writer, int id, string name, params ReadOnlySpan<string> members)
    {
        writer.Write((byte)Record.SystemClass);
        writer.Write(id);
        writer.Write(name);
        writer.Write(members.Length);
        foreach (string member in members)
            writer.Write(member);
    }

    private static void WriteReference(BinaryWriter writer, int id)
    {
        writer.Write((byte)Record.Reference);
        writer.Write(id);
    }

    /// <summary>
    /// Equal texts are written again under a new number, not referred to. BinaryWriter puts the
    /// length in bytes before the UTF-8 text, as the format wants.
    /// </summary>
    private static void WriteText(BinaryWriter writer, int id, string text)
    {
        writer.Write((byte)Record.Text);
        writer.Write(id);
        writer.Write(text);
    }

    private static void WritePrimitive(BinaryWriter writer, object value)
    {
        writer.Write((byte)Record.Primitive);
        // The exception leaves a half-written record behind, but Write then returns no bytes at
        // all.
        writer.Write(
            (byte)(KindOf(value) ?? throw new NotSupportedException($"A {value.GetType().Name} can't be stored."))
        );
        // Each type needs its own case, because the overload picked sets the width: a short takes
        // 2 bytes, an int 4. The width has to agree with the kind written above.
        switch (value)
        {
            case bool isTrue:
                writer.Write(isTrue);
                break;
            case byte whole:
                writer.Write(whole);
                break;
            case sbyte whole:
                writer.Write(whole);
                break;
            case short whole:
                writer.Write(whole);
                break;
            case ushort whole:
                writer.Write(whole);
                break;
            case int whole:
                writer.Write(whole);
                break;
            case uint whole:
                writer.Write(whole);
                break;
            case long whole:
                writer.Write(whole);
                break;
            case ulong whole:
                writer.Write(whole);
                break;
            case float real:
                writer.Write(real);
                break;
            case double real:
                writer.Write(real);
                break;
            case decimal real:
                // The format holds a decimal as text. The invariant culture makes 1.5 come out as
                // "1.5" and not "1,5" on a device set to another language.
                writer.Write(real.ToString(CultureInfo.InvariantCulture));
                break;
            case char letter:
                // Written as UTF-8, so it takes one to three bytes; half of a surrogate pair
                // throws.
                writer.Write(letter);
                break;
        }
    }
}
