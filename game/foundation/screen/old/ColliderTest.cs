namespace Kitchen.Foundation.Screen;

/// <summary>Tells developers that something has touched it. The game listens to the collider itself.</summary>
public sealed class ColliderTest : Component
{
    protected override void Created() => Object.Get<Collider>()!.Entered += _ => Log.Info("碰撞到");
}
