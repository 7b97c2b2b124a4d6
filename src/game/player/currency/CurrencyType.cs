/*
 * Numbers the currencies from 0; the numbers index CurrencyInfo's saved arrays, so keep their
 * order.
 */
namespace OrvoGame.Player.Currency;

public enum CurrencyType : byte
{
    Wood,
    Coin,
    Gem,
}
