/*
 * Splits the tallies by kind of world, so that practice in one kind does not end the hints of
 * another. ItemOperateGuideManager chooses, and InActivity takes whatever is neither camp nor
 * level.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Guide;

public sealed class ItemOperateGuideDataInfo : IArchiveInfo
{
    public ItemOperateGuideData InCamp { get; set; } = new();
    public ItemOperateGuideData InLevel { get; set; } = new();
    public ItemOperateGuideData InActivity { get; set; } = new();

    public void Encode(ArchiveEncoder encoder)
    {
        // The save keys differ from the property names; Decode must ask for exactly these.
        encoder.WriteSub("_operateGuideDataInCamp", InCamp);
        encoder.WriteSub("_operateGuideDataInLevel", InLevel);
        encoder.WriteSub("_operateGuideDataInActivity", InActivity);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        InCamp = decoder.ReadSub<ItemOperateGuideData>("_operateGuideDataInCamp");
        InLevel = decoder.ReadSub<ItemOperateGuideData>("_operateGuideDataInLevel");
        InActivity = decoder.ReadSub<ItemOperateGuideData>("_operateGuideDataInActivity");
    }
}
