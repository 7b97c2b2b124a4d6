namespace Tolvan.Server;

/// <summary>Letters from the isles. It remembers nothing: the game says up to when it has had them.</summary>
internal sealed class PostOffice
{
    private readonly Mailbag _bag = Json.ReadContent<Mailbag>("mail");

    public void AddTo(Routes routes) => routes.Get(Routes.Root + "/email", Deliver);

    private HttpResponseMessage Deliver(Call call)
    {
        if (!long.TryParse(call.Query("last_timestamp"), out var since))
            return Reply.Refuse(Status.BadRequest, "no time stamp");
        var today = DateOnly.FromDateTime(call.Now);
        // Nobody has written to a keeper who wasn't here yet.
        var mails = since == 0
            ? [_bag.Welcome.PostedAt("welcome", call.UnixNow)]
            : _bag.Letters.Select(letter => letter.PostedLast(today));
        return Reply.Data(new
        {
            last_timestamp = call.UnixNow,
            email_list = mails.Where(mail => mail.StartTime > since && mail.EndTime >= call.UnixNow),
        });
    }

    private sealed record Mailbag(Letter Welcome, Letter[] Letters);
}
