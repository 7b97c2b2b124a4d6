/*
 * Takes pictures of isles and of the camp on every kind of ground. LayGround writes the wanted
 * kinds into the bytes of a map, and the level or camp is then built from them, so it must always
 * run before Stage.Level or Stage.Rebuild. The other methods put things on ground where they are
 * at home or not.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.World;
using OrvoGame.World.Stone;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class GroundShots : GameShots
{
    private static IEnumerable<StoneKind> Kinds => Enum.GetValues<StoneKind>().Where(kind => kind != StoneKind.None);

    /// <summary>A half-healed isle on each kind of ground.</summary>
    public void Grounds()
    {
        const int Level = 20;
        foreach (var kind in Kinds)
        {
            LayGround(LevelManager.GetLevelMapID(Level), kind);
            Stage.Level(Player, Level);
            Player.Wait(1.5f);
            Snap($"{kind}");
        }
    }

    /// <summary>A full camp on each kind, with something in the hand.</summary>
    public void GroundsFull()
    {
        FullCamp.Build(Player);
        foreach (var kind in Kinds)
        {
            LayGround(Configure.Map.CAMPSITE_MAP_ID, kind);
            // Changes nothing in the info; it is called only to have the camp built again on the
            // new ground.
            Stage.Rebuild(_ => { });
            Player.Wait(1);
            var tile = Stage.Things.Select(thing => thing.Location.Position).First(CampShots.CanBeTaken);
            Player.Carry(tile, tile + new Vector2Int(0, 1));
            Player.Wait(0.5f);
            Snap($"{kind}");
            // Back to its own tile, so that nothing is in the hand when the next round rebuilds
            // the camp.
            Player.Drop(tile);
        }
    }

    /// <summary>A bush is carried to ember clay, where it is at home.</summary>
    public void Homecoming()
    {
        Stage.OpenCamp(keepThings: false);
        var (meadow, home) = (new Vector2Int(8, 7), new Vector2Int(9, 7));
        Player.LookAt(home);
        Stage.Put(1003401, meadow);
        Player.Drag(meadow, home);
        Player.Wait(0.5f);
        Snap("Down");
        Player.Wait(1);
        Player.Tap(home);
        Player.Wait(1);
    }

    /// <summary>All grounds side by side, with lamps that long for theirs and bushes that are at home.</summary>
    public void Homesick()
    {
        const int Level = 9;
        const int Lamp = 3511010;
        var kinds = Kinds.ToArray();
        // Runs through the first six kinds by tile number, so there must be at least six besides
        // None.
        LayGround(LevelManager.GetLevelMapID(Level), tile => kinds[tile % 6]);
        Stage.Level(Player, Level);
        // Copied first, because PopSelf takes things away while the loop runs.
        foreach (var thing in Stage.Things.ToList())
            thing.PopSelf();
        foreach (var tile in Stage.World.Tiles)
        {
            if (!Stage.Elements.IsEmptyPosition(tile))
                continue;
            var home = (int)Stage.World.GetStoneLayer().GetStoneKind(tile);
            // Only tiles with an even sum are filled, like a chessboard. Ground 3 gets the bush.
            // Elsewhere the lamp's number, 1 to 6, never matches the ground, as that would need an
            // odd sum: ground 2 and sum 4 give lamp 1.
            if ((tile.X + tile.Y) % 2 == 0)
                Stage.Put(home == 3 ? 1003401 : Lamp + (home + tile.X + tile.Y) % 6 + 1, tile);
        }

        Player.Wait(0.5f);
    }

    private static void LayGround(int world, StoneKind kind) => LayGround(world, _ => kind);

    /// <summary>In the map's file, which the program keeps while it runs.</summary>
    private static void LayGround(int world, Func<int, StoneKind> kindOf)
    {
        // The offsets follow the layout of the map's file: a head, two grids, the mission list and
        // three more bytes, then a record of 13 bytes per tile, whose first byte is the kind. With
        // 100 tiles and 2 missions a grid takes 404 bytes, the records begin at 833 and tile 5 is
        // written at 898. If the format changes, these sums must change with it.
        const int Head = 3 * sizeof(int);
        const int Property = 5 + 2 * sizeof(int);
        var map = WorldManager.LoadMapMetaData(world)!;
        var grid = 2 * sizeof(short) + map.StoneData.Length * sizeof(int);
        var first = Head + 2 * grid + sizeof(short) + map.MissionList.Length * sizeof(int) + 3;
        var bytes = AssetManager.CreateAssetSync<RawData>(WorldHelper.GetNormalMapUri(world))!.Bytes;
        for (var tile = 0; tile < map.StoneData.Length; tile++)
            bytes[first + tile * Property] = (byte)kindOf(tile);
    }
}
