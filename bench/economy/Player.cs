/*
 * Plays the economy day by day, with one island shared by the parts for work, shopping, levels and
 * missions. Play opens the day, makes four visits and returns the day's gains as differences
 * between tallies that are never reset. Each visit first credits the time away, then tidies, opens
 * land, claims and buys in rounds, and ends in the levels.
 */
namespace Tolvan.Economy;

/// <summary>A player who comes four times a day, an hour in all: ten minutes in the camp and five in the levels each time.</summary>
public sealed class Player
{
    /// <summary>
    /// The hours add up to 24, so the four visits cover a whole day.
    /// </summary>
    private static readonly int[] HoursAway = [11, 4, 4, 5];
    private readonly Rules _rules;
    private readonly Island _island;
    private readonly Work _work;
    private readonly Shopping _shopping;
    private readonly Levels _levels;
    private readonly Missions _missions;
    private int _day;
    private int _quietDays;
    private int _chests;

    public Player(string contentFolder, int seed)
    {
        _rules = new Rules(contentFolder, seed);
        _island = new Island(_rules, new Land(contentFolder));
        _work = new Work(_rules, _island);
        _levels = new Levels(_rules, _island);
        // Missions notes its starting tallies here, before the first steps are taken, so what
        // those steps bring counts towards the first missions.
        _missions = new Missions(_rules, _island);
        _shopping = new Shopping(_rules, _island, _work, _missions);
        TakeFirstSteps();
    }

    /// <summary>
    /// Sums eight ids, from 7001100 to 7001800 in steps of 100.
    /// </summary>
    private long Eggs => Enumerable.Range(1, 8).Sum(family => _island.Done(Deed.Get, 7001000 + 100 * family));

    private long Merges => _island.Done(Deed.Merge) + _island.Done(Deed.MergeWorkers);

    /// <summary>
    /// With 40 green tiles the land is crowded from 36 full ones on.
    /// </summary>
    private bool IsCrowded => _island.FullTiles > _island.Land.GreenTiles - 5;

    public Day Play()
    {
        var (eggs, coins, wood, merges) = (Eggs, _island.Done(Deed.Earn, 1), _island.Done(Deed.Earn, 0), Merges);
        _island.News = 0;
        _missions.NewDay(_day);
        // The rewards repeat after 14 days: day 13 takes row 14 and day 14 row 1. The increment
        // here also makes the number in the returned Day start at 1.
        _island.Gift(_rules["daily_reward"][_day++ % 14 + 1]!.Int("reward"));
        foreach (var hours in HoursAway)
            Visit(hours * 3600);
        _quietDays = _island.News > 0 ? 0 : _quietDays + 1;
        return new Day(
            _day, Eggs - eggs, _island.Done(Deed.Earn, 1) - coins, _island.Done(Deed.Earn, 0) - wood, Merges - merges,
            _island.Light, _island.Land.OpenAreas, _island.Blessing, _island.Land.Needed, _levels.Won, _missions.Finished, _quietDays);
    }

    /// <summary>The tutorial leaves a bud, the hatbox's eggs, and the first area awake.</summary>
    private void TakeFirstSteps()
    {
        _island.Add(1001301);
        _island.Add(7001100, 3);
        // The area must be opened first, as that sets Needed and queues its tiles; blessing by
        // just that amount then wakes them all.
        _island.Land.OpenNext();
        _island.Bless(_island.Land.Needed);
    }

    private void Visit(int secondsAway)
    {
        _levels.Away(secondsAway);
        _island.Add(9001001 + _chests++ % 49);
        if (_levels.Won >= 3)
            CatchSeeds();
        _work.TapProducers(secondsAway);
        _work.Gather(secondsAway);
        // Each step feeds the next: merges can raise the light, light opens land, and rewards and
        // purchases bring new things to merge, hence several rounds.
        for (var round = 0; round < 3; round++)
        {
            Tidy();
            LiftMist();
            _missions.Claim();
            _shopping.Buy(_levels.Stars + _missions.Finished);
        }
        _levels.Play(minutes: 5);
    }

    /// <summary>Two drift by every five minutes.</summary>
    private void CatchSeeds()
    {
        _island.Add(1001101, 6);
        _island.Do(Deed.CatchDrifting, 1001101, 6);
    }

    /// <summary>Merges by fives; while workers are few or the land is full, three will do.</summary>
    private void Tidy()
    {
        _island.Merge(_island.Workers().Count() < 3 ? 3 : 5);
        _work.PickUp(fromLevel: 3);
        // Asked anew before each measure, since the one before may have freed enough tiles.
        if (IsCrowded)
            _work.PickUp(fromLevel: 1);
        if (IsCrowded)
            _island.Merge(3);
    }

    private void LiftMist()
    {
        while (_island.Land.HasMist && _island.Light >= _rules["exp"][_island.Land.OpenAreas + 1]!.Int("magic_power"))
        {
            _island.Do(Deed.LiftMist, times: _island.Land.OpenNext());
            _island.News++;
        }
        // Blessing left over from earlier waits in Land; pouring zero lets it reach the tiles just
        // opened, and wakes those that need none.
        _island.Bless(0);
    }
}
