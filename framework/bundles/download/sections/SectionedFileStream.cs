/*
 * Lets a file come in any order by keeping each run of bytes in a section file whose length alone
 * tells how much of it is there. A new object picks up the section files it finds, so a broken
 * download can go on. The caller asks GenerateRequestRange what to fetch, which may create a
 * section, hands the bytes to Write, and calls MergeToDisk at the end. The list is locked first
 * and a section's stream after it; the other order could deadlock.
 */
using System.Globalization;

namespace Kelvo.Zanbo.Downloading;

/// <summary>
/// A large file of a server whose bytes come in any order. Each run of bytes, a section, lies in a file of its own beside the
/// final one, named after it and the section's first byte: "film.mp4+1048576". It says what to ask for next, gives what is
/// there already, and puts all together at the end. For any number of threads.
/// </summary>
public sealed class SectionedFileStream : Stream
{
    public const char POS_SEP_CHAR = '+';

    private const int UsualBuffer = 102400; // bytes

    private readonly string _localFileName;
    private readonly long _length;
    private readonly List<FileSection> _sections = []; // by start; its lock comes first, then a section's
    private ISectionedFileStreamDebugger? _debugger;

    public SectionedFileStream(string fileName, long fileLength)
    {
        (_localFileName, _length) = (fileName, fileLength);
        LoadSections();
    }

    private sealed record FileSection(long StartPosition, FileStream Stream)
    {
        /// <summary>
        /// Exclusive: the first byte that the section lacks. It moves by itself when Write makes
        /// the file longer, so there is no index to keep in step.
        /// </summary>
        public long End => StartPosition + Stream.Length;
    }

    /// <summary>Bytes: who wants something closer to a section than this waits until the section has grown that far.</summary>
    public long SmallestSectionGap { get; set; } = 1000000;
    public bool Disposed { get; private set; }

    public ISectionedFileStreamDebugger? Debugger
    {
        get => _debugger;
        set
        {
            // The old one is told to let go before the new one gets this stream; null just turns
            // the watching off.
            _debugger?.SetTarget(null);
            _debugger = value;
            _debugger?.SetTarget(this);
        }
    }

    // ---- section files

    /// <summary>What is left of a download that nobody goes on with.</summary>
    public static void Delete(string fileName)
    {
        // The search also finds names such as film.mp4+old, so only files that end in a number are
        // deleted.
        foreach (string file in FilesOf(fileName))
            if (TryStart(file, out _))
                KVFileUtil.DeleteFile(file);
    }

    private void LoadSections()
    {
        lock (_sections)
        {
            foreach (string file in FilesOf(_localFileName))
                if (TryStart(file, out long start))
                    _sections.Add(new(start, Open(file)));
            Sort();
        }
    }

    /// <summary>
    /// The caller holds the lock of the list. It has to be sorted again at once, as the lookups
    /// take the entry after a section for its neighbour in the file.
    /// </summary>
    private void CreateSectionFile(long start)
    {
        _sections.Add(
            new(start, Open($"{_localFileName}{POS_SEP_CHAR}{start.ToString(CultureInfo.InvariantCulture)}"))
        );
        Sort();
        ULog.Info("SFS:Section File Created Started at:", start);
    }

    private void Sort() => _sections.Sort((a, b) => a.StartPosition.CompareTo(b.StartPosition));

    private static string[] FilesOf(string fileName)
    {
        string full = Path.GetFullPath(fileName),
            folder = Path.GetDirectoryName(full)!;
        return Directory.Exists(folder) ? Directory.GetFiles(folder, $"{Path.GetFileName(full)}{POS_SEP_CHAR}*") : [];
    }

    /// <summary>Other files may have names like that: they are left alone.</summary>
    private static bool TryStart(string file, out long start) =>
        long.TryParse(
            file.AsSpan(file.LastIndexOf(POS_SEP_CHAR) + 1),
            NumberStyles.None,
            CultureInfo.InvariantCulture,
            out start
        );

    private static FileStream Open(string file)
    {
        // Keeps the bytes of an existing file, without which no download could go on. Sharing
        // includes Delete, so the file can be removed while it is still open.
        var stream = new FileStream(
            file,
            FileMode.OpenOrCreate,
            FileAccess.ReadWrite,
            FileShare.ReadWrite | FileShare.Delete
        );
        stream.Seek(0, SeekOrigin.End);
        return stream;
    }

    // ---- what to ask for

