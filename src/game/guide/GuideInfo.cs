using OrvoFramework.Core.Archive;

namespace OrvoGame.Guide;

/// <summary>How far the tutorial has come.</summary>
public sealed class GuideInfo : IArchiveInfo
{
    public bool OpenGuide { get; set; } = true;
    public int CurrentGuideID { get; set; } = -1;
    public bool IsGuiding { get; set; }

    /// <summary>By group: its last step, from 1, or -1 when it is done.</summary>
    public Dictionary<int, int> GuideMap { get; set; } = [];

    /// <summary>Step 3 of group 12 is 123; steps count from 1.</summary>
    public static int CombineGuideID(int groupId, int stepId) => groupId * 10 + stepId;

    public static int SplitGuideGroup(int guideId) => guideId < 10 ? -1 : guideId / 10;

    public static int SplitGuideStep(int guideId) => guideId < 10 ? -1 : guideId % 10;

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("OpenGuide", OpenGuide);
        encoder.Write("CurrentGuideID", CurrentGuideID);
        encoder.Write("IsGuiding", IsGuiding);
        encoder.WriteDictionary("GuideMap", GuideMap);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        OpenGuide = decoder.Read("OpenGuide", OpenGuide);
        CurrentGuideID = decoder.Read("CurrentGuideID", CurrentGuideID);
        IsGuiding = decoder.Read("IsGuiding", IsGuiding);
        GuideMap = decoder.ReadDictionary("GuideMap", GuideMap);
    }
}
