/*
 * Plays the hatching effect and brings in first the text, then the button that closes the window.
 * While it is open, GuideHeadUpUI holds back its cheer.
 */
using OrvoFramework.Game;
using Resource;

namespace OrvoGame.UI.Guide;

/// <summary>The first worker hatches before the player's eyes.</summary>
public sealed class GuideNewNpcShowUI() : BaseUI(UIDepthMode.Top, 1)
{
    private const float TextDelay = 2.6f;
    private const float ButtonDelay = 3;
    private const float BounceTime = 0.15f;

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("ConfirmButton", () => UIManager.CloseUI(this));
        SfxManager.PlayParticleSfx(FindChild("ShowNpcSfx"), ResDefine.SfxGuide.EffNpcShow, isLoop: true);
        PopUp(FindChild("DesText")!, TextDelay);
        PopUp(FindChild("ConfirmButton")!, ButtonDelay);
        AudioManager.PlaySound(Configure.Audio.Home.NewNpcDialogUri);
    }

    private static void PopUp(SceneObject widget, float delay)
    {
        // Hidden at once, so the button takes no press during its delay. The text appears at 2.6
        // seconds and settles after three steps of 0.15, at 3.05.
        widget.SetActive(false);
        Tween.On(widget)
            .Wait(delay)
            .Call(() => widget.SetActive(true))
            .Scale(1.1f, BounceTime)
            .Scale(0.9f, BounceTime)
            .Scale(1, BounceTime);
    }
}
