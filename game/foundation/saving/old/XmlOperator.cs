using System.Xml.Linq;

namespace Kitchen.Foundation.Saving;

/// <summary>Writes dishes on the counter to small files of the player. The game keeps its progress in `Saved`.</summary>
public static class XmlOperator
{
    private static readonly string[] files = ["/T.xml", "/S.xml", "/F.xml"];

    /// <summary>Each with its first number. `path` counts from the player's folder and can't leave it.</summary>
    public static void createXml(string path, IReadOnlyList<Data> records)
    {
        var data = new XElement(
            "Data",
            records.Select(one => new XElement("Sub", new XAttribute("Key", one.Key), new XElement("x", one.Value[0])))
        );
        Files.Own.Delete(Within(path));
        if (records.Count == 0)
            return;
        using var content = new MemoryStream();
        new XDocument(data).Save(content);
        Files.Own.Write(Within(path), content.ToArray());
        foreach (var _ in records)
            Log.Info("createXml OK!");
    }

    // ---- a place for each menu to write and read more; none does yet

    public static void createXmlCookies() { }

    public static void creatXmlChina() { }

    public static void createXmlForFood() { }

    public static void ReadXmlF() { }

    public static void ReadXmlS() { }

    public static void ReadXmlT() { }

    public static void Delete()
    {
        foreach (string file in files)
            Files.Own.Delete(Within(file));
    }

    private static string Within(string path) => path.TrimStart('/');
}
