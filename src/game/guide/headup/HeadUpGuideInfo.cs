/*
 * Saves the tutorial's goals in two queues, one for the camp and one for levels, written as arrays
 * in queue order.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Guide;

public sealed class HeadUpGuideInfo : IArchiveInfo
{
    public Queue<HeadUpInfo> MissionsInCamp { get; set; } = [];
    public Queue<HeadUpInfo> MissionsInLevel { get; set; } = [];

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.WriteSubArray("MissionsInCamp", MissionsInCamp.ToArray());
        encoder.WriteSubArray("MissionsInLevel", MissionsInLevel.ToArray());
    }

    public void Decode(ArchiveDecoder decoder)
    {
        // A null result becomes an empty queue, so readers need no null check after loading.
        MissionsInCamp = new(decoder.ReadSubArray<HeadUpInfo>("MissionsInCamp", null) ?? []);
        MissionsInLevel = new(decoder.ReadSubArray<HeadUpInfo>("MissionsInLevel", null) ?? []);
    }
}
