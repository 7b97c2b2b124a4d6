/*
 * Builds the addresses of the web requests, each put together anew when it is read. HOST takes the
 * built-in server while no host is set, or else the setting. BuiltInServer looks only at HOST, so
 * in that case it also takes the place of COMMON_HOST, even if that is set. With no host at all an
 * address is only a path, such as /tolvan/v1/sync.
 */
using OrvoFramework;

namespace OrvoGame;

public static partial class Configure
{
    public static class Http
    {
        public const string ROOT = "/tolvan/v1";

        /// <summary>Signs requests.</summary>
        public static readonly string SIGN_KEY = Deployment.Get("SIGN_KEY");

        public static string LUID_SIGN_IN => HOST + ROOT + "/luid_sign_in";
        public static string FIREBASE_SIGN_IN => HOST + ROOT + "/sign_in";
        public static string ACTIVITY => HOST + ROOT + "/event";
        /// <summary>
        /// The {0} is left for string.Format, to be filled with the activity.
        /// </summary>
        public static string ACTIVITY_LEADERBOARD => ACTIVITY + "/{0}/leaderboard";
        public static string ACTIVITY_BONUS => ACTIVITY + "/{0}/bonus";
        public static string PASS_LIST => HOST + ROOT + "/game_pass";
        public static string NOTIFY => HOST + ROOT + "/update_notification";
        public static string SYNC => HOST + ROOT + "/sync";
        public static string SYNC_UPLOAD => HOST + ROOT + "/game_data_upload";
        public static string LINK_REWARD => HOST + ROOT + "/operation/bonus/{0}";
        public static string MAIL => HOST + ROOT + "/email?last_timestamp={0}";
        public static string UserStatus => HOST + ROOT + "/user_status";
        public static string IAP_SYNC => COMMON_HOST + "/iapsync/v1/app/google_play";

        /// <summary>The game's server; empty when there is none.</summary>
        public static string HOST => BuiltInServer?.Address ?? ReadHost("HOST");

        /// <summary>The server that takes note of purchases.</summary>
        public static string COMMON_HOST => BuiltInServer?.Address ?? ReadHost("COMMON_HOST");

        /// <summary>The server of the A/B tests; empty when there is none.</summary>
        public static string ABTEST_HOST => ReadHost("ABTEST_HOST");

        /// <summary>It serves only while no host is set.</summary>
        public static IServer? BuiltInServer => ReadHost("HOST").Length == 0 ? Host.Setup.Server : null;

        /// <summary>
        /// In debug mode DEBUG_HOST is tried before HOST, and likewise for the other names; an
        /// empty debug setting falls back to the common one.
        /// </summary>
        private static string ReadHost(string name) =>
            OrvoConfigure.IsDebugMode && Deployment.Get("DEBUG_" + name) is { Length: > 0 } host
                ? host
                : Deployment.Get(name);
    }
}
