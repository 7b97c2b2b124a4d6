using OrvoFramework.Core.Event;

namespace OrvoGame.Player.IAP;

/// <summary>
/// Something is paid for. The feature that sells it hands it out and says so; when none does, the purchase has failed.
/// Windows and counters wait for the <see cref="IAPPurchasesEvent"/> that follows.
/// </summary>
public sealed class IAPDeliveryEvent(int chargeID, decimal price) : BaseEvent
{
    public int ChargeID { get; } = chargeID;

    public decimal Price { get; } = price;

    public bool IsDelivered { get; private set; }

    public void MarkDelivered() => IsDelivered = true;
}
