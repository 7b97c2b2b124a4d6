using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Player.Currency;

namespace OrvoGame.Player;

/// <summary>Wood, coins and gems change only here, so that everybody hears of it.</summary>
public static partial class PlayerManager
{
    public static int GetCurrency(CurrencyType type) => _info.Currency.GetValue(type);

    public static int GetCurrencyLimit(CurrencyType type) => _info.Currency.GetLimit(type);

    /// <summary>Whether <see cref="CostCurrency"/> would pay this price.</summary>
    public static bool CheckCurrencyEnough(CurrencyType type, int needValue) => _info.Currency.CanPay(type, needValue);

    /// <summary>The room that is left; gems always have all of it.</summary>
    public static int GetCurrencyCapacity(CurrencyType type) =>
        type == CurrencyType.Gem ? int.MaxValue : Math.Max(GetCurrencyLimit(type) - GetCurrency(type), 0);

    public static bool IsCurrencyReachLimit(CurrencyType type) => _info.Currency.IsLimit(type);

    /// <summary>Wood and coins beyond their limit are lost.</summary>
    public static void AddCurrency(CurrencySourceType source, CurrencyType type, int value)
    {
        var origin = GetCurrency(type);
        _info.Currency.AddValue(source, type, value);
        EventManager.SendGuarded(new PlayerCurrencyChangedEvent(type, origin, GetCurrency(type)));
        if (GetCurrencyCapacity(type) <= 0)
            EventManager.SendGuarded(new PlayerCurrencyLimitEvent(type));
        var sounds = value < 2 ? Configure.Audio.ResIncSmallUri : Configure.Audio.ResIncLargeUri;
        AudioManager.PlaySound(sounds[(int)type]);
    }

    /// <summary>Pays the whole price or nothing.</summary>
    public static bool CostCurrency(CurrencyType type, int value)
    {
        var origin = GetCurrency(type);
        if (!_info.Currency.CostValue(type, value))
            return false;
        EventManager.SendGuarded(new PlayerCurrencyChangedEvent(type, origin, GetCurrency(type)));
        return true;
    }

    /// <summary>An amount above the new limit stays.</summary>
    public static void SetCurrencyLimit(CurrencyType type, int value)
    {
        var origin = GetCurrencyLimit(type);
        _info.Currency.SetLimit(type, value);
        EventManager.SendGuarded(new PlayerCurrencyLimitChangedEvent(type, origin, GetCurrencyLimit(type)));
    }
}
