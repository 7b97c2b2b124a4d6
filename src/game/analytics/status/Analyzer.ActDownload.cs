/*
 * Reports a download's start, success and failure under one event name, with a time for the first
 * two and a reason for failure.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActDownload
    {
        private const string Name = "act_download";

        public static void StartDownload(int time) => Send(Name, "start_download", $"{time}");

        public static void SuccessDownload(int time) => Send(Name, "success_download", $"{time}");

        public static void FailDownload(string reason) => Send(Name, "fail_download", $"{reason}");
    }
}
