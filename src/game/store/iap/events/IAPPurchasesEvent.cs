using OrvoFramework.Core.Event;

namespace OrvoGame.Player.IAP;

/// <summary>A purchase for money has ended, delivered or failed.</summary>
public class IAPPurchasesEvent(int chargeID, bool success, decimal price) : BaseEvent
{
    // LATER purchases: Product, the store's product, and Reason, why it failed

    /// <summary>-1 for a product that the tables don't know.</summary>
    public int ChargeID { get; } = chargeID;

    public bool Success { get; } = success;

    public decimal Price { get; } = price;
}
