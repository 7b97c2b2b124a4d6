using System.Text.Json;

namespace Tolvan.Server;

/// <summary>What all players are told when they start.</summary>
internal static class ServerNotice
{
    public static void AddTo(Routes routes) => routes.Get(
        Routes.Root + "/update_notification", static _ => Reply.Data(Json.ReadContent<JsonElement>("notice")),
        Needs.Nothing);
}
