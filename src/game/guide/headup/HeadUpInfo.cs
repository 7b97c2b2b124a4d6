/*
 * Holds what one banner shows, its texts and effect, together with the mission that counts towards
 * the goal, and saves them as one entry of a goal queue.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.World.Mission;

namespace OrvoGame.Guide;

/// <summary>A goal of the tutorial, shown on a banner.</summary>
public sealed class HeadUpInfo : IArchiveInfo
{
    public int TitleName { get; set; }
    public int TitlePraise { get; set; }
    public string TitleEffect { get; set; } = "";
    public MissionInfo Mission { get; set; } = new();

    /// <summary>
    /// The keys must match those in Decode, or a value is not found again.
    /// </summary>
    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("TitleName", TitleName);
        encoder.Write("TitlePraise", TitlePraise);
        encoder.Write("TitleEffect", TitleEffect);
        encoder.WriteSub("Mission", Mission);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        // The present values serve as fallbacks for the three title fields; the mission is read
        // without one.
        TitleName = decoder.Read("TitleName", TitleName);
        TitlePraise = decoder.Read("TitlePraise", TitlePraise);
        TitleEffect = decoder.Read("TitleEffect", TitleEffect);
        Mission = decoder.ReadSub<MissionInfo>("Mission");
    }
}
