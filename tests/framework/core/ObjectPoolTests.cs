/*
 * Tests pools that hand out copies of a template scene object and take them back for reuse. The
 * constructor starts the asset and pool managers and creates the pool Shop, which most tests spawn
 * from and recycle into. Others look at how faithful a copy is and at what happens to copies and
 * names when objects or pools go away.
 */
using OrvoFramework.Core.ObjectPool;
using OrvoFramework.Game;

namespace OrvoFramework.Tests.Core;

public sealed class ObjectPoolTests : FrameworkTest
{
    private readonly SceneObjectPool _pool;

    public ObjectPoolTests()
    {
        AssetManager.Startup();
        ObjectPoolManager.Startup();
        _pool = ObjectPoolManager.CreateSceneObjectPool("Shop", MakeTemplate())!;
    }

    [Fact]
    public void HandsOutWhatCameBackFirst()
    {
        var (first, second) = (_pool.Spawn(), _pool.Spawn());
        Assert.True(first.IsActive);
        Assert.NotNull(first.Find("Title"));
        _pool.Recycle(second);
        _pool.Recycle(first);
        _pool.Recycle(null);
        Assert.False(first.IsActive);
        Assert.Equal((0, 2), (_pool.UsedCount, _pool.IdleCount));
        // Idle copies are handed out in the order of their return, and second came back first.
        // Recycling null above changes neither count.
        Assert.Same(second, _pool.Spawn());
        Assert.Equal((1, 1), (_pool.UsedCount, _pool.IdleCount));
    }

    [Fact]
    public void CopiesAreLikeATemplateThatWasBuiltInCode()
    {
        var template = new SceneObject("Lamp");
        var shade = new SceneObject("Shade", template) { LocalPosition = new Vector3(1, 2, 3), LocalAngle = 45 };
        shade.Add<SpriteRenderer>().Color = Color.Black;
        new SceneObject("Off", shade).SetActive(false);
        var button = new SceneObject("Switch", template).Add<Button>();
        button.Object.AddRect().Size = new Vector2(30, 20);
        // The reference points inside the template, so a copy must point to its own Shade;
        // otherwise all copies would act on the template's part.
        button.Object.Add<Pointing>().Target = shade;

        var copy = ObjectPoolManager.CreateSceneObjectPool("Lamp", template)!.Spawn();
        var copied = copy.Find("Shade")!;
        Assert.Equal((new Vector3(1, 2, 3), 45), (copied.LocalPosition, copied.LocalAngle));
        Assert.Equal((Color.Black, true), (copied.Get<SpriteRenderer>()!.Color, copied.Get<SpriteRenderer>()!.IsOn));
        Assert.False(copied.Find("Off")!.ActiveSelf);
        Assert.Equal(new Vector2(30, 20), copy.Find("Switch")!.Rect!.Size);
        Assert.Same(copied, copy.Find("Switch")!.Get<Pointing>()!.Target);
    }

    [Fact]
    public void NeverHandsOutWhatWasDestroyedMeanwhile()
    {
        var world = new SceneObject("world");
        var lost = _pool.Spawn();
        lost.SetParent(world);
        _pool.Recycle(lost);
        // Whether or not the recycled copy still hangs under world at this point, Spawn has to
        // return one that exists.
        world.DestroyNow();
        Assert.True(_pool.Spawn().Exists());
    }

    [Fact]
    public void ANameBelongsToTheFirstPool()
    {
        var template = MakeTemplate();
        // A second request for a taken name returns the existing pool and leaves the new template
        // alone, which therefore stays active. Pools are found by the short name, though FullName
        // carries a prefix.
        Assert.Same(_pool, ObjectPoolManager.CreateSceneObjectPool("Shop", template));
        Assert.True(template.IsActive);
        Assert.Equal("SceneObject_Shop", ObjectPoolManager.FindPool("Shop")!.FullName);
    }

    [Fact]
    public void ADeletedPoolTakesOnlyIdleCopiesAlong()
    {
        var (used, idle) = (_pool.Spawn(), _pool.Spawn());
        _pool.Recycle(idle);
        ObjectPoolManager.DeletePool(_pool);
        // The step carries out the pending destruction of the idle copy. The used one survives its
        // pool and belongs to whoever spawned it.
        Host.Step(0);
        Assert.Equal((true, false), (used.Exists(), idle.Exists()));
        Assert.Equal(0, Host.Scene.FindActive("ObjectPool")!.ChildCount);
        Assert.Null(ObjectPoolManager.FindPool("Shop"));

        ObjectPoolManager.Shutdown();
        // Unlike the idle copy above, the pools' root is gone without a step, so a restart can
        // create a new one straight away.
        Assert.Null(Host.Scene.FindActive("ObjectPool"));
        ObjectPoolManager.Startup();
        Assert.NotNull(Host.Scene.FindActive("ObjectPool"));
    }

    private sealed class Pointing : Component
    {
        public SceneObject? Target { get; set; }
    }

    private static SceneObject MakeTemplate() => AssetManager.CreateTemplateSync(new AssetUri("ui/shop", "ShopUI"))!;
}
