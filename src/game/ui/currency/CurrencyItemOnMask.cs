using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Level;
using OrvoGame.Player.Currency;
using Resource;

namespace OrvoGame.UI;

/// <summary>A copy of the currency bar, only to look at, for a window that covers it and ticks this.</summary>
public sealed class CurrencyItemOnMask : GameEntity
{
    private readonly CurrencyCells _cells;

    /// <param name="trans">Made of "CurrencyMaskUI", and a child of the window's root.</param>
    public CurrencyItemOnMask(string name, SceneObject trans, bool notDeleteAsset = false, bool keepName = false)
        : base(name, trans, notDeleteAsset, keepName)
    {
        _cells = new CurrencyCells(trans, trans.Parent!.GetOrAdd<Canvas>().SortingOrder);
        EventManager.Register<LevelRewardSelectedEvent>(OnRewardSelected);
    }

    public static CurrencyItemOnMask AddTo(BaseUI window)
    {
        var strip = AssetManager.CreateTemplateSync(ResDefine.UiCurrency.CurrencyMaskUI)!;
        strip.SetParent(window.UITransform);
        return new CurrencyItemOnMask("CurrencyMaskUI", strip);
    }

    public override void Tick(float deltaTime) => _cells.Tick(deltaTime);

    public override void Dispose()
    {
        _cells.Dispose();
        EventManager.UnRegister<LevelRewardSelectedEvent>(OnRewardSelected);
        base.Dispose();
    }

    private void OnRewardSelected(LevelRewardSelectedEvent message) =>
        _cells[CurrencyType.Gem].Counter.ShowText(message.Gem);
}
