using ADSDKv3;
using GameSDK;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Player;
using OrvoGame.UI;

namespace OrvoGame;

/// <summary>Somebody's wish for a rewarded ad, from the press to its one answer.</summary>
internal sealed class RewardAdRequest(string from, Action<bool>? onClose, Action? onError)
{
    /// <summary>Seconds of play after which nobody waits for the ad's end any more.</summary>
    private const float Patience = 180;

    private RewardPlacement? _placement;
    private float _time;
    private bool _isShowing;

    /// <summary>It has its answer.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Meanwhile the game is heard, whatever the player has switched off.</summary>
    public void Show()
    {
        if (IsOver)
            return;
        if (GameSDKManager.IsAdRewardReady())
        {
            _placement = new RewardPlacement(GameAdID.RewardGame);
            _placement.OnADShowEvent += OnShow;
            _placement.OnAdRewardCloseEvent += (_, isComplete) => Close(isComplete);
            _placement.OnADErrorEvent += OnError;
            _placement.SetFrom(from);
            AudioManager.MuteAllMusic(false);
            AudioManager.MuteAllSound(false);
            GameSDKManager.SetAdReadyState(false);
            if (_placement.ShowAd())
                return;
        }
        End();
    }

    public void Tick(float deltaTime)
    {
        _time += deltaTime;
        if (_time >= Patience)
            End();
    }

    /// <summary>Answers now, by what has been watched so far.</summary>
    public void End()
    {
        if (IsOver)
            return;
        if (_placement is { IsComplete: true })
            Close(true);
        else
            Fail();
    }

    private void OnShow(string platform)
    {
        _isShowing = true;
        Analyzer.AD.Reward.Success(platform);
        Analyzer.AD.Reward.Show(platform);
        Analyzer.AD.Reward.ShowFrom(_placement!.From);
    }

    /// <summary>While the ad is on the screen, it is about the next one.</summary>
    private void OnError(string platform, AdError error)
    {
        if (!_isShowing)
            End();
    }

    private void Settle()
    {
        IsOver = true;
        _placement?.Dispose();
        SettingSystem.ApplySound();
    }

    private void Close(bool isComplete)
    {
        Settle();
        GameSDKManager.RestartRewardAdTime();
        onClose?.Invoke(isComplete);
        EventManager.SendGuarded(new WatchAdsEvent(isComplete));
    }

    private void Fail()
    {
        Settle();
        Analyzer.AD.Reward.Fail();
        onError?.Invoke();
        ToastHelper.Show(Lang.Get(TextId.NoAdNow));
    }
}
