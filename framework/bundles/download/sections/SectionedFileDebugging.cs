namespace Kelvo.Zanbo.Downloading;

/// <summary>Looks on while a file comes.</summary>
public interface ISectionedFileStreamDebugger
{
    void SetTarget(SectionedFileStream? stream);
    void OnAction(DebugActionInfo info);
}

public enum SectionDebugFlag
{
    Read = 0,
    Write = 1,
}

/// <summary>Some bytes of the file.</summary>
public class DebugBaseInfo
{
    public long startPos;
    public long length;
}

public sealed class DebugSectionInfo : DebugBaseInfo
{
    public long curPos; // within the section
    public bool overflowed; // it runs into the next one
}

public sealed class DebugActionInfo : DebugBaseInfo
{
    public DateTime time;
    public SectionDebugFlag action;
}
