using System.Buffers.Binary;
using SharpCompress.Compressors.LZMA;

namespace Kelvo.Zanbo.AssetBundleManager;

/// <summary>Packed files as `xz --format=lzma` makes and reads them. On the server they are called ".7z".</summary>
public static class Compress
{
    private const string Ending = ".7z";
    private const int PropertiesSize = 5; // bytes; the last four are the dictionary's size
    private const int HeaderSize = PropertiesSize + sizeof(long);
    private const uint LargestDictionary = 1 << 26; // bytes of memory: only a damaged file wants more

    public static bool IsCompressFile(string file_name) => file_name.Contains(Ending);

    public static string GetCompressFileName(string file_name) => file_name + Ending;

    public static string GetDefaultFileName(string compress_file_name) => compress_file_name.Replace(Ending, "");

    /// <summary>False, an entry in the log and no file, if it can't be unpacked or holds more than `most` bytes.</summary>
    public static bool DecompressFile(
        string in_file,
        string? out_file = null,
        long most = long.MaxValue,
        CancellationToken cancelled = default
    )
    {
        if (!File.Exists(in_file))
            return false;
        return Write(
            out_file ?? GetDefaultFileName(in_file),
            output =>
            {
                using var input = File.OpenRead(in_file);
                byte[] header = new byte[HeaderSize];
                input.ReadExactly(header);
                if (BinaryPrimitives.ReadUInt32LittleEndian(header.AsSpan(1)) > LargestDictionary)
                    throw new InvalidDataException($"{in_file} is damaged.");
                long length = BinaryPrimitives.ReadInt64LittleEndian(header.AsSpan(PropertiesSize));
                using var unpacked = LzmaStream.Create(
                    header[..PropertiesSize],
                    input,
                    input.Length - HeaderSize,
                    length
                );
                byte[] block = new byte[81920];
                for (int count; (count = unpacked.Read(block, 0, block.Length)) > 0; )
                {
                    cancelled.ThrowIfCancellationRequested();
                    if (output.Length + count > most)
                        throw new InvalidDataException($"{in_file} is larger than it should be.");
                    output.Write(block, 0, count);
                }
                if (length >= 0 && output.Length != length) // xz doesn't write it
                    throw new InvalidDataException($"{in_file} is cut off.");
            }
        );
    }

    /// <summary>False, an entry in the log and no file, if it can't be packed.</summary>
    public static bool CompressFile(string in_file, string? out_file = null) =>
        Write(
            out_file ?? GetCompressFileName(in_file),
            output =>
            {
                using var input = File.OpenRead(in_file);
                using var packed = LzmaStream.Create(LzmaEncoderProperties.Default, isLzma2: false, output);
                byte[] length = new byte[sizeof(long)];
                BinaryPrimitives.WriteInt64LittleEndian(length, input.Length);
                output.Write(packed.Properties);
                output.Write(length);
                input.CopyTo(packed);
            }
        );

    private static bool Write(string file, Action<FileStream> content)
    {
        try
        {
            using var output = File.Create(file);
            content(output);
            return true;
        }
        catch (Exception error)
        {
            if (error is not OperationCanceledException)
                Log.Error(error.Message);
            File.Delete(file);
            return false;
        }
    }
}
