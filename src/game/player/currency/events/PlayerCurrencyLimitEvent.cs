/*
 * Sent by AddCurrency after the change event; gems never cause it.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Currency;

/// <summary>The stores are full.</summary>
public sealed class PlayerCurrencyLimitEvent(CurrencyType curType) : BaseEvent
{
    public CurrencyType CurType { get; } = curType;
}
