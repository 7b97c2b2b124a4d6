/*
 * Places the knob and picks the button's sprite from the stored preference, which it reads anew at
 * each Show and never changes itself.
 */
using OrvoGame.Player;

namespace OrvoGame.UI.Home;

/// <summary>Shows a preference as a knob in its groove.</summary>
internal sealed class SettingSwitch(SceneObject button, string key)
{
    private const float KnobReach = 20;

    public void Show(float seconds)
    {
        var isOn = SettingSystem.IsOn(key);
        var knob = button.Find("Knob")!;
        var place = new Vector3(isOn ? KnobReach : -KnobReach, 0, 0);
        button.SetSprite(isOn ? Configure.Setting.SettingOpen : Configure.Setting.SettingClose);
        // A slide still running from an earlier tap would otherwise pull the knob away from its
        // new place.
        Tween.StopAll(knob);
        if (seconds > 0)
            Tween.On(knob).Move(place, seconds, Ease.Linear);
        else
            knob.LocalPosition = place;
    }
}
