using System.Globalization;
using System.Text;

namespace Kelvo.Zanbo;

/// <summary>
/// The file of one download. Until it is whole it is called ".download", and behind its bytes stands in 32 digits how old
/// the server's file is. So it can go on after a cut connection, and also after a power cut.
/// </summary>
public sealed class DownloadContent
{
    public const int FILE_LAST_MODIFIED_SIZE = 32;
    public const int BUFFER_SIZE = 1024;
    public const string TEMP_EXTENSION_NAME = ".download";

    private const int ReadAhead = 65536; // bytes from the server at once

    private readonly byte[] age = new byte[FILE_LAST_MODIFIED_SIZE];

    public DownloadContent(string fileFullName, bool isNew)
    {
        FileFullName = fileFullName;
        OpenFile(isNew);
    }

    public enum emState
    {
        Downloading = 0,
        Canceling = 1,
        Completed = 2,
        Failed = 3,
    }

    public emState State { get; set; }
    public string FileFullName { get; }
    public string TempFileFullName => FileFullName + TEMP_EXTENSION_NAME;
    public long LastTimeCompletedLength { get; private set; } // bytes from earlier attempts
    public byte[] Buffer { get; private set; } = new byte[ReadAhead + FILE_LAST_MODIFIED_SIZE];
    public DateTime LastModified { get; private set; } // local time; the earliest one if nothing is known
    public FileStream? FS { get; private set; }
    public Stream? ResponseStream { get; private set; }
    public HttpResponseMessage? WebResponse { get; private set; }

    // ---- open. Without a file, the log has said why.

    public void OpenFile(bool isNew)
    {
        try
        {
            KVFileUtil.CreateParentDirectory(FileFullName);
            if (!isNew && File.Exists(TempFileFullName))
            {
                if (!HttpAsyDownload.SpecialEscape && OpenFileAsOld())
                    return;
                Log.Info("ready old file is error,delete file and restart download.");
                File.Delete(TempFileFullName);
            }
            OpenFileAsNew();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error.Message);
        }
    }

    public void OpenFileAsNew()
    {
        (LastTimeCompletedLength, LastModified) = (0, DateTime.MinValue);
        FS = Open(FileMode.Create);
    }

    public bool OpenFileAsOld()
    {
        try
        {
            FS = Open(FileMode.OpenOrCreate);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info(error.Message);
            return false;
        }
        LastTimeCompletedLength = ReadLastModified() ? FS.Length - FILE_LAST_MODIFIED_SIZE : 0;
        FS.Position = LastTimeCompletedLength;
        return true;
    }

    public bool ReadLastModified()
    {
        LastModified = DateTime.MinValue;
        if (FS == null || FS.Length <= FILE_LAST_MODIFIED_SIZE)
            return false;
        FS.Position = FS.Length - FILE_LAST_MODIFIED_SIZE;
        FS.ReadExactly(age);
        if (
            !long.TryParse(Encoding.ASCII.GetString(age), CultureInfo.InvariantCulture, out long ticks)
            || ticks < 0
            || ticks > DateTime.MaxValue.Ticks
        )
        {
            Log.Warning($"{TempFileFullName} has to begin anew.");
            return false;
        }
        LastModified = new(ticks, DateTimeKind.Local);
        return true;
    }

    // ---- take

    /// <summary>What comes now belongs at byte `from`; what stands behind it goes.</summary>
    public void Begin(HttpResponseMessage reply, long from)
    {
        (WebResponse, LastTimeCompletedLength) = (reply, from);
        ResponseStream = reply.Content.ReadAsStream();
        var modified = reply.Content.Headers.LastModified?.LocalDateTime ?? DateTime.Now;
        Encoding.ASCII.GetBytes(modified.Ticks.ToString("D32", CultureInfo.InvariantCulture), age);
        FS!.SetLength(from);
        FS.Position = from;
    }

    /// <summary>What is free for the next bytes.</summary>
    public Memory<byte> Room => Buffer.AsMemory(0, Math.Min(Buffer.Length, ReadAhead));

    /// <summary>The first bytes of the buffer, and the age behind them: the next ones will stand in its place.</summary>
    public void Write(int count)
    {
        age.CopyTo(Buffer, count);
        FS!.Write(Buffer, 0, count + age.Length);
        FS.Position -= age.Length;
    }

    public void WriteLastModified()
    {
        if (FS == null)
            return;
        FS.Write(age);
        FS.SetLength(FS.Position); // on a full disk the last block is there in part
    }

    // ---- close

    /// <summary>A whole file gets its name; one that failed waits for the next attempt.</summary>
    public void Close()
    {
        bool hasReply = WebResponse != null;
        ResponseStream?.Dispose();
        WebResponse?.Dispose();
        (ResponseStream, WebResponse, Buffer) = (null, null, []);
        if (State == emState.Failed && hasReply)
            try
            {
                WriteLastModified();
            }
            catch (IOException error)
            {
                Log.Warning(error.Message); // then it begins anew
            }
        CloseFile();
    }

    public void CloseFile()
    {
        FS?.Dispose();
        FS = null;
        if (State != emState.Completed || !File.Exists(TempFileFullName))
            return;
        File.Move(TempFileFullName, FileFullName, overwrite: true);
        Task.Run(() => Folder.Settle(FileFullName));
    }

    /// <summary>Unbuffered: each block is in the file at once.</summary>
    private FileStream Open(FileMode mode) =>
        new(TempFileFullName, mode, FileAccess.ReadWrite, FileShare.Read | FileShare.Delete, bufferSize: 0);
}
