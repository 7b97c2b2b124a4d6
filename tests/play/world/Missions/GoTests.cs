using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Tests.Missions;

public sealed class GoTests : OnlineTest
{
    private const int Merge = 40101;
    private const int MergeFive = 40102;
    private const int WakeLand = 40202;
    private const int PickUpCoins = 40303;
    private const int OpenHamper = 40402;
    private const int GrowABush = 10006;
    private const int OpenGifts = 30003;
    private const int Egg = 7001100;
    private const int Glim = 1011;

    private static readonly Dictionary<char, int> Things = new()
    {
        ['s'] = 1001101, ['w'] = 2000101, ['c'] = 1900101, ['C'] = 1900401, ['t'] = 1003201, ['T'] = 1003301,
        ['d'] = 1200101, ['h'] = 3000101, ['x'] = 3503020,
    };

    [Fact]
    public void EveryTaskOfABeginnerIsGotOnWithWhereGoLeads()
    {
        var middle = Stage.Lawn(Player);
        for (var x = -2; x < 3; x++)
            Stage.Put(Egg, middle + new Vector2Int(x, 0));
        for (var i = 0; i < 3; i++)
            Stage.Hatch(Glim, middle);

        Assert.Equal([], FindFaults());
    }

    [Fact]
    public void SoIsEveryTaskInAFullCamp()
    {
        FullCamp.Build(Player);

        Assert.Equal([], FindFaults());
    }

    [Theory]
    [InlineData(Merge, "wwwss.sss", 's')] // the third is what counts
    [InlineData(Merge, "www.ss...", 'w')]
    [InlineData(MergeFive, "wwwww.sss", 'w')]
    [InlineData(PickUpCoins, "C...c...w", 'C')]
    [InlineData(PickUpCoins, "c...w....", 'c')]
    [InlineData(GrowABush, "tttTTT.ss", 'T')]
    [InlineData(GrowABush, "ttt.TTsss", 't')]
    [InlineData(OpenHamper, "h...x....", 'h')] // the other wants gems
    [InlineData(WakeLand, "d...d....", null)] // all is awake
    public void GoPointsAtWhatHelpsNow(int task, string row, char? wanted)
    {
        var first = Stage.Lawn(Player) - new Vector2Int(row.Length / 2, 0);
        foreach (var (x, thing) in row.Index())
            if (thing != '.')
                Stage.Put(Things[thing], first + new Vector2Int(x, 0));

        Assert.True(MissionGuideHelper.JumpToAny(new MissionInfo(0, task), "test"));

        var arrow = UIManager.FindUI<ToastArrowUI>()?.UITransform.LocalPosition.AsVector2() - new Vector2(0, 1.5f);
        var found = Stage.Things.Find(thing => thing.Position == arrow);
        Assert.Equal(wanted is { } letter ? Things[letter] : null, found?.ElementID);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(20, false)]
    public void GoLeadsToTheShopOnlyWithMoneyForIt(int spent, bool leadsToShop)
    {
        Stage.Lawn(Player);
        PlayerManager.CostCurrency(CurrencyType.Coin, spent);

        Assert.True(MissionGuideHelper.JumpToAny(new MissionInfo(0, MergeFive), "test"));
        Player.Wait(2);

        Assert.Equal(leadsToShop, Widgets.IsShown("ShopUI"));
        Assert.Equal(!leadsToShop, Widgets.IsShown("LevelMapUI"));
    }

    private List<string> FindFaults()
    {
        Stage.World.MissionSys.SetMission(3, OpenGifts); // the first would ask for mist
        return new Signposts(Player).FindFaults();
    }
}
