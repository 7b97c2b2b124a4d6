using OrvoFramework;

namespace OrvoGame;

public static partial class Configure
{
    /// <summary>Addresses keep the host that was set when the first of them was used.</summary>
    public static class Http
    {
        public const string ROOT = "/tolvan/v1";

        /// <summary>Signs requests.</summary>
        public static readonly string SIGN_KEY = Deployment.Get("SIGN_KEY");

        public static readonly string LUID_SIGN_IN = HOST + ROOT + "/luid_sign_in";
        public static readonly string FIREBASE_SIGN_IN = HOST + ROOT + "/sign_in";
        public static readonly string ACTIVITY = HOST + ROOT + "/event";
        public static readonly string ACTIVITY_LEADERBOARD = ACTIVITY + "/{0}/leaderboard";
        public static readonly string ACTIVITY_BONUS = ACTIVITY + "/{0}/bonus";
        public static readonly string PASS_LIST = HOST + ROOT + "/game_pass";
        public static readonly string NOTIFY = HOST + ROOT + "/update_notification";
        public static readonly string SYNC = HOST + ROOT + "/sync";
        public static readonly string SYNC_UPLOAD = HOST + ROOT + "/game_data_upload";
        public static readonly string LINK_REWARD = HOST + ROOT + "/operation/bonus/{0}";
        public static readonly string MAIL = HOST + ROOT + "/email?last_timestamp={0}";
        public static readonly string UserStatus = HOST + ROOT + "/user_status";
        public static readonly string IAP_SYNC = COMMON_HOST + "/iapsync/v1/app/google_play";

        /// <summary>The game's server; empty when there is none.</summary>
        public static string HOST => Deployment.Get(OrvoConfigure.IsDebugMode ? "DEBUG_HOST" : "HOST");

        /// <summary>The server that takes note of purchases.</summary>
        public static string COMMON_HOST =>
            Deployment.Get(OrvoConfigure.IsDebugMode ? "DEBUG_COMMON_HOST" : "COMMON_HOST");
    }
}
