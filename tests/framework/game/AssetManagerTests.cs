/*
 * Checks how AssetManager loads bundles, shares them between requests and lets them go, and how
 * DataManager loads tables on top of it. The constructor starts TaskManager before AssetManager;
 * requests at once answer directly, while asynchronous loads and deletions finish in Host.Step.
 * Tests therefore look at the state before and after a step. Log output is collected in _lines and
 * compared as whole lines.
 */
using OrvoFramework.Core.Async.Task;
using OrvoFramework.Game;

namespace OrvoFramework.Tests.Game;

public sealed class AssetManagerTests : FrameworkTest, IDisposable
{
    private static readonly AssetUri Shop = new("ui/shop", "ShopUI");
    private static readonly AssetUri Gem = new("atlas/icon", "gem");

    private readonly LogLines _lines = [];

    public AssetManagerTests()
    {
        TaskManager.Startup(new SceneObject("Main").Add<HostPart>());
        Assert.True(AssetManager.Startup());
    }

    public void Dispose() => _lines.Dispose();

    [Fact]
    public void ABundleStaysAsLongAsCopiesOfItsTemplatesLive()
    {
        var first = AssetManager.CreateTemplateSync(Shop);
        var second = AssetManager.CreateTemplateSync(Shop);
        Assert.NotSame(first, second);
        AssetManager.DeleteAsset(first);
        // The second deletion of the same copy must not count again, or the bundle would go while
        // the other copy still lives.
        AssetManager.DeleteAsset(first);
        AssetManager.DeleteUnusedAsset();
        // ui/shop needs atlas/icon, so both stay together. The path is found whatever its case.
        Assert.True(AssetManager.AssetCacheExisted("ui/Shop") && AssetManager.AssetCacheExisted("atlas/icon"));
        // Deletion waits for the next Host.Step, so the object is still there.
        Assert.True(first.Exists());

        AssetManager.DeleteAsset(second);
        AssetManager.DeleteUnusedAsset();
        Assert.False(AssetManager.AssetCacheExisted("ui/shop") || AssetManager.AssetCacheExisted("atlas/icon"));
        Host.Step(0);
        Assert.False(first.Exists() || second.Exists());
        Assert.NotNull(AssetManager.CreateTemplateSync(Shop));
    }

    [Fact]
    public void CopiesInsideADeletedObjectLetGoOfTheirBundleToo()
    {
        var (window, list) = (new SceneObject("window"), new SceneObject("list"));
        list.SetParent(window);
        // The copy sits two levels below the deleted window and is never handed in itself, yet its
        // hold on the bundle has to end.
        AssetManager.CreateTemplateSync(Shop)!.SetParent(list);
        AssetManager.DeleteAsset(window);
        AssetManager.DeleteUnusedAsset();
        Assert.False(AssetManager.AssetCacheExisted("ui/shop"));
    }

    [Fact]
    public void AnythingCanBeHandedInForDeletion()
    {
        var other = new SceneObject("other");
        AssetManager.DeleteAsset(other);
        AssetManager.DeleteAsset(null);
        Host.Step(0);
        Assert.False(other.Exists());
    }

    [Fact]
    public void RequestsShareOneLoadAndAreAnsweredInOrder()
    {
        var answers = new List<string?>();
        AssetManager.CreateTemplateAsync(Shop, copy => answers.Add(copy?.Name));
        // An exception in one callback must not keep the later requests from their answers.
        AssetManager.CreateTemplateAsync(Shop, static _ => throw new InvalidOperationException("broken"));
        AssetManager.PreloadedAsset("UI/shop", isLoaded => answers.Add($"{isLoaded}"));
        AssetManager.CreateAssetAsync<Sprite>(Gem, gem => answers.Add(gem?.Name));
        AssetManager.CreateTemplateAsync(Shop);
        Assert.Empty(answers);
        Host.Step(0);
        Assert.Equal(["ShopUI(Clone)", "True", "Gem"], answers);
        // The sprite is loaded by now, so the callback runs within the call, without another step.
        AssetManager.CreateAssetAsync<Sprite>(Gem, gem => answers.Add(gem?.Name));
        Assert.Equal(4, answers.Count);
    }

    [Fact]
    public void ARequestAtOnceFinishesALoadUnderWay()
    {
        var answer = false;
        AssetManager.PreloadedAsset("ui/shop", isLoaded => answer = isLoaded);
        // Both calls need bundles whose load has only begun. They finish it on the spot, and the
        // earlier request still gets its answer.
        Assert.Equal(new Vector2(50, 40), AssetManager.CreateAssetSync<Sprite>(Gem)?.Size);
        Assert.NotNull(AssetManager.CreateTemplateSync(Shop));
        Host.Step(0);
        Assert.True(answer);
    }

