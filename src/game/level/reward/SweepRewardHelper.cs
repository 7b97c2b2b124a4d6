using OrvoGame.Helper;

namespace OrvoGame.Level;

/// <summary>Gifts for repeated wins. A level lists them as "element,wins|element,wins", and the list repeats.</summary>
public static class SweepRewardHelper
{
    /// <summary>The next gift, the wins counted towards it and the wins that it needs.</summary>
    /// <returns>Its number, from 0; -1 when the level has none.</returns>
    public static int GetSweepRewardInfo(
        string? sweepRewardStr, int passCount, int unClaimIndex, out int rewardItemID, out int curProgress,
        out int needCnt)
    {
        rewardItemID = curProgress = needCnt = 0;
        var entries = (sweepRewardStr ?? "").Split('|').Select(MiscHelper.ParseArray)
            .Where(static entry => entry is [_, _]).Cast<int[]>().ToList();
        if (entries.Count == 0)
            return -1;
        var next = entries[unClaimIndex % entries.Count];
        (rewardItemID, needCnt) = (next[0], next[1]);
        curProgress = passCount - Enumerable.Range(0, unClaimIndex).Sum(claimed => entries[claimed % entries.Count][1]);
        return unClaimIndex;
    }
}
