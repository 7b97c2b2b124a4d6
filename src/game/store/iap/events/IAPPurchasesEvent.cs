using OrvoFramework.Core.Event;

namespace OrvoGame.Player.IAP;

/// <summary>A purchase for money has ended: delivered and saved, or failed.</summary>
public class IAPPurchasesEvent(
    int chargeID, bool success, decimal price, StoreProduct? product = null, PurchaseFailure? reason = null) : BaseEvent
{
    /// <summary>-1 for a product that the tables don't know.</summary>
    public int ChargeID { get; } = chargeID;

    public bool Success { get; } = success;

    public decimal Price { get; } = price;

    /// <summary>None when the store doesn't know it.</summary>
    public StoreProduct? Product { get; } = product;

    public PurchaseFailure? Reason { get; } = reason;
}
