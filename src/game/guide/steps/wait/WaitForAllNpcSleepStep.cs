/*
 * Waits until no worker is awake, asking again on each NpcSleepEvent; finishes at once when that
 * already holds or there is no world.
 */
using OrvoGame.World;

namespace OrvoGame.Guide;

public sealed class WaitForAllNpcSleepStep : HelpGuideStep
{
    protected override void OnStart()
    {
        AbortOn<UnloadWorldEvent>();
        FinishOn<NpcSleepEvent>(static _ => AreAllAsleep());
        if (AreAllAsleep())
            Finish();
    }

    private static bool AreAllAsleep() => WorldManager.GetWorld()?.GetNpcLayer().IsAllNpcSleep() ?? true;
}
