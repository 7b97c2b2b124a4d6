/*
 * Checks how HttpManager and SimpleHttpClient turn what a host sends into records or error codes,
 * and what the game then does about logins, upgrades and notices. Most tests let a Loopback answer
 * "/probe" through Impostor, while null leaves other requests, such as the login, to its usual
 * answer. LogIn gives a player whose login is done, and Probe sends one request and joins what its
 * callbacks heard. The host has to exist before the player, since a player logs in as it starts.
 * The last tests look at signatures and at what reaches the log.
 */
using System.Text.Json.Serialization;
using GameSDK;
using Http.Data;
using OrvoFramework.Helper;
using OrvoFramework.Core.Net.Http;
using OrvoGame;
using OrvoGame.Guide;
using OrvoGame.Home;
using OrvoGame.Http;
using OrvoGame.Player;
using Tolvan.Server;

namespace Tolvan.Play.Tests;

/// <summary>The client over a real socket.</summary>
public sealed class RequestTests
{
    /// <summary>
    /// The outer brace is left open, so a test can add "data" before closing it.
    /// </summary>
    private const string Ok = """{"status":{"code":0}""";

    /// <summary>
    /// The outcomes are those of Probe: "7" is the id that was read, -2 an answer that can't be
    /// read as expected, and 77 the host's own code. With -3 the status is good but the record is
    /// missing; the failure is heard first, then the other callback without a record.
    /// </summary>
    [Theory]
    [InlineData(Ok + ""","data":{"user_id":"7"}}""", "7")]
    [InlineData(Ok + "}", "-3 none")]
    [InlineData(Ok + ""","data":[]}""", "-2")]
    [InlineData(Ok + ""","data":{"user_id":{}}}""", "-2")]
    [InlineData("""{"data":{}}""", "-2")]
    [InlineData("""{"status":null}""", "-2")]
    [InlineData("null", "-2")]
    [InlineData("", "-2")]
    [InlineData("<html>secret</html>", "-2")]
    [InlineData("""{"status":{"code":77,"message":"no"}}""", "77")]
    public void EveryAnswerEndsInAnOutcome(string body, string outcome)
    {
        using var host = new Loopback
        {
            Impostor = request => Loopback.Is(request, "/probe") ? Loopback.Text(body) : null,
        };
        using var player = LogIn();
        Assert.Equal(outcome, Probe<UserData>(host, player));
        // A bad answer to one request must not cost the login.
        Assert.True(PlayerManager.LoginSys.IsLogin());
    }

    /// <summary>
    /// The same answer without data gives UserData a -3; EmptyResponseData expects none, so no
    /// failure is heard.
    /// </summary>
    [Fact]
    public void WhoReadsNoRecordMissesNone()
    {
        using var host = new Loopback
        {
            Impostor = static request => Loopback.Is(request, "/probe") ? Loopback.Text(Ok + "}") : null,
        };
        using var player = LogIn();
        Assert.Equal("none", Probe<EmptyResponseData>(host, player));
    }

    /// <summary>
    /// A caller who asks for ResponseData judges the status alone: the 401 arrives as an answer and
    /// the login stays, unlike in ALostLoginTakesItsCookieAlong.
    /// </summary>
    [Fact]
    public void WhoAsksForTheEnvelopeGetsItWhateverItsStatus()
    {
        using var host = new Loopback
        {
            Impostor = static request =>
                Loopback.Is(request, "/probe") ? Loopback.Text("""{"status":{"code":401}}""") : null,
        };
        using var player = LogIn();
        ResponseData? envelope = null;
        HttpManager.GetAsync<ResponseData>(host.Address + "/probe", answer => envelope = answer);
        Loopback.WaitUntil(player, () => envelope is not null);
        Assert.Equal((401, true), (envelope!.Status.Code, PlayerManager.LoginSys.IsLogin()));
    }

    /// <summary>
    /// A section names a member of "data" to read the record from. A missing one counts as a
    /// missing record, hence -3.
    /// </summary>
    [Theory]
    [InlineData("user", "7")]
    [InlineData("guest", "-3 none")]
    public void ARecordMayLieInASectionOfTheAnswer(string section, string outcome)
    {
        using var host = new Loopback
        {
            Impostor = static request =>
                Loopback.Is(request, "/probe") ? Loopback.Text(Ok + ""","data":{"user":{"user_id":"7"}}}""") : null,
        };
        using var player = LogIn();
        Assert.Equal(outcome, Probe<UserData>(host, player, section));
    }

