using System.Text.Json;
using Http.Data;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Net.Http;

namespace OrvoGame.Http;

/// <summary>Takes the record out of an answer. Errors never quote the answer, which may hold secrets.</summary>
internal static class Envelope
{
    /// <summary>
    /// A success without the record that was asked for fails first, and then succeeds with none. Who asks for the text
    /// or the envelope itself gets it whatever its status.
    /// </summary>
    public static void Open<T>(
        StringResponseData reply, bool concernsLogin, Action<T?>? onSuccess, Action<ErrorResponseData>? onFailed,
        string? section)
        where T : class, IResponseData
    {
        if (reply is T raw)
        {
            onSuccess?.Invoke(raw);
            return;
        }
        if (!TryRead<T>(reply, section, out var envelope, out var record))
        {
            onFailed?.Invoke(reply.Content.Length == 0
                ? ErrorResponseData.ResponseException()
                : ErrorResponseData.ResponseException($"ParseData Error Content:{reply.Content.Length} letters"));
            return;
        }
        if (envelope is T)
        {
            onSuccess?.Invoke(record);
            return;
        }
        if (!envelope.IsValid())
        {
            var refusal = new ErrorResponseData(envelope.Status.Code, envelope.Status.Message ?? "");
            EventManager.SendGuarded(new HttpServerErrorEvent(refusal.Code, refusal.Message, concernsLogin));
            onFailed?.Invoke(refusal);
            return;
        }
        if (record is null && typeof(T) != typeof(EmptyResponseData))
            onFailed?.Invoke(ErrorResponseData.DataException());
        onSuccess?.Invoke(record);
    }

    private static bool TryRead<T>(
        StringResponseData reply, string? section, out ResponseData envelope, out T? record)
        where T : class
    {
        try
        {
            envelope = reply.ParseData<ResponseData>()!;
            record = envelope as T ?? (envelope?.IsValid() == true ? envelope.ParseData<T>(section) : null);
            return envelope is not null;
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException or InvalidOperationException)
        {
            (envelope, record) = (null!, null);
            return false;
        }
    }
}
