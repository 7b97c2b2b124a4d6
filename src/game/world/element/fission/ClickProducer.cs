/*
 * Turns taps into products and keeps the stock of taps in the element's saved ClickRemain.
 * FissionItem.Process calls Calculate, places the product and then calls OnProduce, which takes
 * the tap. Tick and OnOffline give taps back where an interval is set, and every change here goes
 * through AddTaps.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config.World;
using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>Produces at a tap. Taps are used up and may come back with time.</summary>
public sealed class ClickProducer(FissionItem fission, FissionCfgLine line)
    : BaseProducer(fission, line.ClickProducer, line.ClickKindProducer)
{
    private readonly ProducerTimer _timer = new(line.ClickInterval!);
    private readonly int _limit = line.ClickLimits![0];
    private readonly AssetUri _clickAudio = string.IsNullOrWhiteSpace(line.ClickAudioName)
        ? Configure.Audio.World.FissionUri
        : WorldHelper.GetUiAudioUri(line.ClickAudioName);

    /// <summary>No tap is left, but more will come.</summary>
    public bool IsResting => IsRefilling && Fission.GetClickRemainCount() < 1;

    /// <summary>No tap is left, and none will come.</summary>
    public bool IsEmpty => _timer.Interval < 1 && Fission.GetClickRemainCount() < 1;

    /// <summary>
    /// An interval below 1 means that taps don't come back. With a limit of 5 the timer runs at 4
    /// taps and rests at 5.
    /// </summary>
    private bool IsRefilling => _timer.Interval >= 1 && Fission.GetClickRemainCount() < _limit;

    /// <summary>
    /// On ground for which it has no list it can't produce, and the tap is kept.
    /// </summary>
    public bool CanProduce() => Fission.GetClickRemainCount() > 0 && GetProducer() is not null;

    public int GetInterval() => _timer.Interval;

    public void Tick(float deltaTime)
    {
        if (IsRefilling && _timer.Tick(deltaTime))
            AddTaps(1);
    }

    public void OnOffline(long seconds)
    {
        // With a limit of 5 and 2 taps left, 3 is passed as the room for new ones. A result of 0
        // changes nothing and sends no event.
        if (IsRefilling && _timer.Skip(seconds, _limit - Fission.GetClickRemainCount()) is > 0 and var taps)
            AddTaps(taps);
    }

    public override WeightItem? Calculate() => CanProduce() ? base.Calculate() : null;

    /// <summary>
    /// Reached only once there is a product, so a tap that finds no room costs nothing.
    /// </summary>
    public override void OnProduce()
    {
        AddTaps(-1);
        EventManager.SendGuarded(new ClickProduceEvent(Fission.Master));
        AudioManager.PlaySound(_clickAudio);
    }

    /// <summary>
    /// Called when a product has been placed on the map, so the wait for the next tap starts anew.
    /// </summary>
    public override void ResetInterval() => _timer.Restart();

    private void AddTaps(int change)
    {
        var count = Fission.GetClickRemainCount() + change;
        // Stored before the event goes out, because ElementVariantEntity reads the count from the
        // record and not from the event.
        Fission.SetClickRemainCount(count);
        EventManager.SendGuarded(new ClickRemainCountChangedEvent(Fission.Master, count));
    }
}