    [Fact]
    public void EveryMethodCanBeSentAndAwaited()
    {
        using var host = new Loopback();
        host.Impostor = static request => Loopback.Is(request, "/probe")
            ? Loopback.Text($"{request.Method} {request.Content?.ReadAsStringAsync().Result}")
            : null;
        using var player = new TestPlayer();
        // Used directly, without HttpManager and without a signer, so the text comes back as it
        // was sent.
        var client = new SimpleHttpClient(host.Address, static () => new SocketsHttpHandler(), null);
        var (address, record) = (host.Address + "/probe", new Question("a"));

        // Each request is finished before the next is sent. The last goes to a port where nobody
        // is expected to listen, which gives -1.
        IResponseData[] answers =
        [
            Await(client.GetAsync(address)), Await(client.PostAsync(address, record)),
            Await(client.PutAsync(address, record)), Await(client.DeleteAsync(address)),
            Await(client.DeleteAsync("http://localhost:1/")),
        ];

        Assert.Equal(
            ["GET ", """POST {"type":"a"}""", """PUT {"type":"a"}""", "DELETE ", "-1"],
            answers.Select(static answer =>
                answer is ErrorResponseData error ? $"{error.Code}" : ((StringResponseData)answer).Content));

        // Runs the player while waiting, and reads Result only once the task is done, so it
        // doesn't block.
        IResponseData Await(Task<IResponseData> task)
        {
            Loopback.WaitUntil(player, () => task.IsCompleted);
            return task.Result;
        }
    }

    /// <summary>
    /// Without a complete answer the code is -1; an answer that arrives but makes no sense gives
    /// -2.
    /// </summary>
    [Theory]
    [InlineData(Trouble.Cut, "-1")]
    [InlineData(Trouble.Stall, "-1")]
    [InlineData(Trouble.Nonsense, "-2")]
    public void TheGameStartsWhateverTheHostDoes(Trouble trouble, string outcome)
    {
        using var host = new Loopback { Troubles = _ => trouble };
        // Set before the player sends its first request. The stalled host is given up after half a
        // second; the other cases get ten, so that a slow machine isn't taken for a timeout.
        HttpClientFactory.TimeLimit = TimeSpan.FromSeconds(trouble == Trouble.Stall ? 0.5 : 10);
        using var player = new TestPlayer();
        Assert.Equal(outcome, Probe<UserData>(host, player));
        Assert.False(PlayerManager.LoginSys.IsLogin());
    }

    [Theory]
    [InlineData(401)]
    [InlineData(3000)]
    public void ALostLoginTakesItsCookieAlong(int code)
    {
        // With three dollar signs only triple braces insert a value: 401 gives
        // {"status":{"code":401}}.
        var refusal = $$$"""{"status":{"code":{{{code}}}}}""";
        using var host = new Loopback
        {
            Impostor = request => Loopback.Is(request, "/probe") ? Loopback.Text(refusal) : null,
        };
        using var player = LogIn();
        Probe<UserData>(host, player);
        Assert.False(PlayerManager.LoginSys.IsLogin());
        // The second probe shows what is still sent once the first has ended the login.
        Probe<UserData>(host, player);
        var probes = host.Requests.Where(static request => Loopback.Is(request, "/probe")).ToList();
        // The cookie goes with the login, but the luid header stays, as it names the device.
        Assert.Equal([true, false], probes.Select(static request => request.Headers.Contains("Cookie")));
        Assert.All(probes, static request => Assert.Equal([GameLuidManager.Luid], request.Headers.GetValues("luid")));
    }

    [Fact]
    public void AReleaseSignsTheTextAndSendsItEscaped()
    {
        using var host = new Loopback(isDevelopment: false);
        using var player = LogIn(isDevelopment: false);
        var isOver = false;
        // The text contains the characters that divide a query, so signing it raw and signing it
        // escaped give different results. The failure callback merely marks the end.
        HttpManager.GetAsync<Question, UserData>(host.Address + "/probe", new("a&b=c#d"), onFailed: _ => isOver = true);
        // Read before the player runs on, because it has to equal the time that the request was
        // signed with.
        var time = TimeHelper.CurrentTimeStamp();
        Loopback.WaitUntil(player, () => isOver);
        // The signed text is the quoted name, the raw value, the time and the key, in this order
        // and with nothing between value, time and key.
        var sign = MD5Helpter.GetMD5Hash($"\"type\"=a&b=c#d{time}{Configure.Http.SIGN_KEY}");
        Assert.Equal(
            $"?timeStamp={time}&sign={sign}&%22type%22=a%26b%3Dc%23d",
            host.Requests.Single(static request => Loopback.Is(request, "/probe")).RequestUri!.Query);
    }

    /// <summary>
    /// A plain HttpClient asks here, so the answer shows the server's own check without the game's
    /// client in between.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("?timeStamp=1&sign=0123456789abcdef0123456789abcdef")]
    public async Task TheServerRefusesAMissingOrWrongSignature(string query)
    {
        using var host = new Loopback(isDevelopment: false);
        using var client = new HttpClient();
        var answer = await client.PostAsync(Configure.Http.LUID_SIGN_IN + query, new StringContent("""{"luid":"a"}"""));
        Assert.Contains("\"code\":403", await answer.Content.ReadAsStringAsync());
        // A refusal must not hand out a login by its cookie.
        Assert.False(answer.Headers.Contains("Set-Cookie"));
    }

