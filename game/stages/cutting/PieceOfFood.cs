using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>What happens to every piece on the board.</summary>
internal static class PieceOfFood
{
    extension(SceneObject piece)
    {
        public Vector3 Middle => piece.Get<Renderer>()?.Bounds.Middle ?? piece.WorldAt;

        /// <summary>It falls, and lies where it comes to rest.</summary>
        public void Free() => piece.Get<Body>()?.IsHeld = false;

        public void Hold() => piece.Get<Body>()?.IsHeld = true;

        public void StopMoving()
        {
            while (piece.Get<QPVMTweenBase>() is { } tween)
                tween.DestroyNow();
        }
    }
}
