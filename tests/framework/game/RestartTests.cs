/*
 * A small game is started once and restarted five times, to show that neither components nor
 * unexpected log lines pile up. Main is both the component that drives OrvoManager, from OnCreate
 * and OnFrame, and the logic passed to it. Its Startup leaves a window, a motion, looping effects
 * and a pool in use, so that a restart has to cut them off.
 */
using OrvoFramework.Core.Motion;
using OrvoFramework.Core.ObjectPool;
using OrvoFramework.Game;
using OrvoFramework.Interface;

namespace OrvoFramework.Tests.Game;

public sealed class RestartTests : PointerTest
{
    [Fact]
    public void TheGameStartsAgainAndAgainAndLeavesNothingBehind()
    {
        using var lines = new LogLines();
        new SceneObject("Main").Add<Main>();
        Step();
        // Counted after the first step, so the number includes what Startup creates; a leak of one
        // component per restart would show in the first comparison.
        var objects = Count();
        for (var i = 0; i < 5; i++)
        {
            OrvoManager.Restart();
            Step(0.1f);
            Assert.Equal(objects, Count());
        }
        // One start from OnCreate and five restarts make six.
        Assert.Equal(6, lines.Count(static line => line.EndsWith("Orvo Framework Startup")));
        Assert.All(lines, static line => Assert.Matches(@"^Log|OnEnterBackground$", line));
        // Shutdown switched the input off, so it is on here only if a restart turns it on again.
        Assert.True(Host.Input.IsEnabled);
        Assert.Equal(5000, UIManager.FindUI<ShopUI>()!.UICanvas.SortingOrder);
        OrvoManager.Shutdown();
    }

    private static int Count()
    {
        var all = new List<Component>();
        Host.RootCanvas!.Object.GetAll(all);
        Host.Scene.FindActive("Main")!.GetAll(all);
        return all.Count;
    }

    /// <summary>A game with a bit of everything still under way when it ends.</summary>
    private sealed class Main : Component, IFrameHook, ILogic
    {
        public bool Startup()
        {
            var layout = new AssetUri("ui/shop", "ShopUI");
            OrvoConfigure.UIDescList.Add(typeof(ShopUI), new UIDescriptor(layout, false, false));
            var shop = UIManager.OpenUI<ShopUI>()!;
            shop.ExecuteMotion(MotionHelper.Sequence(true).Scale(1, Vector3.One, true).Flush());
            SfxManager.PlayParticleSfx(shop.FindChild("Title"), new AssetUri("sfx/test", "spark"), true);
            SfxManager.PlaySkeletonSfxAsync(Object, new AssetUri("sfx/test", "chest"), isLoop: true);
            DataManager.Load(new AssetUri("data/cfg", "good.ob"), null);
            var pool = ObjectPoolManager.CreateSceneObjectPool("Shop", AssetManager.CreateTemplateSync(layout)!)!;
            pool.Recycle(pool.Spawn());
            return true;
        }

        public void Shutdown()
        {
            ObjectPoolManager.DeletePool("Shop");
            UIManager.SetInputSystem(false);
        }

        public void Tick(float deltaTime)
        {
        }

        public void OnFrame() => OrvoManager.Tick(Host.Clock.Delta);

        protected override void OnCreate() => OrvoManager.Startup(this, this);
    }

    /// <summary>
    /// The callback is dropped, so a restart cannot wait for this window's close animation to
    /// finish.
    /// </summary>
    private sealed class ShopUI() : BaseUI(UIDepthMode.Normal, 0)
    {
        /// <summary>Never ends.</summary>
        protected override void OnPlayCloseAnimation(Action callback)
        {
        }
    }
}
