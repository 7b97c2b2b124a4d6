/*
 * Saves whether the Facebook reward has been taken; once it has, NewsSystem stops offering the
 * invitation.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Home;

public sealed class OtherInfo : IArchiveInfo
{
    public bool IsGetFaceBookReward { get; set; }

    public void Encode(ArchiveEncoder encoder) => encoder.Write("IsGetFaceBookReward", IsGetFaceBookReward);

    public void Decode(ArchiveDecoder decoder) =>
        IsGetFaceBookReward = decoder.Read("IsGetFaceBookReward", IsGetFaceBookReward);
}