    /// <summary>
    /// In turn: a path that gives no log line, a bundle that fails to load, and a bundle that loads
    /// but lacks the asset. Only the last lets a preload succeed, hence its true.
    /// </summary>
    public static TheoryData<string, string, bool, string[]> Missing => new()
    {
        { "ui/none", "ShopUI", false, [] },
        { "ui/lost", "LostUI", false, ["Error: [Error] Load AssetBundle : ui/lost Failed"] },
        { "ui/shop", "BookUI", true, ["Error: [Error] Can't Create Asset : ui/shop(bookui)"] },
    };

    [Theory]
    [MemberData(nameof(Missing))]
    public void WhatIsMissingGivesNull(string path, string name, bool canLoad, string[] lines)
    {
        var uri = new AssetUri(path, name);
        Assert.Null(AssetManager.CreateTemplateSync(uri));
        Assert.Equal(lines, _lines);

        _lines.Clear();
        var answers = new List<object?>();
        AssetManager.CreateTemplateAsync(uri, copy => answers.Add(copy));
        AssetManager.PreloadedAsset(path, isLoaded => answers.Add(isLoaded));
        Host.Step(0);
        Assert.Equal([null, canLoad], answers);
        // Two requests were made but each line is expected once: a failed load is shared, and
        // preloading does not look for the asset.
        Assert.Equal(lines, _lines);
    }

    [Fact]
    public void TheFirstOfANameCountsAndTheNextIsReported()
    {
        Assert.NotNull(AssetManager.CreateTemplateSync(new AssetUri("ui/twins", "TwinUI"))!.Find("First"));
        Assert.Equal([1], AssetManager.CreateDataSync(new AssetUri("ui/twins", "note")));
        // Names are reported in lower case, and a repeated template is an error while repeated raw
        // data is only a warning.
        Assert.Equal(
            ["Error: [Error] Repeat Asset : twinui", "Warning: [Warning] Repeat Asset : note_rawdata"], _lines);
    }

    [Fact]
    public void OnlyARequestAtOnceMakesDoWithoutWhatABundleNeeds()
    {
        bool? answer = null;
        // The preload refuses ui/half, but the same bundle serves a request at once a moment
        // later.
        AssetManager.PreloadedAsset("ui/half", isLoaded => answer = isLoaded);
        Host.Step(0);
        Assert.False(answer);
        Assert.NotNull(AssetManager.CreateTemplateSync(new AssetUri("ui/half", "HalfUI")));
    }

    [Fact]
    public void StartsAgainAfterAShutdownButNotWithoutAManifest()
    {
        AssetManager.CreateTemplateSync(Shop);
        AssetManager.Shutdown();
        // One living copy leaves a count of 1 on its bundle and on the one it needs. The lines are
        // sorted, so the order of unloading does not matter.
        Assert.Equal(
            ["Warning: [Warning] atlas/icon : RefCount 1", "Warning: [Warning] ui/shop : RefCount 1"], _lines.Order());
        // Between Shutdown and the next Startup a request gives null instead of failing.
        Assert.Null(AssetManager.CreateTemplateSync(Shop));
        Assert.True(AssetManager.Startup());
        Assert.NotNull(AssetManager.CreateTemplateSync(Shop));

        // A host whose folders don't exist has no manifest, which is what Startup depends on.
        Host.Start(new HostSetup { Folders = new Folders("none", "none") });
        Assert.False(AssetManager.Startup());
        Assert.Equal("Error: [Error] LoadAssetBundleManifest Failed : none/manifest", _lines[^1]);
    }

    [Fact]
    public void TablesAreLoadedOnceAndABrokenOneCanBeTriedAgain()
    {
        DataManager.Startup();
        var answers = new List<bool>();
        Load("good.ob");
        Load("bad.ob");
        Load("good.ob");
        Assert.False(DataManager.GetTable("good.ob")!.IsLoaded);
        Host.Step(0);
        // Three requests give two answers: the second one for good.ob finds its table already
        // under way and adds none.
        Assert.Equal([true, false], answers);
        Load("good.ob");
        Load("bad.ob");
        // A loaded table is not loaded again and adds no answer, while the broken one is tried
        // again and answers false without a step.
        Assert.Equal([true, false, false], answers);

        Assert.Equal(7, DataManager.GetData<int>("good.ob", 7, "id"));
        // An id that isn't in the table gives the default of the type, here 0.
        Assert.Equal(0, DataManager.GetData<int>("good.ob", 8, "id"));
        Assert.Null(DataManager.GetLine("bad.ob", 7));

        void Load(string name) => DataManager.Load(new AssetUri("data/cfg", name), answers.Add);
    }

    private sealed class HostPart : Component;
}
