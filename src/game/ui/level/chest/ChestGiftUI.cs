/*
 * Presents an opened chest's element for a moment and then sends it to the camp. A tap on the
 * dimmed background and the timer set in OnOpen both lead to OnBack, which starts the flight and
 * closes the window.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>A moment for an opened chest, which then flies home by itself or at a tap. Takes its element.</summary>
public sealed class ChestGiftUI() : BaseUI(UIDepthMode.Top, 3)
{
    private const float ShowTime = 1.8f;

    private AssetUri? _icon;
    private bool _isLeaving;

    public override void OnBack()
    {
        // The timer may still fire after a tap, and a second call must not start another flight.
        if (_isLeaving)
            return;
        _isLeaving = true;
        SetActive("Dim", false);
        SetActive("Gift", false);
        // Once the flight starts, its callback closes the window; if it can't start, the window is
        // closed here, or it would stay open.
        if (!PrizeFlight.ChestToCamp(UITransform, FindChild("Gift")!.Position, _icon, () => UIManager.CloseUI(this)))
            UIManager.CloseUI(this);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        var chest = (int)paramsList[0]!;
        _icon = WorldHelper.GetElementIconUri(chest);
        this.SetSprite("Gift/Icon", _icon);
        this.SetText("Gift/NameText", WorldHelper.GetElementOrNpcName(chest));
        AddClickEventToChild("Dim", OnBack, Configure.Audio.ClickUri);
        this.SwallowDoubleClick();
        FindChild("Gift")!.PopIn(0.3f);
        MiscHelper.PlayParticleSfxMid(UITransform, ResDefine.SfxEffLevelstar.EffLevelstar1, true);
        Tween.On(UITransform).Wait(ShowTime).Call(OnBack);
    }
}
