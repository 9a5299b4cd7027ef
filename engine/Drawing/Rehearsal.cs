namespace Engine;

/// <summary>
/// A driver finishes a look only when it is first drawn, and that takes as long as a picture or two. So each is drawn
/// unseen in good time, one a frame: all three corners of its triangle are the same point.
/// </summary>
internal sealed class Rehearsal(Painter painter, FlatBatch flat, Pictures pictures)
{
    private static readonly string[] clays = ["soft", "gloss", Material.Food, "rice", "liquid"];

    /// <summary>Drivers that draw on the CPU treat sizes that are no power of two in a way of their own.</summary>
    private static readonly Image[] images = [Blank(4, 4), Blank(4, 3), Blank(3, 3)];

    private readonly (Material Material, bool IsFlying)[] looks =
    [
        .. from name in clays
        from image in new[] { null, images[0] }
        from alpha in new[] { 1, 0.5f }
        select (new Material(name) { Image = image, Colour = new(1, 1, 1, alpha) }, false),
        .. from image in images.Prepend(null)
        from isFlying in new[] { false, true }
        select (new Material("picture") { Image = image }, isFlying),
    ];
    private readonly MeshBuffer speck = new(
        painter,
        [default, default, default, new(new(1000), default, default, 0)], // the last one only lets it seem large: it is never out of sight
        [0, 1, 2]
    );
    private int next,
        nextImage;

    public void AddTo(DrawList list)
    {
        if (next == looks.Length)
            return;
        var (material, isFlying) = looks[next++];
        list.Add(speck, 0, speck.Corners, Matrix4x4.Identity, material, layer: -1, hasShadow: false, isFlying);
    }

    /// <summary>The same for the interface.</summary>
    public void DrawFlat()
    {
        if (nextImage == images.Length)
            return;
        flat.Begin();
        flat.Draw(pictures.Find(images[nextImage++]), [default, default, default, default], Colour.White);
        flat.End();
    }

    private static Image Blank(int width, int height) => new("blank", width, height, new byte[4 * width * height]);
}