    /// <summary>
    /// A save of 90.0.0 is refused unless versionRange allows it. Holding the save's version is not
    /// enough, as 89.0.0 to 91.0.0 shows, and 1.0.0 to 89.0.0 fails because it ends below the save.
    /// The range from 1.0.0 to 91.0.0 passes.
    /// </summary>
    [Theory]
    [InlineData("1.0.0", "", true)]
    [InlineData("90.0.0", "", false)]
    [InlineData("90.0.0", "\"1.0.0\",\"91.0.0\"", true)]
    [InlineData("90.0.0", "\"89.0.0\",\"91.0.0\"", false)]
    [InlineData("90.0.0", "\"1.0.0\",\"89.0.0\"", false)]
    public void ASaveOfANewerGameAsksForAnUpgrade(string version, string range, bool isWelcome)
    {
        // Continues the open brace of Ok. The space before the last brace matters: three in a row
        // would be read as the end of an inserted value.
        var answer = Ok + $$$"""
            ,"data":{"user":{"user_id":"7"},
            "userData":{"gameDataVersion":"{{{version}}}","versionRange":[{{{range}}}]}} }
            """;
        // Other requests get a bare success, so only the login's answer decides.
        using var host = new Loopback
        {
            Impostor = request => Loopback.Text(Loopback.Is(request, "/luid_sign_in") ? answer : Ok + "}"),
        };
        using var player = new TestPlayer();
        // Either outcome ends the wait, so a wrong one fails at the check below instead of running
        // out of time.
        Loopback.WaitUntil(player, static () => PlayerManager.LoginSys.IsLogin() || Widgets.IsShown("NeedUpgradeUI"));
        Assert.Equal(isWelcome, PlayerManager.LoginSys.IsLogin());
    }

    [Theory]
    [InlineData("true", false)]
    [InlineData("false", true)]
    public void ANoticeComesAgainOnlyIfItCantBeClosed(string canClose, bool comesAgain)
    {
        using var host = HostWithNotice(canClose);
        using var player = new TestPlayer();
        Loopback.WaitUntil(player, static () => Widgets.IsShown("NotifyUI"));
        var isAnswered = false;
        void Hear(string message, string stack, LogKind kind) => isAnswered |= message.Contains("Http Notify");
        // Subscribed before the restart, so the line that reports the answer can't be missed.
        Log.Subscribe(Hear);
        player.Restart();
        // That no notice comes can be judged only after the answer is in; the wait below then
        // gives the dialog time to open.
        Loopback.WaitUntil(player, () => isAnswered);
        Log.Unsubscribe(Hear);
        player.Wait(1);
        Assert.Equal(comesAgain, Widgets.IsShown("NotifyUI"));
    }

    /// <summary>
    /// Escape is refused only if the answer says that the notice can't be closed and there is a
    /// store address. Whether the store button shows makes no difference, the same "false" with an
    /// empty store lets Escape through, and an answer that doesn't say counts as closable.
    /// </summary>
    [Theory]
    [InlineData("true", "true", false)]
    [InlineData("false", "true", true)]
    [InlineData("false", "false", true)]
    [InlineData("false", "true", false, "")]
    [InlineData(null, "false", false)]
    public void EscapeClosesANoticeUnlessItIsLockedAndAsksNothingBehindIt(
        string? canClose, string hasStore, bool stays, string store = Addresses.Store)
    {
        using var host = HostWithNotice(canClose, hasStore);
        using var addresses = new Addresses(store);
        using var player = new TestPlayer();
        Loopback.WaitUntil(player, static () => Widgets.IsShown("NotifyUI"));
        player.Wait(1);

        player.Type(Key.Escape);
        player.Wait(1);

        // The second value shows that Escape didn't reach the game behind the notice and ask about
        // quitting.
        Assert.Equal((stays, false), (Widgets.IsShown("NotifyUI"), Widgets.IsShown("QuitUI")));
    }

    [Theory]
    [InlineData("true")]
    [InlineData("false")]
    public void ANoticeComesToABeginnerBetweenTwoLessons(string canClose)
    {
        using var host = HostWithNotice(canClose);
        using var player = new TestPlayer(isBeginner: true);
        // The notice has arrived but is held back while the lessons go on.
        Loopback.WaitUntil(player, static () => HomeManager.NewsSys.Notice.Waiting is not null);

        new Pupil(player).PlayUntil(static () => Widgets.IsShown("NotifyUI"), minutes: 1);

        // The notice must not cover a lesson that is still running.
        Assert.False(GuideManager.IsRunning<GuideStep>());
    }

