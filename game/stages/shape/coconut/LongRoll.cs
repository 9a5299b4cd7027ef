using Kitchen.Blocks.Fx;
using Kitchen.Blocks.Tools;
using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.Shape;

/// <summary>Five pieces in a row, to be cut apart. Each of them becomes a ball.</summary>
internal static class LongRoll
{
    public const int Pieces = 5;

    private const float Long = 0.085f; // a piece
    private const float Apart = 0.107f; // their middles, once they are cut
    private const float High = 0.036f; // their middles over the mat

    public static SceneObject Create()
    {
        const float Cut = 0.16f; // how long a line is
        var roll = new SceneObject("long dough");
        roll.Add<RolledFromSheet>();
        var pieces = new SceneObject[Pieces];
        for (int i = 0; i < Pieces; i++)
            pieces[i] = roll.Add(Piece(new((2 - i) * Long, High, 0)));
        float stays = pieces[^2].At.X;

        var line = roll.Add("cut here");
        var dashes = line.Add(new SceneObject("dashes") { At = new(0, 0.08f, 0), Scale = new(Cut / 6, 1, Cut) });
        dashes.Add(FlatPicture.Create("icons/ui/cut_line"));
        var arrow = Mat.Arrow(line, Vector3.Zero, 0.055f);
        return roll.Add(
            new LongDoughChopping
            {
                doughPieces = pieces,
                guideLine = line.Add(
                    new DoughCuttingGuideLine
                    {
                        arrow = arrow,
                        originTrans = line.Add("from", new(0, 0.085f, -Cut / 2)),
                        targetTrans = line.Add("to", new(0, 0.085f, Cut / 2)),
                        moveDuration = 0.9f,
                    }
                ),
                guideLinePositions =
                [
                    .. Enumerable.Range(0, Pieces - 1).Select(i => new Vector3((1.5f - i) * Long, 0, 0)),
                ],
                piecesMoveApartVectors =
                [
                    .. new[] { 3, 2, 1, -1 }.Select(i => new Vector3(stays + i * Apart, High, 0)),
                ],
                chopTolerance = new(0.05f, 1, 0.5f),
                Knife = roll.Add("knife").Add(new FallingKnife()),
                selfCollider = roll.Add(BoxCollider.StandingZone(new(Pieces * Long, 0.05f, 0.07f))),
            }
        ).Object;
    }

    private static SceneObject Piece(Vector3 at)
    {
        var piece = new SceneObject("piece") { At = at };
        var model = piece.Add("mover").Add(Art.Place("dough_piece"));
        model.Pose = Pose.None;
        piece.Add(
            new BallCollider
            {
                Radius = 0.062f,
                IsZone = true,
                IsOn = false,
            }
        );
        piece.Add(new SoundSource { Key = Sfx.DoughIsKneaded });
        piece.Add(new DoughYeRong { rotatorTrans = model });
        return piece;
    }
}
