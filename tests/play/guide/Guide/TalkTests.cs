using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.Guide;

namespace Tolvan.Play.Tests;

public sealed class TalkTests : PlayTest
{
    private int _ends;

    private static int? LineId => UIManager.FindUI<TalkUI>()?.Line?.ID;

    [Fact]
    public void EachTapBringsTheNextLineButADoubleClickSkipsNone()
    {
        MiscHelper.DisplayTalk(1101, () => _ends++);
        Player.Wait(0.35f);
        Assert.False(Widgets.IsShown("TalkUI/Dialog/Next"));
        Click();
        Click();
        Assert.Equal(1102, LineId);

        Player.WaitUntil(() => Widgets.IsShown("TalkUI/Dialog/Next"), 1.5f);
        Player.Type(Key.Escape);
        Assert.Equal(1103, LineId);
        Player.Wait(0.35f);
        for (var i = 0; i < 20; i++)
            Click();
        Player.Wait(0.3f);
        Assert.Equal(1, _ends);
        Assert.True(UIManager.IsClosed<TalkUI>());
    }

    [Fact]
    public void TheTapThatEndsATalkIsHeardAndLeavesAloneWhatLiesBeneath()
    {
        const int Dew = 1200101;
        var tile = Stage.Lawn(Player);
        var dew = Stage.Put(Dew, tile);
        MiscHelper.DisplayTalk(5102, () => dew.IsPointedAt = true);
        Player.Wait(1.5f);
        Player.Tap(TestPlayer.PlaceOf(tile));
        Assert.True(IsHeard(Configure.Audio.ClickUri));
        Player.Wait(1);
        Assert.Single(Stage.TilesOf(Dew));
    }

    [Fact]
    public void WhoTapsOnAtTheMarkAfterTheLastLineIsNotSentToTheLevels()
    {
        Stage.Lawn(Player);
        MiscHelper.DisplayTalk(5102);
        Player.Wait(1.5f);
        var mark = TestPlayer.PlaceOf(Widgets.Get("TalkUI/Dialog/Next"));
        for (var i = 0; i < 2; i++)
        {
            Player.Tap(mark);
            Player.Wait(1);
        }
        Assert.True(WorldHelper.IsCampWorld());
    }

    [Theory]
    [InlineData(60)]
    [InlineData(10)]
    public void ASlowMachineTypesAsFast(int framesPerSecond)
    {
        MiscHelper.DisplayTalk(1102);
        for (var i = 0; i < framesPerSecond * 7 / 10; i++)
            Host.Step(1f / framesPerSecond);
        Assert.InRange(Widgets.Get("TalkUI/Dialog/Text").Get<Label>()!.ShownCharacters, 44, 52);
    }

    [Fact]
    public void ATalkWithoutLinesEndsAtOnce()
    {
        MiscHelper.DisplayTalk(7, () => _ends++);
        Assert.Equal(1, _ends);
        Assert.Null(UIManager.FindUI<TalkUI>());
    }

    [Fact]
    public void ATalkWaitsForTheNewWorkerAndThePraiseWithoutLockingTheWorkersButton()
    {
        UIManager.OpenUI<GuideNewNpcShowUI>();
        UIManager.OpenUI<GuideHeadUpUI>("", 71014, 72014, null)!.Finish(null);
        MiscHelper.DisplayTalk(3101);
        Player.Wait(3);
        Player.Tap("GuideNewNpcShow/ConfirmButton");
        Player.WaitUntil(UIManager.IsClosed<GuideNewNpcShowUI>);
        Player.Step();
        Assert.Null(LineId);
        Assert.True(UIManager.IsOpened<RayCastMaskUI>());

        Player.WaitUntil(() => LineId == 3101);
        Assert.True(UIManager.IsClosed<GuideHeadUpUI>());
        Assert.True(UIManager.IsClosed<RayCastMaskUI>());
    }

    [Fact]
    public void EveryLineFitsItsBoxAndHasItsSpeaker()
    {
        foreach (var line in ConfigManager.Talk.GetLineList().Values)
        {
            MiscHelper.DisplayTalk(line.ID);
            var side = line.Direction == 1 ? "TalkUI/Dialog/Left" : "TalkUI/Dialog/Right";
            var portrait = Widgets.Get($"{side}Avatar").Get<Image>()!;
            Player.WaitUntil(() => portrait.Sprite?.Name == line.Icon, 1, line.Icon);
            var text = Widgets.Get("TalkUI/Dialog/Text").Get<Label>()!;
            Assert.True(text.MeasuredHeight <= text.Rect.Size.Y, text.Text);
            Assert.Equal(Lang.Get(line.NameID), Widgets.Text($"{side}Name/Text"));
            UIManager.CloseUI<TalkUI>();
            Player.Step();
        }
    }

    private void Click()
    {
        Player.Press(Hands.ScreenMiddle);
        Player.Release(Hands.ScreenMiddle);
    }
}