    public bool HasData(long position)
    {
        lock (_sections)
            return _sections.Exists(section => section.StartPosition <= position && position < section.End);
    }

    /// <summary>
    /// The first and the last byte to ask the server for, by whoever wants the byte at `position`. The first lies behind the
    /// last if nothing is missing there.
    /// </summary>
    public (long First, long Last) GenerateRequestRange(long position)
    {
        if (position < 0 || position >= _length)
            throw new ArgumentOutOfRangeException(nameof(position));
        lock (_sections)
        {
            int i = _sections.FindLastIndex(section => section.StartPosition <= position);
            // A request stops just before the next section, which has its own requests; behind the
            // last section it runs to the end of the file.
            long last = i + 1 < _sections.Count ? _sections[i + 1].StartPosition - 1 : _length - 1;
            if (i < 0)
            {
                CreateSectionFile(position);
                return (position, last);
            }
            var section = _sections[i];
            long end;
            lock (section.Stream)
                end = section.End;
            // Close to the section's start, so the request goes on from its end. With 200000 bytes
            // in a section at 0 and the next at 3000000, a wish for 500000 gives 200000 to
            // 2999999. If the section has already reached its neighbour, end is one above last and
            // nothing is left to fetch.
            if (position - section.StartPosition < SmallestSectionGap)
                return (end, last);
            // Too far behind the bytes that are there to wait for them: with 200000 bytes at 0 and
            // no other section, byte 3000000 gets a section and a request of its own.
            if (position - end >= SmallestSectionGap)
            {
                CreateSectionFile(position);
                return (position, last);
            }
            // Only the last section is split here. With 1500000 bytes in it and a wish for
            // 1600000, a new section begins at 1500000 and takes the rest. The range is the same
            // either way; what differs is the file that the bytes go to.
            if (i == _sections.Count - 1 && end < _length)
                CreateSectionFile(end);
            return (end, last);
        }
    }

    // ---- bytes

    /// <summary>Answers how many of the wanted bytes are there without a gap.</summary>
    public int Read(long position, byte[] buffer, int offset, int count)
    {
        (offset, count) = Whole(buffer, offset, count);
        int total = 0;
        lock (_sections)
        {
            // One pass is enough, as the sections are sorted and the place to read only moves
            // forward.
            for (int i = 0; i < _sections.Count && total < count; i++)
            {
                var section = _sections[i];
                long at = position + total;
                if (at < section.StartPosition || at >= section.End)
                    continue;
                // Where a section runs into the next, the later one wins. If the place is already
                // past the later start, wanted is 0 and the loop moves on to that section.
                int wanted = UpToNext(i, at, count - total),
                    read;
                lock (section.Stream)
                {
                    section.Stream.Position = at - section.StartPosition;
                    read = section.Stream.ReadAtLeast(
                        buffer.AsSpan(offset + total, wanted),
                        wanted,
                        throwOnEndOfStream: false
                    );
                }
                total += read;
                // The section ends before its neighbour begins: with 100 bytes at 0 and the next
                // section at 300, a read of 400 from 0 gives 100.
                if (read < wanted)
                    break;
            }
            // Called with the list still locked, so a slow debugger holds up readers and writers.
            Tell(SectionDebugFlag.Read, position, total);
        }
        return total;
    }

    /// <summary>Only behind bytes that are there, or where a section begins.</summary>
    public void Write(long position, byte[] buffer, int offset, int count)
    {
        (offset, count) = Whole(buffer, offset, count);
        int total = 0;
        lock (_sections)
        {
            if (_sections.Count == 0)
                throw new IOException("没有section可写");
            for (int i = 0; i < _sections.Count && total < count; i++)
            {
                var section = _sections[i];
                long at = position + total;
                // Unlike in Read, the end itself fits, as writing there makes the section longer.
                if (at < section.StartPosition || at > section.End)
                    continue;
                // A write across a border is cut: 300 bytes at 900, with the next section at 1000,
                // put 100 here and 200 there.
                int part = UpToNext(i, at, count - total);
                lock (section.Stream)
                {
                    section.Stream.Position = at - section.StartPosition;
                    section.Stream.Write(buffer, offset + total, part);
                }
                total += part;
            }
            // What came before the gap stays written although this throws, and the debugger isn't
            // told of it.
            if (total < count)
                throw new IOException(
                    "部分数据因为section不存在而没有写入成功！请确保在写入数据前在对应位置已创建了对应的section！"
                );
            Tell(SectionDebugFlag.Write, position, total);
        }
    }

