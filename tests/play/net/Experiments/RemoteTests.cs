/*
 * Tests the request for a remote configuration: what it sends, what it stores from the answer and
 * which answers it rejects. One test restarts the whole game with TOLVAN_ABTEST_HOST set to the
 * loopback backend. The others use Answer to prepare a reply and Ask to build a client for the
 * backend, run its request and return what the backend received. Version code and cache outlive a
 * request, so the order of several Ask calls within a test matters. Reports from the client arrive
 * in _events, because the class is its own listener.
 */
using System.Net;
using System.Web;
using ABTest;
using ABTest.Helper;
using GameSDK;
using OrvoFramework.Core.Async.Task;
using OrvoFramework.Core.Net.Http;
using OrvoGame.ABTest;
using static Tolvan.Play.Tests.Experiments.ResolutionTests;

namespace Tolvan.Play.Tests.Experiments;

/// <summary>The backend is a real socket, while the built-in server stays the game's own.</summary>
public sealed class RemoteTests : IDisposable, IABTestEventListener
{
    private readonly Loopback _backend = new();
    private readonly TestPlayer _player;
    private readonly List<string> _events = [];

    public RemoteTests()
    {
        // Cleared before the player is created, so that the game starts with its built-in server.
        Environment.SetEnvironmentVariable("TOLVAN_HOST", null);
        Environment.SetEnvironmentVariable("TOLVAN_COMMON_HOST", null);
        _player = new TestPlayer(isOnline: true);
    }

    private static int VersionCode => Host.Preferences.GetInt(ABTestDefine.VersionKey);

    /// <summary>
    /// The player goes before the backend, so the game is no longer running when the socket closes.
    /// </summary>
    public void Dispose()
    {
        Environment.SetEnvironmentVariable("TOLVAN_ABTEST_HOST", null);
        _player.Dispose();
        _backend.Dispose();
    }

    void IABTestEventListener.SendEvent(string key, Dictionary<string, string> bundle) =>
        _events.Add($"{key} {bundle["tags_1"]} {bundle["tags_2"]}");

    [Fact]
    public void TheBackendsConfigurationCountsFromTheNextStart()
    {
        Assert.False(Host.Preferences.Has("requestLanguage"));
        Environment.SetEnvironmentVariable("TOLVAN_ABTEST_HOST", _backend.Address);
        Answer("'versionCode':20261226,'abTestTag':'z|y','data':{'LevelMap_test':'C'}");
        var log = "";
        void Hear(string message, string stack, LogKind kind) => log += message + '\n';
        Log.Subscribe(Hear);

        _player.Restart();
        // The stored version code is the sign that the answer was processed. The running game
        // still must not use group C.
        Loopback.WaitUntil(_player, static () => VersionCode == 20261226);

        Log.Unsubscribe(Hear);
        Assert.Contains("/getConfig", log);
        Assert.DoesNotContain(GameLuidManager.Luid, log);
        Assert.NotEqual("C", GameABTest.GetLevelMapTest());
        var query = HttpUtility.ParseQueryString(Assert.Single(_backend.Requests).RequestUri!.Query);
        Assert.Equal((GameABTest.GetId(), GameLuidManager.Luid), (query["abTestGroupId"], query["luid"]));
        // Without a host the second restart cannot ask again, so C can only come from the cache.
        // The default 'all' is still beside it because the answer was merged, and the tag z|y is
        // now sorted.
        Environment.SetEnvironmentVariable("TOLVAN_ABTEST_HOST", null);
        _player.Restart();
        Assert.Equal(
            ("C", "all", "y|z|"),
            (GameABTest.GetLevelMapTest(), GameABTest.GetASQDiscover_Payment(), GameABTest.GetTag()));
    }

    [Fact]
    public void TheRequestTellsWhatIsHereWithItsValuesEscaped()
    {
        ABTestManager.ForceSetPlayerId(42);
        Host.Preferences.Set(ABTestDefine.InstallTimeKey, "1000");
        Answer("'userLayer':'a&luid=b #c|ä','versionCode':7.9,'data':{}");

        // Evaluated from left to right. The first request has no version yet and sends 0; the
        // second returns the user layer, escaped, and 7.9 cut to 7; the third names another
        // country and therefore sends 0 again.
        var (first, second, abroad) = (Ask(), Ask(), Ask("DE"));

        Assert.Equal(
            "/vantor/v4.3/abtest/getConfig?abTestGroupId=42&version=2.1&versionCode=0&firstOpen=1000&language=FI"
            + "&platform=other&country=GB&productionId=game&luid=",
            first.RequestUri!.PathAndQuery);
        Assert.EndsWith("&userLayer=a%26luid%3Db%20%23c%7C%C3%A4&luid=", second.RequestUri!.Query);
        Assert.Contains("&versionCode=7&", second.RequestUri.Query);
        Assert.Contains("&versionCode=0&", abroad.RequestUri!.Query);
        Assert.Equal(
            ["game", "2.1", "1", "other"],
            ((string[])["app", "version", "apiVersion", "platform"]).SelectMany(first.Headers.GetValues));
        Assert.Matches(@"^other/\d+ com.orvo.tolvan/2.1$", first.Headers.UserAgent.ToString());
    }

