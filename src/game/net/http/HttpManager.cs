using System.Net;
using GameSDK;
using Http.Data;
using OrvoFramework;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Net.Http;
using OrvoFramework.Helper;
using OrvoGame.Player;
using OnFailed = System.Action<OrvoFramework.Core.Net.Http.ErrorResponseData>;

namespace OrvoGame.Http;

/// <summary>
/// The one door to the servers. Every request is answered in a later frame and within a time limit, unless the game
/// has ended by then. A success that lacks its record calls `onFailed`, and then `onSuccess` with null all the same.
/// The login lives in the cookies.
/// </summary>
public static class HttpManager
{
    private static readonly Subscriptions Events = new();
    private static SimpleHttpClient? _httpClient;
    private static SimpleHttpClient? _commonClient;
    private static int _run;

    /// <summary>Stands for the login that the cookies hold.</summary>
    private static LoginEvent? _login;

    public static void Startup()
    {
        Init();
        Events.On<LuidGenerateEvent>(OnLuidGenerateEvent);
        Events.On<LoginEvent>(OnLoginEvent);
    }

    public static void Shutdown()
    {
        Events.Dispose();
        _run++;
        _httpClient = _commonClient = null;
        HttpClientFactory.Clear();
    }

    public static void ClearCookie()
    {
        HttpClientFactory.Clear();
        Init();
    }

    /// <param name="section">The part of the data that holds the record; none, all of it.</param>
    public static void GetAsync<TResponse>(
        string url, Action<TResponse?>? onSuccess = null, OnFailed? onFailed = null, string? section = null)
        where TResponse : class, IResponseData =>
        _httpClient?.GetAsync(url, Opening(onSuccess, onFailed, section), InThisRun(onFailed));

    public static void GetAsync<TRequest, TResponse>(
        string url, TRequest request, Action<TResponse?>? onSuccess = null, OnFailed? onFailed = null,
        string? section = null)
        where TRequest : IRequestData
        where TResponse : class, IResponseData =>
        _httpClient?.GetAsync(url, request, Opening(onSuccess, onFailed, section), InThisRun(onFailed));

    public static void PostAsync<TResponse>(
        string url, Action<TResponse?>? onSuccess = null, OnFailed? onFailed = null, string? section = null)
        where TResponse : class, IResponseData =>
        _httpClient?.PostAsync(url, Opening(onSuccess, onFailed, section), InThisRun(onFailed));

    public static void PostAsync<TRequest, TResponse>(
        string url, TRequest requestData, Action<TResponse?>? onSuccess = null, OnFailed? onFailed = null,
        string? section = null)
        where TRequest : IRequestData
        where TResponse : class, IResponseData =>
        _httpClient?.PostAsync(url, requestData, Opening(onSuccess, onFailed, section), InThisRun(onFailed));

    public static void PostAsync2Common<TRequest, TResponse>(
        string url, TRequest requestData, Action<TResponse?>? onSuccess = null, OnFailed? onFailed = null,
        string? section = null)
        where TRequest : IRequestData
        where TResponse : class, IResponseData =>
        _commonClient?.PostAsync(url, requestData, Opening(onSuccess, onFailed, section), InThisRun(onFailed));

    /// <summary>For files: without the game's headers and cookies. The caller disposes it.</summary>
    public static HttpClient NewClient() => new(NewHandler()) { Timeout = HttpClientFactory.TimeLimit };

    /// <summary>The same for a service that the built-in server doesn't stand in for.</summary>
    public static HttpClient NewOutsideClient() => new(NewSocketHandler()) { Timeout = HttpClientFactory.TimeLimit };

    public static string GetProxy() => Host.Preferences.GetText(PlayerPrefsKey.HttpClientProxy);

    /// <summary>For development builds, from the next login on. Takes nothing, or an address with its port.</summary>
    public static bool SetProxy(string? url)
    {
        url ??= "";
        if (!OrvoConfigure.IsDebugMode || (url.Length > 0 && ReadProxy(url) is null))
            return false;
        Host.Preferences.Set(PlayerPrefsKey.HttpClientProxy, url);
        return true;
    }

    private static Uri? ReadProxy(string url) =>
        url.Split(':').Length > 2 && Links.Parse(url) is { Host.Length: > 0 } address ? address : null;

    private static void Init()
    {
        _login = null;
        _httpClient = new SimpleHttpClient(Configure.Http.HOST, NewHandler, OrvoConfigure.IsDebugMode ? null : Sign);
        _commonClient = new SimpleHttpClient(Configure.Http.COMMON_HOST, NewHandler, null);
        InitHeaders();
    }

    private static HttpMessageHandler NewHandler() => Configure.Http.BuiltInServer?.Connect() ?? NewSocketHandler();

    private static SocketsHttpHandler NewSocketHandler()
    {
        var proxy = OrvoConfigure.IsDebugMode ? ReadProxy(GetProxy()) : null;
        return new SocketsHttpHandler { Proxy = proxy is null ? null : new WebProxy(proxy) };
    }

    private static void InitHeaders()
    {
        var system = AndroidNative.Helper.GetAndroidCode();
        (string Name, string Value)[] headers =
        [
            ("app", AppInfo.PackageId),
            ("version", AppInfo.Version),
            ("country", AndroidNative.Local.GetCountry("us")),
            ("language", AndroidNative.Local.GetLanguage("en")),
            ("versionNum", $"{AndroidNative.Helper.GetVersionCode()}"),
            ("apiVersion", "API version (1)"),
            ("platform", AppInfo.Platform),
            ("user-agent", $"{AppInfo.Platform}/{system} {AppInfo.PackageId}/{AppInfo.Version}"),
        ];
        foreach (var (name, value) in headers)
        {
            _httpClient!.SetHeader(name, value);
            _commonClient!.SetHeader(name, value);
            OLogger.OWarning($"{name}:{value}");
        }
        SetIdHeader();
    }

    /// <summary>The log doesn't hold it: whoever has it can log in.</summary>
    private static void SetIdHeader()
    {
        _httpClient!.SetHeader("luid", GameLuidManager.Luid);
        _commonClient!.SetHeader("luid", GameLuidManager.Luid);
    }

    private static void OnLuidGenerateEvent(LuidGenerateEvent evt) => SetIdHeader();

    private static void OnLoginEvent(LoginEvent evt) => _login = PlayerManager.LoginSys.IsLogin() ? evt : null;

    private static string Sign(string url, string paramStr)
    {
        var time = TimeHelper.CurrentTimeStamp();
        return $"{url}?timeStamp={time}&sign={MD5Helpter.GetMD5Hash($"{paramStr}{time}{Configure.Http.SIGN_KEY}")}";
    }

    private static Action<StringResponseData> Opening<T>(
        Action<T?>? onSuccess, OnFailed? onFailed, string? section)
        where T : class, IResponseData
    {
        var login = _login;
        return InThisRun<StringResponseData>(reply => Envelope.Open(
            reply, typeof(T) == typeof(LoginData) || (login is not null && login == _login), onSuccess, onFailed,
            section));
    }

    /// <summary>After a restart inside the process, nobody is left who waited for the answer.</summary>
    private static Action<T> InThisRun<T>(Action<T>? callback)
    {
        var run = _run;
        return answer =>
        {
            if (run == _run)
                callback?.Invoke(answer);
        };
    }
}
