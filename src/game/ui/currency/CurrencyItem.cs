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

    /// <summary>From the start of a flight until the first of its icons arrive.</summary>
    private const float LandingTime = 0.7f;

    /// <summary>From the first to the last.</summary>
    private const float LandingSpread = 0.3f;

    private readonly SceneObject _cell;
    private readonly CurrencyType _type;
    private readonly CurrencyChangeActor _counter;

    /// <summary>What the player has since a gain, and when its icons bring it. Only the first burst.</summary>
    private readonly Queue<(float Time, int Amount, bool Bursts)> _landings = [];

    /// <summary>Since the first of them was expected: added up for days, a float would stand still.</summary>
    private float _time;
    private (int Origin, int Current)? _gain;
    private bool _isFlying;

    /// <param name="order">Of the window that holds it.</param>
    public CurrencyItem(SceneObject cell, int order, CurrencyType type)
    {
        (_cell, _type) = (cell, type);
        Icon = cell.Find("IconImage")!;
        UIHelper.AddCanvasLayer(Icon, order + IconLift);
        _counter = new CurrencyChangeActor(
            cell.Find("NumText")!.Get<Label>()!, cell.Find("Mask")!.Rect!, cell.Find("MaskFollow")?.Rect,
            cell.Find("BarBgImage")!.Rect!.Size, PlayerManager.GetCurrency(type), PlayerManager.GetCurrencyLimit(type));
    }

    public SceneObject Icon { get; }

    public static int GetFlyCount(int value) => value switch
    {
        >= 1 and <= 5 => value,
        <= 20 => 8,
        <= 200 => 12,
        <= 2000 => 16,
        <= 25000 => 20,
        _ => 24,
    };

    /// <summary>A gain whose icons fly here from the same frame on is counted when they arrive.</summary>
    public void ShowChange(int origin, int current)
    {
        if (current > origin)
        {
            _gain = (_gain?.Origin ?? origin, current);
            return;
        }
        _gain = null;
        _landings.Clear();
        Count(current);
    }

    /// <summary>Stands until the next count.</summary>
    public void ShowText(int value) => _counter.ShowText(value);

    public void Tick(float deltaTime)
    {
        _time = _landings.Count > 0 ? _time + deltaTime : 0;
        if (_gain is var (origin, current))
            Expect(origin, current);
        (_gain, _isFlying) = (null, false);
        while (_landings.TryPeek(out var next) && next.Time <= _time)
        {
            _landings.Dequeue();
            if (next.Bursts)
                SfxManager.PlayParticleSfxAsync(
                    Icon, Configure.Effect.Home.ResUri[(int)_type],
                    static sfx => EngineHelper.AddSortingOrder(sfx.GetTransform(), -8));
            Count(next.Amount);
        }
        _counter.Tick(deltaTime);
    }

    /// <param name="position">In the world.</param>
    public void PlayFlyAnimation(Vector2 position, int value)
    {
        _isFlying = true;
        var uri = _type switch
        {
            CurrencyType.Wood => ResDefine.UiCurrency.WoodFlyItem,
            CurrencyType.Coin => ResDefine.UiCurrency.CoinFlyItem,
            _ => ResDefine.UiCurrency.GemFlyItem,
        };
        MiscHelper.PlayFlyItems(
            _cell.Parent!, uri, position, Icon.Position.AsVector2(), FlyTime, GetFlyCount(value), ShowArrival);
    }

    /// <summary>A small gain is counted in no time, so each of its icons brings its share.</summary>
    private void Expect(int origin, int current)
    {
        var gain = current - origin;
        var shares = _isFlying && gain < CurrencyChangeActor.LargeGain ? GetFlyCount(gain) : 1;
        var start = _isFlying ? _time + LandingTime : _time;
        for (var i = 0; i < shares; i++)
            _landings.Enqueue((start + LandingSpread * i / shares, origin + gain * (i + 1) / shares, i == 0));
    }

    private void Count(int amount) => _counter.Play(amount, PlayerManager.GetCurrencyLimit(_type));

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
