namespace Kitchen.Stages.Wok;

/// <summary>A bottle beside the stove. While a step uses one like it, this one is gone: it leaps out of the picture, and later back.</summary>
public sealed class OnShelf : Component
{
    private const float Leap = 1.5f;
    private const float LeapTime = 0.5f;
    private const float ReturnTime = 0.5f;

    public required string Bottle { get; init; }

    private Vector3 home;

    protected override void Created() => home = Object.At;

    /// <summary>On a step: the shelf's bottle of this name is gone as long as the step is there.</summary>
    public sealed class Taken : Component
    {
        public required string Bottle { get; init; }

        private OnShelf? place;

        protected override void FirstFrame()
        {
            foreach (var one in Scene.All<OnShelf>())
                if (one.Bottle == Bottle)
                    place = one;
            if (place != null)
                place
                    .Object.MoveLocalTo(place.home + Leap * Vector3.UnitY, LeapTime, Ease.InQuad)
                    .With(ended: () => place.Object.IsOn = false);
        }

        protected override void Destroyed()
        {
            if (place.Alive() is not { } free)
                return;
            free.Object.IsOn = true;
            free.Object.MoveLocalTo(free.home, ReturnTime, Ease.OutQuad);
        }
    }
}
