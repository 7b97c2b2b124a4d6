/*
 * The server's answer to a mail request; MailSystem takes a missing list as empty.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace OrvoGame.Http.Mail;

public sealed class MailItemListData : IResponseData
{
    /// <summary>
    /// MailSystem stores this only if it is later than the stamp it has, so its stamp never goes
    /// back here.
    /// </summary>
    [JsonPropertyName("last_timestamp")]
    public long TimeStamp { get; init; }

    [JsonPropertyName("email_list")]
    public List<MailItemData?>? MailList { get; init; }
}
