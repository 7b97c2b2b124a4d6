/*
 * Sent by SetCurrencyLimit with the limit before and after, which may be equal.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Currency;

public sealed class PlayerCurrencyLimitChangedEvent(CurrencyType curType, int origin, int current) : BaseEvent
{
    public CurrencyType CurType { get; } = curType;

    public int Origin { get; } = origin;

    public int Current { get; } = current;
}
