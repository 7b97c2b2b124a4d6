/*
 * Gives the element tests the IDs they share, ways to read the map back and ready layouts.
 */
using OrvoFramework.Core.Event;
using OrvoGame.World;

namespace Tolvan.Play.Tests.Elements;

public abstract class ElementTest : LawnTest
{
    /// <summary>
    /// Each log's ID is 100 above that of the log it is made from; House + 100 follows the same
    /// step.
    /// </summary>
    protected const int Log1 = 2000101;
    protected const int Log2 = 2000201;
    protected const int Log3 = 2000301;
    protected const int Log4 = 2000401;
    protected const int Coin = 1900101;
    protected const int Egg = 7001100;
    protected const int House = 1600101;
    protected const int Hatbox = 7900001;
    protected const int Weed = 3400501;

    protected static int Count(int id) => Stage.TilesOf(id).Count;

    protected static List<T> Listen<T>()
        where T : BaseEvent
    {
        // The list fills as events arrive, so ask for it before the action.
        var heard = new List<T>();
        EventManager.Register<T>(heard.Add);
        return heard;
    }

    /// <summary>Leaves no tile free.</summary>
    protected static void FillUp()
    {
        foreach (var tile in Stage.World.Tiles)
            if (Stage.Elements.IsEmptyPosition(tile))
                Stage.Put(Hatbox, tile);
    }

    protected static List<int> InOrbs(WorldInfo info) =>
        [.. info.LootOrbInfo.LootOrbInfoList.SelectMany(static orb => orb.ItemList).Select(static item => item.ID)];

    protected void DragAndSettle(Vector2Int from, Vector2Int to)
    {
        Player.Drag(from, to);
        Player.Wait(1.2f);
    }

    /// <summary>Dragging from (-1, -1) to the middle then merges three times in a row.</summary>
    protected void LayOutCombo()
    {
        // At (0, 0) three Log1 make a Log2 that touches two more; these make a Log3 that touches
        // two more, and one Log4 is left.
        Stage.Put(Log1, At(-1, -1), At(1, 0), At(2, 0));
        Stage.Put(Log2, At(0, 1), At(0, 2));
        Stage.Put(Log3, At(-1, 0), At(-2, 0));
    }
}
