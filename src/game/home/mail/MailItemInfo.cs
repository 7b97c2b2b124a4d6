/*
 * One letter as the save holds it, with its rewards in two parallel arrays and its progress in
 * flags. MailItemData.ToMail builds it from the server's answer, and MailSystem and
 * MailDataHandler set the flags later. Encode and Decode must agree on the keys, or a value is
 * lost on loading.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.Player;

namespace OrvoGame.Home.Mail;

public sealed class MailItemInfo : IArchiveInfo
{
    /// <summary>The end of mail that stays for as long as the player likes.</summary>
    public static readonly long Never = DateTimeOffset.MaxValue.ToUnixTimeSeconds();

    public string ID { get; set; } = "";
    public string Title { get; set; } = "";
    public string Content { get; set; } = "";

    /// <summary>The oldest program that may hand out the rewards; blank for any.</summary>
    public string MinVersion { get; set; } = "";
    public int[]? RewardList { get; set; }
    public int[]? RewardCountList { get; set; }

    /// <summary>Seconds since 1970, UTC.</summary>
    public long StartTime { get; set; }
    /// <summary>
    /// The letter is expired once this is less than the present time, so it can still be read
    /// during that last second.
    /// </summary>
    public long EndTime { get; set; }
    public bool IsRead { get; set; }
    /// <summary>
    /// Also set when a letter without rewards is read, because DeleteAllReadMail goes by this flag
    /// alone.
    /// </summary>
    public bool IsCollect { get; set; }

    /// <summary>By the player. Only its id is still of use: the same letter must not come again.</summary>
    public bool IsDeleted { get; set; }

    /// <summary>
    /// Pairs by position and stops at the shorter array: ids 5 and 7 with the single count 2 give
    /// only (5, 2). A null array counts as empty.
    /// </summary>
    public IEnumerable<(int ID, int Count)> GetRewards() => (RewardList ?? []).Zip(RewardCountList ?? []);

    /// <summary>
    /// ToMail cuts later end times down to Never, so such letters count as staying.
    /// </summary>
    public bool Expires() => EndTime < Never;

    /// <summary>
    /// Stays true after the gift is claimed; IsCollect tells whether it is still there.
    /// </summary>
    public bool HasReward() => RewardList is { Length: > 0 };

    public bool IsForNewerVersion() => PlayerManager.GetVersionInfo().CurrentVersionIsLessThan(MinVersion);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("ID", ID);
        encoder.Write("Title", Title);
        encoder.Write("Content", Content);
        encoder.Write("MinVersion", MinVersion);
        encoder.WriteArray("RewardList", RewardList);
        encoder.WriteArray("RewardCountList", RewardCountList);
        encoder.Write("StartTime", StartTime);
        encoder.Write("EndTime", EndTime);
        encoder.Write("IsRead", IsRead);
        encoder.Write("IsCollect", IsCollect);
        encoder.Write("IsDeleted", IsDeleted);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        ID = decoder.Read("ID", ID);
        Title = decoder.Read("Title", Title);
        Content = decoder.Read("Content", Content);
        MinVersion = decoder.Read("MinVersion", MinVersion);
        RewardList = decoder.ReadArray("RewardList", RewardList);
        RewardCountList = decoder.ReadArray("RewardCountList", RewardCountList);
        StartTime = decoder.Read("StartTime", StartTime);
        EndTime = decoder.Read("EndTime", EndTime);
        IsRead = decoder.Read("IsRead", IsRead);
        IsCollect = decoder.Read("IsCollect", IsCollect);
        IsDeleted = decoder.Read("IsDeleted", IsDeleted);
    }
}
