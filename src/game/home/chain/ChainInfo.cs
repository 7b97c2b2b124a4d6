using OrvoFramework.Core.Archive;

namespace OrvoGame.Home.Chain;

/// <summary>The things and workers that the player has found.</summary>
public sealed class ChainInfo : IArchiveInfo
{
    public Dictionary<int, ChainUnlockState> UnlockList { get; private set; } = new()
    {
        [1001101] = ChainUnlockState.New,
        [1001201] = ChainUnlockState.New,
    };

    public void Encode(ArchiveEncoder encoder) => encoder.WriteDictionary(
        "_unlockList", UnlockList.ToDictionary(static item => item.Key, static item => (int)item.Value));

    public void Decode(ArchiveDecoder decoder)
    {
        if (decoder.ReadDictionary<int, int>("_unlockList", null) is { } stored)
            UnlockList = stored.ToDictionary(static item => item.Key, static item => (ChainUnlockState)item.Value);
    }
}
