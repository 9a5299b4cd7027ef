/*
 * Turns the pictures, labels and panels of the shown canvases into textured quads for the
 * FlatBatch. DrawScreen and DrawWorld choose the projection; the Draw they share opens the batch,
 * sets `canvas` and descends through the objects, carrying group alpha as a parameter and the
 * scaling of pressed buttons in `dip`. Pictures sample their image directly, while labels and
 * panels are first painted by Skia into a Drawn kept for their element, and painted again only
 * when that is outdated. Shapes then pass through Stretch or Quad, except round fills, which send
 * their own pieces. `canvas` and `dip` hold only during such a walk, so the methods for single
 * elements rely on being reached through it.
 */
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>Draws all canvases of the running game. A frame in which nothing changes allocates nothing.</summary>
internal sealed class InterfacePainter(Painter painter, Pictures pictures, FlatBatch flat)
{
    private const float Behind = 10000; // turned elements reach out of the screen
    private const float Overhang = 0.2f; // letters reach over their lines

    /// <summary>
    /// Compared by reference and held weakly: an entry doesn't keep its element alive, so elements
    /// that are gone need no removal here.
    /// </summary>
    private readonly ConditionalWeakTable<Element, Drawn> known = [];
    private Canvas canvas = null!;
    private Matrix4x4 dip = Matrix4x4.Identity; // of the buttons that are pressed

    /// <summary>Over the finished picture of the world.</summary>
    public void DrawScreen()
    {
        var size = Window.Size;
        Draw(null, Matrix4x4.CreateOrthographicOffCenter(0, size.X, 0, size.Y, -Behind, Behind));
    }

    /// <summary>Those that stand in the world, while the camera draws.</summary>
    public void DrawWorld(Camera camera) => Draw(camera, camera.ToPicture);

    private void Draw(Camera? camera, in Matrix4x4 toScreen)
    {
        // The batch begins with the first canvas that passes the test and ends only if it began,
        // so a call with nothing to show never touches it.
        bool hasBegun = false;
        dip = Matrix4x4.Identity; // the last picture may have broken off
        foreach (var one in Canvas.Shown)
        {
            // Without a camera only screen canvases pass; with one, only the others, and of those
            // just the ones it sees.
            if (camera == null ? one.Kind != CanvasKind.Screen : one.Kind == CanvasKind.Screen || !one.IsSeenBy(camera))
                continue;
            if (!hasBegun)
                flat.Begin(toScreen, depth: camera != null);
            hasBegun = true;
            canvas = one;
            Draw(one.Object, 1);
        }
        if (hasBegun)
            flat.End();
    }

    /// <summary>
    /// An element is drawn before its children, and children in list order, so later ones cover
    /// earlier ones. InterfaceHits.Collect walks exactly the other way round; change both together,
    /// or fingers meet something other than what lies on top.
    /// </summary>
    private void Draw(SceneObject thing, float alpha)
    {
        if (thing.IsLeaving)
            return;
        var outside = dip;
        // Drawn only after the loop, so that a Group or Button counts for its own object's element
        // wherever it stands in the component list. Of several active elements the last one wins.
        Element? element = null;
        for (int i = 0; i < thing.Components.Count; i++)
            switch (thing.Components[i])
            {
                case Group { IsActive: true } group:
                    alpha *= group.Alpha;
                    break;
                case Button { Depth: not 1 } button:
                    // The new scale stands on the left and so is applied first: WorldAt doesn't
                    // contain the dips of outer buttons, which must follow afterwards. A Depth of
                    // 0.9 shows the object and all below it at nine tenths of its size, drawn
                    // together towards WorldAt.
                    dip = Matrix4x4.CreateScale(button.Depth, thing.WorldAt) * dip;
                    break;
                case Element { IsActive: true } one:
                    element = one;
                    break;
            }

        // Alpha is multiplied on the way down, so below a group with 0 nothing could show and the
        // whole branch is left out.
        if (alpha > 0)
        {
            if (element is not null)
                Draw(element, alpha);
            // A child with a Canvas of its own is passed over, as canvases are entered only from
            // the loop over Canvas.Shown.
            for (int i = 0; i < thing.Children.Count; i++)
                if (thing.Children[i] is { IsActive: true } child && child.Get<Canvas>() is null)
                    Draw(child, alpha);
        }
        // Gives the siblings that follow the dip they would have had without this object.
        dip = outside;
    }

