using System.Globalization;

namespace Kitchen.Restaurant.Orders;

/// <summary>Bubbles that hear of their guests by messages. In the game <see cref="Guests.NpcControl"/> calls them.</summary>
partial class ShowMenu
{
    public int currentPlate { get; private set; }

    protected override void InitialPlateMessage(Notifier.Args news) => currentPlate = Number(news);

    protected override void InitailTag(Notifier.Args news) { }

    protected override void EatName(Notifier.Args news) { }

    public override void ExitDining(Notifier.Args news) => ExitDining(Number(news) - 1);

    private static int Number(Notifier.Args news) => int.Parse((string)news.sender!, CultureInfo.InvariantCulture);
}
