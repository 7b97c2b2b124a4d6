/*
 * Keeps a tile's state with the blessing it has and needs, and saves and loads them under the same
 * three keys.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.World.Unlock;

/// <summary>One dead tile.</summary>
public sealed class UnlockNodeInfo(UnlockState state, int needBlessing) : IArchiveInfo
{
    public UnlockNodeInfo()
        : this(UnlockState.Dead, int.MaxValue)
    {
    }

    public UnlockState State { get; private set; } = state;

    public int CurrentBlessing { get; private set; }

    /// <summary>All that it needs, with what it has.</summary>
    public int UnlockBlessing { get; private set; } = needBlessing;

    /// <summary>
    /// Summed as long, so that a large total doesn't wrap, then held between 0 and the need: 90 and
    /// 25 of 100 give 100.
    /// </summary>
    public void AddCurrentBlessing(int value) =>
        CurrentBlessing = (int)Math.Max(Math.Min((long)CurrentBlessing + value, UnlockBlessing), 0);

    /// <summary>What has enough by now wakes with the next drop.</summary>
    public void Ease(int needBlessing)
    {
        if (needBlessing >= UnlockBlessing)
            return;
        UnlockBlessing = needBlessing;
        // Stays one short of the new need, since healing is checked when blessing is added: 80 of
        // 100, eased to 50, becomes 49.
        CurrentBlessing = Math.Min(CurrentBlessing, needBlessing - 1);
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("st", (byte)State);
        encoder.Write("cb", CurrentBlessing);
        encoder.Write("ub", UnlockBlessing);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        State = (UnlockState)decoder.Read("st", (byte)State);
        CurrentBlessing = decoder.Read("cb", CurrentBlessing);
        UnlockBlessing = decoder.Read("ub", UnlockBlessing);
    }
}
