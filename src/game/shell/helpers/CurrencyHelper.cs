using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Level;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World;

namespace OrvoGame.Helper;

/// <summary>The way to the currency bar. While that is closed, nothing happens and places are zero.</summary>
public static class CurrencyHelper
{
    private static CurrencyUI? Bar => UIManager.FindUI<CurrencyUI>();

    /// <summary>Only pictures fly; the caller changes the amount.</summary>
    public static void PlayFlyAnimation(CurrencyType curType, int value, Vector2 beginPos) =>
        Bar?.PlayFlyAnimation(curType, value, beginPos);

    public static void ShowCurrencyMode(CurrencyUI.CurrencyBarMode mode) => Bar?.ChangeBarMode(mode);

    /// <summary>The middle of the tile that lies under the currency's icon.</summary>
    public static Vector2 GetResIconPosition(CurrencyType curType) =>
        WorldManager.GetWorld()!.GetWorldPositionWithScreenPos(Bar?.GetResIconScreenPos(curType) ?? Vector2.Zero);

    public static Vector3 GetResIconWorldPosition(CurrencyType curType) =>
        new(Bar?.GetResIconWorldPos(curType) ?? Vector2.Zero, 0);

    /// <summary>What the copies of the bar show while rewards are picked.</summary>
    public static void SetGemText(int gem) => EventManager.SendGuarded(new LevelRewardSelectedEvent(gem));
}
