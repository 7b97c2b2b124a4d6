/*
 * Gives a purchase two forms: JSON for the backend, under the property names set here, and a
 * single text for the preferences. Of builds the record from a product and its receipt, while
 * Encode and Decode convert the text and must agree on the order of its seven parts. ProductionID
 * isn't in the text, so a decoded record takes it from the configuration again.
 */
using System.Globalization;
using System.Text.Json.Serialization;
using OrvoFramework.Core.Net.Http;
using OrvoFramework.Helper;

namespace OrvoGame.Player.IAP;

/// <summary>What the backend is told of a purchase. No record type, so that its token can't slip into a log.</summary>
public sealed class PurchaseRecord : IRequestData
{
    /// <summary>
    /// SyncIAPHelper also splits its list of order ids by this, so a change makes saved data
    /// unreadable. A value that contains it breaks the count of parts.
    /// </summary>
    public const char Separator = '`';

    [JsonPropertyName("production_id")]
    public string ProductionID { get; } = Configure.ID.ProductionID;

    /// <summary>Empty without a login.</summary>
    [JsonPropertyName("user_id")]
    public required string UserID { get; init; }

    [JsonPropertyName("sku_id")]
    public required string SkuID { get; init; }

    [JsonPropertyName("token")]
    public required string Token { get; init; }

    [JsonPropertyName("order_id")]
    public required string OrderID { get; init; }

    /// <summary>Milliseconds since 1970.</summary>
    [JsonPropertyName("purchase_time")]
    public required long PurchaseTime { get; init; }

    [JsonPropertyName("currency_code")]
    public required string CurrencyCode { get; init; }

    [JsonPropertyName("payment_amount")]
    public required string PaymentAmount { get; init; }

    /// <summary>
    /// The time is that of this call, as the receipt's own time isn't consulted.
    /// </summary>
    public static PurchaseRecord Of(StoreProduct product, StoreReceipt receipt) => new()
    {
        UserID = PlayerManager.LoginSys.GetUserId(),
        SkuID = product.Item.Id,
        Token = receipt.Token,
        OrderID = receipt.OrderId,
        PurchaseTime = TimeHelper.CurrentTimeMilliseconds(),
        CurrencyCode = product.Currency,
        PaymentAmount = product.Price.ToString(CultureInfo.InvariantCulture),
    };

    /// <summary>
    /// Null unless there are exactly seven parts and the last is a whole number.
    /// "`gem`t`A1`USD`4.99`1000" decodes with an empty user, since Split keeps empty parts here.
    /// </summary>
    public static PurchaseRecord? Decode(string text) =>
        text.Split(Separator) is [var user, var sku, var token, var order, var currency, var amount, var stamp]
        && long.TryParse(stamp, CultureInfo.InvariantCulture, out var time)
            ? new()
            {
                UserID = user, SkuID = sku, Token = token, OrderID = order, CurrencyCode = currency,
                PaymentAmount = amount, PurchaseTime = time,
            }
            : null;

    public string Encode() => string.Join(
        Separator, UserID, SkuID, Token, OrderID, CurrencyCode, PaymentAmount,
        PurchaseTime.ToString(CultureInfo.InvariantCulture));
}
