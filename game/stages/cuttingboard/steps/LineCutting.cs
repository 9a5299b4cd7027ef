using System.Xml.Linq;
using Kitchen.Blocks.Splitting;
using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>One long line cuts everything below it.</summary>
public sealed class LineCutting : Craft
{
    // come as two ready halves
    internal const string GreenPepper = "QingJiaoDi";
    private const string RedPepper = "HongJiao";
    private const float StalkTime = 0.6f; // seconds until it is out of view
    private static readonly Vector3 stalkFlies = new(0, 0.7f, 0);
    private const int Samples = 20; // along a line: so many places are looked at for something to cut
    private const float Apart = 0.1f;
    private const float ApartTime = 0.25f;

    private const float Seam = 0.005f; // between pieces that stay where they are
    private const float Least = 0.9f; // share of a thin piece that the seam leaves
    private const float Behind = 0.009f; // more of it between near and far: the nearer piece hides some
    private const float StainHeight = -0.063f;

    private readonly List<SceneObject> cutNow = []; // pieces of the running cut: they aren't cut again
    private readonly List<(SceneObject Piece, Pose Lay, Vector3 Way)> parting = [];

    // the bowl will need room: they part less to the sides, or shift to the left
    private float width,
        shift;

    private SceneObject Tip => Board.ingredientTipTransform;
    private SceneObject End => Board.ingredientEndTransform;

    public Routine CutAlongLine()
    {
        var step = Step;
        yield return SwipeFrom(step, step.Vector("from"), step.Vector("to"));

        if (step.Has("sound"))
            Board.PlaySound(step.Text("sound"));
        else
            Board.PlayCutSound(1);
        if (Board.Prefab is GreenPepper or RedPepper && Board.currentStepIndex == 1)
            OpenPepper();
        else
        {
            bool kinetic = !step.Has("kinetic") || step.Flag("kinetic"),
                move = !step.Has("noMovement");
            var (tip, end) = Marks();
            Board.CutIngredient(tip, end, kinetic, move);
        }
        if (step.Element("Effect") is { } stain)
            LeaveStain(stain);
    }

    /// <summary>Shows a line between two places on the board, until a swipe has followed it.</summary>
    internal Wait SwipeFrom(XElement step, Vector3 from, Vector3 to)
    {
        Screen.SwitchUICollection("CutStep");
        if (!Board.HasVoice)
            Screen.AskToCut();
        (Tip.At, End.At) = (from, to);
        var look = step.Vector("cutImageScale", Vector3.One);
        Screen.RestartCutlineAnimation();
        var (tipScreenPosition, endScreenPosition) = Marks();
        return The<Swiping>()
            .Along(
                Screen.cutUIInputReceiver,
                Marks,
                (tip, end) => Screen.UpdateCutline(tip, end, look),
                StraightDown(tipScreenPosition, endScreenPosition, Tip.WorldAt)
            );
    }

    /// <summary>In pixels.</summary>
    private (Vector2 Tip, Vector2 End) Marks() =>
        (Camera.ToScreen(Tip.WorldAt).AsVector2(), Camera.ToScreen(End.WorldAt).AsVector2());

    private void OpenPepper()
    {
        var pepper = Board.currentIngredient!;
        for (int half = 0; half < 2; half++)
        {
            var part = pepper.Children[0];
            part.Free();
            part.MoveUnder(Pieces);
        }
        pepper.MoveUnder(Things); // what is left of it isn't food
        foreach (var stalk in pepper.Children)
            stalk.MoveTo(stalk.WorldAt + stalkFlies, StalkTime);
        pepper.Destroy(StalkTime);
    }

    // ---- the cut

    /// <summary>
    /// Everything below the line, once each, straight down through the board. `kinetic`: the pieces stay where they are
    /// until something lets them fall; `move`: they part; `isTight`: dice lose no more than a cut is wide.
    /// </summary>
    public void CutIngredient(Vector2 start, Vector2 end, bool kinetic, bool move, bool isTight = false)
    {
        BringRestBack();
        cutNow.Clear();
        parting.Clear();
        (width, shift) = (1, 0);
        for (int i = 0; i < Samples; i++)
        {
            var place = Vector3.Lerp(Tip.WorldAt, End.WorldAt, (float)i / Samples);
            if (FoodBelow(place, out var hit) is { } cutter && !cutNow.Contains(hit.Object))
                CutThrough(cutter, hit.Point, StraightDown(start, end, hit.Point), kinetic, move, isTight);
        }
        foreach (var (piece, lay, way) in parting)
        {
            var to = lay.At + way with { X = way.X * width - shift };
            piece.MoveTo(lay with { At = to }, ApartTime).With(ended: kinetic ? null : () => Board.LetFall(piece));
        }
    }

