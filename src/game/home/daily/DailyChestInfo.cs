using OrvoFramework.Core.Archive;

namespace OrvoGame.Home.Daily;

public sealed class DailyChestInfo : IArchiveInfo
{
    /// <summary>The next chest.</summary>
    public int BoxIndex { get; set; } = Configure.Home.DAILY_CHEST_BEGIN_INDEX;

    /// <summary>Until it is ready.</summary>
    public int CountSeconds { get; set; } = 300;

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("BoxIndex", BoxIndex);
        encoder.Write("CountSeconds", CountSeconds);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        BoxIndex = decoder.Read("BoxIndex", BoxIndex);
        CountSeconds = decoder.Read("CountSeconds", CountSeconds);
    }
}
