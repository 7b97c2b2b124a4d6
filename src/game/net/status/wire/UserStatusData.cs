using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;

namespace OrvoGame.Http.UserStatusDataInfo;

/// <summary>The daily report of how far the player has come.</summary>
public sealed record UserStatusData(
    [property: JsonPropertyName("cms_uid")] string CmsId,
    [property: JsonPropertyName("luid")] string LuId,
    [property: JsonPropertyName("uuid")] string? UuId,
    [property: JsonPropertyName("debug")] int IsDebug,
    [property: JsonPropertyName("date_time")] long DateTime,
    [property: JsonPropertyName("user")] UserDataInfo UserDataInfo,
    [property: JsonPropertyName("mission")] MissionDataInfo[] MissionDataInfos,
    [property: JsonPropertyName("fog")] FogDataInfo[] FogDataInfos,
    [property: JsonPropertyName("npc")] ChainDataInfo[] NpcDataInfos,
    [property: JsonPropertyName("element")] ChainDataInfo[] ElementDataInfos,
    [property: JsonPropertyName("source")] CurrencyDataInfo[] CurrencyDataInfos,
    [property: JsonPropertyName("level")] LevelDataInfo[] LevelDataInfos) : IRequestData;
