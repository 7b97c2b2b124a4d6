using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Map;

namespace OrvoGame.Guide;

public sealed class TalkAndMoveToDailyTask(int talkId) : TalkStep(talkId)
{
    private const float MoveTime = 0.3f;

    internal static void ShowTaskBoat() =>
        WorldManager.GetMap().MoveTo(Configure.Home.DailyTaskWorldPos, CameraDefine.PreferCampCameraSize, MoveTime);

    protected override void OnStart()
    {
        base.OnStart();
        if (WorldHelper.IsCampWorld())
            ShowTaskBoat();
    }
}
