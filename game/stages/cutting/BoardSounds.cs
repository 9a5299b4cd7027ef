using Kitchen.Foundation.Sound;

namespace Kitchen.Stages.CuttingBoard;

/// <summary>What is heard on the board.</summary>
public sealed partial class CuttingBoardSubController
{
    private const string KnifeSound = "CJ03_02";
    private const string ChopSound = "CJ03_05";
    private const string SlidesIn = "CJ03_06";

    public void PlayVoice(string voiceKey, float delay = 0) => Sounds.Say(voiceKey, delay: delay);

    public void PlaySound(string soundKey, float delay = 0) =>
        AudioManager.Play("audio/sfx/" + soundKey, AudioPlayMode.Multiple, delay: delay);

    public void PlayChopSound() => PlaySound(ChopSound);

    /// <summary>1: a tip, an end or a long line; 2 and 3 in turns: slice after slice.</summary>
    public void PlayCutSound(int index, float delay = 0)
    {
        if (index == 1)
            PlaySound(KnifeSound, delay);
        else if (index is 2 or 3)
            PlaySound($"{KnifeSound}_0{index - 1}", delay);
    }
}
