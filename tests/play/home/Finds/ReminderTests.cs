/*
 * Checks the arrows that remind the player of something to do, and when they go away. A reminder
 * is added to RemindSys, its target is put into the world, and the player's actions must either
 * leave the arrow or remove it.
 */
using OrvoGame.World;
using OrvoGame.World.Remind;
using Resource;

namespace Tolvan.Play.Tests;

public sealed class ReminderTests : FindsTest
{
    private const int Flower = 1001401;
    private const string Arrow = "Remind Arrow";

    /// <summary>
    /// Asks for the deed twice, so after one the count stands at 1 and the reminder is not yet
    /// finished.
    /// </summary>
    private static readonly RemindRule Twice =
        new(0, 99, RemindIndex.Collect, 2, 0, ResDefine.SfxGuide.EffGuideArrowU1);

    /// <summary>
    /// Each kind is satisfied by a later step of the same sequence. For "collect" the arrow must
    /// outlast the tap and the drag and go after the worker's visit.
    /// </summary>
    [Theory]
    [InlineData(1, "focus")]
    [InlineData(2, "move")]
    [InlineData(3, "collect")]
    [InlineData(4, "consume")]
    public void AnArrowStaysUntilThePlayerDoesWhatItAsks(int lastStep, string kind)
    {
        RemindBaseItem reminder = kind switch
        {
            "focus" => new RemindFocusElementItem(Twice, [Flower]),
            "move" => new RemindMoveElementItem(Twice, [Flower], At),
            "collect" => new RemindCollectElementItem(Twice, [Flower]),
            _ => new RemindConsumeElementItem(Twice, [Flower]),
        };
        Stage.World.RemindSys.Add(reminder);
        Stage.Put(Seed, At + new Vector2Int(-2, 0));
        var flower = Stage.Put(Flower, At);
        var beside = At + new Vector2Int(1, 0);
        Action[] steps = [() => Player.Tap(At), () => Player.Drag(At, beside), CallWorker, flower.PopSelf];

        foreach (var step in steps[..lastStep])
        {
            Assert.Single(Widgets.Shown(), item => item.Name == Arrow);
            step();
            Player.Wait(0.5f);
        }
        Assert.False(Widgets.IsShown(Arrow));
        Assert.Equal(1, reminder.GetDoneCount());

        void CallWorker()
        {
            Stage.Hatch(Glim, At + new Vector2Int(3, 0));
            // By this step the drag has moved the flower, so the worker is sent to its new tile.
            Player.DoubleTap(beside);
            Player.Wait(3);
        }
    }

    /// <summary>
    /// The player has no key here: a rule that needs none shows the arrow, one that needs a single
    /// key does not.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void WhatDriftsByIsPointedAtOnlyWithEnoughKeys(int keysNeeded, bool isShown)
    {
        Stage.World.RemindSys.Add(new RemindFloatingItem(Twice with { MinKeyCount = keysNeeded }));
        WorldFactory.CreateFloatingNormal(Seed, 1, Vector2.Zero);
        Assert.Equal(isShown, Widgets.IsShown(Arrow));
    }
}
