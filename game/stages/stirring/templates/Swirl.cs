using Kitchen.Blocks.Food;
using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.Stirring;

/// <summary>Two colours that a whisk draws into a spiral, until they are one.</summary>
internal sealed class Swirl : Component
{
    private Material look = null!;
    private QPVMTweenBase? progress;

    private const float Surface = 0.012f;
    private const float Room = 0.13f; // for bits, from the middle

    private static readonly Quaternion lying = World.Turn(new(90, 0, 0));

    /// <summary>`bits` swim in it, flat.</summary>
    public static SceneObject Create(int colour, int stirredIn, string bits = "", int count = 0)
    {
        var batter = Art.Model("batter/batter");
        var seen = batter.Get<Renderer>()!;
        seen.SetLook("liquid");
        seen.Material.Colour = Colour.Hex(colour);
        seen.Material.Set(LookValue.StirredIn, Colour.Hex(stirredIn));
        batter.Add(new Swirl());
        for (int i = 0; i < count; i++)
        {
            var spot = Sunflower.Seed(i, count) * Room;
            var bit = batter.Add(Art.Place(bits));
            var wide = bit.Get<Renderer>()!.Mesh.Bounds.Size;
            bit.Pose = new(
                new(spot.X, Surface, spot.Y),
                World.Turn(new(12 * (i % 3 - 1), i * 70, 12 * (i % 2)))
                    * (wide.Y > wide.X ? lying : Quaternion.Identity),
                Vector3.One
            );
        }
        return batter;
    }

    protected override void Created() => look = Object.Get<Renderer>()!.Material;

    protected override void Update()
    {
        progress ??= Object.Get<QPVMTweenPosition>();
        float share = progress.Alive()?.GetCurrentPercentage() ?? 0;
        if (look.GetNumber(LookValue.Stirred) != share)
            look.Set(LookValue.Stirred, share);
    }
}
