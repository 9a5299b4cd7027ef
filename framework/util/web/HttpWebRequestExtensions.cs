using System.Globalization;
using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Kelvo;

/// <summary>One file to send.</summary>
public sealed class UploadFileData
{
    public required string fieldName { get; init; }
    public required string filePath { get; init; } // the server learns its last part only
    public string contentType { get; init; } = "application/octet-stream";
}

/// <summary>What a finished reply says of itself.</summary>
public static class MotraWebRequestExtension
{
    /// <summary>0 if it doesn't tell, or a number that an `int` can't hold.</summary>
    public static int GetContentLength(this HttpResponseMessage request) =>
        int.TryParse(
            GetHeader(request, "Content-Length"),
            NumberStyles.Integer,
            CultureInfo.InvariantCulture,
            out int length
        )
            ? length
            : 0;

    /// <summary>In local time; the smallest date if it doesn't tell.</summary>
    public static DateTime GetLastModified(this HttpResponseMessage request) =>
        DateTime.TryParse(GetHeader(request, "Last-Modified"), CultureInfo.InvariantCulture, out var date)
            ? date
            : DateTime.MinValue;

    /// <summary>"" for a good one.</summary>
    public static string GetDownloadError(this HttpResponseMessage request) =>
        (int)request.StatusCode < 400 ? "" : $"{(int)request.StatusCode} {request.ReasonPhrase}".TrimEnd();

    private static string? GetHeader(HttpResponseMessage reply, string name) =>
        reply.Content.Headers.NonValidated.TryGetValues(name, out var values) ? values.ToString() : null;
}

public static class StreamExtensions
{
    public static void WriteString(this Stream stream, string str) => stream.WriteString(str, Encoding.UTF8);

    public static void WriteString(this Stream stream, string str, Encoding encoding) =>
        stream.Write(encoding.GetBytes(str));
}

public static class HttpWebRequestExtensions
{
    /// <summary>
    /// Gives a request fields and files to post. The files are read while it is sent. One that can't be read is an error at
    /// once, or ends the request: the server never takes half a file for a whole one.
    /// </summary>
    public static void UploadFile(
        this HttpRequestMessage req,
        IReadOnlyDictionary<string, string>? additionalFormData,
        IEnumerable<UploadFileData> files
    )
    {
        UploadFileData[] all = [.. files];
        foreach (var file in all)
        {
            File.OpenRead(file.filePath).Dispose();
            MediaTypeHeaderValue.Parse(file.contentType);
        }
        (req.Method, req.Content) = (HttpMethod.Post, new Form(additionalFormData, all));
    }

    private sealed class Form : HttpContent
    {
        private const int Buffer = 1_000_000; // bytes

        private readonly string boundary = $"{new string('-', 27)}{DateTime.Now.Ticks:x}";
        private readonly IReadOnlyDictionary<string, string>? fields;
        private readonly UploadFileData[] files;

        public Form(IReadOnlyDictionary<string, string>? fields, UploadFileData[] files)
        {
            (this.fields, this.files) = (fields, files);
            Headers.TryAddWithoutValidation("Content-Type", $"multipart/form-data; boundary={boundary}");
        }

        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            foreach (var (name, value) in fields ?? new Dictionary<string, string>())
                stream.WriteString($"{Begin(name)}\r\n\r\n{value}");
            foreach (var file in files)
            {
                string name = Escape(Path.GetFileName(file.filePath));
                stream.WriteString(
                    $"{Begin(file.fieldName)}; filename=\"{name}\"\r\nContent-Type: {file.contentType}\r\n\r\n"
                );
                using var content = File.OpenRead(file.filePath);
                await content.CopyToAsync(stream, Buffer);
            }
            stream.WriteString($"\r\n--{boundary}--");
        }

        /// <summary>Only the files know, and they may grow.</summary>
        protected override bool TryComputeLength(out long length)
        {
            length = 0;
            return false;
        }

        private string Begin(string name) =>
            $"\r\n--{boundary}\r\nContent-Disposition: form-data; name=\"{Escape(name)}\"";

        /// <summary>As browsers do it: a name can't end its line.</summary>
        private static string Escape(string name) =>
            name.Replace("\"", "%22").Replace("\r", "%0D").Replace("\n", "%0A");
    }
}
