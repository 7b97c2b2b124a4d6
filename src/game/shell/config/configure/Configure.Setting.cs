/*
 * Supplies the mail and privacy entries, which are asked of the deployment on each read, and two
 * floor images, which are built once and then shared.
 */
using OrvoFramework.Game;
using static OrvoGame.Helper.WorldHelper;

namespace OrvoGame;

public static partial class Configure
{
    public static class Setting
    {
        /// <summary>The address for mails to us.</summary>
        public static string FEEDBACK => Deployment.Get("SUPPORT_MAIL");
        public static string PRIVATE_POLICY => Deployment.Get("PRIVACY_URL");

        public static readonly AssetUri SettingOpen = FormatFloorUri("ui_main_floor22");
        public static readonly AssetUri SettingClose = FormatFloorUri("ui_main_floor21");
    }
}
