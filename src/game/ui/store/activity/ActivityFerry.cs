using Http.Data;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Activity;

namespace OrvoGame.UI.Activity;

/// <summary>The ways between the camp and the event's island, behind the curtain.</summary>
public static class ActivityFerry
{
    /// <summary>Not without a network, and not once the event is over.</summary>
    public static void ToIsland(ActivityData data, Action arrived)
    {
        if (!data.IsEnable())
        {
            ActivitySystem.TellOfEnd();
            return;
        }

        if (!PlayerManager.ActivitySys.CheckEnable())
            return;
        MiscHelper.ReadyForChangeWorld(() =>
        {
            HomeManager.LeaveHome();
            PlayerManager.ActivitySys.Island.EnterActivity(data);
            if (WorldHelper.IsActivityWorld())
                arrived();
            else
                HomeManager.EnterHome();
        });
    }

    public static void ToCamp(Action? arrived = null) => MiscHelper.ReadyForChangeWorld(() =>
    {
        PlayerManager.ActivitySys.Island.LeaveActivity();
        HomeManager.EnterHome();
        arrived?.Invoke();
    });
}
