/*
 * Checks how windows open, close, queue and cover each other, and how the game starts, saves and
 * quits around them. Windows are opened directly through UIManager, through a helper, or through
 * UIQueueHelper, which holds a dialog back until its turn. Opening, closing and changing the world
 * take time, so tests look both during a fade and after it. Where an error is expected, it is
 * announced with ExpectError before the step that causes it.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.Home;
using OrvoGame.UI.Shop;

namespace Tolvan.Play.Tests.Hud;

public sealed class WindowTests : PlayTest
{
    [Fact]
    public void AWindowHearsNothingOnceItBeginsToClose()
    {
        var (window, heard) = (UIManager.OpenUI<QuitUI>()!, 0);
        window.Listen<NavigationVisibleChangeEvent>(() => heard++);
        EventManager.Send<NavigationVisibleChangeEvent>();

        UIManager.CloseUI(window);
        // Both the listener from before and this late one must stay silent, so the count remains
        // at the 1 from the first event.
        window.Listen<NavigationVisibleChangeEvent>(() => heard++);
        EventManager.Send<NavigationVisibleChangeEvent>();

        Assert.Equal(1, heard);
    }

    [Fact]
    public void WhatALayoutHasRenamedIsReported()
    {
        var window = UIManager.OpenUI<QuitUI>()!;
        // The errors are announced before the calls. Each call with an unknown name must report it
        // and carry on, as the next one still has to run.
        foreach (var name in (string[])["Button", "Tab", "Label", "Picture"])
            Player.ExpectError($"QuitUI has no {name}");

        window.AddButton("Button", static () => { });
        window.AddTab("Tab", static () => { });
        window.SetText("Label", "");
        window.SetSprite("Picture", null);
    }

    [Fact]
    public void EscapeAsksAndOnlyQuitLeavesWithEverythingSaved()
    {
        Player.Type(Key.Escape);
        // The second button stays in the game; the first, used below, leaves it.
        Player.Tap("QuitUI/Dialog/Button/Button2");
        Player.Wait(1);
        Assert.False(Host.HasQuit || Widgets.IsShown("QuitUI"));

        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Wood, 7);
        var wood = PlayerManager.GetCurrency(CurrencyType.Wood);
        Player.Type(Key.Escape);
        Player.Tap("QuitUI/Dialog/Button/Button1");
        Player.WaitUntil(() => Host.HasQuit, 1);
        // The game starts anew, so the wood can only come from the save written on quitting.
        Player.Start();
        Assert.Equal(wood, PlayerManager.GetCurrency(CurrencyType.Wood));
    }

    [Fact]
    public void ATapBesideClosesAWindowButAnswersNoQuestion()
    {
        var corner = new Vector2(20, Hands.ScreenMiddle.Y);
        // The tap comes 0.4 seconds after the window was asked for, within the 0.5 allowed for a
        // double click, and must not close it. The next one comes over a second later and does.
        Host.Input.DoubleClickTime = 0.5f;
        UIQueueHelper.Enqueue<SettingUI>();
        Player.Wait(0.4f);
        Player.Tap(corner); // the rest of a double click
        Player.Wait(1);
        Assert.True(Widgets.IsShown("SettingUI"));
        Player.Tap(corner);
        Player.Wait(1);
        Assert.False(Widgets.IsShown("SettingUI"));

        UIQueueHelper.Enqueue<QuitUI>();
        Player.Wait(1);
        Player.Tap(corner);
        Player.Wait(1);
        // A question needs an answer, so a tap beside it leaves it open.
        Assert.True(Widgets.IsShown("QuitUI"));
    }

    [Fact]
    public void AMapCanBeDraggedWhileAPageFades()
    {
        Player.Tap("NavShop");
        Player.Wait(0.05f);
        UIManager.CloseUI<ShopUI>();
        Player.Step(2);
        // This makes sure that the page is still there and half faded, or the drag below would
        // prove nothing.
        Assert.InRange(UIManager.FindUI<ShopUI>()!.UITransform.Get<CanvasGroup>()!.Alpha, 0.01f, 0.99f);

        var before = Host.Camera!.Object.Position;
        Player.Drag(Hands.ScreenMiddle, Hands.ScreenMiddle + new Vector2(0, 100), 4);
        Assert.NotEqual(before, Host.Camera.Object.Position);
        Player.Wait(0.3f);
        Assert.Null(UIManager.FindUI<ShopUI>());
    }

    [Fact]
    public void EscapeClosesTheWindowOnTopAlsoWhenALaterOneHasOpenedUnderIt()
    {
        Player.Tap("NavShop");
        Player.Wait(1);
        // The reward arrives later than the shop but opens beneath it.
        UIQueueHelper.Enqueue<RewardConfirmUI>(723, 385, (int[])[2000101], (int[])[1]);
        Player.Wait(1);

        Player.Type(Key.Escape);
        Player.Wait(1);

        // Only the shop may close: what lies on top decides, not what was opened last.
        Assert.Equal((false, true), (Widgets.IsShown("ShopUI"), Widgets.IsShown("RewardConfirmUI")));
    }

    [Fact]
    public void DialogsThatFollowOrCoverEachOtherDimTheWorldOnce()
    {
        UIQueueHelper.Enqueue<QuitUI>();
        Player.Step();
        // The first frame is only a little darker, so the dimming comes in gradually.
        Assert.InRange(Light(), 0.8f, 0.99f);
        Player.Wait(0.5f);
        var dimmed = Light();

        // A second dialog on top must leave the world exactly as dark as before.
        MessageBoxHelper.ShowOkBox(723, 724, 385);
        AssertSteady();
        UIManager.CloseUI<MessageBoxUI>();
        AssertSteady();
        UIQueueHelper.Enqueue<ResourceInfoUI>(CurrencyType.Coin);
        // The next dialog is already queued when this one closes, so the world must stay dark from
        // one to the other.
        UIQueueHelper.Close<QuitUI>();
        AssertSteady();
        UIQueueHelper.Close<ResourceInfoUI>();
        Player.Wait(0.2f);
        Assert.Equal(1, Light(), 0.01f);

        void AssertSteady()
        {
            // Each frame is checked, since a flicker of a single frame would be missed after a
            // longer wait.
            for (var i = 0; i < 30; i++)
            {
                Player.Step();
                Assert.Equal(dimmed, Light(), 0.01f);
            }
        }

        // The share of light left after all dims: two with an alpha of 0.5 would leave 0.25, so a
        // second one shows up as a darker world.
        static float Light() => Widgets.Shown().Where(static item => item.Name == "Dim")
            .Aggregate(1f, static (light, dim) => light * (1 - dim.Get<Image>()!.Color.A));
    }

    /// <summary>
    /// The numbers are places in the list of dialogs below, in the order in which they close.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 2)]
    [InlineData(1, 0, 2)]
    [InlineData(2, 0, 1)]
    [InlineData(2, 1, 0)]
    public void OnlyTheTopmostOfSeveralDialogsIsSeenWhicheverCloses(params int[] order)
    {
        BaseUI[] dialogs =
        [
            UIManager.OpenUI<ResourceInfoUI>(CurrencyType.Coin)!,
            MessageBoxHelper.ShowOkBox(723, 724, 385)!,
            UIManager.OpenUI<QuitUI>()!,
        ];
        var open = dialogs.ToList();
        foreach (var closing in order)
        {
            Player.Wait(0.5f);
            // The top is found by sorting order, because the order of opening need not match it.
            var top = open.MaxBy(static dialog => dialog.GetComponent<Canvas>()!.SortingOrder);
            // A dialog without a group of its own counts as fully visible. Those beneath must have
            // an alpha of 0.
            Assert.All(open, dialog => Assert.Equal(
                dialog == top ? 1 : 0, dialog.FindChild("Dialog")!.Get<CanvasGroup>()?.Alpha ?? 1));
            UIManager.CloseUI(dialogs[closing]);
            open.Remove(dialogs[closing]);
        }
    }

    /// <summary>
    /// One window is far wider than usual and one far taller, so each puts another side of the
    /// water to the test.
    /// </summary>
    [Theory]
    [InlineData(3440, 1380)]
    [InlineData(500, 1300)]
    public void TheSeaReachesTheEdgesOfTheLongestWindow(int width, int height)
    {
        Player.Resize(width, height);
        Player.Step();
        var water = Widgets.Get("WorldBgUI/Water");
        // The water is scaled up, so its size is multiplied before it is compared with the canvas.
        var (sea, canvas) = (water.Rect!.Size * water.LocalScale.X, Host.RootCanvas!.Object.Rect!.Size);
        Assert.True(sea.X >= canvas.X && sea.Y >= canvas.Y, $"{sea} in {canvas}");
    }

    [Fact]
    public void AClosedWindowEndsTheGameOnlyAfterItsFrame()
    {
        var hadCamp = false;
        // The window is closed from within a running frame. The world must still be there on the
        // next line, as the rest of the frame may use it.
        Tween.After(0.1f, () =>
        {
            Host.Screen.Window.Close();
            hadCamp = WorldHelper.IsCampWorld();
        });

        Player.WaitUntil(() => Host.HasQuit, 1);

        Assert.True(hadCamp);
    }

    [Fact]
    public void ASaveOutOfReachIsToldWithItsOwnAdvice()
    {
        Player.Quit();
        // Opened without sharing and held until the test ends, so the game finds its save but
        // cannot read it.
        using var save = File.Open(Configure.ArchiveFilePath, FileMode.Open, FileAccess.Read, FileShare.None);
        // Without the backup there is nothing to fall back on.
        File.Delete(Configure.ArchiveBackupFilePath);
        Player.ExpectError("arc.ob");
        Player.ExpectError("Load Error");
        Player.ExpectError("could not be read");

        Player.Launch();
        Player.WaitUntil(() => Widgets.IsShown("LoaderUI/Error"));
        // The message must still stand after two more seconds.
        Player.Wait(2);

        Assert.StartsWith("Your saved game", Widgets.Text("LoaderUI/Error/Message"));
        // The advice has to fit the cause: the one about the save is shown, the one about the
        // installation is not.
        Assert.True(Widgets.IsShown("LoaderUI/Error/SaveAdvice"));
        Assert.False(Widgets.IsShown("LoaderUI/Error/InstallAdvice"));
    }

    [Fact]
    public void TheTouchBlockerLetsNothingThroughWhileItIsOpen()
    {
        Player.Resize(960, 1280);
        Player.Step(2);
        var head = Hands.PlaceOf(Widgets.Get("NavigationUI/HeadUI"));
        var blocker = UIManager.OpenUI<RayCastMaskUI>()!;
        Player.Step();

        // Two of the places carry widgets of their own and one is open map. The blocker must be
        // what is hit at all three.
        Assert.All(
            [head, Hands.ScreenMiddle, Hands.PlaceOf(Widgets.Get("CurrencyUI/Gem/AddImage"))],
            place => Assert.Same(blocker.UITransform, Host.Input.Hit(place)));

        UIManager.CloseUI<RayCastMaskUI>();
        Player.Step();
        // The same place answers again after the closing, which shows that it was the blocker that
        // had stopped the tap.
        Player.Tap(head);
        Player.WaitUntil(() => Widgets.IsShown("MessageBoxUI"), 1);
    }

    [Fact]
    public void TheBackKeyDoesTheWindowsOwnDutiesOnce()
    {
        var ends = 0;
        ToastHelper.ShowBig("Done", Vector2.Zero, 1, () => ends++);
        // Escape closes the big toast and runs its callback at once.
        Player.Type(Key.Escape);
        Assert.Equal(1, ends);
        // Long enough for the toast's own time to run out, which must not run the callback again.
        Player.Wait(5);
        Assert.Equal(1, ends);
        // The toast used up the key, so it must not also ask about quitting.
        Assert.False(Widgets.IsShown("QuitUI"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void QueuedDialogsComeOneAfterTheOtherHoweverTheyAreClosed(bool byButton)
    {
        UIQueueHelper.Enqueue<ResourceInfoUI>(CurrencyType.Coin);
        // The same window is asked for twice, yet a single close below must be enough to bring up
        // the question.
        UIQueueHelper.Enqueue<ResourceInfoUI>(CurrencyType.Wood);
        UIQueueHelper.Enqueue<QuitUI>();
        Player.Wait(1);
        Assert.False(Widgets.IsShown("QuitUI"));

        // A tap on the button and a close from code must both move the queue on.
        if (byButton)
            Player.Tap("ResourceInfoUI/Dialog/CloseButton");
        else
            UIManager.CloseUI<ResourceInfoUI>();
        Player.Tap("QuitUI/Dialog/CloseButton");
        Player.Wait(1);
        Assert.Null(UIManager.FindNotPermanentUi());
    }

    /// <summary>
    /// The close button gives no answer at all, which null stands for here.
    /// </summary>
    [Theory]
    [InlineData("Button/Button1", MessageBoxButton.First)]
    [InlineData("Button/Button2", MessageBoxButton.Second)]
    [InlineData("CloseButton", null)]
    public void AMessageBoxGivesOneAnswerAndDropsASecondBox(string button, MessageBoxButton? expected)
    {
        var answers = new List<MessageBoxButton>();
        MessageBoxHelper.ShowConfirmBox("First", "Really?", answers.Add);
        // This is asked while the first box is open. It is dropped rather than queued, so its
        // callback must never run.
        MessageBoxHelper.ShowConfirmBox("Second", "Really?", _ => Assert.Fail("The dropped box answered."));
        Assert.Equal("First", Widgets.Text("MessageBoxUI/Dialog/Name/NameText"));
        Player.Wait(0.5f);
        // The place is taken once, so that the second tap falls on the same spot while the box is
        // already closing.
        var place = Hands.PlaceOf(Widgets.Get("MessageBoxUI/Dialog/" + button));
        Player.Tap(place);
        Player.Tap(place);
        Player.Wait(1);
        Assert.Equal(expected is { } answer ? [answer] : [], answers);
        Assert.False(Widgets.IsShown("MessageBoxUI"));
    }

    [Fact]
    public void ToastsTakeTurnsAndStayBelowAMessageBox()
    {
        MessageBoxHelper.ShowOkBox(103, 758, 385);
        var box = UIManager.FindUI<MessageBoxUI>()!;
        string[] texts = [.. Enumerable.Range(0, 15).Select(static i => $"Toast {i}")];
        ToastHelper.Show(texts[0]);
        ToastHelper.Show(texts[1]);
        // This begins with the second text again, which was shown just before. The repeat is
        // dropped, as the list at the end holds it only once.
        foreach (var text in texts[1..])
            ToastHelper.Show(text);

        var seen = new List<string>();
        // The loop ends as soon as no toast is found, so the next one must be there when the last
        // has closed. Each has 1.5 seconds to go.
        while (UIManager.FindUI<ToastUI>() is { } toast)
        {
            seen.Add(toast.GetComponent<Label>("Value")!.Text);
            Assert.True(toast.UICanvas.SortingOrder < box.UICanvas.SortingOrder);
            Player.WaitUntil(() => toast.IsClosed, 1.5f);
        }

        Assert.Equal(texts, seen);
    }

    [Fact]
    public void WordsOnTheMapRiseFromTheirPlaceAndLeaveNothingBehind()
    {
        Stage.Lawn(Player);
        var place = Hands.WorldAt(Hands.ScreenMiddle);
        var layer = new SceneObject("Layer");
        // Three units lower, so that these words are not moved by the ones shown at the place
        // itself.
        var apart = place - new Vector2(0, 3);
        MiscHelper.ShowNoPlaceToast(apart);
        // Zero points make no label, so this one is missing from the count of children below.
        Assert.Null(LabelHelper.ShowWorldPointFloatLabel(layer, place, 0));
        Assert.Equal("-7", LabelHelper.ShowWorldFloatLabel(layer, place, -7)!.Text);
        Assert.Equal("+3", LabelHelper.ShowWorldCurrencyLabel(layer, place, CurrencyType.Gem, 3)!.Text);
        LabelHelper.ShowNewItemLabel(layer, place, "New");
        LabelHelper.ShowWorldBonusLabel(layer, place);
        LabelHelper.ShowComboFloatLabel(layer, place, 12);
        Player.Wait(0.5f);
        // The change, the currency, the new item, the bonus and the combo.
        Assert.Equal(5, layer.ChildCount);
        Assert.Equal(Lang.Get(29), Widgets.Text("ToastSceneUI/Value"));
        // After half a second the words have risen by a little over half a unit.
        Assert.InRange(Widgets.Get("ToastSceneUI").Position.Y - apart.Y, 0.5f, 0.6f);

        Player.Wait(1.5f);
        Assert.Equal(0, layer.ChildCount);
        Assert.Null(UIManager.FindUI<ToastSceneUI>());
    }

    [Fact]
    public void TheWorldIsChangedBehindTheCurtainAndNothingBeginsUntilThatHasFaded()
    {
        var wasCovered = false;
        Ferry.Cross(() =>
        {
            // The change may run only while the curtain is fully opaque, or the player would see
            // the world being swapped.
            wasCovered = Widgets.Get("ReadyUI/Mist").Get<CanvasGroup>()!.Alpha == 1;
            MiscHelper.DisplayTalk(1101);
            // The talk and the dialog are both asked for behind the curtain and have to wait until
            // it is gone.
            UIQueueHelper.Enqueue<QuitUI>();
        });
        Player.Wait(0.45f);
        Assert.True(wasCovered);
        AssertFading("ReadyUI/Mist");

        Player.Quit();
        // The start must not wait for the loader to go, since its fading is what is looked at
        // here.
        Player.Start(untilShown: false);
        MiscHelper.DisplayTalk(1101);
        UIQueueHelper.Enqueue<QuitUI>();
        Player.Wait(0.3f);
        AssertFading("LoaderUI");

        void AssertFading(string curtain)
        {
            // The curtain has to be halfway through its fade, or the check that nothing has begun
            // would say little.
            Assert.InRange(Widgets.Get(curtain).Get<CanvasGroup>()!.Alpha, 0.01f, 0.99f);
            Assert.False(Widgets.IsShown("TalkUI/Dialog") || Widgets.IsShown("QuitUI"));
            Player.Wait(0.3f);
            Assert.False(Widgets.IsShown(curtain));
            Assert.True(Widgets.IsShown("TalkUI/Dialog") && Widgets.IsShown("QuitUI"));
        }
    }

    [Fact]
    public void AChangeOfWorldThatFailsHalfWayEndsInTheCampWithTheCurtainOpen()
    {
        var things = Stage.Things.Count;
        Player.ExpectError("torn sail");
        Ferry.Cross(static () =>
        {
            // The camp is left before the error, so the change breaks off with no world properly
            // in place.
            HomeManager.LeaveHome();
            throw new InvalidOperationException("torn sail");
        });
        Player.Wait(0.5f);

        // The camp is back with as many things as before.
        Assert.Equal((true, things), (WorldHelper.IsCampWorld(), Stage.Things.Count));
        // The tap must reach the button, which shows that the curtain no longer blocks, and the
        // player can set out again.
        Player.TapThroughCurtain("NavLevel");
        Assert.True(WorldHelper.IsNotWorld());
    }
}