    private void CutThrough(MeshCutter cutter, Vector3 point, Plane cut, bool kinetic, bool move, bool isTight)
    {
        var (food, sawing) = (cutter.Object, The<Sawing>());
        var middle = food.Get<Renderer>()!.Bounds.Middle with { Y = point.Y };
        The<Juiciness>().Squirt(food, middle - Plane.DotCoordinate(cut, middle) * cut.Normal); // where the knife is
        if (food != Board.currentIngredient)
            sawing.Forget(); // another one was opened
        var parent = food.Parent;
        food.MoveUnder(null);
        if (cutter.IngredientSplit(cut) is not var (first, last))
        {
            Log.Info("list is null");
            food.MoveUnder(parent);
            return;
        }
        foreach (var piece in (ReadOnlySpan<SceneObject>)[first, last])
        {
            piece.MoveUnder(parent);
            piece.Name = $"C{Board.cutCount++}";
            cutNow.Add(piece);
            piece.Get<Body>()?.IsHeld = kinetic || move;
            if (move)
                PushAside(piece);
            else if (isTight)
                Trim(piece, cut);
            else
                Loosen(piece, cut);
        }
        food.DestroyNow();
        sawing.Forget();
    }

    /// <summary>Away from the line's middle. Nothing can push it meanwhile.</summary>
    private void PushAside(SceneObject piece)
    {
        var (food, way) = (piece.Around!.Value, piece.Middle - (Tip.WorldAt + End.WorldAt) / 2);
        way = way == Vector3.Zero ? way : Vector3.Normalize(way) * Apart;
        way.Y = 0;
        var aside = piece.Parent!.ToLocal(piece.WorldAt + way) - piece.At;
        float needed = The<BoardBowl>().RoomIn(food with { Middle = food.Middle + way }),
            given = Math.Clamp(aside.X, 0, needed);
        if (given > 0)
            width = Math.Min(width, 1 - given / aside.X);
        shift = Math.Max(shift, needed - given);
        parting.Add((piece, piece.Pose, aside));
        The<Sawing>().GoOn(piece);
    }

    internal static MeshCutter? FoodBelow(Vector3 point, out Hit hit) =>
        Rays.First(new(point + Vector3.UnitY, -Vector3.UnitY), out hit) ? hit.Object.Get<MeshCutter>() : null;

    /// <summary>A hair's breadth of air, or nobody would see that it is cut. Its middle stays where it is, or nearly so.</summary>
    private static void Loosen(SceneObject piece, Plane cut)
    {
        var (middle, size) = (piece.Middle, piece.Get<Renderer>()!.Bounds.Size);
        float across = MathF.Abs(cut.Normal.X) * size.X + MathF.Abs(cut.Normal.Z) * size.Z;
        float share = Math.Max(1 - Seam / across, Least);
        piece.Scale *= share;
        float back = cut.Normal.Z * MathF.Sign(Plane.DotCoordinate(cut, middle)) * Behind;
        piece.WorldAt = middle + (piece.WorldAt - middle) * share + back * Vector3.UnitZ;
    }

    /// <summary>The same for small dice: only the cut side gives way, so that they don't dwindle from cut to cut.</summary>
    private static void Trim(SceneObject piece, Plane cut)
    {
        var (middle, size) = (piece.Middle, piece.Get<Renderer>()!.Bounds.Size);
        float across = MathF.Abs(cut.Normal.X) * size.X + MathF.Abs(cut.Normal.Z) * size.Z;
        float less = Math.Min(Seam / 2 / across, 1 - Least);
        var outside = middle + MathF.Sign(Plane.DotCoordinate(cut, middle)) * across / 2 * cut.Normal;
        piece.WorldAt += less * Vector3.Dot(outside - piece.WorldAt, cut.Normal) * cut.Normal;
        var normal = Vector3.Transform(cut.Normal, Quaternion.Inverse(piece.WorldTurn));
        piece.Scale *= Vector3.One - less * Vector3.Abs(normal);
    }

    /// <summary>Through the board, along a line on the screen.</summary>
    private Plane StraightDown(Vector2 start, Vector2 end, Vector3 point)
    {
        var direction = Camera.FromScreen(new(end, Camera.Near)) - Camera.FromScreen(new(start, Camera.Near));
        var normal = Vector3.Normalize(Vector3.Cross(direction, -Vector3.UnitY));
        return new(normal, -Vector3.Dot(normal, point));
    }

    /// <summary>What the knife has left over lies apart from its slices.</summary>
    internal void BringRestBack()
    {
        if (Board.currentIngredient.Alive() is { } rest && rest.Parent == Object)
            rest.MoveUnder(Pieces);
    }

    private void LeaveStain(XElement effect)
    {
        var stain = CuttingBoardSubController.Load($"Effect/zhiye0{1 + Chance.Whole(BoardTools.Stains)}", Things)!;
        stain.WorldTurn = Quaternion.Identity;
        stain.WorldAt = (Tip.WorldAt + End.WorldAt) / 2;
        stain.At = stain.At with { Y = StainHeight };
        stain.Scale = effect.Vector("localScale");
        var drying = stain.Get<QPVMTweenMaterialColorAlpha>()!;
        drying.materialColor = CommonFunctions.ParseToVector4(effect.Text("color")) / 255;
        drying.Play();
    }
}