    /// <summary>A negative count means the whole buffer.</summary>
    private static (int Offset, int Count) Whole(byte[] buffer, int offset, int count) =>
        (Math.Max(offset, 0), count < 0 ? buffer.Length : count);

    /// <summary>The next section goes on where it begins.</summary>
    private int UpToNext(int section, long position, int count) =>
        section + 1 < _sections.Count
            ? (int)Math.Clamp(_sections[section + 1].StartPosition - position, 0, count)
            : count;

    private void Tell(SectionDebugFlag action, long position, int count) =>
        _debugger?.OnAction(
            new()
            {
                startPos = position,
                length = count,
                time = DateTime.Now,
                action = action,
            }
        );

    // ---- the end

    /// <summary>Nothing is there any more, but for the sections themselves.</summary>
    public void StartOver()
    {
        // The files and their starts stay, so later requests begin again at a section's first
        // byte.
        lock (_sections)
            foreach (var section in _sections)
                lock (section.Stream)
                    section.Stream.SetLength(0);
    }

    /// <summary>Writes the final file. What is missing becomes zeros.</summary>
    public void MergeToDisk(bool deleteSectionFiles, bool overwrite = true, int bufferSize = UsualBuffer)
    {
        if (!overwrite && File.Exists(_localFileName))
            throw new IOException("file exists");
        lock (_sections)
        {
            // Goes by start, so where two sections overlap, the later one's bytes replace the
            // earlier one's, as in Read. A gap between two is jumped over by the position. The
            // block closes the final file before any section file is deleted.
            using (var whole = File.Create(_localFileName))
                foreach (var section in _sections)
                    lock (section.Stream)
                    {
                        whole.Position = section.StartPosition;
                        section.Stream.Position = 0;
                        section.Stream.CopyTo(whole, bufferSize < 0 ? UsualBuffer : bufferSize);
                    }
            if (!deleteSectionFiles)
                return;
            foreach (var section in _sections)
            {
                // Closed before it is deleted; Name can still be read afterwards.
                section.Stream.Dispose();
                KVFileUtil.DeleteFile(section.Stream.Name);
            }
            _sections.Clear();
        }
    }

    public List<DebugSectionInfo> GetDebugInfo()
    {
        lock (_sections)
            return
            [
                .. _sections.Select(
                    (section, i) =>
                    {
                        lock (section.Stream)
                            return new DebugSectionInfo
                            {
                                startPos = section.StartPosition,
                                length = section.Stream.Length,
                                curPos = section.Stream.Position,
                                overflowed = i + 1 < _sections.Count && _sections[i + 1].StartPosition < section.End,
                            };
                    }
                ),
            ];
    }

    // ---- as a stream

    public override bool CanRead => true;
    public override bool CanSeek => true;
    public override bool CanWrite => true;
    public override long Length => _length;
    public override long Position { get; set; }

    public override void Flush()
    {
        lock (_sections)
            foreach (var section in _sections)
                section.Stream.Flush();
    }

    public override long Seek(long offset, SeekOrigin origin)
    {
        Position = origin switch
        {
            SeekOrigin.Begin => offset,
            SeekOrigin.Current => Position + offset,
            SeekOrigin.End => _length + offset,
            _ => throw new ArgumentOutOfRangeException(nameof(origin)),
        };
        return Position < 0 ? throw new IndexOutOfRangeException(nameof(Position)) : CheckedPosition;
    }

    public override void SetLength(long value) => throw new NotSupportedException();

    public override int Read(byte[] buffer, int offset, int count)
    {
        // A result of 0 may also mean that the byte hasn't come yet, so ask HasData before taking
        // it for the end.
        int read = Read(CheckedPosition, buffer, offset, count);
        Position += read;
        return read;
    }

    public override void Write(byte[] buffer, int offset, int count)
    {
        Write(CheckedPosition, buffer, offset, count);
        Position += count;
    }

    protected override void Dispose(bool disposing)
    {
        // The section files stay on the disk, where the next object for the same name finds them.
        if (!Disposed && disposing)
            lock (_sections)
            {
                foreach (var section in _sections)
                    section.Stream.Dispose();
                Disposed = true;
            }
        base.Dispose(disposing);
    }

    /// <summary>
    /// Position takes any value and is held against the length only when it is used. The length
    /// itself passes, as the place behind the last byte.
    /// </summary>
    private long CheckedPosition =>
        Position <= _length ? Position : throw new IndexOutOfRangeException(nameof(Position));
}
