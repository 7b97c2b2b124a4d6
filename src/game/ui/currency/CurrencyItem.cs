using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using Resource;

namespace OrvoGame.UI;

/// <summary>The cell of one currency: its icon, its number, and how full its stores are.</summary>
public sealed class CurrencyItem
{
    /// <summary>Over the bars of all cells.</summary>
    public const int IconLift = 50;

    private const float FlyTime = 0.8f;

    private readonly SceneObject _cell;
    private readonly CurrencyType _type;

    /// <param name="order">Of the window that holds it.</param>
    public CurrencyItem(SceneObject cell, int order, CurrencyType type)
    {
        (_cell, _type) = (cell, type);
        Icon = cell.Find("IconImage")!;
        UIHelper.AddCanvasLayer(Icon, order + IconLift);
        Counter = new CurrencyChangeActor(
            cell.Find("NumText")!.Get<Label>()!, cell.Find("Mask")!.Rect!, cell.Find("MaskFollow")?.Rect,
            cell.Find("BarBgImage")!.Rect!.Size, PlayerManager.GetCurrency(type), PlayerManager.GetCurrencyLimit(type));
    }

    public SceneObject Icon { get; }

    public CurrencyChangeActor Counter { get; }

    public static int GetFlyCount(int value) => value switch
    {
        >= 1 and <= 5 => value,
        <= 20 => 8,
        <= 200 => 12,
        <= 2000 => 16,
        <= 25000 => 20,
        _ => 24,
    };

    public void ShowChange(int origin, int current)
    {
        if (current > origin)
            SfxManager.PlayParticleSfxAsync(
                Icon, Configure.Effect.Home.ResUri[(int)_type],
                static sfx => EngineHelper.AddSortingOrder(sfx.GetTransform(), -8));
        Counter.Play(current, PlayerManager.GetCurrencyLimit(_type));
    }

    /// <param name="position">In the world.</param>
    public void PlayFlyAnimation(Vector2 position, int value)
    {
        var uri = _type switch
        {
            CurrencyType.Wood => ResDefine.UiCurrency.WoodFlyItem,
            CurrencyType.Coin => ResDefine.UiCurrency.CoinFlyItem,
            _ => ResDefine.UiCurrency.GemFlyItem,
        };
        MiscHelper.PlayFlyItems(
            _cell.Parent!, uri, position, Icon.Position.AsVector2(), FlyTime, GetFlyCount(value), ShowArrival);
    }

    private void ShowArrival()
    {
        var uri = _type switch
        {
            CurrencyType.Wood => ResDefine.SfxCurrency.EffWoodGain,
            CurrencyType.Coin => ResDefine.SfxCurrency.EffCoinGain,
            _ => ResDefine.SfxCurrency.EffGemGain,
        };
        SfxManager.PlayParticleSfx(Icon, uri);
    }
}
