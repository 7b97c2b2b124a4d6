/*
 * Reports a score under status_rank and a rank under finish_rank, each as a bare number.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class EventActRank
    {
        private const string Name = "evnt_act_rank";

        public static void StatusRank(int score) => Send(Name, "status_rank", $"{score}");

        public static void FinishRank(int rank) => Send(Name, "finish_rank", $"{rank}");
    }
}
