/*
 * Writes small map files from a Draft and reads them back through MapMetaData. A Draft is valid as
 * it stands; a test overrides one or two properties to get a file that shows a feature or
 * contradicts itself. Write must put the fields in exactly the order in which the reader takes
 * them, so both change together.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.World;
using OrvoGame.World.Fog;
using OrvoGame.World.Stone;
using OrvoGame.World.Unlock;

namespace OrvoGame.Tests;

public class MapFileTests : GameTest
{
    [Fact]
    public void TilesAreReadColumnByColumn()
    {
        var map = Read(new Draft { Areas = [(0, "3,4"), (3, ""), (4, "")] }.Write());

        Assert.Equal((12, 2, 3), (map.WorldIndex, map.Width, map.Height));
        Assert.Equal(4, map.StoneData[1, 0]);
        // Tiles are stored column by column with three to a column, so (1, 0) is the fourth and
        // needs 3.
        var tile = map.PropertyData[1, 0];
        Assert.Equal((new Vector2Int(1, 0), 3), (tile.Location, tile.UnlockValue));
        Assert.Equal((new Color(1, 128 / 255f, 0), StoneKind.Fire), (tile.StoneColor, tile.StoneKind));
        Assert.Equal([3, 4], map.FogData[0].Borders!);
        // An empty border text is read as null, not as an empty array.
        Assert.Null(map.FogData[3].Borders);
    }

    [Fact]
    public void AFileCutAnywhereIsRefused()
    {
        var bytes = new Draft().Write();

        // Pins the full length, so that the loop below is known to try each cut from 0 to 186
        // bytes. The six tiles take 78 of them: five single bytes and two 32-bit numbers each.
        Assert.Equal(187, bytes.Length);
        for (var length = 0; length < bytes.Length; length++)
            Assert.Throws<EndOfStreamException>(() => Read(bytes[..length]));
    }

    [Fact]
    public void AFileThatContradictsItselfIsRefused()
    {
        // Each draft breaks one rule. Ground 4 fits four missions, but 5 with four or 4 with three
        // is refused. Area 1 alone is refused although the tiles name it, while 0, 3 and 4 are
        // accepted above. Anchor (2, 0) lies just outside a map two wide.
        Draft[] drafts =
        [
            new() { Width = int.MaxValue }, new() { Ground = 5 }, new() { Missions = 3 }, new() { Drifts = -1 },
            new() { Areas = [(1, "")], Fog = 1 }, new() { Areas = [(0, ""), (0, "")] }, new() { Fog = 7 },
            new() { Anchor = new Vector2Int(2, 0) }, new() { State = (UnlockState)3 },
        ];

        Assert.All(drafts, draft => Assert.Throws<InvalidDataException>(() => Read(draft.Write())));
    }

    [Theory]
    [InlineData(UnlockState.Normal, 0)]
    [InlineData(UnlockState.Dead, 5)]
    [InlineData(UnlockState.SuperDead, 6)]
    public void DeadLandThatNeedsNothingIsHealthyUnlessItIsSuperDead(UnlockState state, int deadCount)
    {
        var land = new UnlockSystemInfo();

        land.SetMapData(Read(new Draft { State = state }.Write()));

        // The tiles need 0 to 5. The one that needs 0 turns healthy when Dead, which leaves 5, but
        // stays when SuperDead, which leaves 6.
        Assert.Equal(deadCount, land.GetTotalCount());
        // Tile (0, 1) needs 1, so it keeps its state in all three cases.
        Assert.Equal(state, land.GetState(new Vector2Int(0, 1)));
    }

    private static MapMetaData Read(byte[] bytes) => new(new ArchiveReadStream(bytes));

    /// <summary>Two by three tiles; each needs as much blessing as there are tiles before it.</summary>
    private sealed record Draft
    {
        /// <summary>
        /// Goes only into the header; the arrays stay two by three, so another value contradicts
        /// them.
        /// </summary>
        public int Width { get; init; } = 2;
        public int Ground { get; init; } = 4;
        public int Missions { get; init; } = 4;
        public int Drifts { get; init; }
        public int Fog { get; init; }
        public UnlockState State { get; init; }
        public Vector2Int Anchor { get; init; }
        public (int Value, string Borders)[] Areas { get; init; } = [(0, "")];

        public byte[] Write()
        {
            var file = new ArchiveWriteStream();
            Array.ForEach([12, Width, 3], file.WriteInt32);
            file.WriteArray2Int32(new[,] { { 0, 1, 2 }, { Ground, 1, 1 } });
            file.WriteArray2Int32(new int[2, 3]);
            file.WriteArrayInt32(new int[Missions]);
            for (var tile = 0; tile < 6; tile++)
            {
                // Red, green and blue come first, then the kind of stone and the state, one byte
                // each.
                Array.ForEach<byte>([255, 128, 0, (byte)StoneKind.Fire, (byte)State], file.WriteInt8);
                Array.ForEach([tile, Fog], file.WriteInt32);
            }
            Array.ForEach([Drifts, Areas.Length], file.WriteInt32);
            foreach (var (value, borders) in Areas)
            {
                file.WriteInt32(value);
                file.WriteString(borders);
                file.WriteVector2Int(Anchor);
                file.WriteInt8((byte)FogChunkType.Normal);
            }
            return file.GetRawBuffer();
        }
    }
}
