/*
 * Plays out how things behave on land that is valid but not yet usable, and beside it: dragging,
 * merging, listing through the matcher and shining. Three tests begin with FindShore, which takes
 * the things out of the world and then picks one sleeping tile with two free ones in line behind
 * it, so the lists and counts they check hold only what they put down themselves. The other two
 * look at the mark on a thing under a held one, and at tiles under mist that is just lifting.
 */
using OrvoGame.World.Element;

namespace Tolvan.Play.Tests.Elements;

public sealed class SleepingLandTests : PlayTest
{
    private const int Twig = 1004101;
    private const int Log = 2000101;

    [Fact]
    public void ASleeperCanBeNeitherTakenNorDroppedOnButJoinsAMergeThatWakesItsTile()
    {
        var (asleep, awake, beside) = FindShore();
        var sleeper = Stage.Put(Log, asleep);
        Stage.Put(Log, awake, beside);

        // The drop must fail as a whole: all three logs are still there, and a hit on the
        // sleeper's place finds something other than the sleeper, so it cannot be picked up
        // either.
        Player.Drag(beside, asleep);
        Player.Wait(0.5f);
        Assert.Equal(3, Stage.TilesOf(Log).Count);
        Assert.False(sleeper.IsState(ElementState.Moved));
        Assert.NotSame(sleeper.GetTransform(), Host.Input.Hit(TestPlayer.PlaceOf(asleep)));

        // Dropped on its awake twin, the same log makes a group of three with the sleeper next
        // door. All three are used up, so the count falls from 3 to 0, and the sleeper's tile
        // becomes usable.
        Player.Drag(beside, awake);
        Player.Wait(0.5f);
        Assert.Empty(Stage.TilesOf(Log));
        Assert.True(Stage.Elements.IsUsablePosition(asleep));
    }

    [Fact]
    public void SleepersAreListedWithTheirChainOnRequestAndForNoState()
    {
        var (asleep, awake, _) = FindShore();
        Stage.Things.ForEach(static thing => thing.PopSelf());
        var sleeper = Stage.Put(Log, asleep);
        var log = Stage.Put(Log, awake);
        var matcher = Stage.Elements.Matcher;

        Assert.Equal([log], matcher.WithChainID(log.ChainID));
        // The comparison is by order too: the sleeper was put down first and is listed first.
        Assert.Equal([sleeper, log], matcher.WithChainID(log.ChainID, getLocked: true));
        Assert.Equal([log], matcher.WithState(ElementState.Merge));
        // No frame passes between the change of state and the search, so the matcher must know of
        // it at once.
        log.DetachState(ElementState.Merge);
        Assert.Empty(matcher.WithState(ElementState.Merge));
        log.AttachState(ElementState.Merge);
        Assert.Equal([log], matcher.WithState(ElementState.Merge | ElementState.Moved));
    }

    [Fact]
    public void ASleeperShinesWhileItsTwinIsChosenOrHeld()
    {
        var (asleep, awake, beside) = FindShore();
        var sleeper = Stage.Put(Twig, asleep);
        Stage.Put(Twig, beside);

        Player.Tap(beside);
        // The light comes with a delay after a tap, but without one when the twin is carried, as
        // below.
        Assert.False(sleeper.IsActive("highlight"));
        Player.Wait(0.5f);
        Assert.True(sleeper.IsActive("highlight"));
        var late = Stage.Put(Twig, awake);
        Player.Wait(0.5f);
        Assert.True(late.IsActive("highlight"));
        // This frees the tile again, because the twig is carried there later.
        late.PopSelf();
        Player.Tap(beside);
        Assert.False(sleeper.IsActive("highlight"));

        Player.Carry(beside, awake);
        Assert.True(sleeper.IsActive("highlight"));

        Player.Drop(awake);
        Player.Wait(1);
        Assert.False(sleeper.IsActive("highlight"));
    }

    [Fact]
    public void WhatADropWouldMergeStaysMarkedHoweverLongItIsHeld()
    {
        var middle = Stage.Lawn(Player);
        // With the middle at (10, 10), the twig comes from (8, 10) and is held over (11, 10). The
        // gap at 9 keeps it apart from the pair at 10 and 11 until it is dropped.
        var (from, to) = (middle - new Vector2Int(2, 0), middle + new Vector2Int(1, 0));
        Stage.Put(Twig, from);
        Stage.Put(Twig, middle);
        var target = Stage.Put(Twig, to).GetComponent<SpriteRenderer>("highlight")!;

        Player.Carry(from, to);
        // The colour is taken as soon as the twig is held and compared a second later, so a mark
        // that fades or pulses fails.
        var marked = target.Color;
        Player.Wait(1);

        Assert.Equal(marked, target.Color);
        Player.Drop(to);
    }

    [Fact]
    public void NothingIsPutWhereLiftingMistStillHidesThings()
    {
        var fog = Stage.World.GetFogLayer();
        var chunk = fog.GetChunk(1)!;
        chunk.Unlock(false);

        // This runs right after the unlocking, with no frame between, while mist can still lie on
        // the tiles. A tile without mist passes either way.
        foreach (var tile in Stage.World.Tiles)
            Assert.False(fog.GetFog(tile) is not null && Stage.Elements.IsEmptyPosition(tile));
    }

    /// <summary>Three tiles in a row, the first asleep, in a start area cleared of things.</summary>
    private static (Vector2Int Asleep, Vector2Int Awake, Vector2Int Beside) FindShore()
    {
        // The things go first, since a tile that still carries one would not count as empty in the
        // search below.
        Stage.Things.ForEach(static thing => thing.PopSelf());
        // The first match wins. A sleeping tile at (4, 7) with the step (1, 0) gives (4, 7), (5,
        // 7) and (6, 7).
        foreach (var tile in Stage.World.Tiles)
            foreach (var step in new Vector2Int[] { new(0, 1), new(1, 0), new(-1, 0), new(0, -1) })
                if (Stage.Elements.IsValidPosition(tile) && !Stage.Elements.IsUsablePosition(tile)
                    && Stage.Elements.IsEmptyPosition(tile + step) && Stage.Elements.IsEmptyPosition(tile + step * 2))
                    return (tile, tile + step, tile + step * 2);
        throw new PlayException("No land sleeps beside the start.");
    }
}
