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
    public void Hands_out_what_came_back_first()
    {
        var (first, second) = (_pool.Spawn(), _pool.Spawn());
        Assert.True(first.IsActive);
        Assert.NotNull(first.Find("Title"));
        _pool.Recycle(second);
        _pool.Recycle(first);
        _pool.Recycle(null);
        Assert.False(first.IsActive);
        Assert.Equal((0, 2), (_pool.UsedCount, _pool.IdleCount));
        Assert.Same(second, _pool.Spawn());
        Assert.Equal((1, 1), (_pool.UsedCount, _pool.IdleCount));
    }

    [Fact]
    public void Never_hands_out_what_was_destroyed_meanwhile()
    {
        var world = new SceneObject("world");
        var lost = _pool.Spawn();
        lost.SetParent(world);
        _pool.Recycle(lost);
        world.DestroyNow();
        Assert.True(_pool.Spawn().Exists());
    }

    [Fact]
    public void A_name_belongs_to_the_first_pool()
    {
        var template = MakeTemplate();
        Assert.Same(_pool, ObjectPoolManager.CreateSceneObjectPool("Shop", template));
        Assert.True(template.IsActive);
        Assert.Equal("SceneObject_Shop", ObjectPoolManager.FindPool("Shop")!.FullName);
    }

    [Fact]
    public void A_deleted_pool_takes_only_idle_copies_along()
    {
        var (used, idle) = (_pool.Spawn(), _pool.Spawn());
        _pool.Recycle(idle);
        ObjectPoolManager.DeletePool(_pool);
        Host.Step(0);
        Assert.Equal((true, false), (used.Exists(), idle.Exists()));
        Assert.Equal(0, Host.Scene.FindActive("ObjectPool")!.ChildCount);
        Assert.Null(ObjectPoolManager.FindPool("Shop"));

        ObjectPoolManager.Shutdown();
        Assert.Null(Host.Scene.FindActive("ObjectPool"));
        ObjectPoolManager.Startup();
        Assert.NotNull(Host.Scene.FindActive("ObjectPool"));
    }

    private static SceneObject MakeTemplate() => AssetManager.CreateTemplateSync(new AssetUri("ui/shop", "ShopUI"))!;
}
