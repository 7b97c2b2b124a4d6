/*
 * Applies the player's talents to base numbers and passes talent changes on to the talent system.
 * The Calculate methods read the current sum or factor from PlayerManager.TalentSys on each call,
 * so a result holds only until the next talent change. Applying and restoring both split on
 * IsAddTalentType, and TalentInfo uses the same test to choose its starting values.
 */
using System.Globalization;
using OrvoGame.Config;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Talent;

namespace OrvoGame.Helper;

/// <summary>The game's numbers with the player's talents applied.</summary>
public static class TalentHelper
{
    private const int MaxCount = 1_000_000;

    public static int CalculateNpcEnduranceLimit(int value) => Add(TalentType.NpcEnduranceMaxValueCount, value);

    public static float CalculateNpcEnduranceTime(float time) => ScaleFromOne(TalentType.NpcEnduranceTimePercent, time);

    public static float CalculateNpcCollectTime(float time) => ScaleFromOne(TalentType.NpcCollectPercent, time);

    public static float CalculateNpcAttack(float attack) => ScaleFromOne(TalentType.NpcAttackPercent, attack);

    public static int CalculateBlessingValue(int value) => Scale(TalentType.BlessingValuePercent, value);

    public static int CalculateCurrency(CurrencyType type, int value) =>
        ScaleCurrency(type, TalentType.CoinGetPercent, TalentType.WoodGetPercent, value);

    public static int CalculateCurrencyLimit(CurrencyType type, int value) =>
        ScaleCurrency(type, TalentType.CoinLimitPercent, TalentType.WoodLimitPercent, value);

    public static int CalculateUserPowerLimit() =>
        Add(TalentType.UserPowerMaxValueCount, ConfigManager.CoreData.userPowerLimit);

    /// <summary>Seconds for one point of energy.</summary>
    public static int CalculateUserPowerTime() =>
        Math.Max(Scale(TalentType.UserPowerTimePercent, ConfigManager.CoreData.userPowerTime), 1);

    /// <summary>
    /// Types outside this list are treated as factors, so moving a type in or out changes how its
    /// saved value is read.
    /// </summary>
    public static bool IsAddTalentType(TalentType type) => Configure.Home.TalentAddTypeList.Contains(type);

    public static void ApplyTalent(TalentType type, int value)
    {
        if (IsAddTalentType(type))
            PlayerManager.TalentSys.AddValue(type, value);
        else
            PlayerManager.TalentSys.MulValue(type, value);
    }

    /// <summary>Takes back what was added, or multiplied.</summary>
    public static void RestoreTalent(TalentType type, int value)
    {
        // Needs the same type and value that were applied, since it subtracts or divides by
        // exactly that value.
        if (IsAddTalentType(type))
            PlayerManager.TalentSys.SubValue(type, value);
        else
            PlayerManager.TalentSys.DivValue(type, value);
    }

    /// <summary>What it adds or multiplies by.</summary>
    public static string GetTalentValueString(TalentType type, int value) => IsAddTalentType(type)
        ? string.Create(CultureInfo.InvariantCulture, $"+{value}")
        : string.Create(CultureInfo.InvariantCulture, $"{Configure.Home.Multiply}{value / 100f:00.0}%");

    /// <summary>
    /// A sum below 0 becomes 0.
    /// </summary>
    private static int Add(TalentType type, int value) =>
        Math.Clamp(value + PlayerManager.TalentSys.GetCountValue(type), 0, MaxCount);

    /// <summary>
    /// The cast cuts the fraction off: a factor of 1.5 turns 5 into 7.
    /// </summary>
    private static int Scale(TalentType type, int value) =>
        (int)(PlayerManager.TalentSys.GetPercentValue(type) * value);

    /// <summary>
    /// A result below 1 is raised to 1, even when the base value is 0.
    /// </summary>
    private static float ScaleFromOne(TalentType type, float value) =>
        Math.Clamp(PlayerManager.TalentSys.GetPercentValue(type) * value, 1, float.MaxValue);

    /// <summary>
    /// Gems pass unchanged, coins take the coin talent, and any other currency takes the wood
    /// talent.
    /// </summary>
    private static int ScaleCurrency(CurrencyType type, TalentType coin, TalentType wood, int value) =>
        type == CurrencyType.Gem ? value : Scale(type == CurrencyType.Coin ? coin : wood, value);
}
