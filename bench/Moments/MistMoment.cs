/*
 * Times the opening of the fog area that covers the most tiles. FindArea picks the area and
 * remembers its tiles, and the rest works on that choice, so Build and Arrive call it first. Play
 * taps the lock and waits until the chunk is gone; Reset writes the fog back, so that the same
 * area can be opened again.
 */
using OrvoGame.Home;
using OrvoGame.World.Fog;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>A tap on its lock opens the largest area of the camp, the last that lies in the mist.</summary>
internal sealed class MistMoment() : Moment("opening mist")
{
    private int _area;
    private List<Vector2Int> _tiles = [];

    /// <summary>
    /// Looked up afresh at each use, so that a null tells Play the area has been opened.
    /// </summary>
    private FogChunk? Chunk => Stage.World.GetFogLayer().GetChunk(_area);

    public override void Build(TestPlayer player)
    {
        FindArea();
        HomeManager.AddDragonPower(Chunk!.GetUnlockDragon());
        FullCamp.Build(player);
        Reset(player);
    }

    public override void Arrive(TestPlayer player)
    {
        FindArea();
        ShowLock(player);
    }

    public override double Play(TestPlayer player)
    {
        var place = Hands.PlaceOf(Chunk!.GetChunkUI()!.FindChild("Tap")!);
        var worst = Math.Max(
            WorstFrame(player, 0.05f, () => Host.Input.OnPress(0, PointerButton.Left, place)),
            WorstFrame(player, 1, () => Host.Input.OnRelease(0, PointerButton.Left, place)));
        // Stops at the first whole second without the chunk, or after 20 of them.
        for (var seconds = 0; seconds < 20 && Chunk is not null; seconds++)
            worst = Math.Max(worst, WorstFrame(player, 1));
        // One more second catches the work that follows the chunk's removal.
        worst = Math.Max(worst, WorstFrame(player, 1));
        Demand(!_tiles.Exists(Stage.World.IsFogPosition), "The mist is still there.");
        return worst;
    }

    public override void Reset(TestPlayer player)
    {
        // What stands on the tiles has to go before the mist lies on them again.
        _tiles.ForEach(static tile => Stage.Elements.GetMainElement(tile)?.PopSelf());
        Stage.Rebuild(info => _tiles.ForEach(tile => info.FogInfo.FogValueList![tile.X, tile.Y] = _area));
        ShowLock(player);
    }

    private void FindArea()
    {
        var (mist, layer) = (HomeManager.GetWorldInfo().FogInfo.FogValueList!, Stage.World.GetFogLayer());
        // Tiles by their fog value, for normal chunks only. With none at all, MaxBy throws.
        var areas = new Dictionary<int, List<Vector2Int>>();
        foreach (var tile in Stage.World.Tiles)
            if (layer.GetChunk(mist[tile.X, tile.Y]) is { ChunkType: FogChunkType.Normal }
                && !areas.TryAdd(mist[tile.X, tile.Y], [tile]))
                areas[mist[tile.X, tile.Y]].Add(tile);
        (_area, _tiles) = areas.MaxBy(static area => area.Value.Count);
    }

    private void ShowLock(TestPlayer player)
    {
        player.Step(2);
        Chunk!.OpenChunkUI();
        player.LookAt(Chunk.BasePosition);
        player.Wait(2);
    }
}
