/*
 * Reports whether the send succeeded, with the flag worded by Outcome.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ServerAnalyzeUserData
    {
        private const string Name = "ServerAnalyzer";

        public static void SendData(bool success) => Send(Name, "send", $"{Outcome(success)}");
    }
}
