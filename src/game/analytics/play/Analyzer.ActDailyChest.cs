/*
 * Reports act_dailychest, where status pairs the box id with a time and collect carries the box id
 * alone.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActDailyChest
    {
        private const string Name = "act_dailychest";

        public static void Status(int boxID, int time) => Send(Name, "status", $"{boxID}_{time}");

        public static void Collect(int boxID) => Send(Name, "collect", $"{boxID}");
    }
}