    private void Draw(Element element, float alpha)
    {
        if (element is not (Picture or Label or Panel))
            return;
        var sheet = new Sheet(canvas, dip.IsIdentity ? element.Object.Matrix : element.Object.Matrix * dip);
        // Put as a negation so that NaN returns as well as zero and negative scales.
        if (!(sheet.Scale > 0))
            return;
        switch (element)
        {
            case Picture picture:
                Draw(picture, sheet, alpha);
                break;
            case Label label:
                Draw(label, sheet, alpha);
                break;
            case Panel panel:
                Draw(panel, sheet, alpha);
                break;
        }
    }

    // ---- labels and panels, drawn by Skia when they change

    private void Draw(Label label, in Sheet sheet, float alpha)
    {
        if (label.Text == "" || label.Colour.A <= 0)
            return;
        var text = label.Paragraph;
        var share = label.Align.Share;
        var drawn = Known(label);
        // The colour isn't part of the key, because the letters are painted white and tinted by
        // the quad: fading or recolouring a label paints nothing anew. Label hands out the same
        // Paragraph until its text, size or room changes.
        if (drawn.IsOutdated((text, new(label.TextSize, share.X, 0, 0)), sheet, canvas))
            Write(drawn, text, label.TextSize, share.X);

        // From pixels of the texture back to units.
        var size = new Vector2(drawn.Texture!.Width, drawn.Texture.Height) / drawn.Scale;
        float edge = Overhang * label.TextSize;
        // Share places the text within the area, then the overhang is taken off. With an area 200
        // wide, text 100 wide, share 0.5 and text size 40, the quad begins 50 - 8 = 42 from the
        // left.
        var low = label.Area.Corner + (label.Area.Size - text.Size) * share - new Vector2(edge);
        low.Y += text.Size.Y + 2 * edge - size.Y; // whole pixels reach a little further down
        // Only the low corner is snapped; the high one follows from `size`, so the quad keeps the
        // measure of its texture.
        if (sheet.IsUpright && drawn.IsStill)
            low = sheet.Snap(low);
        Quad(
            drawn.Texture,
            sheet,
            low,
            low + size,
            new(0, 1),
            new(1, 0),
            label.Colour.WithAlpha(label.Colour.A * alpha)
        );
    }

