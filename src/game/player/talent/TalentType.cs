namespace OrvoGame.Player.Talent;

/// <summary>Lasting bonuses of the player: a count adds, a percentage multiplies.</summary>
public enum TalentType : byte
{
    None,
    NpcEnduranceMaxValueCount,
    NpcEnduranceTimePercent,
    NpcCollectPercent,
    NpcAttackPercent,
    ElementFissionClickCount,
    ElementFissionClickIntervalPercent,
    BlessingValuePercent,
    CoinGetPercent,
    WoodGetPercent,
    CoinLimitPercent,
    WoodLimitPercent,
    UserPowerMaxValueCount,
    UserPowerTimePercent,
}
