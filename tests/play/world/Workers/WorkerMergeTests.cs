/*
 * Merges workers and eggs and looks at what is left, what is made and what the player sees of it.
 * The private Merge creates workers, lets them settle, and hands them to NpcHelper.MergeNpc; eggs
 * go through BookDataHandler.MergeEgg. Results are read from the stage, the matcher, the saved
 * world or the open UI.
 */
using OrvoFramework.Game;
using OrvoGame.DataHandler;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Tests;

public sealed class WorkerMergeTests : WorkerTest
{
    private const int Egg = 7001100;

    [Theory]
    [InlineData(2, 2, 0)]
    [InlineData(3, 0, 1)]
    [InlineData(4, 1, 1)]
    [InlineData(5, 0, 2)]
    public void ThreeGiveOneAndFiveGiveTwo(int count, int left, int made)
    {
        Merge(Mossling, count);
        // Read before any time passes: the workers used up leave the matcher at once, while the
        // new ones are counted only after the wait.
        Assert.Equal(left, Npcs.Matcher.WithNpcID(Mossling).Count);
        Player.Wait(1);

        Assert.Equal(left + made, Stage.Workers.Count);
        Assert.Equal(made, Npcs.Matcher.WithNpcID(Mossling + 1).Count);
        // A Mossling is worth 1 and the next level 4, so four workers give 1 + 4 = 5 and five give
        // 8.
        Assert.Equal(left + 4 * made, HomeManager.GetDragonPower());
    }

    [Fact]
    public void AQuitDuringTheMergeLosesNothing()
    {
        Merge(Mossling, 3, static worker => worker.Work.SetCarry(new WeightItem(Dew, 1, 0, 0)));
        // Three steps leave the merge under way when the game quits. The saved world must already
        // hold the result and the three loads.
        Player.Step(3);

        Player.Restart();

        Assert.Equal(Mossling + 1, Assert.Single(Stage.Workers).NpcID);
        Assert.Equal(3, Stage.TilesOf(Dew).Count);
        Assert.Equal(4, HomeManager.GetDragonPower());
        Assert.Equal(3 + 4, Stage.World.GetPoint());
    }

    [Theory]
    [InlineData(4, 1, 1)]
    [InlineData(5, 0, 2)]
    public void EggsHatch(int eggs, int left, int workers)
    {
        for (var i = 0; i < eggs; i++)
            Stage.Put(Egg, At(i - 2, 2 * (i % 2)));

        BookDataHandler.MergeEgg(Egg, eggs);
        Player.Wait(1);

        Assert.Equal(left, Stage.TilesOf(Egg).Count);
        Assert.Equal(workers, Npcs.Matcher.WithNpcID(Mossling).Count);
    }

    [Fact]
    public void OfThoseWhoHatchTogetherAllBringPointsAndOneSpeaks()
    {
        for (var i = 0; i < 5; i++)
            Stage.Put(Egg, At(i - 2, 0));
        BookDataHandler.MergeEgg(Egg, 5);
        Player.Wait(1);
        Assert.Equal(2, Stage.Workers.Count);
        Assert.Equal((2, 1), CountToasts());

        Player.Wait(1);
        Npcs.PushNpc(Mossling, Stage.Workers[0].Position, true);
        // After another second the two point toasts have gone but the first talk is still open, so
        // the newcomer makes one and two.
        Assert.Equal((1, 2), CountToasts());

        static (int Points, int Talks) CountToasts() =>
            (UIManager.FindAllUI<ToastNpcPointsUI>().Count, UIManager.FindAllUI<ToastNpcSceneUI>().Count);
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("the worker goes")]
    [InlineData("the camera is taken")]
    [InlineData("the camp closes")]
    public void InputComesBackAfterTheGrandOneIsCelebrated(string meanwhile)
    {
        Merge(Mossling + 3, 3);
        Player.WaitUntil(() => !Host.Input.IsEnabled);
        if (meanwhile == "the camera is taken")
            Stage.World.GetMap().MoveTo(At(3, 3), 0.1f, null);
        Player.WaitUntil(() => Widgets.IsShown("SupperSprellUI"));
        Assert.False(Host.Input.IsEnabled);

        if (meanwhile == "the worker goes")
            Stage.Workers[0].PopSelf();
        if (meanwhile == "the camp closes")
            Stage.Rebuild(static _ => { });

        // The endings "goes" and "closes" pick the short limit, because input must return at once
        // when the worker or camp is gone. The other two cases may take the celebration's full
        // time.
        Player.WaitUntil(() => Host.Input.IsEnabled, meanwhile.EndsWith("es") ? 0.2f : 4);
    }

    private void Merge(int id, int count, Action<BaseNpc>? prepare = null)
    {
        Npcs.PushNpcList(id, count, Stage.World.GetTileWorldPosWithIndex(At(0, 0)), true);
        Player.Wait(1);
        var workers = Npcs.Matcher.WithNpcID(id);
        // The preparation runs after the workers exist and before they merge, for example to give
        // each a load.
        workers.ForEach(worker => prepare?.Invoke(worker));
        NpcHelper.MergeNpc(workers, workers[0].Position);
    }
}
