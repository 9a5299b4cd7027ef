using Kitchen.Blocks.Bending;
using Kitchen.Blocks.Hints;
using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.Wrap;

/// <summary>How filling comes onto the wrapper and disappears in it. Lengths are metres, places count from that of the filling.</summary>
internal static class WrapperActs
{
    public const float Back = -0.035f; // of the wrapper's middle

    private const float Half = 0.135f; // of the wrapper's width
    private const float Thick = 0.006f;
    private const float Crease = 0.067f; // from the middle to each side
    private const float Bend = 0.008f; // how round a crease is
    private const float Over = 3.05f; // radians

    private const float Inner = 0.013f; // radius of the roll at its ends
    private const float Bulge = 0.007f; // more in its middle, where the filling is
    private const float Way = 2 * Half + 0.08f; // it rolls on until one sees the wrapper's edge
    private const float Squeeze = 0.05f; // so far ahead of the roll all is still loose
    private const float Squeezed = 0.2f; // of its height

    private const float InTheHand = 0.12f; // so much nearer to the camera than the bowl
    private static readonly Vector3 inTheHand = new Vector3(0, 0.81f, 0.59f) * InTheHand;
    private static readonly Vector3 portionSize = new(0.46f, 0.62f, 0.34f);
    private static readonly Vector3 heap = new(0.072f, 0.048f, 0.06f); // a portion's half width, height, half depth

    // seconds
    private const float GrabTime = 0.15f;
    private const float DropTime = 0.3f;
    private const float FoldTime = 0.6f;
    private const float RollTime = 0.9f;
    private const float ComeTime = 0.35f;

    private const float Away = 0.45f; // towards the child: from there the next wrapper comes

    /// <summary>First its left side is turned over, then its right one; then it is rolled up from the child on.</summary>
    public static Vector3 Wrap(Vector3 point, float done)
    {
        bool isLeft = point.X > 0;
        float angle = Over * Math.Clamp(isLeft ? done : done - 1, 0, 1),
            rolled = Math.Max(done - 2, 0) * Way,
            far = Half - point.Z;
        var (beyond, high) = Fold.Over(Math.Abs(point.X) - Crease, point.Y, angle, Bend);
        float across = beyond + Crease;
        if (Math.Abs(point.X) > Crease + 2 * Bend)
            high = float.Lerp(high, OnFilling(across, point), Soft((angle - 2) / (Over - 2)));
        high *= float.Lerp(Squeezed, 1, rolled > 0 ? Soft((far - rolled) / Squeeze) : 1);
        float middle = across / Crease,
            inner = Inner + Bulge * (1 - middle * middle);
        var (deep, up) = Fold.Roll(far, high, rolled, inner, Thick);
        return new((isLeft ? 1 : -1) * across, up, Half - deep);
    }

    /// <summary>The height of a side that was turned over: it lies on the filling, and beside that on the wrapper.</summary>
    private static float OnFilling(float across, Vector3 point)
    {
        float x = across / heap.X,
            z = (point.Z + Back) / heap.Z;
        return heap.Y * Soft(1.4f * (1 - x * x - z * z)) + 2 * Thick - point.Y;
    }

    private static float Soft(float part) => Ease.InOutSine.At(Math.Clamp(part, 0, 1));

    private static WrapSpringRollSubController? Stage => WrapSpringRollSubController.instance;

    private static Vector2 AskedStroke() => Stage?.AskedStroke ?? default;

    public static AnimatorStates Create(SceneObject wrapper, SoftSheet sheet, SceneObject filling, FillingHeap bowl)
    {
        var finger = wrapper.Add(
            new LiftsWithFinger { Asked = AskedStroke, Show = part => FoldOver(Stage?.wrapIndex ?? 0, part) }
        );
        Refusal.On(wrapper).Quiver = finger.Beckon;
        return new AnimatorStates()
            .Add(new("waits", null) { Entered = Reset })
            .Add("grab", GrabTime, part => Hold(Ease.OutBack.At(part)))
            .Add("cancel", GrabTime, part => Hold(1 - part))
            .Add("drop", DropTime, Drop, entered: bowl.TakeOne)
            .Add("wrap 1", FoldTime, part => FoldOver(0, finger.GoOn(part)))
            .Add("wrap 2", FoldTime, part => FoldOver(1, finger.GoOn(part)))
            .Add(
                new Clip("final", RollTime, (_, time) => FoldOver(2, finger.GoOn(time / RollTime))).At(
                    RollTime,
                    nameof(WrapSpringRollModelController.OnWrapFinishedAnimationCallback)
                )
            )
            .Go(null, "waits", trigger: "Reset")
            .Go(null, "grab", trigger: "GrabIngredient")
            .Go(new("grab", "cancel") { When = acts => acts.IsSet("CancelGrab"), Fade = 0 })
            .Go(null, "drop", trigger: "DropIngredient")
            .Go(null, "wrap 1", trigger: "Wrap1")
            .Go(null, "wrap 2", trigger: "Wrap2")
            .Go(null, "final", trigger: "FinalWrap");

        void FoldOver(int number, float part)
        {
            if (number < 2)
                sheet.Progress = number + Ease.InOutSine.At(part);
            else
                RollUp(part);
        }

        void Reset()
        {
            sheet.Progress = 0;
            wrapper.At = new(0, 0, Back + Away);
            wrapper.MoveLocalTo(new(0, 0, Back), ComeTime);
            filling.Scale = default;
        }

        void Hold(float part)
        {
            (filling.At, filling.Scale) = (inTheHand, portionSize * part);
            bowl.InTheHand = part;
        }

        void Drop(float part)
        {
            float squash = 0.25f * MathF.Sin(part * 2 * MathF.PI) * (1 - part);
            filling.At = inTheHand * (1 - Ease.InQuad.At(part * 2)) + new Vector3(0, Thick, 0);
            filling.Scale = portionSize * new Vector3(1 + squash, 1 - squash, 1 + squash);
        }

        // the rolled part stays with the child, and the flat one comes to it
        void RollUp(float part)
        {
            const float Reached = 0.08f; // by the roll
            const float Swallowed = 0.36f;
            part = Ease.InOutSine.At(part);
            sheet.Progress = 2 + part;
            wrapper.At = new(0, 0, float.Lerp(Back, part * Way - Half, part));
            float left = Math.Clamp((Swallowed - part) / (Swallowed - Reached), 0, 1);
            filling.Scale = portionSize * new Vector3(left > 0 ? 1 : 0, left, left);
            filling.At = new(0, Thick, wrapper.At.Z - Back - heap.Z * (1 - left));
        }
    }
}
