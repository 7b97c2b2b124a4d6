/*
 * Away turns absent time into energy and ripens the first waiting chest; Play then spends minutes
 * and energy on levels. TryWin is the heart of it: it pays the energy, notes the win and hands
 * rewards to the island, while AddStars opens a further row of chests. Minutes, energy and stars
 * left over are kept for later calls.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Economy;

/// <summary>The level map: energy, wins, stars and the chests that open while the player is away.</summary>
internal sealed class Levels(Rules rules, Island island)
{
    private readonly Dictionary<int, int> _wins = [];
    private readonly Queue<(int Gift, int Seconds)> _chests = [];
    private double _energy = rules.Core("UserPowerFirst");
    private double _minutes;
    private int _chestSeconds;
    private int _chestStars;
    private int _starChest = 1;

    public int Won => _wins.Count;

    public int Stars { get; private set; }

    public void Away(int seconds)
    {
        // The fraction is kept: if a point took 300 seconds, an hour away would bring 12, up to
        // the limit.
        _energy = Math.Min(rules.Core("UserPowerLimit"), _energy + (double)seconds / rules.Core("UserPowerTime"));
        _chestSeconds += seconds;
        // Only the chest at the front ripens, and no more than one opens per absence; the next
        // starts again from zero.
        if (_chests.TryPeek(out var chest) && _chestSeconds >= chest.Seconds)
        {
            island.Gift(_chests.Dequeue().Gift);
            _chestSeconds = 0;
        }
    }

    /// <summary>Later levels take longer; a level that isn't won today goes on next time.</summary>
    public void Play(double minutes)
    {
        _minutes += minutes;
        // TryWin changes the state, so it is asked only when the minutes suffice. Of 5 minutes,
        // levels 1 and 2 take 1.75 and 2; the 1.25 left are too few for the 2.25 of level 3 and
        // stay for the next visit.
        for (var level = Next(); _minutes >= Minutes(level) && TryWin(level); level = Next())
            _minutes -= Minutes(level);
    }

    /// <summary>About three times what the test player needs, who never slips or reads.</summary>
    private static double Minutes(int level) => 1.5 + level / 4.0;

    /// <summary>The next new level; when all are won, the one with the fewest wins.</summary>
    private int Next() => Won < rules["level"].Rows.Count ? Won + 1 : _wins.Where(win => win.Key > 3).MinBy(win => (Math.Min(win.Value, 3), -win.Key)).Key;

    private bool TryWin(int level)
    {
        var id = rules["level"][level]!.Int("detail_id");
        var isChallenge = id > 10_000;
        var row = rules[isChallenge ? "challenge_level" : "common_level"][id]!;
        var wins = _wins.GetValueOrDefault(level);
        // A challenge has its own price for the first, second and any later win; a common level
        // has one price.
        var energy = row.List("action_point")[isChallenge ? Math.Min(wins, 2) : 0];
        if (_energy < energy)
            return false;
        _energy -= energy;
        _wins[level] = wins + 1;
        island.Do(Deed.WinLevel);
        if (wins == 0)
            island.News++;
        if (isChallenge && wins < 3)
            island.Gift(row.List("challenge_reward")[wins]);
        else if (!isChallenge)
            TakeRewards(row);
        // Each level after the third yields three stars in all: a challenge one for each of three
        // wins, a common level two and then one.
        if (level > 3 && wins < (isChallenge ? 3 : 2))
            AddStars(isChallenge || wins == 1 ? 1 : 2);
        return true;
    }

    private void TakeRewards(Row row)
    {
        var items = Rules.Items($"{row.Text("free_reward_1")}|{row.Text("free_reward_2")}");
        for (var i = row.Int("free_count"); i > 0; i--)
        {
            var (id, count) = rules.Draw(items);
            // What has been drawn leaves the pot, so one win never gives the same id in two draws.
            items.RemoveAll(item => item[0] == id);
            island.Gift(id, count);
        }
        // A fourth chest is dropped while three are waiting.
        if (rules["level_chest"][row.Int("box_reward")] is { } chest && _chests.Count < 3)
            _chests.Enqueue((chest.Int("element_id"), chest.Int("time")));
    }

    private void AddStars(int stars)
    {
        Stars += stars;
        _chestStars += stars;
        var chest = rules["star_chest"][_starChest]!;
        if (_chestStars < chest.Int("tier"))
            return;
        // Surplus stars count towards the next chest: 11 stars at a tier of 10 leave 1. After the
        // last chest its row is used again and again.
        _chestStars -= chest.Int("tier");
        _starChest = Math.Min(_starChest + 1, rules["star_chest"].Rows.Count);
        island.Gift(chest.Int("reward"));
    }
}
