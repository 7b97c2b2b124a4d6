/*
 * Reports an upload's start, success and failure; the reason leads in all three, so they can be
 * grouped by it.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActUpload
    {
        private const string Name = "act_upload";

        public static void StartUpload(string reason, int time) => Send(Name, "start_upload", $"{reason}_{time}");

        public static void SuccessUpload(string reason, int time) => Send(Name, "success_upload", $"{reason}_{time}");

        public static void FailUpload(string reason) => Send(Name, "fail_upload", $"{reason}");
    }
}
