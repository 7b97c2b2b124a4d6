using OrvoFramework.Core.Event;
using OrvoGame.DataHandler.Guide.HeadUp;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.World.Mission;

namespace OrvoGame.DataHandler.Guide;

/// <summary>Keeps the goals of the tutorial's banner: the newest for the camp, and the newest for levels.</summary>
public static class HeadUpDataHandler
{
    private static HeadUpGuideInfo Info => PlayerManager.GetInfo().HeadUpGuide;

    /// <summary>Takes the place of the goal before it.</summary>
    public static void Enqueue(int title, int praise, string effect, int missionId)
    {
        var mission = new MissionInfo(Configure.Mission.HEAD_UP_GUIDE_MISSION_INDEX, missionId);
        var queue = GetQueue(missionId);
        queue.Clear();
        queue.Enqueue(new() { TitleName = title, TitlePraise = praise, TitleEffect = effect, Mission = mission });
        EventManager.SendGuarded<AppendHeadUpEvent>();
    }

    public static void Dequeue(int missionId)
    {
        var queue = GetQueue(missionId);
        if (queue.TryPeek(out var head) && head.Mission.ID == missionId)
            queue.Dequeue();
    }

    /// <summary>The goal for the loaded world.</summary>
    public static HeadUpInfo? Peek() => GetCurrentContextHeadUpQueue()?.FirstOrDefault();

    /// <summary>Null on the level map and in events.</summary>
    public static Queue<HeadUpInfo>? GetCurrentContextHeadUpQueue() =>
        WorldHelper.IsCampWorld() ? Info.MissionsInCamp : WorldHelper.IsLevelWorld() ? Info.MissionsInLevel : null;

    /// <summary>For goals that no type of mission can count.</summary>
    public static void ForceCompleteMission(int missionId) =>
        GetQueue(missionId).FirstOrDefault(goal => goal.Mission.ID == missionId)?.Mission.FillCollectCount();

    public static void ClearHeadUpInfo()
    {
        Info.MissionsInCamp.Clear();
        Info.MissionsInLevel.Clear();
    }

    private static Queue<HeadUpInfo> GetQueue(int missionId) =>
        missionId < Configure.Mission.WORLD_MISSION_ID_BORDER ? Info.MissionsInCamp : Info.MissionsInLevel;
}
