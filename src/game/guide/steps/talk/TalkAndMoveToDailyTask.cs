using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Map;

namespace OrvoGame.Guide;

public sealed class TalkAndMoveToDailyTask(int talkId) : TalkStep(talkId)
{
    private const float MoveTime = 0.3f;

    protected override void OnStart()
    {
        base.OnStart();
        if (WorldHelper.IsCampWorld())
            WorldManager.GetMap().MoveTo(Configure.Home.DailyTaskWorldPos, CameraDefine.PreferCampCameraSize, MoveTime);
    }
}
