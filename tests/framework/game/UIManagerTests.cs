/*
 * Windows are opened, ticked and closed through UIManager, and their order of calls, sorting,
 * input and survival of errors are checked. The constructor registers descriptions for most of the
 * window classes, starts the event, asset and UI managers and subscribes to the four window
 * events. Events and window overrides write into the one static Calls list, so its order shows how
 * they interleave. The nested windows are small variants that differ in layer, slot or the one
 * step they alter.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;

namespace OrvoFramework.Tests.Game;

public sealed class UIManagerTests : PointerTest
{
    private static readonly AssetUri Shop = new("ui/shop", "ShopUI");
    /// <summary>
    /// Static because the manager creates windows itself and they hold no reference to the test;
    /// the constructor must therefore reset it for each test.
    /// </summary>
    private static readonly List<string> Calls = [];

    /// <summary>
    /// Run by HeadUI in its tick, which lets a test act or throw in the middle of UIManager.Tick.
    /// </summary>
    private static Action? _onTick;

    public UIManagerTests()
    {
        Calls.Clear();
        _onTick = null;
        OrvoConfigure.UIDescList.Clear();
        // The flags after the address say, in order, whether several may be open at once, whether
        // the layout is kept for reuse, and whether the window is permanent.
        OrvoConfigure.RegisterUI(new Dictionary<Type, UIDescriptor>
        {
            [typeof(ShopUI)] = new(Shop, false, false),
            [typeof(SlowUI)] = new(Shop, false, true),
            [typeof(HeadUI)] = new(Shop, true, false, true),
            [typeof(TipUI)] = new(Shop, true, false),
            [typeof(TopUI)] = new(Shop, false, true),
            [typeof(LostUI)] = new(new AssetUri("ui/shop", "LostUI"), false, false),
        });
        EventManager.Startup();
        AssetManager.Startup();
        UIManager.Startup();
        // Handlers are registered after EventManager has started and before any window opens, so
        // no window event is missed.
        EventManager.Register<OpenUIEvent>(static e => Calls.Add($"opened {e.UIType.Name}"));
        EventManager.Register<OpenUIAnimEndEvent>(static _ => Calls.Add("grown"));
        EventManager.Register<CloseUIEvent>(static _ => Calls.Add("closed"));
        EventManager.Register<CloseUIAnimEndEvent>(static _ => Calls.Add("shrunk"));
    }

    [Fact]
    public void AWindowGoesThroughItsLife()
    {
        var shop = UIManager.OpenUI<ShopUI>("fish", 3)!;
        Assert.Equal(["open fish 3", "grown", "show True", "opened ShopUI"], Calls);
        Assert.Equal($"shopui<{shop.ID}>", shop.UITransform.Name);
        Calls.Clear();
        UIManager.CloseUI<ShopUI>();
        // Closing a second time must add no further calls.
        UIManager.CloseUI(shop);
        Assert.Equal(["close", "shrunk", "closed"], Calls);
        // The object is destroyed with the host's step, not within CloseUI.
        Host.Step(0);
        Assert.False(shop.UITransform.Exists());
        Assert.Null(UIManager.FindUI<ShopUI>());
    }

    [Fact]
    public void AClassWithoutADescriptionOpensByOneThatIsGiven()
    {
        var (desc, script) = (new UIDescriptor(Shop, false, false, true), new PlainUI());
        Assert.Same(script, UIManager.OpenUI(script, desc, []));
        Assert.Same(script, UIManager.OpenUI<PlainUI>(desc, []));
        // With OpenMore off the window already open is returned and the new instance is ignored;
        // only the changed description gives a second window.
        Assert.Same(script, UIManager.OpenUI(new PlainUI(), desc, []));
        Assert.NotSame(script, UIManager.OpenUI<PlainUI>(desc with { OpenMore = true }, []));
        Assert.True(script.IsPermanent);
    }

    [Fact]
    public void AClosingWindowStaysUntilItsAnimationHasEnded()
    {
        var slow = UIManager.OpenUI<SlowUI>()!;
        Assert.Same(slow, UIManager.OpenUI<SlowUI>());
        UIManager.CloseUI(slow);
        Assert.Same(slow, UIManager.FindUI<SlowUI>());
        // While its animation runs, the window counts as closed but can still be found. Opening
        // the class again must give a new window and not revive the old one.
        Assert.True(UIManager.IsClosed<SlowUI>());

        var next = UIManager.OpenUI<SlowUI>()!;
        Assert.NotSame(slow, next);
        Assert.Same(next, UIManager.OpenUI<SlowUI>());
        Assert.Equal([slow, next], UIManager.FindAllUI<SlowUI>());
        slow.Shrunk!();
        Assert.Equal("shrunk", Calls[^1]);
        Assert.Equal([next], UIManager.FindAllUI<SlowUI>());
    }

    [Fact]
    public void WindowsAreOrderedByLayerSlotAndTime()
    {
        var head = UIManager.OpenUI<HeadUI>()!;
        var second = UIManager.OpenUI<HeadUI>()!;
        var shop = UIManager.OpenUI<ShopUI>("", 0)!;
        var top = UIManager.OpenUI<TopUI>()!;
        // The numbers fit 5000 for the Normal layer, 100 for each slot and 100 for each window
        // already open there: the shop in slot 5 gets 5000 + 500 + 200 = 5700.
        Assert.Equal([5000, 5100, 5700, 12000], Orders(head, second, shop, top));
        Assert.Equal("Canvas-Normal", shop.UITransform.Parent!.Name);
        Assert.Equal("Canvas-Top", top.UITransform.Parent!.Name);

        UIManager.CloseUI(head);
        // The new head goes above the remaining one at 5100 and does not take the freed 5000,
        // which would put it underneath.
        Assert.Equal([5100, 5700, 5200], Orders(second, shop, UIManager.OpenUI<HeadUI>()!));
        UIManager.CloseUI(second);
        Assert.Equal(5300, UIManager.OpenUI<HeadUI>()!.UICanvas.SortingOrder);
    }

    [Fact]
    public void WindowsThatOverlapInTimeNeitherClimbForEverNorPassAHigherSlot()
    {
        var head = UIManager.OpenUI<HeadUI>()!;
        var shop = UIManager.OpenUI<ShopUI>("", 0)!;
        // The shop stands at 5600. Adding 100 for each new window would pass it within a few
        // rounds, so the orders have to be packed again.
        Relay(ceiling: shop.UICanvas.SortingOrder);
        UIManager.CloseUI(shop);
        Relay(ceiling: 6000);

        void Relay(int ceiling)
        {
            for (var i = 0; i < 100; i++)
            {
                var next = UIManager.OpenUI<HeadUI>()!;
                Assert.InRange(next.UICanvas.SortingOrder, head.UICanvas.SortingOrder, ceiling - 1);
                // Orders may be equal, so the place among the siblings must also put the newer
                // window in front.
                Assert.True(next.UITransform.SiblingIndex > head.UITransform.SiblingIndex);
                UIManager.CloseUI(head);
                head = next;
            }
        }
    }

    [Fact]
    public void AWindowInTheWorldEndsWithWhatItHangsOn()
    {
        var tip = UIManager.OpenUI<TipUI>()!;
        var thing = new SceneObject("Thing");
        tip.UITransform.SetParent(thing);
        thing.DestroyNow();
        // Nobody closes the tip; the manager notices in its tick that the object is gone.
        UIManager.Tick(0.1f);
        Assert.True(tip.IsClosed);
        Assert.Null(UIManager.FindUI<TipUI>());
    }

    [Fact]
    public void TheBackKeyClosesTheLastWindowThatIsNeitherPermanentNorPartOfTheWorld()
    {
        Assert.Null(UIManager.FindNotPermanentUi());
        var shop = UIManager.OpenUI<ShopUI>("", 0);
        UIManager.OpenUI<HeadUI>();
        UIManager.OpenUI<TipUI>();
        UIManager.CloseUI(UIManager.OpenUI<SlowUI>());
        // The later windows are passed over: HeadUI is permanent, TipUI is in the world and SlowUI
        // is already closing.
        Assert.Same(shop, UIManager.FindNotPermanentUi());
    }

    [Fact]
    public void WindowsCanComeAndGoWhileAllAreTicked()
    {
        UIManager.OpenUI<HeadUI>();
        _onTick = static () =>
        {
            // This wipes the first head's own "tick", so one found after this round could only
            // come from the window opened during it.
            Calls.Clear();
            _onTick = null;
            UIManager.OpenUI<ShopUI>("", 0);
            UIManager.CloseUI<ShopUI>();
            UIManager.OpenUI<HeadUI>();
        };
        UIManager.Tick(0.1f);
        Assert.DoesNotContain("tick", Calls);
        Assert.Null(UIManager.FindNotPermanentUi());
        UIManager.Tick(0.1f);
        Assert.Equal(["tick", "tick"], Calls[^2..]);
    }

    [Fact]
    public void AWindowThatFailsStopsNoOther()
    {
        UIManager.OpenUI<HeadUI>();
        UIManager.OpenUI<SlowUI>();
        Calls.Clear();
        _onTick = static () => throw new InvalidOperationException();
        UIManager.Tick(0.1f);
        // HeadUI notes its tick before it throws, so two entries mean that SlowUI was still
        // reached.
        Assert.Equal(["tick", "tick"], Calls);
    }

    [Fact]
    public void AWindowIsTickedUntilItBeginsToClose()
    {
        var slow = UIManager.OpenUI<SlowUI>();
        Calls.Clear();
        UIManager.Tick(0.1f);
        Assert.Equal(["tick"], Calls);
        UIManager.CloseUI(slow);
        Calls.Clear();
        UIManager.Tick(0.1f);
        Assert.Empty(Calls);
    }

    [Fact]
    public void AWindowThatClosesItselfWhileItOpensIsNotShown()
    {
        // Opened without the two arguments, ShopUI closes itself in OnOpen; neither "show" nor
        // "opened" may follow.
        UIManager.OpenUI<ShopUI>();
        Assert.Equal(["close", "shrunk", "closed"], Calls);
    }

    [Fact]
    public void AWindowThatFailsToOpenLeavesNothingBehind()
    {
        Assert.Null(UIManager.OpenUI<BrokenUI>(new UIDescriptor(Shop, false, true), []));
        Host.Step(0);
        // Other parts of the program still hear that the window closed, but there is no close
        // animation to end.
        Assert.Equal(["closed"], Calls);
        Assert.Null(UIManager.FindUI<BrokenUI>());
        // The description asks for the layout to be kept, yet after a failure none may stay under
        // the canvas.
        Assert.Equal(0, Host.Scene.FindActive("Canvas-Normal")!.ChildCount);
    }

    [Fact]
    public void AWindowThatFailsToCloseGoesAllTheSame()
    {
        var desc = new UIDescriptor(Shop, false, false);
        var window = UIManager.OpenUI<StuckUI>(desc, [])!;
        // Both OnClose and the part's Dispose throw, so the closing has to get past two failures.
        window.AddPart(new StuckPart());
        UIManager.CloseUI(window);
        Host.Step(0);
        Assert.Null(UIManager.FindUI<StuckUI>());
        Assert.False(window.UITransform.Exists());
        Assert.Equal("closed", Calls[^1]);
    }

    [Fact]
    public void OnlyTheWindowOnTopTakesATapAndNoneThatIsClosing()
    {
        var below = UIManager.OpenUI<HeadUI>()!;
        var slow = UIManager.OpenUI<SlowUI>()!;
        // Both windows use the same layout, so their buttons lie at the same point and only the
        // sorting decides which one is tapped.
        below.AddClickEventToChild("CloseButton", static () => Calls.Add("below"), null);
        slow.AddClickEventToChild("CloseButton", static () => Calls.Add("slow"), null);
        Step(0);
        Tap();
        Step(0.2f);
        Assert.Equal("slow", Calls[^1]);
        UIManager.CloseUI(slow);
        Calls.Clear();
        Tap();
        Step(0.2f);
        // A closing window ignores the tap and also keeps it from the window below.
        Assert.Empty(Calls);
        UIManager.SetInputSystem(false);
        slow.Shrunk!();
        Tap();
        UIManager.SetInputSystem(true);
        Tap();
        Step(0.2f);
        // One of the two taps fell while input was off, so "below" appears once.
        Assert.Equal(["shrunk", "below"], Calls);
    }

    [Fact]
    public void WhatCannotBeOpenedIsAnError()
    {
        OLogger.Enabled = true;
        using var lines = new LogLines();
        Assert.Null(UIManager.OpenUI(typeof(BaseUI)));
        Assert.Null(UIManager.OpenUI<LostUI>());
        Assert.Equal("Error: [Error] Can't find UI Desc : BaseUI", lines[0]);
        // The address is logged in lower case, and the failed window must not remain in the list.
        Assert.Equal("Error: [Error] Can't Create UI : ui/shop(lostui)", lines[^1]);
        Assert.Null(UIManager.FindNotPermanentUi());
    }

    [Fact]
    public void AKeptLayoutServesTheNextWindow()
    {
        var first = UIManager.OpenUI<TopUI>()!;
        UIManager.CloseUI(first);
        var second = UIManager.OpenUI<TopUI>()!;
        Assert.Same(first.UITransform, second.UITransform);
        UIManager.CloseUI(second);
        // The layout is lying unused at this point, so it is thrown away and the next window needs
        // a new one.
        UIManager.DeleteUnusedUI();
        Assert.NotSame(first.UITransform, UIManager.OpenUI<TopUI>()!.UITransform);
    }

    [Fact]
    public void AnAnimationThatOutlastsARestartLeavesTheNextRunAlone()
    {
        var slow = UIManager.OpenUI<SlowUI>()!;
        UIManager.Shutdown();
        UIManager.Startup();
        UIManager.OpenUI<HeadUI>();
        Host.Step(0);
        // The callback belongs to a window from before the restart and must not remove anything
        // from the present run.
        slow.Shrunk!();
        var shop = UIManager.OpenUI<ShopUI>("", 0)!;
        // 5000 + 500 + 100 counts one window before the shop, so the head is still listed.
        Assert.Equal((5600, true), (shop.UICanvas.SortingOrder, shop.UITransform.Exists()));
        Assert.Equal(2, Host.Scene.FindActive("Canvas-Normal")!.ChildCount);
    }

    private static int[] Orders(params BaseUI[] windows) => [.. windows.Select(static ui => ui.UICanvas.SortingOrder)];

    private sealed class ShopUI() : BaseUI(UIDepthMode.Normal, 5)
    {
        protected override void OnOpen(object?[] paramsList)
        {
            // Only a list of exactly two arguments keeps the window open, which is why tests that
            // don't care pass "" and 0.
            if (paramsList is [var item, var count])
                Calls.Add($"open {item} {count}");
            else
                UIManager.CloseUI(this);
        }

        protected override void OnShow() => Calls.Add($"show {UITransform.IsActive}");

        protected override void OnClose() => Calls.Add("close");
    }

    private sealed class SlowUI() : BaseUI(UIDepthMode.Normal, 0)
    {
        public Action? Shrunk { get; private set; }

        protected override void OnTick(float deltaTime) => Calls.Add("tick");

        /// <summary>
        /// The callback is stored and not called, so closing lasts until a test invokes Shrunk,
        /// which is null before then.
        /// </summary>
        protected override void OnPlayCloseAnimation(Action callback) => Shrunk = callback;
    }

    private sealed class HeadUI() : BaseUI(UIDepthMode.Normal, 0)
    {
        protected override void OnTick(float deltaTime)
        {
            Calls.Add("tick");
            _onTick?.Invoke();
        }
    }

    private sealed class TipUI() : BaseUI(UIDepthMode.Bottom, 0)
    {
        public override bool IsInWorld => true;
    }

    private sealed class TopUI() : BaseUI(UIDepthMode.Top, 20);

    private sealed class LostUI() : BaseUI(UIDepthMode.Top, 0);

    private sealed class PlainUI() : BaseUI(UIDepthMode.Normal, 0);

    private sealed class BrokenUI() : BaseUI(UIDepthMode.Normal, 0)
    {
        protected override void OnOpen(object?[] paramsList) => throw new InvalidOperationException();
    }

    private sealed class StuckUI() : BaseUI(UIDepthMode.Normal, 0)
    {
        protected override void OnClose() => throw new InvalidOperationException();
    }

    private sealed class StuckPart() : BaseEntity("part")
    {
        public override void Tick(float deltaTime)
        {
        }

        public override void Dispose() => throw new InvalidOperationException();
    }
}
