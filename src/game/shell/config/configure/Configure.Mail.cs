/*
 * Names the icons of the mailbox: one for read mail, one for unread, and one for an item that is
 * unknown.
 */
using OrvoFramework.Game;
using static OrvoGame.Helper.WorldHelper;

namespace OrvoGame;

public static partial class Configure
{
    public static class Mail
    {
        public static readonly AssetUri ReadIcon = FormatMainUri("ui_main_icon85");
        public static readonly AssetUri UnReadIcon = FormatMainUri("ui_main_icon84");
        public static readonly AssetUri UnknownItemIcon = FormatMainUri("ui_main_icon105");
    }
}
