namespace OrvoFramework.Core.Net.Http;

/// <summary>One client for each host, so that its users share connections, headers and cookies.</summary>
public static class HttpClientFactory
{
    private const int LongestReply = 4 << 20;

    private static readonly Dictionary<string, HttpClient> Clients = [];

    /// <summary>In real time, for clients made from now on: no request takes longer.</summary>
    public static TimeSpan TimeLimit { get; set; } = TimeSpan.FromSeconds(10);

    /// <param name="handler">Asked only when the host has no client yet.</param>
    public static HttpClient GetHttpClient(string host, Func<HttpMessageHandler> handler)
    {
        if (!Clients.TryGetValue(host, out var client))
        {
            Clients[host] = client = new HttpClient(handler());
            client.Timeout = TimeLimit;
            client.MaxResponseContentBufferSize = LongestReply;
            client.DefaultRequestHeaders.Accept.Add(new("application/json"));
        }
        return client;
    }

    /// <summary>What is still under way fails.</summary>
    public static void Clear()
    {
        foreach (var client in Clients.Values)
            client.Dispose();
        Clients.Clear();
    }
}
