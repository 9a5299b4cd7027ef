using Kitchen.Foundation.Interface;

namespace Kitchen.Stages.Wok;

/// <summary>`colliderObj` follows the finger over this thing, and stays where it was left.</summary>
public sealed class StirFryDragCollider : Component
{
    private const float Depth = 0.05f;

    public required SceneObject colliderObj { get; init; }
    public Vector2 startPosi { get; private set; }
    public bool isDrag { get; private set; }

    protected override void FirstFrame()
    {
        var touches = EventTriggerListener.Get(Object);
        touches.onDown = touches.onClick = _ => Press();
    }

    protected override void Update()
    {
        if (!isDrag)
            return;
        colliderObj.FollowFinger(over: Object);
        if (Pointer.WentUp)
            isDrag = false;
    }

    private void Press()
    {
        startPosi = Pointer.At;
        if (!colliderObj.FollowFinger(over: Object))
            return;
        isDrag = true;
        colliderObj.WorldAt -= Depth * Vector3.UnitY;
    }
}
