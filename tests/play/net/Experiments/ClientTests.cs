/*
 * Checks how the experiment client chooses between its cached configuration and the built-in
 * defaults, and what the game then does with the values. Tests put a file at CachePath or set
 * preferences, and then either restart the player or call Init directly, because the state is read
 * at that point. The results come back through GameABTest, through the cache file and through the
 * stored version code, which must agree with each other. The last tests cover consumers of the
 * configuration: reminder texts, maps and the debug window.
 */
using System.Text.Json;
using ABTest;
using ABTest.Helper;
using OrvoFramework.Core.Async.Task;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.ABTest;
using OrvoGame.Helper;
using OrvoGame.Home;
using static Tolvan.Play.Tests.Experiments.ResolutionTests;

namespace Tolvan.Play.Tests.Experiments;

public sealed class ClientTests : PlayTest
{
    private const string Cached = "{'abTestTag':'old','data':{'ASQPayment':'pay','ASQVersion_Min':'0.1.0'}}";

    [Fact]
    public void AnInstallationKeepsItsGroupAndReportsIt()
    {
        // Read before the game quits, so that the calls after the second launch are compared with
        // what the first start had settled.
        var (id, tag) = (GameABTest.GetId(), GameABTest.GetTag());
        Player.Quit();

        Player.Launch();
        Player.WaitUntil(static () => Host.Bridge.Calls.Any(static call => call.Arguments is ["abTestTag", ..]));

        Assert.Equal($"map_{GameABTest.GetLevelMapTest().ToLowerInvariant()}|", tag);
        // Superset lets the bridge receive other calls too; only these three must be among them.
        Assert.Superset(
            new HashSet<string> { $"abTestGroupId {id} 7", $"abTestTag {tag} 4", "abTestTagPlus ||| 4" },
            Host.Bridge.Calls.Select(static call => string.Join(' ', call.Arguments)).ToHashSet());
    }

    [Fact]
    public void TheReleaseHasItsOwnDefaults()
    {
        File.Delete(ABTestConfigHelper.CachePath);

        GameABTest.Init(isDebug: false);

        Assert.Equal(("|", "all"), (GameABTest.GetTag(), GameABTest.GetASQDiscover_Payment()));
    }

