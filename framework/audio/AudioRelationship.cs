namespace Kelvo.Zanbo;

/// <summary>What one sound's start does to others.</summary>
public sealed class AudioRelationship
{
    public string? Key { get; set; }
    public List<string> RelatedKeys { get; set; } = [];
    public List<string>? SourceChannels { get; set; } // null or empty: wherever the key starts
    public List<string>? TargetChannels { get; set; } // null or empty: the channel that played the key
    public bool CrossChannel { get; set; } // fires everywhere and looks everywhere
    public IAudioRelationHandler? Handler { get; set; }
}

public interface IAudioRelationHandler
{
    void Handle(AudioRelationship relationship, AudioData source, IReadOnlyList<AudioData> related);
}
