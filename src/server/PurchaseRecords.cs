/*
 * Takes in the purchases that the game reports and keeps them in one shelf record, keyed by order.
 */
using System.Text.Json.Serialization;

namespace Tolvan.Server;

/// <summary>Books each order once, however often it is told. Its token isn't kept.</summary>
internal sealed class PurchaseRecords(Shelf shelf)
{
    private const string Book = "purchases";

    public void AddTo(Routes routes) => routes.Post("/iapsync/v1/app/google_play", Accept, Needs.Nothing);

    private HttpResponseMessage Accept(Call call)
    {
        // The body is read twice, into two types: Purchase is what gets stored, while Proof only
        // shows that a token came along and is dropped.
        var purchase = call.Body<Purchase>();
        if (purchase.Order.Length == 0 || purchase.Product.Length == 0 || call.Body<Proof>().Token.Length == 0)
            return Reply.Refuse(Status.BadRequest, "no order, product or token");
        var orders = shelf.Read<Dictionary<string, Purchase>>(Book);
        // An order that is already booked keeps its first entry and causes no write, yet is
        // answered like a new one, so telling it again does no harm.
        if (orders.TryAdd(purchase.Order, purchase))
            shelf.Write(Book, orders);
        return Reply.Data(null);
    }

    private sealed record Proof(string Token);

    private sealed record Purchase(
        [property: JsonPropertyName("order_id")] string Order,
        [property: JsonPropertyName("user_id")] string User,
        [property: JsonPropertyName("sku_id")] string Product,
        [property: JsonPropertyName("purchase_time")] long Time,
        [property: JsonPropertyName("currency_code")] string Currency,
        [property: JsonPropertyName("payment_amount")] string Amount);
}
