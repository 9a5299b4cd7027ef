/*
 * Reads the tips from an XML list once per PerGame value and picks the one for the current
 * language, or "" if there is none.
 */
using System.Xml;
using System.Xml.Linq;

namespace Kelvo.Product;

/// <summary>"Press again to leave", in the player's language.</summary>
public static class EscapeTipManager
{
    private static readonly PerGame<Dictionary<string, string>> plist = new(Read);

    public static string GetTip() => plist.Value.GetValueOrDefault(BasicEntryInternalExt.GetLanguage(), "");

    private static Dictionary<string, string> Read()
    {
        try
        {
            // Ignore lets a file with a DOCTYPE through, which the default settings refuse.
            using var reader = XmlReader.Create(
                new StringReader(Assets.Text("config/back_tip") ?? ""),
                new() { DtdProcessing = DtdProcessing.Ignore }
            );
            // <key>en</key><string>Bye</string> gives "en" the tip "Bye"; keys must be unique, or
            // ToDictionary throws.
            return XDocument
                .Load(reader)
                .Descendants("key")
                .ToDictionary(key => key.Value, key => key.ElementsAfterSelf().FirstOrDefault()?.Value ?? "");
        }
        catch (XmlException error)
        {
            Log.Error($"config/back_tip: {error.Message}");
            return [];
        }
    }
}