    /// <summary>
    /// Four answers give three events, because the repeated layer is not reported. Each slice holds
    /// 90 characters: an empty second one is sent as |||, and what lies beyond 180 is dropped.
    /// </summary>
    [Fact]
    public void AChangedUserLayerIsReportedInTwoSlices()
    {
        var (head, tail) = (new string('h', 90), new string('t', 90));
        foreach (var layer in (string[])[head, head, head + "t", head + tail + "lost"])
        {
            Answer($"'userLayer':'{layer}','data':{{}}");
            Ask();
        }

        Assert.Equal([$"user_layer {head} |||", $"user_layer {head} t", $"user_layer {head} {tail}"], _events);
    }

    [Fact]
    public void WhatGoesWrongLeavesTheConfiguration()
    {
        // A configuration that would visibly change the game if it were accepted. Good wraps it in
        // a valid envelope, so each case that uses Good fails only by its length, its status or
        // the trouble on the line.
        const string News = "'data':{'versionCode':9,'data':{'LevelMap_test':'C'}}";
        const string Good = "{'status':{'code':0}," + News + "}";
        // Cache text, data in memory and version code 0 are compared together, since a rejected
        // answer must leave none of them changed.
        var before = (File.ReadAllText(ABTestConfigHelper.CachePath), ABTestManager.Instance.GetData(), 0);
        (string Body, HttpStatusCode Status, Trouble Trouble)[] answers =
        [
            ("<html>", HttpStatusCode.OK, Trouble.None),
            ("null", HttpStatusCode.OK, Trouble.None),
            ("{" + News + "}", HttpStatusCode.OK, Trouble.None),
            ("{'status':{'code':'3'}," + News + "}", HttpStatusCode.OK, Trouble.None),
            ("{'status':{'code':0},'data':{'versionCode':9}}", HttpStatusCode.OK, Trouble.None),
            ("{'status':{},'data':{'versionCode':9,'abTestTag':[],'data':{'a':1}}}", HttpStatusCode.OK, Trouble.None),
            (Good.PadRight(300_000), HttpStatusCode.OK, Trouble.None),
            (Good, HttpStatusCode.InternalServerError, Trouble.None),
            (Good, HttpStatusCode.OK, Trouble.Cut),
            (Good, HttpStatusCode.OK, Trouble.Stall),
        ];
        _player.ExpectError("Resolve remote config failed: System.Text.Json.JsonReaderException");
        _player.ExpectError("Resolve remote config failed: System.Text.Json.JsonException");
        foreach (var (body, status, trouble) in answers)
        {
            _backend.Impostor = _ => new(status) { Content = new StringContent(Json(body)) };
            _backend.Troubles = _ => trouble;
            // Shortens the wait for the answer that never finishes. That case stands last, so the
            // others run with the usual limit.
            if (trouble == Trouble.Stall)
                HttpClientFactory.TimeLimit = TimeSpan.FromSeconds(0.5);

            Ask();

            Assert.Equal(
                before,
                (File.ReadAllText(ABTestConfigHelper.CachePath), ABTestManager.Instance.GetData(), VersionCode));
        }
    }

    /// <summary>
    /// The status code 0.5 is deliberate: it has to pass as success just as 0 does.
    /// </summary>
    private void Answer(string members) =>
        _backend.Impostor = _ => Loopback.Text(Json($"{{'status':{{'code':0.5}},'data':{{{members}}}}}"));

    /// <summary>
    /// Each call initialises the manager anew, so the client starts from what is stored. Its task
    /// advances only while the player is stepped, which WaitUntil does. The empty Luid leaves the
    /// query ending in "luid=".
    /// </summary>
    private HttpRequestMessage Ask(string country = "GB")
    {
        var client = ABTestManager.Instance.Init(new(isNewUser: true)
        {
            IsDebug = true, DefaultConfigPath = GameABTest.ConfigDebug, RemoteHost = _backend.Address, Version = "2.1",
            Country = country, Language = "FI", ProductId = "game", Luid = "", EventListener = this,
        });
        var task = TaskManager.AddTask(client.Request());
        Loopback.WaitUntil(_player, () => task.IsEnd);
        return _backend.Requests.Last();
    }
}
