/*
 * Moves a shown number towards its target at a fixed rate and keeps text, bar and trailing bar in
 * step with it. Play sets target and rates, Tick advances them, and Stop puts the number exactly
 * on the target. The trailing bar has its own number and timer, so it can still be moving when the
 * main count has ended.
 */
using OrvoGame.Helper;

namespace OrvoGame.UI;

/// <summary>Counts a number and its bar towards a new amount. After a loss a second bar trails behind.</summary>
public sealed class CurrencyChangeActor
{
    /// <summary>Gains from this size on take two seconds; smaller ones go by the limit.</summary>
    public const int LargeGain = 50;

    private const float FollowDelay = 0.5f;

    private readonly Label _text;
    private readonly RectPlacement _mask;
    private readonly RectPlacement? _maskFollow;
    private readonly Vector2 _size;
    private readonly Particles? _effect;
    private double _number;
    private int _target;
    private int _max;
    private double _rate;
    private int? _written;
    private double _followNumber;
    private double _followRate;
    private float _followTimer;

    /// <param name="size">Of the full bar.</param>
    public CurrencyChangeActor(
        Label text, RectPlacement mask, RectPlacement? maskFollow, Vector2 size, int current, int max)
    {
        (_text, _mask, _maskFollow, _size, _target, _max) = (text, mask, maskFollow, size, current, max);
        _effect = mask.Object.Find("eff")?.Get<Particles>();
        Stop();
        _effect?.Clear();
        Follow(0);
    }

    /// <summary>A count that still runs jumps to its end first.</summary>
    public void Play(int target, int max)
    {
        _max = max;
        // Comes before the new target is stored, so that the jump ends at the old one and the gap
        // is measured from there.
        Stop();
        _target = target;
        var gap = target - _number;
        // A loss takes a quarter of a second. Smaller gains run at 20% of the limit per second: 30
        // with a limit of 100 goes at 20 and takes 1.5 seconds.
        _rate = gap <= 0 ? gap * 4 : gap < LargeGain ? Math.Max(max, 1) * 0.2 : gap * 0.5;
        // Covers the whole way in half a second once the delay is over: from 100 to 60 it is 80
        // per second.
        _followRate = (Math.Max(_followNumber, _number) - target) * 2;
        if (gap > 0)
            _effect?.Play();
    }

    public void Stop()
    {
        (_number, _rate) = (_target, 0);
        _effect?.Stop();
        Draw();
    }

    /// <summary>Stands until the next count.</summary>
    public void ShowText(int value)
    {
        if (_written != value)
            _text.Text = MiscHelper.FormatNumber(value);
        _written = value;
    }

    public void Tick(float deltaTime)
    {
        Follow(deltaTime);
        if (_rate == 0)
            return;
        _number += _rate * deltaTime;
        if (_rate > 0 ? _number >= _target : _number <= _target)
            Stop();
        else
            Draw();
    }

    private void Follow(float deltaTime)
    {
        if (_target >= _followNumber)
            (_followNumber, _followTimer) = (_number, 0);
        else if (_followTimer < FollowDelay)
            _followTimer += deltaTime;
        else
            _followNumber = Math.Max(_target, _followNumber - _followRate * deltaTime);
        Fill(_maskFollow, _followNumber);
    }

    private void Draw()
    {
        ShowText((int)_number);
        Fill(_mask, _number);
    }

    private void Fill(RectPlacement? bar, double number)
    {
        // A limit of 0 counts as 1 to avoid dividing by zero, and an amount over the limit gives a
        // full bar while the text still shows all of it.
        var size = _size with { X = _size.X * (float)Math.Clamp(number / Math.Max(_max, 1), 0, 1) };
        if (bar is not null && bar.SizeDelta != size)
            bar.SizeDelta = size;
    }
}
