/*
 * Reports the dlg_setting dialog; the seven on/off actions pass their flag through Switch, so they
 * share one wording for the two states. click_mail carries a day, while rate and group carry
 * nothing.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgSetting
    {
        private const string Name = "dlg_setting";

        /// <summary>
        /// The caller decides whether isOn means the state before or after the click; the setting
        /// itself is not read here.
        /// </summary>
        public static void ClickMusic(bool isOn) => Send(Name, "click_music", $"{Switch(isOn)}");

        public static void ClickSound(bool isOn) => Send(Name, "click_sound", $"{Switch(isOn)}");

        /// <summary>
        /// The action is "click_notif", which differs from the method name, so search reports for
        /// that text.
        /// </summary>
        public static void ClickNotice(bool isOn) => Send(Name, "click_notif", $"{Switch(isOn)}");

        public static void ClickOverlay(bool isOn) => Send(Name, "click_overlay", $"{Switch(isOn)}");

        public static void ClickCombo(bool isOn) => Send(Name, "click_combo", $"{Switch(isOn)}");

        public static void ClickConfirm(bool isOn) => Send(Name, "click_confirm", $"{Switch(isOn)}");

        public static void ClickFive(bool isOn) => Send(Name, "click_five", $"{Switch(isOn)}");

        public static void ClickMail(int day) => Send(Name, "click_mail", $"{day}");

        public static void ClickRate() => Send(Name, "click_rate");

        public static void ClickGroup() => Send(Name, "click_group");
    }
}
