using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Config.Guide;
using OrvoGame.Guide;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;

namespace Tolvan.Play.Tests;

public sealed class TapHintTests : LawnTest
{
    private const int Glim = 1011;
    private const int Bud = 1001301;
    private const int Dew = 1200101;
    private const int Coin = 1900101;
    private const int Bramble = 3100101;

    public TapHintTests() => PlayerManager.GetInfo().ItemOperateGuideData = new();

    private static int Hints => UIManager.FindAllUI<GuideTapUI>().Count;

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(30, 1)]
    [InlineData(31, 0)]
    public void OneCoinOfManyHasAHintWhileThePowerFits(int power, int hints)
    {
        SetPower(power);
        Stage.Put(Coin, At(0, 0), At(2, 0), At(-2, 0));
        Assert.Equal(hints, Hints);

        SetPower(31);
        Assert.Equal(0, Hints);
    }

    [Fact]
    public void OnlyTapsUnderAHintCountAndEnoughOfThemEndItForGood()
    {
        Stage.Put(Coin, At(-2, 0));
        Player.Tap(At(-2, 0));
        SetPower(2);
        Stage.Put(Coin, At(0, 0), At(2, 0), At(0, 2), At(2, 2));
        foreach (var tile in (Vector2Int[])[At(2, 0), At(0, 2), At(2, 2)])
        {
            Assert.Equal(Lang.Get(1701), Widgets.Text("GuideTapUI/Tip/Text"));
            Player.Tap(tile);
            Player.Wait(0.5f);
        }
        Assert.Equal(0, Hints);

        Player.Restart();
        Assert.Equal(0, Hints);
        Stage.Put(Bramble, At(0, -2));
        Assert.Equal(1, Hints);
    }

    [Theory]
    [InlineData(9, 0)]
    [InlineData(10, 1)]
    [InlineData(0, 1)]
    public void AHintEndsByTheCountOfItsOwnThing(int enough, int hints)
    {
        var row = new DataLine();
        foreach (var (column, cell) in new Dictionary<string, int>
        {
            ["id"] = Coin, ["type"] = 1, ["appear"] = 2, ["disappear"] = enough, ["show_control"] = 1,
            ["disappear_power"] = 30,
        })
            row.Add(column, new DataEntity<int>(cell));
        ((IDictionary<int, TapGuideCfg>)ConfigManager.TapGuide.GetLineList())[Coin] = new TapGuideCfg(row);
        var taps = PlayerManager.GetInfo().ItemOperateGuideData.InCamp.ItemClickGuideData;
        (taps[Dew], taps[Coin]) = (100, 8);
        SetPower(2);
        Stage.Put(Coin, At(0, 0), At(2, 0));
        Assert.Equal(1, Hints);

        Player.Tap(At(2, 0));
        Player.Wait(0.5f);
        Assert.Equal(hints, Hints);
    }

    [Fact]
    public void ABudAsksForAWorkerOnlyWhileOneIsAwakeAndNeverTwice()
    {
        SetPower(2);
        var house = (BuildHouseItem)((ElementBuildEntity)Stage.Put(1600101, At(0, -3))).BuildItem!;
        var bud = Stage.Put(Bud, At(0, 0));
        Assert.Equal(0, Hints);
        var first = Stage.Hatch(Glim, At(2, 0));
        Assert.Equal(Lang.Get(1702), Widgets.Text("GuideTapUI/Tip/Text"));

        EventManager.Send(new NpcAwakeEvent(first));
        Assert.Equal(1, Hints);

        house.ApplySleep(first, true);
        Assert.Equal(0, Hints);
        Player.Wait(2);
        Stage.Hatch(Glim, At(2, 0));
        Assert.True(HasHint(bud));
        Player.DoubleTap(At(0, 0));
        Player.WaitUntil(() => Stage.TilesOf(Dew).Count == 1, 30);
        Assert.False(HasHint(bud));
    }

    [Fact]
    public void HintsFoldAwayWhileAHandAsksForSomethingElse()
    {
        SetPower(2);
        Stage.Put(Bramble, At(0, 0));
        Stage.Put(Dew, At(0, -3));
        var hint = UIManager.FindAllUI<GuideTapUI>().Single().UITransform;
        Player.WaitUntil(() => hint.LocalScale.X > 0, 1);

        GuideManager.StartGuide(52);
        Player.WaitUntil(() => hint.LocalScale.X == 0, 1);

        Player.Tap(At(0, -3));
        Player.WaitUntil(() => hint.LocalScale.X > 0, 1);
    }

    private static bool HasHint(ElementMainEntity thing) =>
        UIManager.FindAllUI<GuideTapUI>().Exists(hint => hint.UITransform.Parent == thing.GetTransform());

    private static void SetPower(int power) => HomeManager.AddDragonPower(power - HomeManager.GetDragonPower());
}
