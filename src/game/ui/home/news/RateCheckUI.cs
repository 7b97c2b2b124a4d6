/*
 * Asks the player for a rating and opens the store's page on a yes. The number passed in on
 * opening goes into the reports of both answers. The looping sparkle is kept in _sfx so that
 * OnClose can stop it, whichever button ended the dialog.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.UI.Home;

/// <summary>Follows a yes in <see cref="RatePreUI"/>, with the same number, and leads to the store's page.</summary>
public sealed class RateCheckUI() : DialogUI(UIDepthMode.Top, 2)
{
    private static readonly Vector2 SparklePlace = new(-117.3f, 300);

    private int _stage;
    private ParticleSfx? _sfx;

    protected override bool IsQuestion => true;

    public override void OnBack()
    {
        base.OnBack();
        Analyzer.DlgFeedBackShow.ClickClose(_stage);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _stage = (int)paramsList[0]!;
        _sfx = SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxHome.EffRateTitle, isLoop: true, SparklePlace);
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/NoButton", OnBack);
        this.AddButton("Dialog/YesButton", OnRateClick);
    }

    protected override void OnClose() => SfxManager.StopSfx(_sfx);

    private void OnRateClick()
    {
        // The player counts as rated only if the link could be opened; the dialog closes either
        // way.
        if (MiscHelper.OpenLink(Configure.ID.AppUrl))
            Host.Preferences.Set(PlayerPrefsKey.IsRated, 1);
        UIQueueHelper.Close(this);
        Analyzer.DlgFeedBackShow.ClickRate(_stage);
    }
}
