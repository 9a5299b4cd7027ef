using System.Text;
using System.Xml;
using System.Xml.Serialization;

namespace Kelvo.Zanbo;

/// <summary>Names UTF-8 in the XML that is written into it.</summary>
public sealed class Utf8StringWriter : StringWriter
{
    public override Encoding Encoding => Encoding.UTF8;
}

/// <summary>
/// Values as XML and back. What fails is logged and gives null. A text may not bring definitions of its own (a DTD): few
/// lines of them can fill all memory.
/// </summary>
public static class XmlUtility
{
    public static string? SerializeXml(object value) =>
        Safely.Get(() =>
        {
            using var writer = new Utf8StringWriter();
            new XmlSerializer(value.GetType()).Serialize(writer, value);
            return writer.ToString();
        });

    public static void SerializeXmlToFile(string? path, object value)
    {
        if (!string.IsNullOrEmpty(path) && SerializeXml(value) is { } text)
            KVFileUtil.WriteAllText(path, text);
    }

    public static void CreateParentDirectory(string path) => KVFileUtil.CreateParentDirectory(path);

    /// <summary>UTF-8, unless a byte-order mark says something else.</summary>
    public static T? DeserializeXml<T>(byte[] bytes)
        where T : class => Read<T>(() => XmlReader.Create(new StreamReader(new MemoryStream(bytes))));

    public static T? DeserializeXml<T>(string text)
        where T : class => Read<T>(() => XmlReader.Create(new StringReader(text)));

    public static T? DeserializeXml<T>(XmlNode node)
        where T : class => Read<T>(() => new XmlNodeReader(node));

    /// <summary>In the encoding that the text names.</summary>
    public static T? DeserializeXml<T>(Stream stream)
        where T : class => Read<T>(() => XmlReader.Create(stream));

    public static T? DeserializeXmlFromFile<T>(string path)
        where T : class => File.Exists(path) ? DeserializeXml<T>(File.ReadAllText(path)) : null;

    private static T? Read<T>(Func<XmlReader> open)
        where T : class =>
        Safely.Get(() =>
        {
            using var reader = open();
            return (T?)new XmlSerializer(typeof(T)).Deserialize(reader);
        });
}
