using System.Text.Json.Nodes;

namespace Tolvan.Server;

/// <summary>Keeps the newest daily report. It names its device itself, and may come before the login.</summary>
internal sealed class StatusReports(Shelf shelf)
{
    public void AddTo(Routes routes) => routes.Post(Routes.Root + "/user_status", Accept, Needs.Signature);

    private HttpResponseMessage Accept(Call call)
    {
        shelf.Write("status", call.Body<JsonObject>());
        return Reply.Data(null);
    }
}
