/*
 * Checks the scene tree from outside: where objects are found, how siblings are ordered and when
 * the hooks of components run. A test builds its own small tree, calls Step to let frames pass,
 * and compares what is left or what was noted. Probe notes a word for each hook it receives, so a
 * life can be compared as one string. Whim runs a delegate inside OnEnable or OnDestroy, which
 * lets a test change the tree while it is being walked. Thrower and Opener act from OnFrame, in
 * the middle of a frame.
 */
namespace Tolvan.Engine.Tests;

public class SceneObjectTests : EngineTest
{
    [Fact]
    public void ADestroyedObjectIsFoundUntilTheFrameEnds()
    {
        var parent = new SceneObject("Dialog");
        var child = new SceneObject("Close Button", parent);
        child.SetActive(false);
        // Destroying takes effect with the next Step, so the child is still found although
        // inactive, and asking twice changes nothing.
        child.Destroy();
        child.Destroy();
        Assert.Same(child, parent.Find("Close Button"));
        Assert.True(child.Exists());

        Step();

        Assert.Null(parent.Find("Close Button"));
        Assert.False(child.Exists());
        Assert.Equal(0, parent.ChildCount);
    }

    [Fact]
    public void SiblingIndexesAreClampedAndStayRightAfterRemoval()
    {
        var parent = new SceneObject("Canvas");
        var items = Enumerable.Range(0, 4).Select(i => new SceneObject($"{i}", parent)).ToArray();
        // From 0 1 2 3, the index -10 counts as 0 and gives 2 0 1 3; then 99 counts as the last
        // place and gives 2 1 3 0. Removing 1 closes the gap, so the indexes read 0, 1, 2.
        items[2].SiblingIndex = -10;
        items[0].SiblingIndex = 99;
        items[1].DestroyNow();
        Assert.Equal(["2", "3", "0"], Names(parent));
        Assert.Equal([0, 1, 2], new[] { items[2], items[3], items[0] }.Select(item => item.SiblingIndex));
    }

    [Fact]
    public void HooksFollowTheActiveFlagsOfTheParents()
    {
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        // Under an inactive parent the component is created at once but neither enabled nor
        // started, even after a frame.
        var probe = new SceneObject("child", parent).Add<Probe>();
        Step();
        Assert.Equal("create", probe.Calls);

        parent.SetActive(true);
        Step(2);
        parent.SetActive(false);
        Step();
        // The probe is disabled already, so destroying it must not call OnDisable a second time.
        probe.Object.DestroyNow();
        Assert.Equal("create enable start frame late frame late disable destroy", probe.Calls);
    }

    [Fact]
    public void AThrowingHookIsLoggedAndTheOthersGoOn()
    {
        var lines = new List<string>();
        void Note(string message, string stack, LogKind kind) => lines.Add($"{kind}: {message.Split('\n')[0]}");
        Log.Subscribe(Note);
        new SceneObject("a").Add<Thrower>();
        var probe = new SceneObject("b").Add<Probe>();
        // Both components take part in this frame: the exception must be held back at the hook
        // that threw it, or Step itself would throw.
        Step();
        Log.Unsubscribe(Note);
        Assert.Equal(["Exception: broken"], lines);
        Assert.EndsWith("frame late", probe.Calls);
    }

    [Fact]
    public void GlobalLookupSeesActiveObjectsOnlyInTreeOrder()
    {
        var hidden = new SceneObject("Tap", new SceneObject("a"));
        var shown = new SceneObject("Tap", new SceneObject("b"));
        hidden.SetActive(false);
        Assert.Same(shown, Host.Scene.FindActive("Tap"));
        Assert.Same(shown, Host.Scene.FindActive("b/Tap"));
        Assert.Null(Host.Scene.FindActive("a/Tap"));
        // The new object stands behind the hidden one of the same name, so the search must go past
        // an inactive match instead of ending there.
        var second = new SceneObject("Tap", hidden.Parent);
        Assert.Same(second, Host.Scene.FindActive("a/Tap"));
    }

    [Fact]
    public void HooksMayMoveAndDestroyAnyObject()
    {
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        var items = Enumerable.Range(0, 6).Select(i => new SceneObject($"{i}", parent)).ToArray();
        // The hooks are set while the parent is inactive, so they first run inside
        // SetActive(true), as the children are being enabled. The order goes from 0 1 2 3 4 5 to 1
        // 2 3 4 5 0, loses 2, then loses 1 and has 5 moved to the front: 5 3 4 0.
        items[0].Add<Whim>().Enabling = () => items[0].SiblingIndex = 9;
        items[2].Add<Whim>().Enabling = items[2].DestroyNow;
        items[3].Add<Whim>().Enabling = () =>
        {
            items[1].DestroyNow();
            items[5].SiblingIndex = 0;
        };
        parent.SetActive(true);
        Assert.Equal([true, false, false, true, true, true], items.Select(item => item.IsActive));

        var gone = 0;
        SceneObject? late = null;
        items[4].Add<Whim>().Destroying = () =>
        {
            gone++;
            // Destroys the object again from within its own destruction; gone stays 1 only if the
            // hook is not entered twice.
            items[4].DestroyNow();
        };
        // A child added to an object that is being destroyed must go down with it.
        items[0].Add<Whim>().Destroying = () => late = new SceneObject("late", items[0]);
        items[4].DestroyNow();
        items[0].DestroyNow();
        Assert.Equal((1, false), (gone, late.Exists()));
        Assert.Equal(["5", "3"], Names(parent));
    }

    [Fact]
    public void WhatAFrameSwitchesOnStartsBeforeAnythingElseAndBeforeItIsDrawn()
    {
        var opener = new SceneObject("opener").Add<Opener>();
        var probe = new SceneObject("window").Add<Probe>();
        probe.Object.SetActive(false);
        opener.Window = probe.Object;
        // In the first frame the window is switched on from OnFrame: it is enabled, started and
        // gets its late hook, but has no OnFrame until the second frame. The first three words
        // stem from Add and SetActive(false) above.
        Step(2);
        Assert.Equal("create enable disable enable start late frame late", probe.Calls);
    }

    private static IEnumerable<string> Names(SceneObject parent)
    {
        foreach (var child in parent)
            yield return child.Name;
    }

    private sealed class Thrower : Component, IFrameHook
    {
        public void OnFrame() => throw new InvalidOperationException("broken");
    }

    private sealed class Opener : Component, IFrameHook
    {
        public SceneObject? Window { get; set; }

        public void OnFrame() => Window!.SetActive(true);
    }

    private sealed class Whim : Component
    {
        public Action? Enabling { get; set; }

        public Action? Destroying { get; set; }

        /// <summary>
        /// May still be null, as Add on an active object enables the component before the caller
        /// can assign the delegate.
        /// </summary>
        protected override void OnEnable() => Enabling?.Invoke();

        protected override void OnDestroy() => Destroying?.Invoke();
    }

    private sealed class Probe : Component, IStartHook, IFrameHook, ILateFrameHook
    {
        private readonly List<string> _calls = [];

        public string Calls => string.Join(' ', _calls);

        public void OnStart() => _calls.Add("start");

        public void OnFrame() => _calls.Add("frame");

        public void OnLateFrame() => _calls.Add("late");

        protected override void OnCreate() => _calls.Add("create");

        protected override void OnEnable() => _calls.Add("enable");

        protected override void OnDisable() => _calls.Add("disable");

        protected override void OnDestroy() => _calls.Add("destroy");
    }
}
