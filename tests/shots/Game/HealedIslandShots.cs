/*
 * Shows the camp fully healed and planted, once as a whole and once through the evening that
 * follows the last level. Both methods start with Plant, which sets the landmarks and then fills
 * the free tiles by the kind of ground under them. What grows where comes from Lot, a number mixed
 * from the tile's coordinates, so no random source is involved. The evening then waits for talks
 * to begin and hears them out, step by step.
 */
using OrvoFramework;
using OrvoFramework.Game;
using OrvoGame.Level;
using OrvoGame.UI;
using OrvoGame.World.Stone;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class HealedIslandShots : GameShots
{
    /// <summary>What stands on each ground, and how densely, in percent.</summary>
    private static readonly Dictionary<StoneKind, (int Density, int[] Things)> Gardens = new()
    {
        [StoneKind.Earth] = (34, [1001201, 1001301, 1001401, 1001501, 1001601, 1003101, 1003201, 1004101, 1004301]),
        [StoneKind.Wind] = (38, [2300101, 2300201, 2300301, 3100201, 7001500]),
        [StoneKind.Fire] = (44, [1003301, 1003401, 1003501, 1003601, 1003701, 1003801, 1003901]),
        [StoneKind.Water] = (44, [1004301, 1004401, 1004501, 1004601, 1004701, 1004801, 1004901, 3100401]),
        [StoneKind.Light] = (50, [1001501, 1001601, 1001701, 1001801, 1001901, 1002001, 1200301]),
        [StoneKind.Dark] = (40, [3100301, 3100501, 3100502, 7001800, 1200401, 1001801]),
    };

    /// <summary>
    /// Set before the gardens, which leave alone every tile that is taken by then.
    /// </summary>
    private static readonly (int Id, int X, int Y)[] Landmarks =
    [
        (2100501, 16, 28), (2300501, 4, 12), (2300401, 6, 14), (2300601, 3, 10), (1700501, 9, 5), (1800501, 24, 24),
        (1600301, 9, 19), (1600401, 18, 18), (1600501, 12, 17), (1600201, 13, 21), (1600201, 23, 12), (1600101, 9, 23),
        (1600301, 21, 15), (1600101, 3, 23), (1600201, 2, 30), (1600101, 25, 8),
    ];

    /// <summary>The whole camp, healed, with everything at home: docs/island.jpg shows it.</summary>
    public void HealedIsland()
    {
        Plant();
        Player.Wait(5);
        FogShots.ShowIsland(Player);
        // Closer by nine percent; ShowIsland sets the size itself, so this can only come after it.
        Host.Camera!.OrthographicSize *= 0.91f;
        foreach (var hud in new[] { OrvoConfigure.CanvasNormalName, OrvoConfigure.CanvasTopName })
            Host.Scene.FindActive(hud)!.SetActive(false);
        Widgets.Get("DailyChestUI").SetActive(false);
    }

    /// <summary>The evening after the last level, from nightfall to the letter.</summary>
    public void EndOfTheJourney()
    {
        Plant();
        Player.Wait(1);
        // The last level counts as passed once, and the rebuild below lets the camp start from
        // that record.
        Stage.Record(LevelManager.LevelCount).PassCount = 1;
        Stage.Rebuild(static _ => { });
        Player.Wait(3);
        Snap("night");
        // Waits for an actual line of talk, for at most 5, since an open window may still have
        // none.
        Player.WaitUntil(static () => UIManager.FindUI<TalkUI>() is { Line: not null }, 5, "somebody speaks");
        Player.Wait(2);
        Snap("word");
        Stage.HearOut(Player);
        // Eight pictures at even steps of 1.05 seconds, 8.4 in all, before the second talk is
        // awaited.
        for (var i = 1; i <= 8; i++)
        {
            Player.Wait(1.05f);
            Snap($"light{i}");
        }

        Player.WaitUntil(static () => UIManager.FindUI<TalkUI>() is { Line: not null }, 8, "somebody speaks");
        Player.Wait(3);
        Snap("talk");
        Stage.HearOut(Player);
        Player.Wait(2);
        Snap("letter");
        Player.Tap("MailDetailUI/Dialog/ClaimButton");
        Player.Wait(4);
    }

    private void Plant()
    {
        Stage.OpenCamp(keepThings: false);
        foreach (var (id, x, y) in Landmarks)
            Stage.Put(id, new Vector2Int(x, y));
        var land = Stage.World.GetStoneLayer();
        foreach (var tile in Stage.World.Tiles)
        {
            if (!Stage.Elements.IsEmptyPosition(tile))
                continue;
            // Every kind of ground in the camp needs an entry in Gardens, or the lookup throws.
            // Lot is never negative, since its shift leaves 24 bits at most, so the remainders
            // below can serve as indexes.
            var (garden, lot) = (Gardens[land.GetStoneKind(tile)], Lot(tile));
            // The last two digits choose between a thing, nothing and a creature, the higher ones
            // which it is. On Earth, with density 34, lot 1233 plants entry 12 % 9 = 3, which is
            // 1001501; lot 1234 stays empty; lot 1295 is above 90 and hatches 1011 + 40 + 1 =
            // 1052.
            if (lot % 100 < garden.Density)
                Stage.Put(garden.Things[lot / 100 % garden.Things.Length], tile);
            else if (lot % 100 > 90)
                Stage.Hatch(1011 + 10 * (lot / 100 % 8) + lot / 800 % 4, tile);
        }
        Stage.ReadAlmanac();
    }

    /// <summary>By the tile: the same at every take.</summary>
    private static int Lot(Vector2Int tile) => (int)((uint)(tile.X * 73856093 ^ tile.Y * 19349663) * 2654435761u >> 8);
}
