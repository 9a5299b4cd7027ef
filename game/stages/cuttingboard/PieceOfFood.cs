using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>What happens to every piece on the board.</summary>
internal static class PieceOfFood
{
    extension(SceneObject piece)
    {
        /// <summary>In the world; null where nothing is to be seen.</summary>
        public Bounds? Around
        {
            get
            {
                var all = piece.Get<Renderer>()?.Bounds;
                foreach (var part in piece.Children)
                    if (part.IsOn && part.Around is { } one) // a shrimp's head and shell are far away
                        all = all?.With(one) ?? one;
                return all;
            }
        }

        public Vector3 Middle => piece.Around?.Middle ?? piece.WorldAt;

        /// <summary>It falls, and lies where it comes to rest.</summary>
        public void Free() => piece.Get<Body>()?.IsHeld = false;

        public void Hold() => piece.Get<Body>()?.IsHeld = true;

        /// <summary>Many small parts fall, lie and are carried as one thing.</summary>
        public void MakeOnePiece()
        {
            Bounds? all = null; // in its own directions
            foreach (var part in piece.AllBelow<Renderer>())
            foreach (var corner in part.Mesh.Vertices)
            {
                var at = new Bounds(piece.ToLocal(part.Object.ToWorld(corner.At)), Vector3.Zero);
                all = all?.With(at) ?? at;
            }
            if (all is not { } around)
                return;
            piece.Add(new BoxCollider { Middle = around.Middle, Size = around.Size });
            piece.Add(new Body { IsHeld = true });
        }

        public void StopMoving()
        {
            while (piece.Get<QPVMTweenBase>() is { } tween)
                tween.DestroyNow();
        }
    }
}