    /// <summary>
    /// Apart from Draw because the lambda captures these parameters, and the object that holds them
    /// is allocated on entry. Within Draw that would happen in every frame, not just when the text
    /// is painted. The same goes for Puff.
    /// </summary>
    private void Write(Drawn drawn, Paragraph text, float size, float side)
    {
        float edge = Overhang * size;
        drawn.Paint(
            text.Size + new Vector2(2 * edge),
            canvas.Kind == CanvasKind.World,
            on =>
            {
                using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White }; // the colour comes when it is shown
                float y = edge + Paragraph.BaseLine * size;
                foreach (var (line, width) in text.Lines)
                {
                    // Shorter lines are shifted within the widest one by the same share that
                    // places the whole text in its area.
                    Lettering.Ours.Write(on, line, edge + (text.Size.X - width) * side, y, size, paint);
                    y += Paragraph.LineHeight * size;
                }
            }
        );
    }

    private void Draw(Panel panel, in Sheet sheet, float alpha)
    {
        float round = panel.Roundness,
            ends = round + Puffy.Reach;
        // Roundness is at most half the shorter side, so a panel without width or height ends
        // here.
        if (round <= 0 || panel.Colour.A <= 0)
            return;
        var drawn = Known(panel);
        // The key holds what is painted into the texture: the colour without its alpha, and
        // roundness and rim packed into one number, 33 and 5 giving 5033. The panel's size is
        // missing on purpose, as Stretch makes up for it; it counts only where it changes the
        // roundness.
        if (
            drawn.IsOutdated(
                (null, new(panel.Colour.R, panel.Colour.G, panel.Colour.B, round + 1000 * panel.Rim)),
                sheet,
                canvas
            )
        )
            Puff(drawn, panel.Colour, round, panel.Rim);

        var (low, high) = (panel.Area.Corner, panel.Area.High);
        if (sheet.IsUpright && drawn.IsStill)
            (low, high) = (sheet.Snap(low), sheet.Snap(high));
        var reach = new Vector2(Puffy.Reach);
        // The colour is already in the texture, so the tint is white and carries only the alpha.
        Stretch(
            drawn.Texture!,
            sheet,
            low - reach,
            high + reach,
            new(ends),
            new(ends * drawn.Scale),
            Colour.White.WithAlpha(panel.Colour.A * alpha)
        );
    }

    /// <summary>Only its corners, with a pixel between them; the rest is stretched from there.</summary>
    private void Puff(Drawn drawn, Colour colour, float round, float rim)
    {
        // Round 33 at a scale of 2 gives 66.5 units, and 130.5 with the shadow's reach on both
        // sides: 261 pixels. Draw keeps (33 + 32) * 2 = 130 at each end, which leaves the one
        // pixel to stretch.
        float size = 2 * round + 1 / drawn.Scale;
        drawn.Paint(
            new(size + 2 * Puffy.Reach),
            canvas.Kind == CanvasKind.World,
            on => Puffy.Draw(on, SKRect.Create(Puffy.Reach, Puffy.Reach, size, size), round, rim, colour)
        );
    }

    private Drawn Known(Element element)
    {
        if (!known.TryGetValue(element, out var drawn))
            known.Add(element, drawn = new(painter));
        return drawn;
    }

    // ---- pictures

    private void Draw(Picture picture, in Sheet sheet, float alpha)
    {
        var colour = picture.Colour.WithAlpha(picture.Colour.A * alpha);
        // Without a Fill the value of Filled is ignored.
        float filled = picture.Fill == Fill.None ? 1 : Math.Clamp(picture.Filled, 0, 1);
        if (colour.A <= 0 || filled <= 0)
            return;

        var texture = picture.Image == null ? painter.White : pictures.Find(picture.Image);
        bool isGrey = picture.Look == "lockMat";
        var (low, high) = (picture.Area.Corner, picture.Area.High);
        Vector2 from = new(0, 1),
            to = new(1, 0); // places in the image at the lower left and upper right corner

        // A full round fill goes on below like an unfilled picture; only there does Edge count.
        if (picture.Fill == Fill.Round && filled < 1)
        {
            Round(texture, sheet, picture.Area, from, to, filled, colour, isGrey);
            return;
        }
        // The part to show, as shares of the area: Fill.Right with 0.25 on a width of 200 shows
        // the left 50 units. Quad cuts the image by the same shares, while Stretch fits the whole
        // image into the smaller rectangle.
        var (size, shareLow, shareHigh) = (high - low, Vector2.Zero, Vector2.One);
        if (picture.Fill == Fill.Right)
            shareHigh.X = filled;
        else if (picture.Fill == Fill.Left)
            shareLow.X = 1 - filled;
        else if (picture.Fill == Fill.Up)
            shareHigh.Y = filled;
        else if (picture.Fill == Fill.Down)
            shareLow.Y = 1 - filled;

        if (picture.Edge > 0)
        {
            var image = new Vector2(texture.Width, texture.Height);
            // At most half the image, so the two ends never overlap in it. Growth is taken from
            // the full size, not the filled part, so the ends don't change their scale while a bar
            // fills. An area 30 high with an Edge of 20 shrinks them to 30 / 40 = 0.75.
            var kept = Vector2.Min(new(picture.Edge), image / 2);
            // an image that is all ends in one direction grows as a whole, or its round ends would be squashed
            float growth =
                kept.Y * 2 >= image.Y ? size.Y / image.Y
                : kept.X * 2 >= image.X ? size.X / image.X
                : Math.Min(1, Math.Min(size.X, size.Y) / (2 * picture.Edge));
            Stretch(texture, sheet, low + size * shareLow, low + size * shareHigh, kept * growth, kept, colour, isGrey);
        }
        else
            Quad(
                texture,
                sheet,
                low + size * shareLow,
                low + size * shareHigh,
                from + (to - from) * shareLow,
                from + (to - from) * shareHigh,
                colour,
                isGrey
            );
    }

    /// <summary>In nine parts. `ends` in units, `kept` the same in pixels of the texture.</summary>
    private void Stretch(
        Texture texture,
        in Sheet sheet,
        Vector2 low,
        Vector2 high,
        Vector2 ends,
        Vector2 kept,
        Colour colour,
        bool isGrey = false
    )
    {
        // Keeps the inner lines from crossing when the rectangle is smaller than both ends; these
        // are then squeezed, since `kept` stays as it is.
        ends = Vector2.Min(ends, (high - low) / 2);
        kept /= new Vector2(texture.Width, texture.Height);
        ReadOnlySpan<float> x = [low.X, low.X + ends.X, high.X - ends.X, high.X],
            u = [0, kept.X, 1 - kept.X, 1];
        // Units grow upwards but rows of the texture downwards, so v runs from 1 to 0.
        ReadOnlySpan<float> y = [low.Y, low.Y + ends.Y, high.Y - ends.Y, high.Y],
            v = [1, 1 - kept.Y, kept.Y, 0];
        // A pill 66 high has ends of 33 + 32 = 65 in a height of 130, so its middle row is empty
        // and falls away.
        const float Sliver = 0.01f; // where the ends meet, rounding leaves as much between them
        for (int row = 0; row < 3; row++)
        for (int column = 0; column < 3; column++)
            if (x[column + 1] - x[column] > Sliver && y[row + 1] - y[row] > Sliver)
                Quad(
                    texture,
                    sheet,
                    new(x[column], y[row]),
                    new(x[column + 1], y[row + 1]),
                    new(u[column], v[row]),
                    new(u[column + 1], v[row + 1]),
                    colour,
                    isGrey
                );
    }

    /// <summary>Without the picture's clear margins: they cost as much as the rest.</summary>
    private void Quad(
        Texture texture,
        in Sheet sheet,
        Vector2 low,
        Vector2 high,
        Vector2 from,
        Vector2 to,
        Colour colour,
        bool isGrey = false
    )
    {
        Vector2 first = Vector2.Clamp(from, texture.Seen.Corner, texture.Seen.High),
            last = Vector2.Clamp(to, texture.Seen.Corner, texture.Seen.High);
        if (first != from || last != to)
        {
            var step = to - from; // 0 where a single line of the picture is stretched
            // Both ends were clamped to the same line although they differed, so the quad lies
            // wholly in the clear margin.
            if ((first.X == last.X && step.X != 0) || (first.Y == last.Y && step.Y != 0))
                return;
            // Units for each step in the image, to move the corners as far as the clamping moved
            // their places in it. If 0.1 to 0.9 is seen, a quad from 0 to 100 becomes 10 to 90.
            // The 1 in place of a zero step avoids dividing by zero.
            var growth = (high - low) / new Vector2(step.X == 0 ? 1 : step.X, step.Y == 0 ? 1 : step.Y);
            (low, high) = (low + (first - from) * growth, high + (last - to) * growth);
            (from, to) = (first, last);
        }
        flat.Draw(
            texture,
            [
                (sheet[low.X, low.Y], from),
                (sheet[high.X, low.Y], new(to.X, from.Y)),
                (sheet[high.X, high.Y], to),
                (sheet[low.X, high.Y], new(from.X, to.Y)),
            ],
            colour,
            isGrey
        );
    }

    /// <summary>Like the hand of a clock: one piece for each corner that it has passed, and the one that it is in.</summary>
    private void Round(
        Texture texture,
        in Sheet sheet,
        in Area area,
        Vector2 from,
        Vector2 to,
        float filled,
        Colour colour,
        bool isGrey
    )
    {
        var middle = Corner(sheet, area, from, to, new(0.5f));
        var last = Corner(sheet, area, from, to, Edge(0));
        for (float turn = 0; turn < filled; )
        {
            // Goes on to the next corner, at 0.125, 0.375, 0.625 or 0.875 of a turn, but not past
            // `filled`: 0.3 gives pieces ending at 0.125 and 0.3. Eighths are exact in a float, so
            // from a corner the rounding always moves on to the next.
            turn = Math.Min(MathF.Floor(turn * 4 + 0.5f) / 4 + 0.125f, filled);
            var next = Corner(sheet, area, from, to, Edge(turn));
            // The batch takes four points, so the triangle names its last one twice.
            flat.Draw(texture, [middle, last, next, next], colour, isGrey);
            last = next;
        }

        static Vector2 Edge(float turn)
        {
            var (x, y) = MathF.SinCos(turn * MathF.Tau);
            // Sine as x and cosine as y start at the top and go clockwise. Dividing by twice the
            // larger one pushes the point out to the border of the unit square: 0 gives (0.5, 1),
            // 0.125 the corner (1, 1).
            return new Vector2(0.5f) + new Vector2(x, y) / (2 * Math.Max(MathF.Abs(x), MathF.Abs(y)));
        }
    }

    /// <summary>
    /// Uses one share for both the place in the area and that in the image, so the pieces of a
    /// round fill show the image undistorted.
    /// </summary>
    private static (Vector3, Vector2) Corner(in Sheet sheet, in Area area, Vector2 from, Vector2 to, Vector2 share)
    {
        var at = area.Corner + area.Size * share;
        return (sheet[at.X, at.Y], from + (to - from) * share);
    }
}
