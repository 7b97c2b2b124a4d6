/*
 * Checks what analytics calls leave in analytics.log, where each line names the service and what
 * it was sent. The constructor starts the manager after the base class has set up the player, a
 * test sends events, and Sent reads the log back for comparison. Dispose shuts the manager down
 * again.
 */
using System.Globalization;
using GameSDK;
using OrvoGame.Tests.Player;

namespace OrvoGame.Tests.Analytics;

public sealed class AnalyticsTests : PlayerTest, IDisposable
{
    public AnalyticsTests()
    {
        Directory.CreateDirectory(Host.Setup.Folders.Persistent);
        AnalyticsManager.Startup(isDebug: true);
    }

    /// <summary>
    /// DeathGain reads its list as pairs of ID and count: 5 gets 1 + 3 = 4, 6 gets 2, and the last
    /// 9 has no partner and is left out. A minus or hyphen arrives as an underscore, so -1 after a
    /// separator gives __1.
    /// </summary>
    public static TheoryData<Action, string> Events => new()
    {
        { static () => Analyzer.AD.Reward.Fail(), "ad_video_reward fail=null" },
        { static () => Analyzer.ActJar.Show(null), "act_jar show=null" },
        { static () => Analyzer.ScrLevel.Show(3, 0, 1, -1), "scr_level Show=3_0_1__1" },
        { static () => Analyzer.DlgFog.ClickPurchase(9, 4.5f), "dlg_fog click_charge=9_4.50" },
        { static () => Analyzer.CoreEntity.MergeGain([1001, 1002, 1001]), "core_item merge_gain=1001_2,1002_1," },
        { static () => Analyzer.CoreEntity.DeathGain(1, 8, true, [5, 1, 6, 2, 5, 3, 9]),
            "core_item death_gain=5_4,6_2,_8_1_True" },
        { static () => AnalyticsManager.LogEvent("x", "a-b", "", 5), "x_a_b null=5" },
        { static () => Analyzer.DlgReadMail.Show("m7", [1001, 1002], [5, 1]), "dlg_read_mail show=m7_1001_5,1002_1" },
    };

    /// <summary>What the library got, without the time.</summary>
    private static string[] Sent =>
        Path.Combine(Host.Setup.Folders.Persistent, "analytics.log") is var path && File.Exists(path)
            ? [.. File.ReadLines(path).Select(static line => line[20..])]
            : [];

    public void Dispose() => AnalyticsManager.Shutdown();

    /// <summary>
    /// Actions can't be serialized for test discovery, so the rows are enumerated when the test
    /// runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Events), DisableDiscoveryEnumeration = true)]
    public void AValueArrivesInTheSameFormInEveryCountry(Action send, string line)
    {
        var culture = CultureInfo.CurrentCulture;
        // Swedish has a decimal comma and its own minus sign, so a number formatted by the current
        // culture would not match the expected line.
        CultureInfo.CurrentCulture = new CultureInfo("sv-SE");
        send();
        CultureInfo.CurrentCulture = culture;
        Assert.Equal([$"Firebase {line}"], Sent);
    }

    [Fact]
    public void AValueThatIsTooLongIsReportedAndItsEventGoesWithoutIt()
    {
        // 100 characters still pass; 101 cost the event its value, and an error event goes out
        // ahead of the bare event.
        Analyzer.DlgShop.Status(new string('x', 100));
        Analyzer.DlgShop.Status(new string('x', 101));
        Assert.Equal(
            [
                $"Firebase dlg_shop status={new string('x', 100)}",
                "Firebase event_error error_type=event error_name=dlg_shop "
                + "error_reason=event_value_length params_name=status",
                "Firebase dlg_shop",
            ],
            Sent.Where(static line => line.StartsWith("Firebase")));
    }

    [Fact]
    public void APropertyIsSentWhenItChangesAndFits()
    {
        // The second "6" is dropped as unchanged, the later one counts again after "Map", and the
        // 37 characters are refused and reported by their first 36.
        foreach (var value in new[] { "6", "6", "Map", "6", new string('x', 37) })
            GameSDKManager.SetUserProperty("scene", value);
        Assert.Equal(
            ["user scene=6", "user scene=Map", "user scene=6"], Sent.Where(static line => line.StartsWith("user")));
        Assert.EndsWith($"up_value_length params_name={new string('x', 36)}", Sent[^1]);
    }

    [Fact]
    public void BeforeTheStartAnEventIsDropped()
    {
        AnalyticsManager.Shutdown();
        Analyzer.ScrCamp.ShowFrom("launch");
        GameSDKManager.SetUserProperty("scene", "6");
        Assert.Empty(Sent);
    }

    [Fact]
    public void AFloodOfErrorsReachesTheCrashReportsOnlyInPart()
    {
        Log.Warning("no error");
        Guard.Run(static () => throw new InvalidOperationException("caught"));
        // With the caught exception these make 101 errors, of which 65 arrive, the earliest first;
        // the warning makes no report.
        for (var i = 0; i < 100; i++)
            Log.Error($"fault {i}");
        var reports = Sent.Where(static line => line.StartsWith("exception")).ToList();
        Assert.Equal(65, reports.Count);
        Assert.Contains("caught", reports[0]);
        Assert.Contains("fault 0", reports[1]);
    }

    [Fact]
    public void APurchaseIsToldToEachServiceInItsOwnWords()
    {
        Analyzer.ActCharge.SuccessCharge(14, 3.99m);
        Assert.Equal(
            [
                "Firebase act_charge success_charge=14_3.99",
                "AppsFlyer af_purchase af_revenue=3.99 af_content_id=14 af_currency=null",
                "Facebook fb_mobile_purchase fb_content_id=14 fb_currency=null sum=3.99",
            ],
            Sent);
    }
}
