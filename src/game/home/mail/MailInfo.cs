/*
 * Saved mailbox: the letters, deleted ones included, and the stamp from which MailSystem asks for
 * news. Decode replaces the whole list, so a reference taken earlier goes stale.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Home.Mail;

public sealed class MailInfo : IArchiveInfo
{
    /// <summary>Of the server's last answer.</summary>
    public long LastTimestamp { get; set; }
    public List<MailItemInfo> MailList { get; set; } = [];

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("LastTimestamp", LastTimestamp);
        encoder.WriteSubArray("MailList", MailList.ToArray());
    }

    public void Decode(ArchiveDecoder decoder)
    {
        LastTimestamp = decoder.Read("LastTimestamp", LastTimestamp);
        MailList = decoder.ReadSubList<MailItemInfo>("MailList");
    }
}
