namespace Kelvo.Product;

/// <summary>Quiet for the music on its object. In the game all sound rests while no frame runs.</summary>
public sealed class BGMusicControl : Component
{
    private SoundSource _bgAudio = null!;

    protected override void Created() => _bgAudio = Object.Get<SoundSource>()!;

    public void OnNativePause(bool pause) => _bgAudio.IsMuted = pause;
}