    /// <summary>
    /// The cache says pay and version code 7. An older last app version brings the defaults in:
    /// payment becomes all and the code returns to 0, yet 0.1.0 survives, so the defaults are
    /// merged over the cache and do not replace it.
    /// </summary>
    [Theory]
    [InlineData(false, "pay", 7)]
    [InlineData(true, "all", 0)]
    public void TheCacheHoldsUntilANewVersionLaysItsDefaultsOverIt(bool isUpdated, string payment, int versionCode)
    {
        File.WriteAllText(ABTestConfigHelper.CachePath, Json(Cached));
        Host.Preferences.Set(ABTestDefine.VersionKey, 7);
        if (isUpdated)
            Host.Preferences.Set(ABTestDefine.LastAppVersionKey, "0.0.1");

        Player.Restart();

        Assert.Equal((payment, "0.1.0"), (GameABTest.GetASQDiscover_Payment(), GameABTest.GetASQVersion_Min()));
        Assert.Equal(versionCode, Host.Preferences.GetInt(ABTestDefine.VersionKey));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{'abTestTag':'old','data':{'ASQPay")]
    [InlineData("[]")]
    [InlineData("{'abTestTag':null,'data':{}}")]
    [InlineData("{'abTestTag':'old','data':3}")]
    public void ADamagedCacheGivesWayToTheDefaults(string damaged)
    {
        // Taken while the cache is still intact: the recovery must write exactly this text again
        // and arrive at the same tag.
        var (whole, tag) = (File.ReadAllText(ABTestConfigHelper.CachePath), GameABTest.GetTag());
        File.WriteAllText(ABTestConfigHelper.CachePath, Json(damaged));
        Player.ExpectError("Load local config failed");
        Host.Preferences.Set(ABTestDefine.VersionKey, 7);

        GameABTest.Init(isDebug: true);

        Assert.Equal((tag, "all"), (GameABTest.GetTag(), GameABTest.GetASQDiscover_Payment()));
        Assert.Equal(whole, File.ReadAllText(ABTestConfigHelper.CachePath));
        Assert.Equal(0, Host.Preferences.GetInt(ABTestDefine.VersionKey));
    }

    [Fact]
    public void ATagThatIsCutInTheMiddleOfALetterDoesNotStopTheStart()
    {
        // The seedling takes two UTF-16 units, so the tag has 37 and the cut after 36 falls
        // between its halves. Joined again, the two parts must give the whole tag and its closing
        // bar.
        var tag = new string('a', 35) + "\U0001F331";
        File.WriteAllText(ABTestConfigHelper.CachePath, Json($"{{'abTestTag':'{tag}','data':{{}}}}"));

        Player.Restart();

        Assert.Equal(tag + "|", GameABTest.GetTag() + GameABTest.GetTagPlus());
    }

    [Fact]
    public void AWriteThatFailsLeavesTheOldCacheAndItsVersion()
    {
        var whole = File.ReadAllText(ABTestConfigHelper.CachePath);
        // A directory in the place of the draft file makes writing the draft fail. Update then
        // logs the error without throwing, and version code 9 must not be stored for a
        // configuration that was not saved.
        Directory.CreateDirectory(AtomicFile.DraftOf(ABTestConfigHelper.CachePath));
        Player.ExpectError("Save config to cache failed");

        new ABTestConfigHelper(1, new(isNewUser: true) { DefaultConfigPath = "" }).Update(Json(Cached), 9);

        Assert.Equal(whole, File.ReadAllText(ABTestConfigHelper.CachePath));
        Assert.Equal(0, Host.Preferences.GetInt(ABTestDefine.VersionKey));
    }

    [Fact]
    public void AConfigurationThatHasGrownTooLongBeginsAnew()
    {
        var client = new ABTestConfigHelper(1, new(isNewUser: true) { DefaultConfigPath = "" });
        Assert.ThrowsAny<JsonException>(() =>
        {
            // Every pass adds a new key with 20,000 characters, and merging keeps the earlier
            // ones, so the configuration grows towards 400,000 until it is refused. The cache must
            // be gone afterwards, which lets the next start begin from the defaults.
            for (var key = 0; key < 20; key++)
                client.Update(Json($"{{'abTestTag':'a','data':{{'{key}':'{new string('x', 20_000)}'}}}}"), 9);
        });
        Assert.False(File.Exists(ABTestConfigHelper.CachePath));
    }

    [Fact]
    public void WithoutDefaultsThereIsNoConfiguration()
    {
        File.Delete(ABTestConfigHelper.CachePath);
        Player.ExpectError("Resolve default config failed");

        var client = ABTestManager.Instance.Init(new(isNewUser: true) { DefaultConfigPath = "Config/none" });

        client.GetTag(out var tag, out _);
        Assert.Equal((null, "|||"), (client.GetData(), tag));
        Assert.False(File.Exists(ABTestConfigHelper.CachePath));
    }

    [Fact]
    public void RemindersTakeTheLastWholeOverrideOfTheirTexts()
    {
        // Brings the chest's reminder within the two hours for which the player is away.
        HomeManager.GetDailyInfo().ChestInfo.CountSeconds = 60;
        // Only entries for group_2_1 with two ids count, and the last of them wins: [624,0] beats
        // [422,423], while the single 427, the null and the entry of group_1_1 are passed over.
        Stage.Parameters("""
            'Notif_text':[{'group':'group_2_1','id':[422,423]}, {'group':'group_2_1','id':[624,0]},
                {'group':'group_2_1','id':[427]}, null, {'group':'group_1_1','id':[427,427]}]
            """);

        Assert.Equal([Lang.Get(624)], Player.NoticesWhileAway(hours: 2));
        Assert.Equal(Lang.Get(7905), Player.Device.Notices[0].Text);
    }

    [Fact]
    public void AGroupWithoutAMapOfItsOwnGetsEverybodys() => Assert.Equal(
        AssetManager.CreateDataSync(WorldHelper.GetNormalMapUri(101))!, DataABTestManager.LoadMap("none", "a", 101));

    [Fact]
    public void TheDebugWindowTabulatesAndEntersAnIdThatTheNextStartGoesBy()
    {
        var task = TaskManager.AddTask(ABTestManager.ShowDebugTool(GameABTest.ConfigDebug, "GB"));

        Click("Values of the ids 0 to 99");
        var lines = Host.Gui.Texts.Single(static text => text.StartsWith('[')).Split('\n');
        Assert.Contains($"[ASQPayment]-(\"all\"):{string.Join(' ', Enumerable.Range(0, 100))}", lines);
        // Takes the second id listed for group B: the part after the colon holds the ids,
        // separated by spaces.
        var chosen = lines.Single(static line => line.StartsWith("[LevelMap_test]-(\"B\"):", StringComparison.Ordinal))
            .Split(':')[1].Split(' ')[1];
        Click("Zero");
        // Counts up from zero until the window shows the chosen id as a text of its own.
        while (!Host.Gui.Texts.Contains(chosen))
            Click("+1");
        // The tool's task has to last until Enter is tapped, since it stands for the open window.
        Assert.False(task.IsEnd);
        Click("Enter");

        Assert.True(task.IsEnd);
        Assert.Null(Host.Gui.Find("Enter"));
        Player.Restart();
        Assert.Equal((chosen, "B"), (GameABTest.GetId(), GameABTest.GetLevelMapTest()));
    }

    private void Click(string text)
    {
        // A step before the search lets the window draw its current texts. If the text is missing,
        // Value throws and the test fails here. The two steps afterwards let the tap take effect.
        Player.Step();
        Player.Tap(Host.Gui.Find(text)!.Value);
        Player.Step(2);
    }
}
