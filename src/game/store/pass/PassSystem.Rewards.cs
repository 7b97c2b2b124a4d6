/*
 * Answers what can be claimed at each level, and carries out the claims. A claim checks, sets the
 * level's bit or takes the points, delivers through PushRewards and then sends an event. Goods go
 * to the camp as orbs, while talents go to the talent system for the season only. Since the bits
 * record what was claimed, ApplyTalents can rebuild the talents from them.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config.Pass;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player.Talent;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Player.Pass;

// Each level has free rewards, and more for who has a ticket.
public sealed partial class PassSystem
{
    private const int OrbNameId = 573;

    public PassReward[] GetFreeRewards(int level) => Tier(level).FreeRewards ?? [];

    public PassReward[] GetPassRewards(int level) => Tier(level).PassRewards ?? [];

    /// <summary>
    /// A level equal to the count makes Tier return the loop tier, which must have at least one
    /// pass reward.
    /// </summary>
    public PassReward GetLoopReward() => GetPassRewards(GetMaxLevelCount())[0];

    public bool IsClaimedFreeReward(int level) => (_passInfo.FreeClaimedState & Bit(level)) != 0;

    public bool IsClaimedPassReward(int level) => (_passInfo.PassClaimedState & Bit(level)) != 0;

    /// <summary>
    /// An empty reward list can't be claimed, so such a level doesn't show as waiting.
    /// </summary>
    public bool IsCanClaimFreeReward(int level) =>
        !IsClaimedFreeReward(level) && GetFreeRewards(level) is not [] && level <= GetCurrentLevel();

    public bool IsCanClaimPassReward(int level) =>
        HasTicket() && !IsClaimedPassReward(level) && GetPassRewards(level) is not [] && level <= GetCurrentLevel();

    public bool IsCanClaimLoopReward() => HasTicket() && GetLoopRewardCount() > 0;

    /// <summary>The last level when nothing waits.</summary>
    public int GetCanClaimMinLevel()
    {
        var level = 0;
        // The last level is the fallback and isn't tested.
        while (level < GetMaxLevelCount() - 1 && !IsCanClaimFreeReward(level) && !IsCanClaimPassReward(level))
            level++;
        return level;
    }

    /// <summary>The repeating reward counts even without a ticket.</summary>
    public int CanClaimRewardCount()
    {
        var count = GetLoopRewardCount();
        // Starts from the current level, as higher ones can't be claimed; at -1 nothing is added.
        for (var level = GetCurrentLevel(); level >= 0; level--)
            count += (IsCanClaimFreeReward(level) ? 1 : 0) + (IsCanClaimPassReward(level) ? 1 : 0);
        return count;
    }

    public void ClaimFreeReward(int level)
    {
        if (!IsCanClaimFreeReward(level))
            return;
        // The bit is set before delivery and before the event, so a listener that asks again
        // already sees the level as claimed.
        _passInfo.FreeClaimedState |= Bit(level);
        PushRewards(GetFreeRewards(level), level);
        EventManager.Send(new PassRewardClaimEvent(level));
    }

    public void ClaimPassReward(int level)
    {
        if (!IsCanClaimPassReward(level))
            return;
        _passInfo.PassClaimedState |= Bit(level);
        PushRewards(GetPassRewards(level), level);
        EventManager.Send(new PassRewardClaimEvent(level));
    }

    public void ClaimLoopReward()
    {
        if (!IsCanClaimLoopReward())
            return;
        // Must be read before the points drop. If 250 points lie beyond the last level and a
        // repeat costs 100, count is 2, 200 points are taken and 50 stay towards the next.
        var count = GetLoopRewardCount();
        _passInfo.Points -= count * GetLoopLevelCost();
        PushRewards([GetLoopReward() with { Value = count }], GetMaxLevelCount());
        EventManager.Send<PassLoopRewardClaimEvent>();
    }

    /// <summary>
    /// One bit of a long for each level, so levels 0 to 63 fit. The L matters: a plain int shift
    /// would wrap at 32.
    /// </summary>
    private static long Bit(int level) => 1L << level;

    private void PushRewards(PassReward[] rewards, int level)
    {
        foreach (var (id, value) in rewards)
        {
            if (!WorldHelper.IsTalent(id))
            {
                HomeManager.PushOrb(id, value, OrbNameId, LootOrbQuality.Level1, needShowSfx: false);
                continue;
            }
            Analyzer.ActBuff.GainFrom(_passId, level + 1);
            // When the season isn't active the talent is only recorded by its level's bit, from
            // which ApplyTalents can add it.
            if (_isActivated)
                PlayerManager.TalentSys.AddForSeason((TalentType)id, value);
        }
    }

    /// <summary>
    /// Leaves out the repeating reward, which has no claimed bit.
    /// </summary>
    private IEnumerable<PassReward> ClaimedTalents() => Enumerable.Range(0, GetMaxLevelCount())
        .SelectMany(level => Enumerable.Concat(
            IsClaimedFreeReward(level) ? GetFreeRewards(level) : [],
            IsClaimedPassReward(level) ? GetPassRewards(level) : []))
        .Where(static reward => WorldHelper.IsTalent(reward.RewardID));

    /// <summary>
    /// Adds without checking what is there already, so a second call in the same season would count
    /// the talents twice.
    /// </summary>
    private void ApplyTalents()
    {
        foreach (var (id, value) in ClaimedTalents())
            PlayerManager.TalentSys.AddForSeason((TalentType)id, value);
    }

    /// <summary>Once, for a save whose values include the season's.</summary>
    private void TakeTalentsOutOfSave()
    {
        // The claimed talents can be listed only if the season's tiers are known. The flag is
        // dropped in either case, so this doesn't run again.
        if (_passInfo.AppliedTalent && KnownSeason is not null)
            foreach (var (id, value) in ClaimedTalents())
                TalentHelper.RestoreTalent((TalentType)id, value);
        _passInfo.AppliedTalent = false;
    }
}
