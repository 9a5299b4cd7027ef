using Kitchen.Blocks.Fx;

namespace Tests.Blocks;

public class CelebrationTests
{
    /// <summary>Each stage brings him along long before he is wanted.</summary>
    [Fact]
    public void EachStageEndsWithAnotherCheer()
    {
        using var play = new Playthrough(new SceneObject("kitchen"));
        List<string> seen = [];
        for (int stage = 0; stage < 4; stage++)
        {
            var party = Scenes.Active.Add(Celebration.Create());
            party.IsOn = false;
            play.Wait(1);
            party.IsOn = true;
            play.Wait(1);
            seen.Add(party.Get<Celebration>()!.Pobbi.Get<Animator>()!.State().Name);
            party.Destroy();
        }
        Assert.Equal(["happy", "kiss", "twirl", "happy"], seen);
    }
}
