/*
 * Answers the two calls behind a launch link: a GET that describes its gifts and a POST that takes
 * them. Both go through WithLink, which finds the link by the call's argument and turns away
 * whoever it isn't meant for, before Describe or Claim runs. The links are read from content once,
 * when the object is made. The claims are read from the shelf at each call, and a claim that
 * succeeds writes the whole record back.
 */
using System.Globalization;
using System.Text.Json.Serialization;

namespace Tolvan.Server;

/// <summary>The gifts behind launch links: once for each user, while the allowance lasts.</summary>
internal sealed class Links(Shelf shelf)
{
    private const string Path = Routes.Root + "/operation/bonus/{0}";
    /// <summary>
    /// Names both the content that lists the links and the shelf's record of claims.
    /// </summary>
    private const string Name = "links";

    private readonly Dictionary<string, Link> _links = Json.ReadContent<Dictionary<string, Link>>(Name);

    public void AddTo(Routes routes)
    {
        routes.Get(Path, call => WithLink(call, Describe));
        routes.Post(Path, call => WithLink(call, Claim));
    }

    /// <summary>
    /// A link without a user compares the caller with itself, so anyone may have it. A link of
    /// somebody else's gets the same answer as one that doesn't exist.
    /// </summary>
    private HttpResponseMessage WithLink(Call call, Func<Call, Link, HttpResponseMessage> answer) =>
        _links.TryGetValue(call.Argument, out var link) && (link.User ?? call.User) == call.User
            ? answer(call, link)
            : Reply.Refuse(Status.NotFound, "no such link");

    private HttpResponseMessage Describe(Call call, Link link)
    {
        var claims = ReadClaims().GetValueOrDefault(call.Argument, []);
        return Reply.Data(new
        {
            link_id = call.Argument,
            bonus_type = link.Type,
            status = link.Status,
            min_version_num = link.MinVersion,
            allowance = link.Allowance,
            allowance_remain = link.Allowance - claims.Values.Sum(),
            obj_list = link.Gifts.Select(static gift => new
            {
                obj_id = gift.Id.ToString(CultureInfo.InvariantCulture),
                obj_count = gift.Count,
                type = gift.IsOffer ? "RECHARGE" : "OBJECT",
                probability_list = gift.Draw?.Select(
                    static row => new { obj_count = row.Count, probability = row.UpTo }),
            }),
            received = claims.ContainsKey(call.User),
        });
    }

    private HttpResponseMessage Claim(Call call, Link link)
    {
        var count = call.Body<Wish>().Count;
        var all = ReadClaims();
        // The link's own dictionary goes into `all` here, so that the claim added to it below is
        // part of what is written. A refusal returns before the write and leaves the file as it
        // was.
        var claims = all[call.Argument] = all.GetValueOrDefault(call.Argument, []);
        if (claims.ContainsKey(call.User))
            return Reply.Refuse(Status.AlreadyDone, "claimed before");
        // The allowance counts pieces, not users: of 10, after claims of 3 and 5, a wish for 3 is
        // refused and one for 2 goes on.
        if (link.Status != "ONLINE" || count > link.Allowance - claims.Values.Sum())
            return Reply.Refuse(Status.Forbidden, "nothing to claim");
        // The first gift alone sets the limit: the largest count among its draws, or 1 if it has
        // none. A count below 1 must not reach the record, since a negative one would raise what
        // remains.
        if (count < 1 || count > (link.Gifts[0].Draw?.Max(static row => row.Count) ?? 1))
            return Reply.Refuse(Status.BadRequest, "no such count");
        claims[call.User] = count;
        shelf.Write(Name, all);
        return Reply.Data(null);
    }

    /// <summary>By link and user: how much was taken.</summary>
    private Dictionary<string, Dictionary<string, int>> ReadClaims() =>
        shelf.Read<Dictionary<string, Dictionary<string, int>>>(Name);

    private sealed record Link(
        string Type, int Allowance, Gift[] Gifts, string Status = "ONLINE", int MinVersion = 0, string? User = null);

    private sealed record Gift(int Id, int Count = 1, bool IsOffer = false, Chance[]? Draw = null);

    private sealed record Chance(int Count, float UpTo);

    private sealed record Wish([property: JsonPropertyName("obj_count")] int Count);
}
