/*
 * Runs single tutorial steps on a prepared lawn, with no group around them. A test lays out things
 * and workers, passes a step to Start and then acts as the player would, by hand or through
 * TapPointer. Start ties the step's two events to _state, which the tests read to see whether it
 * still runs, has finished or was aborted.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.DataHandler.Guide;
using OrvoGame.Guide;
using OrvoGame.Home;
using OrvoGame.Home.Chain;
using OrvoGame.UI.World;
using OrvoGame.World;
using Resource;

namespace Tolvan.Play.Tests.Guide;

/// <summary>Single steps, outside any group.</summary>
public sealed class GuideStepTests : PlayTest
{
    private const int Petal = 8001101;
    private const int Bud = 1001301;
    private const int House = 1600101;

    /// <summary>
    /// Holds "runs", "finished" or "aborted" for the step started last.
    /// </summary>
    private string _state = "";

    [Fact]
    public void TheFirstArrowFindsAPetalThatWasMoved()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(Bud, new Vector2Int(7, 27));
        var petal = Stage.Put(Petal, at);
        Start(new MergeSmallLifeFlowerStep());
        // The arrow hangs on the petal itself, not on a tile.
        Assert.Equal(petal.GetTransform(), Widgets.Get(ResDefine.SfxGuide.EffGuideArrowU3.AssetName).Parent);

        Stage.Put(Petal, at + new Vector2Int(2, 0), at + new Vector2Int(2, 1));
        // The petal is moved to a free tile, which is no merge: the arrow goes but the step stays.
        Player.Drag(at, at + new Vector2Int(0, 2));
        Player.Wait(0.5f);
        Assert.Equal(("runs", false), (_state, Widgets.IsShown(ResDefine.SfxGuide.EffGuideArrowU3.AssetName)));
        Player.Drag(at + new Vector2Int(0, 2), at + new Vector2Int(2, 0));
        Player.WaitUntil(() => _state == "finished");
    }

    [Fact]
    public void TheFirstArrowLeadsToAMergeFromAnyMuddle()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(Petal, at, at + new Vector2Int(3, 0), at + new Vector2Int(3, 1));
        Start(new MergeSmallLifeFlowerStep());
        // Splits the pair, so that the three petals lie at (0, 0), (3, 0) and (0, 3) with none
        // next to another.
        Player.Drag(at + new Vector2Int(3, 1), at + new Vector2Int(0, 3));

        // Two hinted moves must do: the first makes a pair, the second brings the third petal to
        // it.
        for (var move = 0; move < 2; move++)
        {
            Player.Wait(1.5f);
            var (_, hint) = Sight.FindDragHint()!.Value;
            Player.Drag(hint.From, hint.To);
        }

        Player.WaitUntil(() => _state == "finished");
    }

    [Fact]
    public void TheHandRestsWhileAWorkerCollects()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(Bud, at);
        Stage.Hatch(1011, at + new Vector2Int(3, 0));
        // Otherwise the worker could start on his own, and the hand would vanish without the
        // double tap.
        Stage.World.GetNpcLayer().EnableAutoWork(false);
        Start(new CollectElementStep(Bud, getLocked: false));
        Assert.True(Sight.HasHand);
        Player.DoubleTap(at);
        Player.WaitUntil(static () => !Sight.HasHand);
        // Moving the bud away interrupts the worker, so the hand has to come back and the step
        // must not count as done.
        Player.Drag(at, at + new Vector2Int(0, 2));
        Player.Wait(1);
        Assert.Equal(("runs", true), (_state, Sight.HasHand));
        Player.DoubleTap(at + new Vector2Int(0, 2));
        Player.WaitUntil(() => _state == "finished", 15);
    }

    [Fact]
    public void NobodyIsAskedToSendWorkersToASiteWhereTheyAreAtIt()
    {
        const int Site = 9900989;
        var at = Stage.Lawn(Player);
        Stage.Put(Site, at);
        Stage.Hatch(1011, at + new Vector2Int(3, 0));
        Start(new DoubleClickElementStep(Site, getLocked: false));
        Assert.True(Sight.HasHand);
        // Nobody taps here; the worker finds the site by himself, and that alone ends the step.
        Player.WaitUntil(() => _state == "finished", 60);
        // The site is still standing, so the step ends when work begins and not when it is
        // complete.
        Assert.Equal((false, Site), (Sight.HasHand, Stage.IdAt(at)));

        Start(new DoubleClickElementStep(Site, getLocked: false));
        // With a worker already there the step ends within Start, before another frame is played.
        Assert.Equal(("finished", false), (_state, Sight.HasHand));
    }

    [Fact]
    public void NoWorkerStandsInTheWayOfALesson()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(Bud, at);
        Stage.World.GetNpcLayer().EnableAutoWork(false);
        // The worker is hatched on the bud's own tile, so the double tap has to get past him.
        Stage.Hatch(1011, at);
        Start(new CollectElementStep(Bud, getLocked: false));
        Player.DoubleTap(at);
        Player.WaitUntil(static () => !Sight.HasHand);
    }

    [Fact]
    public void ALoneTapIsToldThatTwoAreMeant()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(Bud, at);
        Stage.Hatch(1011, at + new Vector2Int(3, 0));
        Start(new CollectElementStep(Bud, getLocked: false));
        Player.DoubleTap(at);
        // A double tap also begins with a single one; the pause makes sure that its first half
        // brings no hint.
        Player.Wait(0.6f);
        Assert.False(Widgets.IsShown("ToastSceneUI"));

        Player.Tap(at);
        Player.WaitUntil(static () => Widgets.IsShown("ToastSceneUI"), 0.6f);
    }

    [Fact]
    public void AHandIsBroughtIntoViewAndLeavesWithTheWorld()
    {
        var at = Stage.Lawn(Player);
        var far = at + new Vector2Int(4, 4);
        Stage.Put(Bud, far);
        // The camera is sent eight tiles away from the bud in both directions, so the step has to
        // move it.
        Player.LookAt(at - new Vector2Int(4, 4));
        Start(new SingleClickElementStep(Bud, getLocked: false));
        Player.Wait(1);
        Assert.InRange(Vector2.Distance(TestPlayer.PlaceOf(far), Hands.ScreenMiddle), 0, 100);
        Stage.LevelMap(Player);
        Assert.Equal(("aborted", false), (_state, Sight.HasHand));
    }

    [Fact]
    public void TheMaskIsOnTheAreaThatTheCameraWentTo()
    {
        Stage.Rebuild(static info =>
        {
            foreach (var tile in info.MapData!.Tiles)
                if (info.FogInfo.FogValueList![tile.X, tile.Y] is 1 or 2)
                    info.FogInfo.ClearFogValue(tile);
        });
        Graduate.GainLight(25);
        Player.Wait(1.5f);
        var sign = Stage.World.GetFogLayer().GetChunk(3)!.GetChunkUI()!;
        // As the last sibling, this sign is no longer the first that a search by name comes
        // across.
        sign.UITransform.Parent!.SiblingIndex = sign.UITransform.Parent.Parent!.ChildCount - 1;
        // Checks the trap: a plain search for "Tap" finds another sign, so the step must go by the
        // area.
        Assert.NotEqual(sign.FindChild("Tap"), Host.Scene.FindActive("Tap"));

        Start(new ClickUnlockFogStep());
        TapPointer();
        Player.WaitUntil(() => _state == "finished" && Stage.World.GetFogLayer().GetChunk(3) is null);
        // The map must be free to drag again once the step is over.
        Assert.True(WorldManager.GetMap().EnableDrag);
    }

    [Fact]
    public void WithoutAnAreaToOpenNobodyWaits()
    {
        // No light was gained first, unlike in the tests that open an area, so the step gives up
        // within Start.
        Start(new ClickUnlockFogStep());
        Assert.Equal("aborted", _state);
    }

    [Fact]
    public void ALockedAreaIsExplainedTapByTap()
    {
        Start(new ClickLockedFogStep());
        TapPointer();
        Assert.Equal("finished", _state);
        // Its target is not showing yet, so the step ends without a tap. Once the left part is
        // switched on below, the same step waits for one.
        Start(new ClickWorldFogStarInfo(34));
        Assert.Equal("finished", _state);

        UIManager.FindUI<WorldFogInfoUI>()!.GetLeftGuideTrans()!.SetActive(true);
        foreach (var step in new GuideStep[]
                 {
                     new ClickWorldFogStarInfo(34), new ClickWorldFogDragonInfo(34), new ClickWorldFogInfoClose(),
                 })
        {
            Start(step);
            TapPointer();
            Assert.Equal("finished", _state);
        }

        Assert.True(UIManager.IsClosed<WorldFogInfoUI>());
    }

    [Fact]
    public void TheLastOfAChainIsOnlyShown()
    {
        var chain = ConfigManager.ChainDetail[ConfigManager.Element[Bud]!.ChainID]!;
        // ShowNumber counts the items on display, so the last of them has index ShowNumber - 1,
        // which need not be the end of the list.
        var last = chain.DetailList![chain.ShowNumber - 1];
        HomeManager.ChainSys.SetUnlockState(last, ChainUnlockState.New);
        ChainSystem.OpenUIWithChainID(chain.ID, last);
        Start(new ClickLastChainItem(34));
        TapPointer();
        // The state is still New: the tap ended the lesson without claiming the item.
        Assert.Equal(("finished", ChainUnlockState.New), (_state, HomeManager.ChainSys.GetUnlockState(last)));
    }

    [Fact]
    public void OneMissionIsPointedAtAsSoonAsItIsDone()
    {
        // Another mission is done first, to show that only the one asked for brings the pointer.
        Stage.World.MissionSys.FillCollectCount(1);
        Start(new ClickTargetMissionStep(2));
        Player.Wait(1);
        Assert.Null(Sight.Pointer);

        Stage.World.MissionSys.FillCollectCount(2);
        TapPointer();
        Player.WaitUntil(() => _state == "finished");
    }

    [Fact]
    public void AnyMergeCanBeShownAndNoOtherWillDo()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(Bud, at, at + new Vector2Int(3, 0), at + new Vector2Int(3, 1));
        Stage.Put(Petal, at + new Vector2Int(0, -3), at + new Vector2Int(2, -3), at + new Vector2Int(3, -3));
        Start(new SimpleMergeStep(at, ResDefine.SfxGuide.EffGuideArrowU3));
        // Merges the petals, which are not what the step is about; it must go on running until the
        // buds are merged.
        Player.Drag(at + new Vector2Int(0, -3), at + new Vector2Int(2, -3));
        Player.WaitUntil(static () => Stage.TilesOf(Petal).Count == 0);
        Assert.Equal("runs", _state);

        var (_, hint) = Sight.FindDragHint()!.Value;
        Player.Drag(hint.From, hint.To);
        Player.WaitUntil(() => _state == "finished");
    }

    [Fact]
    public void AWaitEndsWithWhatItWaitsFor()
    {
        var at = Stage.Lawn(Player);
        Start(new WaitForSecondsStep(1));
        // Checks both sides of the second: still running after 0.9, ended by 1.1.
        Player.Wait(0.9f);
        Assert.Equal("runs", _state);
        Player.WaitUntil(() => _state == "finished", 0.2f);

        // The goal must be queued before the step starts, or there would be nothing to wait for.
        HeadUpDataHandler.Enqueue(71162, 72162, "", Configure.Guide.DO_MISSION_GOAL);
        Start(new WaitForHeadUpUIDone());
        Player.Wait(1);
        Assert.Equal("runs", _state);
        HeadUpDataHandler.ForceCompleteMission(Configure.Guide.DO_MISSION_GOAL);
        Player.WaitUntil(() => _state == "finished");

        Stage.Put(House, at);
        var (tired, idle) = (Stage.Hatch(1011, at), Stage.Hatch(1011, at));
        Start(new WaitForAllNpcSleepStep());
        // Exhausts the workers one after the other, so that a step content with the first sleeper
        // would be caught.
        tired.Work.SetEndurance(0);
        Player.WaitUntil(() => tired.Work.IsSleeping, 30);
        Assert.Equal("runs", _state);
        idle.Work.SetEndurance(0);
        Player.WaitUntil(() => _state == "finished", 30);
    }

    [Fact]
    public void AnAreaCanBeOpenedWithoutAMask()
    {
        Graduate.GainLight(25);
        Start(new ClickUnlockFogWithOutMaskStep());
        var area = HomeManager.GetNextFogChunk()!;
        // The test brings the area into view and taps its sign itself, instead of following a
        // pointer.
        Player.LookAt(area.BasePosition);
        Player.Wait(1.2f);
        Player.Tap(area.GetChunkUI()!.FindChild("Tap")!);
        Player.WaitUntil(() => _state == "finished");
    }

    /// <summary>
    /// The state is set and the handlers are attached before the step starts, because some steps
    /// end within Start. One field serves all steps, so let one end before starting the next.
    /// </summary>
    private void Start(GuideStep step)
    {
        _state = "runs";
        step.OnStepFinish += () => _state = "finished";
        step.OnStepAbort += () => _state = "aborted";
        step.Start();
    }

    private void TapPointer()
    {
        Player.WaitUntil(static () => Sight.Pointer is not null);
        Player.Wait(0.5f);
        // The pointer is read again after the half second, so the tap goes to where it is by then.
        Player.Tap(Hands.PlaceOf(Sight.Pointer!.Center));
    }
}
