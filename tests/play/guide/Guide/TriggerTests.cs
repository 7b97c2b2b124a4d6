using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Data.Behavior;
using OrvoGame.Data.Instruction;
using OrvoGame.Guide;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI.Guide;
using OrvoGame.UI.Level;

namespace Tolvan.Play.Tests;

public sealed class TriggerTests() : PlayTest(new TestPlayer(isBeginner: true, isOnline: true))
{
    private static bool HasCoinOrb =>
        BehaviorDataManager.Instance.IsLootOrbLayerContainElement(InstructionDataDefine.CoinElementId);

    [Fact]
    public void ANewCampHasItsSettingsAndNoneOfWhatComesLater()
    {
        Player.Wait(2);

        Assert.True(Widgets.IsShown("Folder/Content/Setting"));
        Assert.DoesNotContain(
            ["NavLevel", "NavShop", "Content/Mail", "Content/Chain", "Content/Book", "Activity", "Pass", "DailyChestUI",
                "DailyTaskEntryUI", "MissionKeyUI", "Mission1", "WorldStatusUI"],
            Widgets.IsShown);
    }

    [Theory]
    [InlineData(2, "DailyChestUI", false)]
    [InlineData(4, "NavigationUI/Activity")]
    [InlineData(5, "TopRightPanel/Pass")]
    public void AnAreaBringsItsFeatureAtOnceAndItStays(int area, string widget, bool grows = true)
    {
        Stage.NextActivity(Player);
        Player.Wait(2);
        Stage.World.GetFogLayer().GetChunk(area)!.Unlock(false);
        Player.Wait(0.2f);
        Assert.False(Widgets.IsShown(widget));

        Player.WaitUntil(() => Widgets.IsShown(widget), 3);
        var button = Widgets.Get(widget);
        var firstSize = button.LocalScale.X;
        Player.Wait(1);

        Assert.True(!grows || (firstSize, button.LocalScale.X) == (0, 1));
        Ferry.Cross(static () =>
        {
            HomeManager.LeaveHome();
            HomeManager.EnterHome();
        });
        Player.WaitUntil(static () => Widgets.IsShown("ReadyUI"));
        for (var frame = 0; frame < 180; frame++)
        {
            Player.Step();
            Assert.True(Widgets.IsShown("ReadyUI") || Widgets.Get(widget).LocalScale.X > 0);
        }

        Player.Restart();
        Player.WaitUntil(() => Widgets.IsShown(widget));
    }

    [Fact]
    public void AnAreaThatWasLeftAsItsLastMistLiftedStillBringsItsFeature()
    {
        Stage.Rebuild(static camp =>
        {
            foreach (var tile in camp.MapData!.Tiles)
                if (camp.MapData.PropertyData[tile.X, tile.Y].FogValue == 2)
                    camp.FogInfo.ClearFogValue(tile);
        });

        Assert.True(Widgets.IsShown("DailyChestUI"));
    }

    [Fact]
    public void LeavingAsTheFirstMistLiftsLosesNoLesson()
    {
        var pupil = new Pupil(Player);
        pupil.PlayUntil(static () => Sight.Pointer is not null);
        Player.Tap(Hands.PlaceOf(Sight.Pointer!.Center));
        Player.WaitUntil(static () => GuideManager.IsGuideGroupFinished(Lesson.FirstArea));
        Assert.NotNull(Stage.World.GetFogLayer().GetChunk(1));

        Player.Restart();

        Player.WaitUntil(static () => !GuideManager.IsGuideGroupNotStart(Lesson.Collecting));
    }

    [Fact]
    public void ACoinBeforeTheShopIsThereSpendsNoLesson()
    {
        PlayerManager.AddCurrency(CurrencySourceType.Orb, CurrencyType.Coin, 1000);

        Assert.True(GuideManager.IsGuideGroupNotStart(Lesson.ShopArrow));
        Assert.True(GuideManager.IsGuideGroupNotStart(Lesson.BuyCoinStore));
    }

    /// <summary>As with a save from the cloud: the preferences know of no win.</summary>
    [Fact]
    public void WhoIsPastTheThirdLevelFindsTheWayHomeAndTheCampOpenOnce()
    {
        GuideManager.StopCurrentGuide();
        Stage.LevelMap(Player, won: 4);
        Assert.NotNull(Sight.Bar("NavCamp"));

        for (var visits = 0; visits < 2; visits++)
        {
            LevelManager.LeaveLevelMap();
            HomeManager.EnterHome();
            Assert.NotNull(Sight.Bar("NavShop"));
            Assert.Single(Stage.World.GetLootOrbLayer().GetLootOrbList());
            Stage.LevelMap(Player, won: 4);
        }
    }

    [Fact]
    public void WithoutTheTutorialNoFirstTimeBringsAWindowOrAGift()
    {
        GuideManager.StopCurrentGuide();
        Stage.Veteran();
        Player.Restart();
        var at = Stage.Lawn(Player);
        Stage.Put(InstructionDataDefine.GreenEgg, at, at + new Vector2Int(1, 0), at + new Vector2Int(0, 2));
        Player.Drag(at + new Vector2Int(0, 2), at);
        Player.WaitUntil(static () => Stage.Workers.Count == 1);
        Assert.False(UIManager.IsOpened<GuideNewNpcShowUI>());

        Stage.LevelMap(Player, won: 3);
        EventManager.Send(new LevelCompleteEvent(3));
        HomeManager.AddUserPowerAbsolute(-10);
        var energy = HomeManager.GetUserPower();
        EventManager.Send(new OpenUIAnimEndEvent(typeof(ChallengeDetailUI)));
        LevelManager.LeaveLevelMap();
        HomeManager.EnterHome();

        Assert.Equal((energy, false), (HomeManager.GetUserPower(), HasCoinOrb));
    }
}
