using System.Globalization;
using System.Runtime.InteropServices;
using GameSDK;
using OrvoGame.Helper;
using OrvoGame.Player;

namespace OrvoGame.UI.Home;

/// <summary>A mail to the team, begun with what they would have to ask for.</summary>
internal static class FeedbackMail
{
    public static string Address()
    {
        var version = PlayerManager.GetVersionInfo();
        var country = LocalUtil.GetCountry("us");
        var subject = Lang.Get(585, AppInfo.Platform);
        var body = Lang.Get(766) + string.Join(
            "  ",
            Lang.Get(588, AppInfo.Platform),
            Lang.Get(589, RuntimeInformation.OSDescription),
            Lang.Get(590, AppInfo.Version),
            Lang.Get(767, MiscHelper.FormatVersion(version.PreVersionCode)),
            Lang.Get(591, new DateTime(version.InstallTime).ToString("yyyyMMdd", CultureInfo.InvariantCulture)),
            Lang.Get(592, $"{PlayerManager.LoginSys.GetUserId()}({GameLuidManager.Luid})"),
            string.Format(CultureInfo.InvariantCulture, Lang.Get(593), country, SystemLocale.Language));
        return $"mailto:{Configure.Setting.FEEDBACK}"
            + $"?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}";
    }
}
