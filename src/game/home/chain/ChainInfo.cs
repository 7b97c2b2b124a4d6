/*
 * Keeps a state for each id met and saves the states as numbers: Lock 0, Unlock 1, New 2.
 * Reordering the enum would therefore change what stored saves mean.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Home.Chain;

/// <summary>The things and workers that the player has found.</summary>
public sealed class ChainInfo : IArchiveInfo
{
    /// <summary>
    /// They start as New, so their gems can be claimed at once. IsUnused tests against this same
    /// list.
    /// </summary>
    private static readonly int[] FirstFinds = [1001101, 1001201];

    /// <summary>In the order in which they were met.</summary>
    public Dictionary<int, ChainUnlockState> UnlockList { get; private set; } =
        FirstFinds.ToDictionary(static id => id, static _ => ChainUnlockState.New);

    /// <summary>Nothing was ever written into it.</summary>
    public bool IsUnused => UnlockList.Keys.All(FirstFinds.Contains);

    /// <summary>
    /// An id never met reads as Lock, just like one stored as Lock; only the keys of UnlockList
    /// tell them apart.
    /// </summary>
    public ChainUnlockState GetUnlockState(int id) => UnlockList.GetValueOrDefault(id, ChainUnlockState.Lock);

    public void SetUnlockState(int id, ChainUnlockState state) => UnlockList[id] = state;

    public List<int> GetListWithState(ChainUnlockState state) =>
        [.. UnlockList.Where(item => item.Value == state).Select(static item => item.Key)];

    public void Encode(ArchiveEncoder encoder) => encoder.WriteDictionary(
        "_unlockList", UnlockList.ToDictionary(static item => item.Key, static item => (int)item.Value));

    public void Decode(ArchiveDecoder decoder)
    {
        // A stored list replaces the starting one whole; without one, the first finds stay.
        if (decoder.ReadDictionary<int, int>("_unlockList", null) is { } stored)
            UnlockList = stored.ToDictionary(static item => item.Key, static item => (ChainUnlockState)item.Value);
    }
}
