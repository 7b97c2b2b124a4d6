/*
 * Takes ordered elements out of the camp and counts them towards the trade. Play lets FindGoods
 * pick them, then starts a flight for each in one parallel group. The trade and the layer change
 * only when a flight lands, not when it starts.
 */
using OrvoFramework.Core.Async.Group;
using OrvoFramework.Game;
using OrvoGame.UI.Home.Daily;
using OrvoGame.World;
using OrvoGame.World.Element;
using Resource;

namespace OrvoGame.Home.Daily;

/// <summary>Flies what the trader has ordered from the camp to the boat.</summary>
internal static class DailyTradeHandIn
{
    private const float FlightTime = 1.2f;

    /// <summary>No more than are still wanted.</summary>
    public static List<ElementMainEntity> FindGoods(DailyTradeInfo trade) =>
        trade.IsValid() && WorldManager.GetWorld() is { } world
            ? [.. world.GetElementLayer().Matcher.WithID(trade.RequireElementID).Take(trade.GetRemainCount())]
            : [];

    public static void Play(DailyTradeInfo trade)
    {
        // Leaves before anything has changed when there are no goods, or no window with the icon
        // to fly to.
        if (FindGoods(trade) is not [_, ..] goods
            || UIManager.FindUI<DailyTaskEntryUI>()?.FindChild("Collect/IconImage") is not { } hold)
            return;
        var layer = WorldManager.GetWorld()!.GetElementLayer();
        // The way through the tile index makes the target the position of the tile under the icon,
        // not the icon's exact point.
        var target = layer.GetWorldPosition(layer.GetTileIndexWithWorldPos(hold.Position.AsVector2()));
        var flights = GroupManager.CreateParallelGroup(() =>
            SfxManager.PlayParticleSfx(hold, ResDefine.SfxHome.EffDailytradeCollect)?.Scale *= 2);
        foreach (var element in goods)
        {
            SfxManager.PlayParticleSfx(element, ResDefine.SfxHome.EffDailytradeGive)?.Scale *= 2.5f;
            flights.CreateItem(flight => element.Actor.MoveTo(target, FlightTime, () =>
            {
                trade.AddCollectCount(1);
                layer.PopElement(element);
                flight.Done();
            }));
        }
        flights.Execute();
        AudioManager.PlaySound(Configure.Audio.Home.DailyTradeCollectUri);
    }
}