    [Fact]
    public void TheLogHoldsNeitherIdsNorAnswers()
    {
        var log = "";
        void Hear(string message, string stack, LogKind kind) => log += message + '\n';
        using var host = new Loopback
        {
            Impostor = static request => Loopback.Is(request, "/probe") ? Loopback.Text("secret") : null,
        };
        // Subscribed before the login, so that its lines are checked as well.
        Log.Subscribe(Hear);
        using var player = LogIn();
        // The text of the error joins the log, so it may not quote the answer either; " over"
        // marks the end.
        HttpManager.GetAsync<UserData>(host.Address + "/probe", onFailed: error => log += $"{error} over");
        Loopback.WaitUntil(player, () => log.Contains(" over"));
        Log.Unsubscribe(Hear);
        // Proves that requests were logged at all; without it the two checks below would also pass
        // on an empty log.
        Assert.Contains("/tolvan/v1/luid_sign_in 200", log);
        Assert.DoesNotContain("secret", log);
        Assert.DoesNotContain(GameLuidManager.Luid, log);
    }

    /// <summary>
    /// The signer throws before anything can be sent. The task must still complete, and the error
    /// announced to the player must be logged.
    /// </summary>
    [Fact]
    public void ARequestThatCannotBeSignedLeavesATrace()
    {
        using var player = new TestPlayer();
        player.ExpectError("no key");
        var client = new SimpleHttpClient(
            "https://tolvan.invalid", static () => new SocketsHttpHandler(),
            static (_, _) => throw new InvalidOperationException("no key"));

        var answer = client.PostAsync("https://tolvan.invalid/probe", new Question("a"));

        Loopback.WaitUntil(player, () => answer.IsCompleted);
    }

    [Fact]
    public async Task ABuiltInServerThatFailsLeavesATrace()
    {
        // No TestPlayer is made here, so the host that the log belongs to is started by hand.
        Host.Start(new HostSetup());
        // This creates a file, and the server gets its path as its folder, so storing the new user
        // fails.
        var folder = Path.GetTempFileName();
        var server = new BuiltInServer(new ServerSetup(new HandClock(), folder, "", IsDevelopment: true));
        var errors = new List<Exception?>();
        void Hear(string message, Exception? exception) => errors.Add(exception);
        Log.Failed += Hear;

        // The call has to return normally: the exception goes to the log and not to the caller.
        await server.AnswerAsync(new HttpRequestMessage(HttpMethod.Post, server.Address + "/tolvan/v1/luid_sign_in")
        {
            Content = new StringContent("""{"luid":"a"}"""),
        });

        Log.Failed -= Hear;
        File.Delete(folder);
        // Kinds derived from IOException count too, since the exact one depends on how the folder
        // is first used.
        Assert.IsType<IOException>(Assert.Single(errors), exactMatch: false);
    }

    /// <summary>
    /// The caller disposes the player. Without a host that answers the login, the wait can't
    /// succeed.
    /// </summary>
    private static TestPlayer LogIn(bool isDevelopment = true)
    {
        var player = new TestPlayer(isDevelopment: isDevelopment);
        Loopback.WaitUntil(player, static () => PlayerManager.LoginSys.IsLogin());
        return player;
    }

    private static string Probe<T>(Loopback host, TestPlayer player, string? section = null)
        where T : class, IResponseData
    {
        // A list, so that a request which calls both callbacks shows as "-3 none" and their order
        // stays visible.
        List<string> heard = [];
        HttpManager.GetAsync<T>(
            host.Address + "/probe", record => heard.Add((record as UserData)?.UserID ?? "none"),
            error => heard.Add($"{error.Code}"), section);
        // No callback may run inside the call itself; they come only while the player runs.
        Assert.Empty(heard);
        Loopback.WaitUntil(player, () => heard.Count > 0);
        return string.Join(' ', heard);
    }

    private sealed record Question([property: JsonPropertyName("type")] string Type) : IRequestData;

    /// <param name="canClose">Null where the answer doesn't say.</param>
    private static Loopback HostWithNotice(string? canClose, string hasStore = "false")
    {
        // For null the whole member is left out, with its comma, which differs from sending false.
        var closing = canClose is null ? "" : $"\"close_button_visible\":{canClose},";
        // The spaces between the closing braces keep them from being read as the end of an
        // inserted value. The last one closes the envelope that Ok left open.
        var notice = Ok + $$"""
            ,"data":{"id":"n","content":"Hello","last_version":"2.0.0",
            {{closing}}"jump_button_visible":{{hasStore}} } }
            """;
        return new Loopback
        {
            Impostor = request => Loopback.Is(request, "/update_notification") ? Loopback.Text(notice) : null,
        };
    }
}
