using Kitchen.Foundation.Movement;
using Kitchen.Foundation.Screen;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>Each full bowl is kept; at the end they all come in a row, and one looks at them from nearby.</summary>
public sealed class FullBowls : Craft
{
    private const float RowTime = 0.7f;
    private const float RowStep = 0.2f;
    private static readonly Vector3 rowEntrance = new(0.691f, -0.017f, 0.136f);

    private static readonly float[] nearer = [1, 1.35f, 1.2f, 1.15f, 1.12f, 1.1f]; // so many times as large, by their number
    private static readonly Vector3 lookAt = new(0.055f, 0, 0.06f); // beside the row's middle: Pobbi needs room
    private static readonly Vector3 aboveOne = new(-0.06f, 0, 0.06f); // a single bowl stands alone: one sees what is around the board

    private static readonly Vector3[][] rows =
    [
        [],
        [new(-0.027f, -0.066f, -0.044f)],
        [new(-0.136f, -0.066f, -0.044f), new(0.111f, -0.066f, -0.044f)],
        [new(-0.136f, -0.066f, -0.15f), new(-0.015f, -0.066f, 0.051f), new(0.111f, -0.066f, -0.15f)],
        [
            new(-0.136f, -0.066f, -0.15f),
            new(-0.136f, -0.066f, 0.08f),
            new(0.111f, -0.066f, -0.15f),
            new(0.111f, -0.066f, 0.08f),
        ],
        [
            new(-0.229f, -0.066f, -0.15f),
            new(-0.229f, -0.066f, 0.08f),
            new(-0.015f, -0.066f, -0.029f),
            new(0.189f, -0.066f, -0.15f),
            new(0.189f, -0.066f, 0.08f),
        ],
    ];

    public Routine Keep()
    {
        yield return Wait.Seconds(2 * Breath);
        foreach (var piece in Board.ingredientContainerPlate.Children)
        {
            piece.Get<Body>()?.DestroyNow(); // from now on it only looks good
            piece.Get<Collider>()?.DestroyNow();
        }
        var kept = Board.ingredientContainer.Copy(Board.ingredientResultCacheParent);
        kept.WorldAt = Board.ingredientContainer.WorldAt;
        kept.Turn = Quaternion.Identity;
        kept[BoardTemplate.Walls].DestroyNow();
        kept.StopMoving();
        kept[BoardTemplate.Bowl].StopMoving();
        kept.IsOn = false;
    }

    public Routine ShowAll()
    {
        yield return Wait.Seconds(Breath);
        var plates = Board.ingredientResultCacheParent.Children;
        int count = Math.Min(plates.Count, rows.Length - 1);
        if (Board.Prefab == BoardBowl.Toast)
        {
            var row = Board.ingredientResultCacheParent.At; // the bowl itself stands beside it, not in it
            if (count > 0)
                Slide(Board.ingredientContainer, row + plates[0].At, row + rows[count][0], 0);
        }
        else
        {
            Board.ingredientResultCacheParent.IsOn = true;
            for (int i = 0; i < count; i++)
            {
                plates[i].Scale = new(Carrying.Waiting);
                plates[i].IsOn = true;
                Slide(plates[i], rowEntrance, rows[count][i], RowStep * i);
                Board.PlaySound(i == count - 1 ? Sfx.LastPlateStands : Sfx.PlateStands, RowStep * i);
            }
        }
        if (count > 0)
            LookAt(rows[count]);
        yield return Wait.Seconds(RowTime + RowStep * plates.Count);
    }

    private void LookAt(Vector3[] row)
    {
        if (CuttingBoardCameraController.instance?.zoomOutCamera is not { } view)
            return;
        var middle =
            lookAt
            + (row.Length == 1 ? aboveOne : Vector3.Zero)
            + (row.Aggregate(Vector3.Min) + row.Aggregate(Vector3.Max)) / 2;
        var to = Things.ToWorld(middle with { Y = BoardTemplate.Surface });
        var seen = new Ray(view.Object.WorldAt, view.Object.Forward).Meet(new(Vector3.UnitY, -to.Y)) ?? to;
        CameraUtil.MoveCameraTween(Camera, CameraUtil.Nearer(view, Object, nearer[row.Length], to - seen), RowTime);
    }

    private static void Slide(SceneObject plate, Vector3 from, Vector3 to, float delay)
    {
        plate.At = from;
        plate.Add<QPVMTweenPosition>().InitAutoDestroyComponent(from, to, RowTime, delay, autoPlay: true);
    }
}
