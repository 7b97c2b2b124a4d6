using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Currency;

/// <summary>After every gain and payment, also one that changed nothing.</summary>
public sealed class PlayerCurrencyChangedEvent(CurrencyType curType, int origin, int current) : BaseEvent
{
    public CurrencyType CurType { get; } = curType;

    public int Origin { get; } = origin;

    public int Current { get; } = current;
}
