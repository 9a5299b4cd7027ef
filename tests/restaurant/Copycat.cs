namespace Tests.Restaurant;

/// <summary>A child that has never played and can't read: it watches the white hand for a moment, then does the same.</summary>
internal sealed class Copycat : Component
{
    private const float Watching = 2.5f; // seconds: by then the hand has shown all of it
    private const float Small = 0.14f; // of the window's height: so far a hand moves that taps
    private const float Leap = 0.6f; // of the whole way: back to its beginning

    private readonly List<Picture> pictures = [];
    private readonly List<Vector2> way = [];

    protected override void Created()
    {
        Object.KeepAcrossScenes();
        Run(Play(), pauses: true);
    }

    private Routine Play()
    {
        while (true)
        {
            way.Clear();
            var seen = FindHand();
            for (float start = Time.Real; seen != null && FindHand() == seen && Time.Real - start < Watching; )
            {
                way.Add(seen.ToScreen(default));
                yield return null;
            }
            if (seen != null && FindHand() == seen)
            {
                var (finger, stroke) = (Game.Current.Hand, Stroke());
                finger.Press(0, stroke[0]);
                foreach (var point in stroke)
                {
                    yield return null;
                    finger.Move(0, point);
                }
                finger.Release(0, stroke[^1]);
            }
            yield return null;
        }
    }

    /// <summary>The longest part of the way without a leap, or only its upper left end, where a hand taps.</summary>
    private List<Vector2> Stroke()
    {
        float far = way.Max(point => Vector2.Distance(point, way[0]));
        if (far < Small * Window.Size.Y)
            return [way.MinBy(point => point.X - point.Y)];
        var (from, count) = (0, 0);
        for (int start = 0, i = 1; i <= way.Count; i++)
        {
            if (i < way.Count && Vector2.Distance(way[i], way[i - 1]) < Leap * far)
                continue;
            if (i - start > count)
                (from, count) = (start, i - start);
            start = i;
        }
        return way.GetRange(from, count);
    }

    private Picture? FindHand()
    {
        pictures.Clear();
        foreach (var thing in Scenes.Active.Objects)
            thing.AllBelow(pictures);
        return pictures.Find(one =>
            one.IsActive && one.Image?.Name.EndsWith("glove") == true && one.Object.WorldScale.X > 0
        );
    }
}
