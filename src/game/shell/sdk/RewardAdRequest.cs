using GameSDK;
using OrvoFramework.Game;

namespace OrvoGame;

/// <summary>Somebody's wish for a rewarded ad, from the press to its one answer.</summary>
internal sealed class RewardAdRequest(string from, Action<bool>? onClose, Action? onError) : IDisposable
{
    private readonly RewardPlacement _placement = new(GameAdID.RewardGame);

    /// <summary>Answered, or given up.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Meanwhile the game is heard, whatever the player has switched off.</summary>
    public void Show()
    {
        if (IsOver)
            return;
        if (GameSDKManager.IsAdRewardReady())
        {
            _placement.OnADShowEvent += OnShow;
            _placement.OnAdRewardCloseEvent += (_, isComplete) => Close(isComplete);
            _placement.OnADErrorEvent += (_, _) => Fail();
            AudioManager.MuteAllMusic(false);
            AudioManager.MuteAllSound(false);
            GameSDKManager.SetAdReadyState(false);
            if (_placement.ShowAd())
                return;
        }
        Fail();
    }

    public void Dispose()
    {
        IsOver = true;
        _placement.Dispose();
        SoundSettings.Apply();
    }

    private void OnShow(string platform)
    {
        Analyzer.AD.Reward.Success(platform);
        Analyzer.AD.Reward.Show(platform);
        Analyzer.AD.Reward.ShowFrom(from);
    }

    private void Close(bool isComplete)
    {
        Dispose();
        GameSDKManager.RestartRewardAdTime();
        onClose?.Invoke(isComplete);
        // LATER missions: EventManager.Send(new WatchAdsEvent(isComplete))
    }

    private void Fail()
    {
        Dispose();
        Analyzer.AD.Reward.Fail();
        onError?.Invoke();
        // LATER toasts: ToastHelper.Show(Lang.Get(437)), red
    }
}
