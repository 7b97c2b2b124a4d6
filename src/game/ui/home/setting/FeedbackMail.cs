/*
 * Builds the mailto link that the settings window opens, with a translated subject and a body
 * listing system, device, versions, install day, player and region.
 */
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
        var subject = Lang.Get(TextId.FeedbackSubject, AppInfo.Platform);
        // InstallTime is read as .NET ticks. The invariant culture keeps the day in Gregorian
        // year, month and day, whatever the player's locale.
        var body = Lang.Get(TextId.FeedbackLetter) + string.Join(
            "  ",
            Lang.Get(TextId.FeedbackSystem, AppInfo.Platform),
            Lang.Get(TextId.FeedbackDevice, RuntimeInformation.OSDescription),
            Lang.Get(TextId.FeedbackVersion, AppInfo.Version),
            Lang.Get(TextId.FeedbackVersionBefore, MiscHelper.FormatVersion(version.PreVersionCode)),
            Lang.Get(
                TextId.FeedbackInstalled,
                new DateTime(version.InstallTime).ToString("yyyyMMdd", CultureInfo.InvariantCulture)),
            Lang.Get(TextId.FeedbackPlayer, $"{PlayerManager.LoginSys.GetUserId()}({GameLuidManager.Luid})"),
            string.Format(
                CultureInfo.InvariantCulture, Lang.Get(TextId.FeedbackRegion), country, SystemLocale.Language));
        // Both texts are escaped, since a space, an ampersand or a line break in them would break
        // the link; a space becomes %20.
        return $"mailto:{Configure.Setting.FEEDBACK}"
            + $"?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}";
    }
}
