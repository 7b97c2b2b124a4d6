using System.Text.Json.Serialization;

namespace Tolvan.Server;

/// <summary>Each user's cloud save: a summary here, which names a file of the store.</summary>
internal sealed class CloudSaves(Shelf shelf)
{
    private readonly FileStore _store = new(shelf);

    public void AddTo(Routes routes)
    {
        routes.Get(Routes.Root + "/sync", call => Reply.Data(SummaryOf(call)));
        routes.Post(Routes.Root + "/sync", Replace);
        routes.Post(Routes.Root + "/game_data_upload", GiveSlot);
        _store.AddTo(routes);
    }

    /// <summary>None before the first upload.</summary>
    public object? SummaryOf(Call call) => Read(call).Save is { } save
        ? new
        {
            lastSyncLUID = save.Summary.Luid,
            save.Summary.KeyCount,
            save.Summary.NpcCount,
            save.Summary.Point,
            save.Summary.GemCount,
            save.Summary.GameTime,
            gameData = FileStore.AddressOf(call, save.Summary.GameData),
            gameDataPlatform = save.Platform,
            gameDataVersion = save.Version,
        }
        : null;

    /// <summary>Now the file before the last goes, and uploads that were never made the save.</summary>
    private HttpResponseMessage GiveSlot(Call call)
    {
        if (call.Body<Wish>() is not { ContentType: FileStore.ContentType, Ext: "zip", Md5.Length: 32 } wish
            || !wish.Md5.All(char.IsAsciiHexDigit))
            return Reply.Refuse(Status.BadRequest, "only a zip with its digest");
        _store.KeepOnly(call, Read(call).Save?.Summary.GameData);
        return Reply.Data(_store.Permit(call, Convert.FromHexString(wish.Md5)));
    }

    /// <summary>The file that it replaces stays until the next upload: somebody may be fetching it.</summary>
    private HttpResponseMessage Replace(Call call)
    {
        var summary = call.Body<Summary>();
        if (_store.FindOwn(call, summary.GameData) is not { } key)
            return Reply.Refuse(Status.Forbidden, "no such upload");
        var save = new Save(summary with { GameData = key }, call.Header("platform"), call.Header("version"));
        shelf.Write(NameOf(call), new Cloud { Save = save });
        return Reply.Data(SummaryOf(call));
    }

    private static string NameOf(Call call) => "cloud-" + call.User;

    private Cloud Read(Call call) => shelf.Read<Cloud>(NameOf(call));

    private sealed record Wish(string Md5, [property: JsonPropertyName("content_type")] string ContentType, string Ext);

    /// <param name="GameData">The file's address as it is posted, its key as it is kept.</param>
    private sealed record Summary(
        string Luid, int KeyCount, int NpcCount, int Point, int GemCount, int GameTime, string GameData);

    private sealed record Save(Summary Summary, string Platform, string Version);

    private sealed class Cloud
    {
        public Save? Save { get; init; }
    }
}
