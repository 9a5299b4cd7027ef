namespace Kitchen.Restaurant.Book;

/// <summary>
/// For developers: a book that opens under a tap and whose leaf turns with the arrow keys. The game's is the
/// <see cref="RecipeBook"/>.
/// </summary>
public sealed class TestBook : Component
{
    private const float Reach = 1; // of the tap
    private const float OpenTime = 2; // seconds

    public required Collider openCollider { get; init; }
    public required Camera viewingCam { get; init; }

    public bool IsOpen { get; set; }

    private Animator anim = null!;

    protected override void Created() => anim = Object.Get<Animator>()!;

    protected override void Update()
    {
        if (!Game.IsForDevelopers)
            return;
        if (!IsOpen)
        {
            if (Pointer.WentDown && Rays.First(viewingCam.Ray(Pointer.At), out var hit, Reach, 1 << Object.Layer))
                Open(hit.Object);
        }
        else if (Keys.WentDown(Key.Left))
            Turn(-1, from: 1);
        else if (Keys.WentDown(Key.Right))
            Turn(1, from: 0);
    }

    private void Open(SceneObject tapped)
    {
        Log.Info(tapped.Name);
        anim.Set("open_flag", 1f);
        anim.Play("open");
        Tweens.Call(OpenTime, () => IsOpen = true, this);
        openCollider.Destroy();
    }

    private void Turn(float speed, float from)
    {
        anim.Set("turn_flag", speed);
        anim.Play("turn", at: from);
    }
}
