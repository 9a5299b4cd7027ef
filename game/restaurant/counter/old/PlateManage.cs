using System.Globalization;
using Kitchen.Restaurant.Orders;

namespace Kitchen.Restaurant.Counter;

/// <summary>Notes who waits for what, on three plates numbered from 1, for heirs that listen. In the game each guest keeps its own order.</summary>
public class PlateManage : BaseListener
{
    public int currentPlate { get; private set; }
    public int oldPlateId { get; private set; }
    public PlateTag[] plateTag { get; init; } = [new(), new(), new()];

    protected override void InitialPlateMessage(Notifier.Args news) => currentPlate = Number(news);

    protected override void InitailTag(Notifier.Args news)
    {
        oldPlateId = currentPlate - 1;
        if (oldPlateId >= 0 && oldPlateId < plateTag.Length)
            plateTag[oldPlateId].InitialTag((string?[])news.sender!);
    }

    public override void ExitDining(Notifier.Args news) => plateTag[Number(news) - 1].ExitRelease();

    private static int Number(Notifier.Args news) => int.Parse((string)news.sender!, CultureInfo.InvariantCulture);
}
