using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;

namespace OrvoGame.Data.Behavior;

/// <summary>What the tutorial's rules may know of the rest of the game.</summary>
public sealed class BehaviorDataAdapter
{
    public int GetLatestLevelIndex() => PlayerManager.GetLevelInfo().LatestLevelIndex;

    public bool IsCoinReachLimit() => PlayerManager.IsCurrencyReachLimit(CurrencyType.Coin);

    public bool HasEmptyPosition() =>
        WorldManager.GetWorld()?.GetElementLayer().HasEmptyPosition(new Vector2Int(1, 1)) ?? false;
}
