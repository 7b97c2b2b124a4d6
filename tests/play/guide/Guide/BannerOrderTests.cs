/*
 * Lets a pupil play a beginner's game through the Missions lesson and compares the completed
 * head-up missions, in order, with the expected list.
 */
using OrvoFramework.Core.Event;
using OrvoGame;
using OrvoGame.DataHandler.Guide;
using OrvoGame.Guide;
using OrvoGame.World;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Tests;

public sealed class BannerOrderTests() : PlayTest(new TestPlayer(isBeginner: true))
{
    [Fact]
    public void ANewPlayerReachesEveryGoalInTurnAndNoneIsLeft()
    {
        var reached = new List<int>();
        EventManager.Register<MissionCompleteEvent>(evt =>
        {
            // Missions of other indexes are kept out, since the list is compared in full.
            if (evt.Index == Configure.Mission.HEAD_UP_GUIDE_MISSION_INDEX)
                reached.Add(evt.MissionID);
        });
        var pupil = new Pupil(Player) { LevelsToWin = 3 };

        pupil.PlayUntil(() => GuideManager.IsGuideGroupFinished(Lesson.Orb));
        pupil.CampHabits = new HabitPlayer(Player).TakeTurn;
        pupil.PlayUntil(() => GuideManager.IsGuideGroupFinished(Lesson.Missions));

        // The order is not numeric: 39009 and 39010 come last, so don't sort.
        Assert.Equal([39011, 39012, 39013, 39014, 39015, 39009, 39010], reached);
        Assert.Null(HeadUpDataHandler.Peek());
        Assert.False(Widgets.IsShown("GuideHeadUpUI"));
    }
}
