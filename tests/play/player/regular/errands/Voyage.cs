/*
 * Tends the chests of the level map, then plays one level after another while the choice offers
 * one. Each round enters a level, plays it with ever fewer aims and settles outside it again. Play
 * notes the result in the same choice that Next picks from.
 */
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.World.Mission;
using Tolvan.Content.Maps;

namespace Tolvan.Play;

/// <summary>The level map: its chests, and levels while the energy lasts.</summary>
internal sealed class Voyage(Visit visit) : Errand(visit)
{
    private const float ForStars = 480;
    private const float ForTheGoal = 420;

    private readonly MapChests _chests = new(visit);
    private readonly LevelChoice _choice = new(visit);

    public override bool IsDue => Sight.Bar("NavLevel") is not null && (_chests.IsDue || Next is not null);

    private LevelEntry? Next => _choice.Pick(IsAskedToday(MissionType.CompleteLevel));

    public override void Do()
    {
        Visit.Tap("NavigationUI/NavLevel");
        TendChests();
        while (Next is { } level)
        {
            Enter(level);
            Play(level);
            if (WorldHelper.IsCampWorld()) // the last win leads home
                return;
            TendChests();
        }
    }

    private void TendChests()
    {
        Visit.Settle(WorldHelper.IsNotWorld);
        _chests.Do();
        Visit.Settle(WorldHelper.IsNotWorld);
    }

    private void Enter(LevelEntry level)
    {
        Visit.Tap(Visit.ScrollToIsle(level.Index));
        if (WorldHelper.IsNotWorld()) // else a lesson has led in
            Visit.Tap(LevelWays.StartButton(level));
        Visit.Settle(WorldHelper.IsLevelWorld);
    }

    private void Play(LevelEntry level)
    {
        // Both are read before play: the controller tells this run from a later one, and a win
        // shows as a higher pass count.
        var (run, wins) = (LevelManager.LevelController!, level.PassCount);
        if (_choice.HasLost(level) && Solution.Of(LevelManager.GetLevelMapID(level.ID)) is [var solution, ..])
            Visit.Play([0, .. solution.Stars], ForStars, IsOver, solution);
        // Slots count from 1, HasStar from 0: with only the first star held, the aims are 0, 2 and
        // 3.
        int[] stars = [.. Enumerable.Range(1, 3).Where(slot => !level.IsChallenge && !level.HasStar(slot - 1))];
        if (stars.Length > 0 && !IsOver())
            Visit.Play([0, .. stars], ForStars, IsOver);
        if (!IsOver())
            Visit.Play([0], ForTheGoal, IsOver);
        if (!IsOver() && !level.IsChallenge)
            Visit.RestartLevel();
        // NavBack leads out of an unfinished run; once it is over, no button is offered.
        Visit.Settle(
            static () => WorldHelper.IsNotWorld() || WorldHelper.IsCampWorld(),
            () => run.IsOver ? null : Sight.Bar("NavBack"));

        _choice.Note(level, isWon: level.PassCount > wins);
        // The order matters: a first win is a new level even when it is a challenge.
        Visit.Done.Add(level.PassCount == wins ? Deed.LostLevel
            : wins == 0 ? Deed.NewLevel
            : level.IsChallenge ? Deed.ChallengeRound
            : Deed.Replay);

        bool IsOver() => run.IsOver || run != LevelManager.LevelController;
    }
}
