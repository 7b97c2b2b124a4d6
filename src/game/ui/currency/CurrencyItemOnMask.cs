using OrvoFramework.Game;
using OrvoGame.Level;
using OrvoGame.Player.Currency;
using Resource;

namespace OrvoGame.UI;

/// <summary>A copy of the currency bar, only to look at, for a window that covers it.</summary>
public sealed class CurrencyItemOnMask : GameEntity
{
    private readonly CurrencyCells _cells;

    private CurrencyItemOnMask(BaseUI window, SceneObject strip)
        : base("CurrencyMaskUI", strip, notDeleteAsset: true)
    {
        _cells = new CurrencyCells(window, strip);
        window.Listen<LevelRewardSelectedEvent>(picked => _cells[CurrencyType.Gem].ShowText(picked.Gem));
    }

    public static void AddTo(BaseUI window) =>
        window.AddPart(new CurrencyItemOnMask(window, window.UITransform.AddCell(ResDefine.UiCurrency.CurrencyMaskUI)));

    public override void Tick(float deltaTime) => _cells.Tick(deltaTime);
}
