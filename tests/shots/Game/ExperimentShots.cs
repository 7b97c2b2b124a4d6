/*
 * Takes pictures of the questionnaire window and of the experiment debug tool. Each method sets
 * the stage, lets the player wait or step so the window is up, then snaps under a short name.
 */
using ABTest;
using OrvoFramework.Core.Async.Task;
using OrvoGame.ABTest;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class ExperimentShots : GameShots
{
    public void Questionnaire()
    {
        Stage.OpenCamp(keepThings: true);
        Stage.Questionnaire("https://ask.invalid/");
        Player.Wait(1);
        Snap("entry");
        Player.Tap("NavigationUI/Folder/Content/DailyQuest");
        Player.Wait(1);
    }

    public void ABTestDebugTool()
    {
        ABTestManager.ForceSetPlayerId(123);
        TaskManager.AddTask(ABTestManager.ShowDebugTool(GameABTest.ConfigDebug, null));
        Player.Step(2);
        Snap("open");
        Player.Tap(Host.Gui.Find("Values of the ids 0 to 99")!.Value);
    }
}
