using Http.Data;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player;

namespace Tolvan.Play;

/// <summary>Timed events, for a player who is online.</summary>
public static partial class Stage
{
    /// <summary>Comes back so long after the start of the next event; before it, when that is negative.</summary>
    public static ActivityData NextActivity(TestPlayer player, double seconds = 60)
    {
        var next = Events(player).First(static data => data.GetStartDeltaTime() > 0);
        player.Restart(next.GetStartDeltaTime() + seconds);
        return Events(player).Single(data => data.ID == next.ID);
    }

    /// <summary>On the island of the next event, by way of its first dialog.</summary>
    public static ActivityData Activity(TestPlayer player, double seconds = 60)
    {
        var data = NextActivity(player, seconds);
        player.Tap("ActivityRewardUI/Dialog/Button");
        player.WaitUntil(static () => WorldHelper.IsActivityWorld() && !Widgets.IsShown("ReadyUI"));
        return data;
    }

    /// <summary>On that island, when its turn has come.</summary>
    public static ActivityData ActivityOn(int island, TestPlayer player)
    {
        var next = Events(player).First(static data => data.GetStartDeltaTime() > 0).ID;
        var turn = ConfigManager.Activity.GetLineList().Values
            .Where(row => row.ID >= next && row.MapID == island).Min(static row => row.ID);
        player.Restart((turn - next) * 7 * 86400);
        return Activity(player);
    }

    private static List<ActivityData> Events(TestPlayer player)
    {
        player.WaitUntil(static () => PlayerManager.ActivitySys.Calendar.ActivityDataList is not null);
        return PlayerManager.ActivitySys.Calendar.ActivityDataList!;
    }
}
