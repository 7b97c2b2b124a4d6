/*
 * Opens the game through links and checks what each one pays, claims and says. Open restarts the
 * game with a link and waits for a toast or the reward dialog. Behind a link, a GET asks for its
 * status and a POST claims it; Answer replaces the reply to the GET. Gifts and Claims then show
 * whether the payment and the claim agree.
 */
using Http.Data;
using OrvoGame;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests;

public sealed class LinkTests : IDisposable
{
    /// <summary>
    /// Ends in a comma, so another member must follow it inside the braces that Answer adds.
    /// </summary>
    private const string Online = """ "status":"ONLINE","allowance_remain":2,""";
    private const string Egg = """{"obj_id":"7001300","obj_count":1}""";

    private readonly Loopback _host = new();
    private readonly TestPlayer _player = new();

    /// <summary>
    /// One number for each loot orb, the length of its item list: [3, 2, 1] is three orbs with
    /// three, two and one entries.
    /// </summary>
    private static int[] Gifts =>
        [.. HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList.Select(static orb => orb.ItemList.Count)];

    private int Claims => _host.Requests.Count(static request => IsLink(request) && request.Method == HttpMethod.Post);

    /// <summary>
    /// The host outlives the player and is disposed even if disposing the player throws.
    /// </summary>
    public void Dispose()
    {
        using (_host)
            _player.Dispose();
    }

    [Fact]
    public void ALinkPaysOnce()
    {
        Open("welcome");
        Assert.Equal([3, 2, 1], Gifts);
        _player.Tap("RewardConfirmUI/Dialog/Button");
        // The second opening follows a restart, so both the gifts and the refusal have to survive
        // it.
        Assert.Equal(Lang.Get(581), Open("welcome"));
        Assert.Equal([3, 2, 1], Gifts);
    }

    [Fact]
    public void ALinkFromALaterStartPaysInTheRunningGame()
    {
        // The rehearsal leaves one gift and claims nothing. "welcome" adds three, hence four gifts
        // and one claim below.
        Open("rehearsal");
        _player.Wait(2);
        _player.Link.Receive("tolvan://open/link?link_id=welcome");
        Loopback.WaitUntil(_player, static () => Gifts.Length == 4);
        Assert.Equal(1, Claims);
    }

    [Fact]
    public void AnOfferPaysItsGemsAndThings()
    {
        var gems = PlayerManager.GetCurrency(CurrencyType.Gem);
        Open("thank-you");
        var offer = OrvoGame.Config.ConfigManager.ChargeReward[8]!;
        Assert.Equal(gems + offer.RewardGem, PlayerManager.GetCurrency(CurrencyType.Gem));
        // One orb for each reward of the offer, and a last one with a single entry.
        Assert.Equal([.. offer.RewardList.Select(static item => item.Count), 1], Gifts);
    }

    [Theory]
    [InlineData("lucky-nest", 1)]
    [InlineData("rehearsal", 0)]
    public void TheOtherLinksPayAndARehearsalClaimsNothing(string link, int claims)
    {
        Open(link);
        Assert.Single(Gifts);
        Assert.Equal(claims, Claims);
    }

    [Fact]
    public void ADrawTakesNoMoreThanIsLeft()
    {
        // The only outcome of the draw is 5, but allowance_remain is 2, so two are paid.
        Answer(Online
            + """ "bonus_type":"SINGLE_OBJ","obj_list":[{"obj_id":"7001400","probability_list":[{"obj_count":5,"probability":0}]}]""");
        Open("lucky-nest");
        Assert.Equal([2], Gifts);
    }

    [Fact]
    public void TheChancesAreThresholds()
    {
        // Each number is an upper bound, not a weight: a draw up to 0.5 gives 1, from there to 0.8
        // gives 2, and the rest gives 5. Of 10,000 draws about 5,000 and 3,000 are expected for 1
        // and 2. The list is out of order on purpose of the check: taken as it stands, the bound
        // of 1 would swallow every draw.
        var reward = new LinkRewardData { Probabilities = [new(5, 1), new(1, 0.5f), new(2, 0.8f)] };
        var draws = Enumerable.Range(0, 10_000).CountBy(_ => reward.GetCountByProb()).ToDictionary();
        Assert.InRange(draws[1], 4800, 5400);
        Assert.InRange(draws[2], 2700, 3300);
    }

