namespace OrvoGame.Player.IAP;

/// <summary>The same news, once everybody has heard it.</summary>
public sealed class IAPPurchasesDelayedEvent(IAPPurchasesEvent first)
    : IAPPurchasesEvent(first.ChargeID, first.Success, first.Price, first.Product, first.Reason);
