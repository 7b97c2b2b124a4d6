namespace Tolvan.Play.Habits;

/// <summary>Which habits somebody has, the strongest first.</summary>
/// <param name="Eager">Nothing is lost by these.</param>
/// <param name="Reluctant">These wait until the map has settled, which may bring something better.</param>
internal sealed record Temper(Func<Turn, bool>[] Eager, Func<Turn, bool>[] Reluctant)
{
    private static readonly Temper Careful = new(
        [
            HabitPlayer.ClaimMission, Guarding.CarryAway, Exploring.TapLock, Exploring.BringKey, Homing.TakeHome,
            Merging.FinishWhatIsWanted, Tapping.CollectWhatIsAskedFor, Tapping.CollectEventPoints, Healing.UseGreatDew,
            Singing.WhereMostSleep, Singing.SeeOff, Merging.ByFives, Working.CallWorker, Tapping.Open, Tapping.PopOrb,
            Mending.MendWhatCanBe, Tidying.ClearSquare, Tapping.CatchWhatIsOfUse,
        ],
        [
            Healing.UseDew, Merging.OntoSleepers, Merging.ByFivesWithoutReserve, Tidying.Collect, Merging.ByThrees,
            Tidying.Sell,
        ]);

    /// <summary>Merges every three at once, taps whatever gives and catches whatever flies.</summary>
    private static readonly Temper Hasty = new(
        [
            Mending.CloseWindow, Exploring.TapLock, Singing.WhereSomebodySleeps, Singing.SeeOff, Homing.TakeHome,
            Merging.AnyThree, Mending.MendWhatCanBe, Tapping.CatchAll, Tapping.PopOrb, Tidying.ClearSquare,
            Exploring.BringKey, Tapping.Open, Healing.UseDewWhereItLies, Working.CallWorker,
        ],
        [Tidying.Collect, Tidying.Sell]);

    public static Temper Of(Manner manner) => manner switch
    {
        Manner.Hasty => Hasty,
        Manner.Clumsy => Clumsy(new Fumbling()),
        _ => Careful,
    };

    /// <summary>Taps before he looks for the thing's own ground.</summary>
    private static Temper Clumsy(Fumbling fumbling) => new(
        [
            Mending.CloseWindow, fumbling.DropAstray, fumbling.ThrowAway, fumbling.TapTooEarly, Merging.AnyThree,
            Exploring.TapLock, Tapping.CatchAll, Tapping.PopOrb, Tapping.Open, Singing.WhereSomebodySleeps,
            Singing.SeeOff, Homing.TakeHome, Mending.MendWhatCanBe, Exploring.BringKey,
            Healing.UseDewWhereItLies, Working.CallWorker,
        ],
        [Tidying.Collect, fumbling.MakeRoom, Tidying.ClearSquare]);
}
