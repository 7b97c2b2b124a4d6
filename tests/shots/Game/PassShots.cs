/*
 * Shows the pass untouched, under way, left unclaimed past its season, and almost wholly claimed.
 * Apart from PassNew, the methods set tickets, points, claims and tasks straight on the pass
 * system, and only then tap their way into the windows. Entry is the button in camp through which
 * the pass window is reached.
 */
using OrvoGame.Player;
using OrvoGame.Player.Pass;
using Tolvan.Play;

namespace Tolvan.Shots;

[Online]
public sealed class PassShots : GameShots
{
    private const string Entry = "NavigationUI/TopRightPanel/Pass/Pass";

    private static PassSystem Pass => PlayerManager.PassSys;

    public void PassNew()
    {
        Player.Tap(Entry);
        Player.Wait(1);
        Snap("rewards");
        Player.Tap("PassUI/TabButtons/TabButton1");
        Player.Wait(0.5f);
        Snap("tasks");
        Player.Tap("PassUI/Content/Label/BuyPassButton");
        Player.Wait(1);
    }

    public void PassUnderWay()
    {
        Pass.ApplyTicket(isSupper: false);
        Pass.AddPoint(230);
        // Levels 0, 1 and 2 are claimed in both rows, after the ticket and the points have been
        // given.
        for (var level = 0; level < 3; level++)
        {
            Pass.Rewards.ClaimFreeReward(level);
            Pass.Rewards.ClaimPassReward(level);
        }
        Pass.Tasks.GetDailyTasks()[0]!.FillCollectCount();
        Pass.Tasks.GetSeasonTasks()[4]!.FillCollectCount();
        Pass.Tasks.GetSeasonTasks()[5]!.FillCollectCount();
        // The other three tasks are filled outright; this one only moves on by 37.
        Pass.Tasks.GetSeasonTasks()[0]!.AddCollectCount(37);
        Player.Wait(0.5f);
        Snap("camp");
        Player.Tap(Entry);
        Player.Wait(1);
        Player.Wheel(Hands.ScreenMiddle, -5);
        Player.Wait(1);
        Snap("rewards");
        Player.Tap("PassUI/TabButtons/TabButton1");
        Player.Tap("PassUI/Content/TaskPage/Content/TaskView/ViewPort/Content/SeasonTasks/PassTaskItem0");
        Player.Wait(0.3f);
    }

    /// <summary>Nothing of a whole season was fetched, and the next one has begun.</summary>
    public void PassGiftsInCamp()
    {
        FullCamp.Build(Player);
        Pass.ApplyTicket(isSupper: true);
        Pass.AddPoint(Pass.Levels.GetMaxCost() + 400);
        // The restart comes 28 days later, 2,419,200 seconds, with nothing claimed in between.
        Player.Restart(28 * 86400);
        Player.Wait(4);
        Snap("camp");
        Player.Tap("NavigationUI/Folder/Content/Mail");
        Player.Tap("MailUI/Dialog/MailItemContent/Viewport/Content/MailItem_0");
        Player.Wait(0.5f);
    }

    public void PassAtItsEnd()
    {
        Pass.ApplyTicket(isSupper: true);
        Pass.AddPoint(Pass.Levels.GetMaxCost() + 400);
        // Claims 29 levels, indices 0 to 28, in both rows; nothing from index 29 on is touched.
        for (var level = 0; level < 29; level++)
        {
            Pass.Rewards.ClaimFreeReward(level);
            Pass.Rewards.ClaimPassReward(level);
        }
        Player.Tap(Entry);
        Player.Wait(1);
    }
}
