/*
 * Plays a fixed tour through the windows while the server's answers are altered on their way to
 * the game. The constructor puts a Meddler between game and server, which hands answers to Spoil;
 * that does nothing until Tour has set _random. Tour leads through activity, pass, mail and
 * archive windows, and Try taps the buttons of each stop and closes what opened. The tour is also
 * run with sound answers, to prove that its button paths still lead somewhere.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using OrvoGame.DataHandler;
using OrvoGame.Player;
using OrvoGame.UI;

namespace Tolvan.Play.Tests;

/// <summary>Well-formed answers with senseless members: nothing may log an error, and nothing may stay busy.</summary>
public sealed class AbsurdAnswerTests : IDisposable
{
    private const int Day = 86400;
    private static readonly long[] Numbers = [0, -1, 7777777, int.MaxValue, int.MinValue, long.MaxValue, long.MinValue];
    private static readonly string[] Texts =
        ["", "-1", "7777777", "{0} {", "<color=#f><size=9999>\0\n", new('W', 5000)];

    private readonly TestPlayer _player;
    /// <summary>
    /// Remembers for each button path whether it was visible at any visit.
    /// </summary>
    private readonly Dictionary<string, bool> _isReached = [];
    private Random? _random;
    private int _oneIn;

    public AbsurdAnswerTests() =>
        _player = new TestPlayer(
            isOnline: true, network: server => new Meddler(server, Spoil)) { FrameSeconds = 0.05f };

    public void Dispose() => _player.Dispose();

    /// <summary>
    /// The seed also sets how often values are hit: seeds 1, 4, 10 and 19 give one in 7, 3, 11 and
    /// 15.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(10)]
    [InlineData(19)]
    public void TheGamePlaysOn(int seed) => Tour(new Random(seed), oneIn: 3 + seed % 4 * 4);

    /// <summary>
    /// Try skips missing buttons, so an outdated path would go unnoticed in the spoiled tours. Here
    /// it fails.
    /// </summary>
    [Fact]
    public void WithSoundAnswersTheTourReachesEveryWindow()
    {
        Tour(null, 0);

        Assert.DoesNotContain(_isReached, static button => !button.Value);
    }

    private void Tour(Random? random, int oneIn)
    {
        // Login, activity and the first upload run with sound answers, because _random is set only
        // after them; the tour needs a signed-in player with an archive.
        UIQueueHelper.Enqueue<LoginUI>();
        _player.Tap("LoginUI/Dialog/Platform/Google");
        _player.Wait(1);
        Stage.Activity(_player);
        Stage.World.AddPoint(2480, null);
        PlayerManager.SyncSys.UploadArchive("test");
        _player.Wait(2);
        (_random, _oneIn) = (random, oneIn);

        for (var i = 0; i < 3; i++)
            Try("ActivityMainUI/Content/Rank/Rank", "ActivityLeaderBoardUI/Dialog/Title/TopRank");
        foreach (var link in (string[])["welcome", "lucky-nest", "thank-you"])
        {
            _player.Link = new LaunchLink($"tolvan://open/link?link_id={link}");
            // The first link restarts without a pause, the others after two and a half days, so
            // that daily and timed contents come up anew.
            _player.Restart(link == "welcome" ? 0 : 2.5 * Day);
            // Without buttons, Try only closes the windows that the start has opened.
            Try();
            Try("NavigationUI/Activity", "ActivityRankRewardViewUI/Dialog/OkButton");
            Try("ActivityMainUI/Back");
            Try(
                "NavigationUI/TopRightPanel/Pass/Pass", "PassUI/TabButtons/TabButton1",
                "PassUI/Content/Label/BuyPassButton", "PassBuyUI/Dialog/CloseButton", "PassUI/CloseButton");
            Try("NavigationUI/Folder/Content/Mail", "MailUI/Dialog/MailItemContent/Viewport/Content/MailItem_0");
            MailDataHandler.ClaimAllMailRewards();
            foreach (var column in (string[])["Local", "Server"])
            {
                // Opened anew for each column, since Try closes every window at its end.
                UIQueueHelper.Enqueue<SyncMainUI>();
                Try($"SyncMainUI/Dialog/Content/Data/{column}/ConfirmButton", "MessageBoxUI/Dialog/Button/Button1");
            }
            _player.LookAway();
        }
    }

    /// <summary>Taps those that are there, and then backs out of every window.</summary>
    private void Try(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            _player.Wait(0.6f);
            // Noted before the tap, which may close the window. Once true, it stays true for later
            // visits. A button that is not there is passed over, as a spoiled answer may well have
            // removed it.
            _isReached[button] = _isReached.GetValueOrDefault(button) || Widgets.IsShown(button);
            if (Widgets.Find(button) is { } found)
                _player.Tap(Hands.PlaceOf(found));
        }
        _player.Wait(2);
        // Each Escape should close a window or outlast a loading screen. If one is still there
        // after 20 attempts, the game counts as stuck, and the message names the window.
        for (var i = 0; Widgets.Shown().FirstOrDefault(IsInTheWay) is { } window; i++)
        {
            Assert.True(i < 20, $"{window.Parent?.Name}/{window.Name} stays");
            _player.Type(Key.Escape);
            _player.Wait(0.6f);
        }

        static bool IsInTheWay(SceneObject item) => item.Name is "Dialog" or "LoadingUI" or "LoaderUI";
    }

    /// <summary>
    /// Touches only JSON answers, and in them only "data": the envelope around it stays sound, so
    /// the game accepts the answer and has to cope with its contents.
    /// </summary>
    private async Task Spoil(string path, HttpResponseMessage answer)
    {
        if (_random is null || answer.Content.Headers.ContentType?.MediaType != "application/json")
            return;
        var envelope = JsonNode.Parse(await answer.Content.ReadAsStringAsync())!;
        envelope["data"] = Spoil(envelope["data"]);

        // The analytics complain of an id that is too long for them, as they should.
        if (path.EndsWith("sign_in", StringComparison.Ordinal) && $"{envelope["data"]?["user"]}".Length > 100)
            envelope["data"]!["user"] = null;
        answer.Content = new StringContent(envelope.ToJsonString());
    }

    /// <summary>
    /// Walks the tree and draws for each node. With _oneIn at 3, a third are hit, and a sixth of
    /// those become null. A hit object or array that escapes this is still walked through, while a
    /// hit value gets another of its own kind; booleans, the only kind left, are inverted. Values
    /// that are not hit must be cloned, because a JsonNode can have only one parent.
    /// </summary>
    private JsonNode? Spoil(JsonNode? node) => (node, _random!.Next(_oneIn) == 0) switch
    {
        (null, _) => null,
        (_, true) when _random.Next(6) == 0 => null,
        (JsonObject members, _) =>
            new JsonObject(members.Select(member => KeyValuePair.Create(member.Key, Spoil(member.Value)))),
        (JsonArray items, _) => new JsonArray([.. items.Select(Spoil)]),
        (_, false) => node.DeepClone(),
        _ => node.GetValueKind() switch
        {
            JsonValueKind.Number => Numbers[_random.Next(Numbers.Length)],
            JsonValueKind.String => Texts[_random.Next(Texts.Length)],
            _ => !node.GetValue<bool>(),
        },
    };
}
