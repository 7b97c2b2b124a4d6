using OrvoGame.World;

namespace OrvoGame.Guide;

public sealed class WaitForAllNpcSleepStep : HelpGuideStep
{
    protected override void OnStart()
    {
        Listen<UnloadWorldEvent>(_ => Abort());
        FinishOn<NpcSleepEvent>(static _ => AreAllAsleep());
        if (AreAllAsleep())
            Finish();
    }

    private static bool AreAllAsleep() => WorldManager.GetWorld()?.GetNpcLayer().IsAllNpcSleep() ?? true;
}
