/*
 * Plays the beginner's lessons up to chosen steps and takes a picture at each. Most methods only
 * name a group and its steps for Show, which lets a Graduate reach the group and attend it step by
 * step. LessonHouse goes its own way, because it needs a restart in the middle of a lesson.
 */
using Tolvan.Play;

namespace Tolvan.Shots;

/// <summary>Every mask, hand and arrow of the lessons that follow the first levels.</summary>
[Beginner]
public sealed class LessonShots : GameShots
{
    /// <summary>After a restart, when workers come to everything at once; and as they begin by themselves.</summary>
    public void LessonHouse()
    {
        new Pupil(Player).PlayUntil(static () => Graduate.StepOf(8) == 83);
        Player.Restart();
        // The lesson was at step 83 before the restart and is awaited at 82 here, so it has to go
        // back a step.
        Player.WaitUntil(static () => Graduate.StepOf(8) == 82);
        Stage.HearOut(Player);
        Player.Wait(1);
        Snap("hand");
        Player.WaitUntil(static () => !Sight.HasHand, 60);
        Player.Wait(1);
    }

    public void LessonMission() => Show(17, 172);

    public void LessonLevelChest() => Show(20, 202, 203, 204);

    public void LessonTasks() => Show(21, 211, 213);

    public void LessonAlmanac() => Show(22, 222);

    public void LessonCoinStore() => Show(24, 242, 243);

    public void LessonBuilding() => Show(25, 252);

    public void LessonChallenge() => Show(26, 262, 263);

    public void LessonLevelArrow() => Show(28, 281);

    public void LessonStarChestArrow() => Show(34, 341);

    public void LessonShopArrow() => Show(36, 361);

    public void LessonEgg() => Show(37, 372);

    public void LessonGift() => Show(38, 382, 383);

    /// <summary>
    /// Steps must be given in the order in which the lesson comes to them. The last one gets no
    /// picture here; the method ends with it on the screen.
    /// </summary>
    private void Show(int group, params int[] steps)
    {
        var pupil = new Graduate(Player, group);
        pupil.Reach(group);
        foreach (var step in steps)
        {
            pupil.Attend(group, until: step);
            Player.Wait(1.5f);
            if (step != steps[^1])
                Snap($"{step}");
        }
    }
}
