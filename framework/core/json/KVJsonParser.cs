using System.Globalization;
using System.Text;

namespace Kelvo.Zanbo;

/// <summary>Reads the first value of a text. Commas are optional; nothing after the value is looked at.</summary>
public sealed class KVJsonParser
{
    private const string WORD_BREAK = "{}[],:\"";
    private const int Deepest = 256;

    private readonly string json;
    private readonly bool noWrapper;
    private readonly KVJsonOptions? options;
    private int at,
        depth;

    private enum TOKEN
    {
        NONE,
        CURLY_OPEN,
        CURLY_CLOSE,
        SQUARED_OPEN,
        SQUARED_CLOSE,
        COLON,
        COMMA,
        STRING,
        NUMBER,
        TRUE,
        FALSE,
        NULL,
    }

    private KVJsonParser(string json, bool noWrapper, KVJsonOptions? options) =>
        (this.json, this.noWrapper, this.options) = (json, noWrapper, options);

    /// <summary>`noWrapperObj`: plain values instead of <see cref="KVJsonObject"/>s.</summary>
    public static object? Parse(string jsonString, bool noWrapperObj, KVJsonOptions? options)
    {
        var parser = new KVJsonParser(jsonString, noWrapperObj, options);
        return parser.ReadValue(parser.NextToken());
    }

    public static bool IsWordBreak(char c) => char.IsWhiteSpace(c) || WORD_BREAK.Contains(c);

    private object? ReadValue(TOKEN token) =>
        token switch
        {
            TOKEN.CURLY_OPEN => Deeper(noWrapper ? ReadObject<object> : ReadObject<KVJsonObject>),
            TOKEN.SQUARED_OPEN => Deeper(noWrapper ? ReadArray<object> : ReadArray<KVJsonObject>),
            TOKEN.STRING => Wrap(ReadString()),
            TOKEN.NUMBER => Wrap(ReadNumber()),
            TOKEN.TRUE => Wrap(true),
            TOKEN.FALSE => Wrap(false),
            TOKEN.NULL => Wrap(null),
            _ => null,
        };

    private object? Wrap(object? value) => noWrapper ? value : new KVJsonObject(value, options);

    private object? ReadObject<T>()
        where T : class
    {
        var members = new Dictionary<string, T?>();
        while (true)
        {
            var token = NextToken();
            if (token == TOKEN.COMMA)
                continue;
            if (token == TOKEN.NONE)
                return null;
            if (token == TOKEN.CURLY_CLOSE)
                break;
            string name = ReadString();
            if (NextToken() != TOKEN.COLON)
                return null;
            at++;
            members[name] = (T?)ReadValue(NextToken());
        }
        return Wrap(members);
    }

    private object? ReadArray<T>()
        where T : class
    {
        var elements = new List<T?>();
        while (true)
        {
            var token = NextToken();
            if (token == TOKEN.COMMA)
                continue;
            if (token is TOKEN.NONE or TOKEN.COLON)
                return null;
            if (token == TOKEN.SQUARED_CLOSE)
                break;
            elements.Add((T?)ReadValue(token));
        }
        return Wrap(elements);
    }

    private object? Deeper(Func<object?> read)
    {
        at++; // the bracket
        if (++depth > Deepest)
            throw new FormatException($"The JSON text is nested more than {Deepest} times.");
        object? value = read();
        depth--;
        return value;
    }

    private string ReadString()
    {
        var text = new StringBuilder();
        if (at == json.Length)
            throw new FormatException("The JSON text ends before a name.");
        at++; // the quote
        while (at < json.Length)
        {
            char c = json[at++];
            if (c == '"')
                break;
            if (c != '\\')
                text.Append(c);
            else if (at < json.Length)
                switch (json[at++])
                {
                    case 'b':
                        text.Append('\b');
                        break;
                    case 'f':
                        text.Append('\f');
                        break;
                    case 'n':
                        text.Append('\n');
                        break;
                    case 'r':
                        text.Append('\r');
                        break;
                    case 't':
                        text.Append('\t');
                        break;
                    case '"' or '\\' or '/':
                        text.Append(json[at - 1]);
                        break;
                    case 'u':
                        text.Append(ReadUnit());
                        break;
                }
        }
        return text.ToString();
    }

    private char ReadUnit()
    {
        if (at + 4 > json.Length)
            throw new FormatException("The JSON text ends within an escaped letter.");
        at += 4;
        return (char)ushort.Parse(json.AsSpan(at - 4, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
    }

    /// <summary>A 64-bit integer if it is one, else a double; 0 for what is no number.</summary>
    private object ReadNumber()
    {
        var word = NextWord();
        if (long.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long whole))
            return whole;
        if (double.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out double real))
            return real;
        return word.Contains('.') ? 0.0 : (object)0L;
    }

    /// <summary>Goes past closing brackets, commas and words; stands before all else.</summary>
    private TOKEN NextToken()
    {
        if (at == json.Length)
            throw TheEnd();
        while (at < json.Length && char.IsWhiteSpace(json[at]))
            at++;
        if (at == json.Length)
            return TOKEN.NONE;
        switch (json[at])
        {
            case '{':
                return TOKEN.CURLY_OPEN;
            case '[':
                return TOKEN.SQUARED_OPEN;
            case ':':
                return TOKEN.COLON;
            case '"':
                return TOKEN.STRING;
            case '-' or (>= '0' and <= '9'):
                return TOKEN.NUMBER;
            case '}':
                at++;
                return TOKEN.CURLY_CLOSE;
            case ']':
                at++;
                return TOKEN.SQUARED_CLOSE;
            case ',':
                at++;
                return TOKEN.COMMA;
            default:
                return NextWord() switch
                {
                    "true" => TOKEN.TRUE,
                    "false" => TOKEN.FALSE,
                    "null" => TOKEN.NULL,
                    _ => TOKEN.NONE,
                };
        }
    }

    private ReadOnlySpan<char> NextWord()
    {
        int start = at;
        while (at < json.Length && !IsWordBreak(json[at]))
            at++;
        return json.AsSpan(start, at - start);
    }

    private static FormatException TheEnd()
    {
        var error = new FormatException("The JSON text breaks off.");
        ULog.Info("Wrong char index:-1");
        ULog.Exception(error);
        return error;
    }
}
