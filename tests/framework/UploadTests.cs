using System.Net;
using Microsoft.AspNetCore.Http;
using Tests;

namespace Kelvo.Zanbo.Tests;

public sealed class UploadTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public async Task AServerReadsWhatWasSent()
    {
        byte[] photo = new byte[2_500_000];
        new Random(1).NextBytes(photo);
        File.WriteAllBytes($"{root}/番茄 \"1\".png", photo);
        File.WriteAllText($"{root}/empty", "");
        var read = new List<string>();
        byte[] arrived = [];
        using var server = new LocalServer(async context =>
        {
            var form = await context.Request.ReadFormAsync();
            read.AddRange(form.Select(field => $"{field.Key}={field.Value}"));
            read.AddRange(form.Files.Select(file => $"{file.Name}:{file.FileName}:{file.ContentType}:{file.Length}"));
            var whole = new MemoryStream();
            await form.Files[0].CopyToAsync(whole);
            arrived = whole.ToArray();
        });

        using var request = new HttpRequestMessage { RequestUri = new(server.Address) };
        request.UploadFile(
            new Dictionary<string, string> { ["dish"] = "番茄\r\n炒蛋", ["a\"\r\nb: c"] = "" },
            [
                new()
                {
                    fieldName = "photo",
                    filePath = $"{root}/番茄 \"1\".png",
                    contentType = "image/png",
                },
                new() { fieldName = "more", filePath = $"{root}/empty" },
            ]
        );
        using var reply = await Web.Send(request);
        Assert.Equal(HttpStatusCode.OK, reply.StatusCode);
        Assert.Equal(
            [
                "dish=番茄\r\n炒蛋",
                "a%22%0D%0Ab: c=",
                "photo:番茄 %221%22.png:image/png:2500000",
                "more:empty:application/octet-stream:0",
            ],
            read
        );
        Assert.Equal(photo, arrived);
    }

    [Fact]
    public async Task AFileThatVanishesFailsTheUpload()
    {
        using var server = new LocalServer(async context => await context.Request.ReadFormAsync());
        using var request = new HttpRequestMessage { RequestUri = new(server.Address) };
        var file = new UploadFileData { fieldName = "a", filePath = $"{root}/a" };
        Assert.Throws<FileNotFoundException>(() => request.UploadFile(null, [file]));

        File.WriteAllText(file.filePath, "a");
        request.UploadFile(null, [file]);
        File.Delete(file.filePath);
        await Assert.ThrowsAnyAsync<Exception>(() => Web.Send(request));
    }

    [Fact]
    public void ARefusalIsAReply()
    {
        var server = new LocalServer(context =>
        {
            context.Response.StatusCode = 416;
            return Task.CompletedTask;
        });
        HttpRequestMessage Ask() => new() { RequestUri = new(server.Address) };
        Assert.Equal(HttpStatusCode.RequestedRangeNotSatisfiable, Ask().BetterGetResponse().StatusCode);
        var late = Ask();
        server.Dispose();
        Assert.Throws<HttpRequestException>(late.BetterGetResponse);
    }

    [Theory]
    [InlineData("12", "Sat, 10 Feb 2024 00:00:00 GMT", 12, 2024)]
    [InlineData("12a", "yesterday", 0, 1)]
    [InlineData("3000000000", null, 0, 1)]
    public void AReplyTellsItsLengthAndAge(string length, string? modified, int expected, int year)
    {
        using var reply = new HttpResponseMessage(HttpStatusCode.NotFound) { Content = new ByteArrayContent([]) };
        reply.Content.Headers.TryAddWithoutValidation("Content-Length", length);
        if (modified != null)
            reply.Content.Headers.TryAddWithoutValidation("Last-Modified", modified);
        Assert.Equal(
            (expected, year, "404 Not Found"),
            (reply.GetContentLength(), reply.GetLastModified().Year, reply.GetDownloadError())
        );
    }
}
