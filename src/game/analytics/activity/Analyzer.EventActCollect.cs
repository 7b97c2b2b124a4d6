/*
 * Reports the state, progress and collecting of collections as three keys of one event.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class EventActCollect
    {
        private const string Name = "evnt_act_collect";

        /// <summary>
        /// With count 3, cur 2 and tar 5 the value is 3_2/5, the same form as in
        /// ProgressCollection.
        /// </summary>
        public static void StatusCollection(int count, int cur, int tar) =>
            Send(Name, "status_collection", $"{count}_{cur}/{tar}");

        public static void ProgressCollection(int count, int cur, int tar) =>
            Send(Name, "progress_collection", $"{count}_{cur}/{tar}");

        public static void CollectCollection(int count) => Send(Name, "collect_collection", $"{count}");
    }
}
