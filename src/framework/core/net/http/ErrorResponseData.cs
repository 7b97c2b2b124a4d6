/*
 * Describes a failed request by code and message; the factory methods pair each negative code with
 * its text, and SimpleHttpClient hands the result of RequestException to both callback and task.
 */
namespace OrvoFramework.Core.Net.Http;

/// <param name="Code">Below 0 our own, else the server's.</param>
public sealed record ErrorResponseData(int Code, string Message) : IResponseData
{
    public const int TransferFailed = -1;
    public const int NoUsableReply = -2;
    public const int NoData = -3;

    public static ErrorResponseData RequestException(string msg) => new(TransferFailed, msg);

    public static ErrorResponseData ResponseException(string msg = "response is null") => new(NoUsableReply, msg);

    public static ErrorResponseData DataException() => new(NoData, "parse data is null");
}