    /// <summary>
    /// The first four are refused for their status. Those with 595 are online but can't be paid in
    /// full; a good entry beside a bad one must not be paid alone.
    /// </summary>
    [Theory]
    [InlineData(""" "received":true,"allowance_remain":0""", 581)]
    [InlineData(""" "min_version_num":90000000,"status":"OFFLINE" """, 580)]
    [InlineData(""" "status":"WAITING" """, 579)]
    [InlineData(""" "status":"ONLINE" """, 582)]
    [InlineData(Online + """ "bonus_type":"NEW","obj_list":[""" + Egg + "]", 595)]
    [InlineData(Online + """ "bonus_type":"SINGLE_OBJ","obj_list":[""" + Egg + "]", 595)]
    [InlineData(Online + """ "bonus_type":"MULTI_OBJ" """, 595)]
    [InlineData(Online + """ "bonus_type":"MULTI_OBJ","obj_list":[""" + Egg + ",null]", 595)]
    [InlineData(Online + """ "bonus_type":"MULTI_OBJ","obj_list":[""" + Egg + """,{"obj_id":"9999991","obj_count":1}]""",
        595)]
    [InlineData(Online + """ "bonus_type":"MULTI_OBJ","obj_list":[{"obj_id":"7001300","obj_count":2000000000}]""", 595)]
    [InlineData(Online + """ "bonus_type":"PINPOINT","obj_list":[{"obj_id":"8"},{"obj_id":"777"}]""", 595)]
    public void WhatIsRefusedOrCantBePaidWholeIsNotClaimed(string status, int toast)
    {
        Answer(status);
        Assert.Equal(Lang.Get(toast), Open("welcome"));
        Assert.Equal(0, Claims);
        Assert.Empty(Gifts);
    }

    /// <summary>
    /// A claim whose answer is cut off pays nothing either. The ids made of dots name no method, so
    /// no trouble is caused: the id itself must lead to the toast.
    /// </summary>
    [Theory]
    [InlineData("welcome", "GET", Trouble.Nonsense)]
    [InlineData("welcome", "POST", Trouble.Cut)]
    [InlineData("..%2F..%2Fsync", "", Trouble.None)]
    [InlineData("..", "", Trouble.None)]
    public void AFailedRequestEndsTheWaitAndPaysNothing(string link, string method, Trouble trouble)
    {
        _host.Troubles = request => IsLink(request) && request.Method.Method == method ? trouble : Trouble.None;
        Assert.Equal(Lang.Get(595), Open(link));
        Assert.Empty(Gifts);
    }

    private static bool IsLink(HttpRequestMessage request) => request.RequestUri!.AbsolutePath.Contains("/operation/");

    /// <summary>
    /// Null leaves a request to the host's usual answer, so claims and the login still work.
    /// </summary>
    private void Answer(string status) =>
        _host.Impostor = request => IsLink(request) && request.Method == HttpMethod.Get
            ? Loopback.Text("""{"status":{"code":0},"data":{""" + status + "}}")
            : null;

    /// <summary>Gives the toast, if any.</summary>
    private string? Open(string link)
    {
        // The link is set between two runs, so the game finds it at launch. Null comes back when
        // the reward dialog appears instead of a toast.
        _player.Quit();
        _player.Link = new LaunchLink("tolvan://open/link?link_id=" + link);
        _player.Start(untilShown: false);
        Loopback.WaitUntil(_player, static () => Widgets.IsShown("ToastUI") || Widgets.IsShown("RewardConfirmUI"));
        Assert.False(Widgets.IsShown("LoadingUI"));
        Assert.False(Widgets.IsShown("ToastUI") && Widgets.IsShown("LoaderUI"), "The loading screen hides the toast.");
        return Widgets.IsShown("ToastUI") ? Widgets.Text("ToastUI/Value") : null;
    }
}
