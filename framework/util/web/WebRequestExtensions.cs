namespace Kelvo;

/// <summary>Replies of any status: "not found" is an answer, too. Only a server that doesn't answer is an error.</summary>
public static class WebRequestExtensions
{
    /// <summary>Stands still until the reply is there: never on the game's thread while a child plays.</summary>
    public static HttpResponseMessage BetterGetResponse(this HttpRequestMessage request) =>
        request.BetterEndGetResponse(Web.Send(request));

    public static HttpResponseMessage BetterEndGetResponse(
        this HttpRequestMessage _,
        Task<HttpResponseMessage> pending
    ) => pending.GetAwaiter().GetResult();
}
