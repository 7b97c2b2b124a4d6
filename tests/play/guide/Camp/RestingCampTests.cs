using OrvoGame.World;
using OrvoGame.World.Element;

namespace Tolvan.Play.Tests.Camp;

public sealed class RestingCampTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFrameInWhichNothingHappensAllocatesNothing(bool withSeasonAndEvent)
    {
        using var player = new TestPlayer(isOnline: withSeasonAndEvent);
        if (withSeasonAndEvent)
        {
            Stage.NextActivity(player);
            player.Tap("ActivityRewardUI/Dialog/CloseButton");
        }

        Stage.OpenCamp(keepThings: true);
        Stage.Things.Find(static thing => thing.Kind == ElementKind.BundleBox)?.PopSelf(); // its clock writes each second
        player.Wait(40); // each kind of glint is made when it is first seen
        Assert.InRange(FramesThatAllocate(player), 0, 4);
    }

    [Fact]
    public void WorkersThatStrollAllocateOnlyWhenTheyChangeTheirMinds()
    {
        using var player = new TestPlayer();
        var at = Stage.Lawn(player);
        Stage.Hatch(1011, at);
        Stage.Hatch(1022, at);
        player.Wait(12);
        Assert.InRange(FramesThatAllocate(player), 0, 15);
    }

    [Fact]
    public void CommonThingsGlintOneAfterTheOther()
    {
        const int Sprout = 1001201;
        using var player = new TestPlayer();
        var at = Stage.Lawn(player);
        Stage.Put(Sprout, [.. new TileWalk(at - new Vector2Int(4, 4), new Vector2Int(9, 9))]);
        var front = Stage.World.GetMapLayer(WorldLayerType.ElementFront);
        var counts = Enumerable.Range(0, 1200).Select(_ =>
        {
            player.Step();
            return Enumerable.Range(0, front.ChildCount).Sum(i => front.Child(i).Get<Particles>()?.Count ?? 0);
        }).ToArray();
        Assert.Equal(1, counts.Max());
        Assert.InRange(counts.Zip(counts.Skip(1)).Count(static pair => pair is (0, 1)), 10, 25);
    }

    /// <summary>Of the next 300.</summary>
    private static int FramesThatAllocate(TestPlayer player)
    {
        var busy = 0;
        for (var i = 0; i < 300; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            player.Step();
            if (GC.GetAllocatedBytesForCurrentThread() != before)
                busy++;
        }

        return busy;
    }
}
