/*
 * Polls a house on each tick and touches the widgets only when something differs from what was
 * last shown. Its two buttons, never both visible, queue a WorldHouseSpeedUI with or without the
 * ad, and their click areas follow the zoom of the map.
 */
using OrvoFramework.Core.Log;
using OrvoGame.Level;
using OrvoGame.World;
using OrvoGame.World.Build.Item;

namespace OrvoGame.UI.World;

/// <summary>Over a house: how many sleep, how long the first still does, and a button to wake them.</summary>
public sealed class WorldHouseUI : SceneUI
{
    private BuildHouseItem _house = null!;
    private (int Count, float Slept, float SleepTime, bool OffersAd) _shown;

    protected override void OnOpen(object?[] paramsList)
    {
        _house = (BuildHouseItem)paramsList[0]!;
        AddClickEventToChild("ButtonSpeed", () => OpenDialog(false), Configure.Audio.ClickUri);
        AddClickEventToChild("ButtonAdReward", () => OpenDialog(true), Configure.Audio.ClickUri);
        Listen<MapScaleChangedEvent>(OnMapScaleChanged);
        RefreshInfo();
    }

    protected override void OnTick(float deltaTime) => RefreshInfo();

    private void OpenDialog(bool withAd) => UIQueueHelper.Enqueue<WorldHouseSpeedUI>(_house, withAd);

    private void RefreshInfo()
    {
        var now = (Count: _house.GetSleepCount(), _house.GetCurrentTime(), _house.GetSleepTime(), _house.OffersAd);
        if (now == _shown)
            return;
        // Only the step from no offer to an offer is reported, not each tick that it lasts.
        if (now.OffersAd && !_shown.OffersAd)
            Analyzer.ScrCamp.ShowHouseAd(_house.GetBuild().ElementID);
        // A first count of 0 equals the default, so the first filling is let through separately.
        if (now.Count != _shown.Count || _shown == default)
            this.SetText("TipsText", Lang.Get(TextId.SleepersNow, now.Count));
        _shown = now;
        SetActive("ButtonAdReward", _shown.OffersAd);
        SetActive("ButtonSpeed", !_shown.OffersAd && LevelManager.GetLastLevelId() > 1);
        // The cast drops the fraction: 60.5 seconds left show as 60.
        this.SetCountdown("TimeText", (long)(_shown.SleepTime - _shown.Slept));
        // 30 of 120 seconds slept fill a quarter; sleeping past the end stays at 1.
        GetComponent<Image>("Slider/Mask")!.FillAmount = Math.Min(_shown.Slept / _shown.SleepTime, 1);
    }

    /// <summary>The farther the camera, the more around a button counts as the button.</summary>
    private void OnMapScaleChanged(MapScaleChangedEvent evt)
    {
        // A square: a camera height of 10 gives 10 * 1.6 + 35 = 51 on each side.
        var size = new Vector2(evt.CameraRect.Height * 1.6f + 35);
        OLogger.OInfo("map scale changed - height: {0} - size: {1}", evt.CameraRect.Height, size.X);
        FindChild("ButtonSpeed/ClickArea")!.AddRect().SizeDelta = size;
        FindChild("ButtonAdReward/ClickArea")!.AddRect().SizeDelta = size;
    }
}
