/*
 * Builds the star chest events by joining the fields with underscores in a fixed order and handing
 * them to Send under one event name.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActStarChest
    {
        private const string Name = "act_starchest";

        /// <summary>
        /// Level 3, element 120 and 4 of 10 stars give "3_120_4/10".
        /// </summary>
        public static void Status(int level, int elementId, int curStars, int targetStars) =>
            Send(Name, "status", $"{level}_{elementId}_{curStars}/{targetStars}");

        public static void Progress(int level, int elementId, int curStars, int targetStars) =>
            Send(Name, "progress", $"{level}_{elementId}_{curStars}/{targetStars}");

        public static void Collect(int level, int elementId) => Send(Name, "collect", $"{level}_{elementId}");
    }
}
