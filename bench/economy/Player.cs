using Tolvan.Content.Tables;

namespace Tolvan.Economy;

/// <summary>A player who comes four times a day, an hour in all: ten minutes in the camp and five in the levels each time.</summary>
internal sealed class Player
{
    private static readonly int[] HoursAway = [11, 4, 4, 5];
    private readonly Rules _rules;
    private readonly Island _island;
    private readonly Work _work;
    private readonly Shopping _shopping;
    private readonly Levels _levels;
    private readonly Missions _missions;
    private int _chests;

    public Player(string contentFolder, int seed)
    {
        _rules = new Rules(contentFolder, seed);
        _island = new Island(_rules);
        _work = new Work(_rules, _island);
        _levels = new Levels(_rules, _island);
        _missions = new Missions(_rules, _island);
        _shopping = new Shopping(_rules, _island, _work, _missions);
        foreach (var (id, count) in new[] { (1001301, 1), (1600101, 1), (7001100, 3), (7001200, 3) })
            _island.Add(id, count);
    }

    public Day Play(int day)
    {
        var eggs = EggsSoFar();
        var merges = 0;
        _island.News = 0;
        _missions.NewDay(day);
        _island.Gift(_rules["daily_reward"][day % 14 + 1]!.Int("reward"));
        foreach (var hours in HoursAway)
            merges += Visit(hours * 3600);
        return new Day(day + 1, EggsSoFar() - eggs, _island.Light, _island.Land.OpenAreas, _island.Land.GreenTiles, _island.FullTiles,
            _island.Blessing, _island.Land.Needed, _island.Purse[1], _work.Room(1), _island.Purse[0], _work.Room(0), _island.Purse[2],
            _levels.Won, _levels.Stars, _missions.Finished, _missions.Open, merges, _island.News);
    }

    private int Visit(int secondsAway)
    {
        _levels.Away(secondsAway);
        _island.Add(9001001 + _chests++ % 49);
        if (_levels.Won >= 3)
        {
            _island.Add(1001101, 6);
            _island.Do(Deed.CatchDrifting, 1001101, 6);
        }
        _work.TapProducers(secondsAway);
        _work.Gather(secondsAway);
        var merges = 0;
        for (var round = 0; round < 3; round++)
        {
            merges += Tidy();
            LiftMist();
            _missions.Claim();
            _shopping.Buy(_levels.Stars + _missions.Finished);
        }
        _levels.Play(5);
        return merges;
    }

    /// <summary>Merges by fives; while workers are few or the land is full, three will do.</summary>
    private int Tidy()
    {
        var merges = _island.Merge(_island.Workers().Count() < 3 ? 3 : 5);
        _work.PickUp(fromLevel: 3);
        if (IsCrowded)
            _work.PickUp(fromLevel: 1);
        if (IsCrowded)
            merges += _island.Merge(3);
        return merges;
    }

    private bool IsCrowded => _island.FullTiles > _island.Land.GreenTiles - 5;

    private void LiftMist()
    {
        while (_island.Land.HasMist && _island.Light >= _rules["exp"][_island.Land.OpenAreas + 1]!.Int("magic_power"))
        {
            _island.Do(Deed.LiftMist, times: _island.Land.OpenNext());
            _island.News++;
        }
        _island.Bless(0);
    }

    private long EggsSoFar() => Enumerable.Range(1, 8).Sum(family => _island.Done(Deed.Get, 7001000 + 100 * family));
}
