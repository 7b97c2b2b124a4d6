/*
 * Sends requests to one host and delivers each outcome through a callback and a task. The public
 * methods lead to Send, which copies the headers and lets Transfer do the work off the caller's
 * thread; Transfer builds the message with MakeRequest and returns exceptions as values. Send's
 * continuation then logs, completes the task and calls one of the callbacks. The HttpClient is
 * shared by host through HttpClientFactory, so this class never disposes it, and after
 * HttpClientFactory.Clear its requests end as failures.
 */
using System.Net.Http.Headers;
using System.Reflection;
using System.Text;
using System.Text.Json;
using OrvoFramework.Core.Log;
using OrvoFramework.Extend;
using OnFailed = System.Action<OrvoFramework.Core.Net.Http.ErrorResponseData>;
using OnSuccess = System.Action<OrvoFramework.Core.Net.Http.StringResponseData>;

namespace OrvoFramework.Core.Net.Http;

/// <summary>
/// Talks JSON with one host. Every request ends in a later frame, in one of its callbacks and in its task: both get the
/// answer, or the <see cref="ErrorResponseData"/> that tells what went wrong.
/// </summary>
public sealed class SimpleHttpClient(string host, Func<HttpMessageHandler> handler, SimpleHttpClient.SignFunc? signFunc)
{
    /// <summary>
    /// The handler function is used only if the host has no client yet; otherwise the existing
    /// client keeps the handler it was made with.
    /// </summary>
    private readonly HttpClient _client = HttpClientFactory.GetHttpClient(host, handler);
    /// <summary>
    /// Kept here and not in the client's default headers, because other instances for the same host
    /// share that client.
    /// </summary>
    private readonly Dictionary<string, string> _headers = [];

    /// <summary>Gives the address to send a record to. The payload is its body, or its query before escaping.</summary>
    public delegate string SignFunc(string url, string paramStr);

    /// <summary>Goes with every later request; those under way keep theirs.</summary>
    public void SetHeader(string name, string value) => _headers[name] = value;

    /// <summary>
    /// Goes out unsigned, like the other calls without a record: signFunc is applied only where
    /// there is a record to sign.
    /// </summary>
    public Task<IResponseData> GetAsync(string url, OnSuccess? onSuccess = null, OnFailed? onFailed = null) =>
        Send(HttpMethod.Get, url, null, onSuccess, onFailed);

    public Task<IResponseData> GetAsync<TRequest>(
        string url, TRequest requestData, OnSuccess? onSuccess = null, OnFailed? onFailed = null)
        where TRequest : IRequestData
    {
        var plain = ObjectExtension.GetDefaultPreValue(requestData);
        // The signature covers the unescaped query, while the escaped one is sent. Both are built
        // before the call returns, so the record may change afterwards.
        url = signFunc?.Invoke(url, requestData.GetQueryString()) ?? url;
        var query = requestData.GetQueryString(preValue: Escaped);
        // The signed address may have a query already, and then the record's fields are joined to
        // it with '&'.
        return GetAsync(url + (url.Contains('?') ? '&' : '?') + query, onSuccess, onFailed);

        // Only the first '=' separates name and value: "q=a=b c" becomes "q=a%3Db%20c". Escaping
        // the pair as a whole would lose the separator.
        string Escaped(MemberInfo member) => string.Join('=', plain(member).Split('=', 2).Select(Uri.EscapeDataString));
    }

    public Task<IResponseData> PostAsync(string url, OnSuccess? onSuccess = null, OnFailed? onFailed = null) =>
        Send(HttpMethod.Post, url, null, onSuccess, onFailed);

    /// <summary>The record is written and signed on another thread, and must not change any more.</summary>
    public Task<IResponseData> PostAsync<TRequest>(
        string url, TRequest requestData, OnSuccess? onSuccess = null, OnFailed? onFailed = null)
        where TRequest : IRequestData => Send(HttpMethod.Post, url, requestData, onSuccess, onFailed);

    /// <inheritdoc cref="PostAsync{TRequest}"/>
    public Task<IResponseData> PutAsync<TRequest>(
        string url, TRequest requestData, OnSuccess? onSuccess = null, OnFailed? onFailed = null)
        where TRequest : IRequestData => Send(HttpMethod.Put, url, requestData, onSuccess, onFailed);

    public Task<IResponseData> DeleteAsync(string url, OnSuccess? onSuccess = null, OnFailed? onFailed = null) =>
        Send(HttpMethod.Delete, url, null, onSuccess, onFailed);

    private Task<IResponseData> Send(
        HttpMethod method, string url, IRequestData? record, OnSuccess? onSuccess, OnFailed? onFailed)
    {
        var answer = new TaskCompletionSource<IResponseData>();
        // A copy, because Transfer reads it on another thread while SetHeader may change the
        // dictionary.
        var headers = _headers.ToArray();
        Host.MainThread.Await(() => Transfer(method, url, headers, record), response =>
        {
            if (response.Error is { } error)
            {
                OLogger.OWarning($"HttpClient error!\nmethod:{method}\turl:{url.Split('?')[0]}\n{error.Message}");
                var failure = ErrorResponseData.RequestException(error.Message);
                // The task is completed before the callback runs, so a callback that throws can't
                // leave it pending. Code that awaits the task may run inside SetResult, ahead of
                // the callback.
                answer.SetResult(failure);
                onFailed?.Invoke(failure);
                return;
            }
            // Any answer of the server counts as success here, even a 404: the status is logged
            // but not passed on, and callers have to judge by the text.
            OLogger.OWarning($"Http - {method} {new Uri(url).AbsolutePath} {response.Status} {response.Text.Length}");
            var reply = new StringResponseData(response.Text);
            answer.SetResult(reply);
            onSuccess?.Invoke(reply);
        });
        return answer.Task;
    }

    /// <summary>
    /// Returns a failure as Error, with status 0 and no text, so that the continuation in Send sees
    /// every outcome. This covers timeouts and whatever MakeRequest throws.
    /// </summary>
    private async Task<(int Status, string Text, Exception? Error)> Transfer(
        HttpMethod method, string url, KeyValuePair<string, string>[] headers, IRequestData? record)
    {
        try
        {
            using var request = MakeRequest(method, url, record);
            // A name that belongs to the content, such as Content-Type, is left out without an
            // error.
            foreach (var (name, value) in headers)
                request.Headers.TryAddWithoutValidation(name, value);
            // SendAsync reads the whole body before it returns, so the shared client's limits on
            // time and size cover the body too.
            using var response = await _client.SendAsync(request).ConfigureAwait(false);
            return ((int)response.StatusCode, await response.Content.ReadAsStringAsync().ConfigureAwait(false), null);
        }
        catch (Exception exception)
        {
            return (0, "", exception);
        }
    }

    /// <summary>What fails here is no missing network, and has to leave a trace.</summary>
    private HttpRequestMessage MakeRequest(HttpMethod method, string url, IRequestData? record)
    {
        try
        {
            if (record is null)
                return new HttpRequestMessage(method, url);
            // The runtime type is needed: IRequestData has no members, and serialized as such a
            // record would come out as an empty object.
            var body = JsonSerializer.Serialize(record, record.GetType(), HttpJson.Options);
            // The same string is signed and sent, so the signature fits the body exactly.
            return new HttpRequestMessage(method, signFunc?.Invoke(url, body) ?? url)
            {
                Content = new StringContent(body, Encoding.UTF8, new MediaTypeHeaderValue("application/json")),
            };
        }
        catch (Exception exception)
        {
            OLogger.OException(exception);
            throw;
        }
    }
}
