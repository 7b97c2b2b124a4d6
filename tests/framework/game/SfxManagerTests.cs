/*
 * Particle and skeleton effects are played through SfxManager and followed until they end, are
 * stopped or lose their parent. The constructor starts the task, asset and effect managers and
 * makes the parent. Tick then moves the manager and the host by the same time, and End counts the
 * finished callbacks in _ends, which tells a natural end from a stop.
 */
using OrvoFramework.Core.Async.Task;
using OrvoFramework.Game;

namespace OrvoFramework.Tests.Game;

public sealed class SfxManagerTests : FrameworkTest
{
    private static readonly AssetUri Spark = new("sfx/test", "spark");
    private static readonly AssetUri Chest = new("sfx/test", "chest");

    private readonly SceneObject _parent;
    private int _ends;

    public SfxManagerTests()
    {
        _parent = new SceneObject("parent");
        TaskManager.Startup(new SceneObject("Main").Add<HostPart>());
        AssetManager.Startup();
        SfxManager.Startup();
    }

    [Fact]
    public void AParticleEffectEndsWhenItsDurationIsOver()
    {
        var sfx = SfxManager.PlayParticleSfx(_parent, Spark, finished: End)!;
        // The two halves add up to exactly 1 and the effect still lives; it takes the further 0.01
        // to end it.
        Tick(0.5f, 0.5f);
        Assert.Equal((true, 0), (sfx.IsAlive, _ends));
        Tick(0.01f);
        Assert.Equal((false, 1), (sfx.IsAlive, _ends));
        Tick(1);
        Assert.Equal((0, 1), (_parent.ChildCount, _ends));
    }

    [Fact]
    public void ASkeletonPlaysTheAnimationOfItsNameToTheEnd()
    {
        // A blank animation name falls back to the name of the asset, "chest".
        var sfx = SfxManager.PlaySkeletonSfx(_parent, Chest, animationName: " ", finished: End)!;
        Assert.Equal("chest", sfx.GetComponent<Skeleton>()!.Current);
        Tick(0.5f, 0.4f);
        Assert.Equal((true, 0), (sfx.IsAlive, _ends));
        // The manager ticks before the host steps, so the animation runs out in the step of 0.2,
        // and the tick of 0 lets the manager act on it.
        Tick(0.2f, 0);
        Assert.Equal((false, 1, 0), (sfx.IsAlive, _ends, _parent.ChildCount));
    }

    [Fact]
    public void ASkeletonAppearsInThePoseItsAnimationBeginsWith()
    {
        SfxManager.PlaySkeletonSfx(_parent, Chest);
        Tick(0.01f);
        // After only 0.01 the drawn width must still be close to zero, so the animation's first
        // pose has to be in place before the first drawing.
        Assert.InRange(Assert.Single(Host.Drawing.Items).Area.Width, 0, 0.05f);
    }

    [Fact]
    public void LoopsGoOnUntilTheyAreStoppedOrTheirParentGoes()
    {
        BaseSfx[] loops =
        [
            SfxManager.PlayParticleSfx(_parent, Spark, true, finished: End)!,
            SfxManager.PlaySkeletonSfx(_parent, Chest, true)!,
        ];
        Tick(5, 5);
        Assert.All(loops, static sfx => Assert.True(sfx.IsAlive));
        SfxManager.StopSfx(loops[0]);
        Assert.Null(loops[0].GetTransform());
        _parent.DestroyNow();
        Tick(0);
        Assert.False(loops[1].IsAlive);
        // The first loop was given End and was stopped by hand, so a stop does not count as
        // finishing.
        Assert.Equal(0, _ends);
        // Moving a dead effect must neither throw nor change its position.
        loops[1].Position += Vector2.One;
        Assert.Equal(Vector2.Zero, loops[1].Position);
    }

    [Fact]
    public void ASkeletonStoppedInItsLastFrameTellsOfNoEnd()
    {
        var sfx = SfxManager.PlaySkeletonSfx(_parent, Chest, finished: End);
        Tick(0.5f, 0.4f);
        SfxManager.StopSfx(sfx);
        // Only the host steps here, past the animation's end, to show that the stopped effect no
        // longer listens for it.
        Host.Step(0.2f);
        Assert.Equal(0, _ends);
    }

    [Fact]
    public void MarkedDeadAnEffectGoesWithTheNextTick()
    {
        var sfx = SfxManager.PlayParticleSfx(_parent, Spark, true)!;
        sfx.IsAlive = false;
        // Clearing IsAlive is only a mark; the object stays until the manager's next tick removes
        // it.
        Assert.True(sfx.GetTransform().Exists());
        Tick(0);
        Assert.Null(sfx.GetTransform());
    }

    [Fact]
    public void AnEffectLiesAboveWhatItIsAttachedTo()
    {
        _parent.Add<SpriteRenderer>().SortingOrder = 10;
        // The child has no renderer, so the order has to be found on the parent above it, whose 10
        // leads to 12.
        var sfx = SfxManager.PlayParticleSfx(new SceneObject("child", _parent), Spark, position: new Vector2(3, 4))!;
        Assert.Equal(12, sfx.GetComponent<Particles>()!.SortingOrder);
        Assert.Equal(new Vector3(3, 4, 0), sfx.GetTransform().LocalPosition);
    }

    [Fact]
    public void AnEffectThatArrivesAfterItsParentHasGoneLeavesNothingBehind()
    {
        using var lines = new LogLines();
        var other = new SceneObject("other");
        var played = new List<BaseSfx>();
        SfxManager.PlayParticleSfxAsync(_parent, Spark, played.Add);
        SfxManager.PlaySkeletonSfxAsync(other, Chest, played.Add);
        // Both loads are still under way when the parent goes, so only the effect under the other
        // parent may reach played.
        _parent.DestroyNow();
        Tick(0);
        Assert.Equal([other], played.Select(static sfx => sfx.GetParent()));
        Assert.Equal(["Warning: [Warning] Parent null sfx/test(spark) sfx"], lines);
        Assert.Null(Host.Scene.FindActive("spark(Clone)"));
    }

    [Fact]
    public void WithoutParentOrTemplateNothingPlays()
    {
        using var lines = new LogLines();
        Assert.Null(SfxManager.PlayParticleSfx(null, Spark));
        Assert.Null(SfxManager.PlayParticleSfx(_parent, null));
        // A null parent or address is refused silently, whereas an asset that can't be found
        // leaves a warning.
        Assert.Empty(lines);
        Assert.Null(SfxManager.PlayParticleSfx(_parent, new AssetUri("sfx/test", "none")));
        Assert.Equal("Warning: [Warning] Can play sfx/test(none) sfx", lines[^1]);
    }

    private static void Tick(params float[] times)
    {
        foreach (var time in times)
        {
            SfxManager.Tick(time);
            Host.Step(time);
        }
    }

    private void End() => _ends++;

    private sealed class HostPart : Component;
}
