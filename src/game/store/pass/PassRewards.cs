/*
 * Decides which rewards can be claimed, marks them as claimed in info and delivers them. The Take
 * methods check, mark and return the rewards, so a second call for the same level gets nothing.
 * Single claims go on through PushRewards, which sends goods to the camp as orbs and talents to
 * the talent system; ClaimAll empties everything at once and leaves talents out. Talents last only
 * as long as the season, and ApplyTalents switches them on and off from the claimed marks.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config.Pass;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player.Talent;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Player.Pass;

/// <summary>Each level has free rewards, and more for who has a ticket.</summary>
public sealed class PassRewards(PassInfo info, PassLevels levels)
{
    private const int GiftsPerOrb = 10;

    /// <summary>
    /// Tells whether the season's talents are in the talent system now, so that they are neither
    /// added twice nor cleared twice.
    /// </summary>
    internal bool AreTalentsApplied { get; private set; }

    public PassReward[] GetFreeRewards(int level) => levels.Tier(level).FreeRewards ?? [];

    public PassReward[] GetPassRewards(int level) => levels.Tier(level).PassRewards ?? [];

    /// <summary>
    /// The level count is one past the last index and stands for the repeating reward. Its tier
    /// must hold at least one pass reward, or the index throws.
    /// </summary>
    public PassReward GetLoopReward() => GetPassRewards(levels.GetMaxLevelCount())[0];

    public bool IsClaimedFreeReward(int level) => (info.FreeClaimedState & Bit(level)) != 0;

    public bool IsClaimedPassReward(int level) => (info.PassClaimedState & Bit(level)) != 0;

    public bool IsCanClaimFreeReward(int level) =>
        !IsClaimedFreeReward(level) && GetFreeRewards(level) is not [] && level <= levels.GetCurrentLevel();

    public bool IsCanClaimPassReward(int level) =>
        info.HasTicket && !IsClaimedPassReward(level) && GetPassRewards(level) is not []
        && level <= levels.GetCurrentLevel();

    public bool IsCanClaimLoopReward() => info.HasTicket && levels.GetLoopRewardCount() > 0;

    /// <summary>The last level when nothing waits.</summary>
    public int GetCanClaimMinLevel()
    {
        var level = 0;
        // Stops one short of the count, so the last level is returned without being tested.
        while (level < levels.GetMaxLevelCount() - 1 && !IsCanClaimFreeReward(level) && !IsCanClaimPassReward(level))
            level++;
        return level;
    }

    /// <summary>The repeating reward counts even without a ticket.</summary>
    public int CanClaimRewardCount()
    {
        var count = levels.GetLoopRewardCount();
        // With no level reached yet the current level is -1 and the loop doesn't run.
        for (var level = levels.GetCurrentLevel(); level >= 0; level--)
            count += (IsCanClaimFreeReward(level) ? 1 : 0) + (IsCanClaimPassReward(level) ? 1 : 0);
        return count;
    }

    public void ClaimFreeReward(int level) => Give(TakeFreeReward(level), level);

    public void ClaimPassReward(int level) => Give(TakePassReward(level), level);

    public void ClaimLoopReward()
    {
        if (TakeLoopReward() is not { } reward)
            return;
        PushRewards([reward], levels.GetMaxLevelCount());
        EventManager.SendGuarded<PassLoopRewardClaimEvent>();
    }

    /// <summary>
    /// For a season that is over, and its talents with it. A few bubbles hold all things: one for each gift would cover
    /// the camp. True when there were any.
    /// </summary>
    internal bool ClaimAll()
    {
        // The Take methods keep their usual checks here, so pass rewards are gathered only if
        // there is a ticket, and those claimed before are skipped.
        var due = new List<PassReward>();
        for (var level = 0; level <= levels.GetCurrentLevel(); level++)
            due.AddRange([.. TakeFreeReward(level), .. TakePassReward(level)]);
        if (TakeLoopReward() is { } reward)
            due.Add(reward);
        // Removed after they were marked as claimed. If only talents were due, the list ends up
        // empty and the result is false.
        due.RemoveAll(static reward => WorldHelper.IsTalent(reward.RewardID));
        // 23 gifts make three orbs, of 10, 10 and 3. Each orb gets one flat array in which id and
        // value alternate.
        foreach (var gifts in due.Chunk(GiftsPerOrb))
            HomeManager.PushOrb(
                [.. gifts.SelectMany(static gift => new[] { gift.RewardID, gift.Value })], TextId.PassReward,
                LootOrbQuality.Level1, needShowSfx: false);
        return due.Count > 0;
    }

    internal void ApplyTalents(bool apply)
    {
        // Without this a repeated call with true would add each claimed talent a second time.
        if (apply == AreTalentsApplied)
            return;
        AreTalentsApplied = apply;
        if (!apply)
            PlayerManager.TalentSys.ClearSeason();
        else
            foreach (var (id, value) in ClaimedTalents())
                PlayerManager.TalentSys.AddForSeason((TalentType)id, value);
    }

    /// <summary>Once, for a save whose values include the season's.</summary>
    internal void TakeTalentsOutOfSave()
    {
        // The flag is cleared even when the season is unknown and nothing could be taken out, so
        // this is tried only once per save.
        if (info.AppliedTalent && info.Season is not null)
            foreach (var (id, value) in ClaimedTalents())
                TalentHelper.RestoreTalent((TalentType)id, value);
        info.AppliedTalent = false;
    }

    /// <summary>
    /// 1L keeps the shift 64 bits wide. Levels must stay within 0 to 63: C# takes the shift count
    /// modulo 64, so level 64 would share the bit of level 0.
    /// </summary>
    private static long Bit(int level) => 1L << level;

    private PassReward[] TakeFreeReward(int level)
    {
        if (!IsCanClaimFreeReward(level))
            return [];
        // Marked before the rewards are handed back, so that no caller can deliver them and leave
        // the level open.
        info.FreeClaimedState |= Bit(level);
        return GetFreeRewards(level);
    }

    private PassReward[] TakePassReward(int level)
    {
        if (!IsCanClaimPassReward(level))
            return [];
        info.PassClaimedState |= Bit(level);
        return GetPassRewards(level);
    }

    private PassReward? TakeLoopReward()
    {
        if (!IsCanClaimLoopReward())
            return null;
        // Read before the points are taken, since the count depends on them. With 2 repeats due at
        // 100 points each, 200 points go and one reward comes back whose Value is 2, in place of
        // the configured one.
        var count = levels.GetLoopRewardCount();
        info.Points -= count * levels.GetLoopLevelCost();
        return GetLoopReward() with { Value = count };
    }

    private void Give(PassReward[] rewards, int level)
    {
        // An empty array means that the claim was refused, so no event is sent.
        if (rewards is [])
            return;
        PushRewards(rewards, level);
        EventManager.SendGuarded(new PassRewardClaimEvent(level));
    }

    private void PushRewards(PassReward[] rewards, int level)
    {
        foreach (var (id, value) in rewards)
        {
            if (!WorldHelper.IsTalent(id))
            {
                HomeManager.PushOrb(id, value, TextId.PassReward, LootOrbQuality.Level1, needShowSfx: false);
                continue;
            }
            // Levels count from 0 here and from 1 in the report.
            Analyzer.ActBuff.GainFrom(info.PassID, level + 1);
            // While talents are off, a level's talent is not lost: its claimed bit is set already,
            // and ApplyTalents(true) adds it later from there.
            if (AreTalentsApplied)
                PlayerManager.TalentSys.AddForSeason((TalentType)id, value);
        }
    }

    /// <summary>
    /// Goes by the claimed bits alone and covers the ordinary levels, not the repeating reward.
    /// </summary>
    private IEnumerable<PassReward> ClaimedTalents() => Enumerable.Range(0, levels.GetMaxLevelCount())
        .SelectMany(level => Enumerable.Concat(
            IsClaimedFreeReward(level) ? GetFreeRewards(level) : [],
            IsClaimedPassReward(level) ? GetPassRewards(level) : []))
        .Where(static reward => WorldHelper.IsTalent(reward.RewardID));
}
