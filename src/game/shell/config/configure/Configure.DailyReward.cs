/*
 * Holds the length of a round of daily rewards, two weeks.
 */
namespace OrvoGame;

public static partial class Configure
{
    public static class DailyReward
    {
        /// <summary>In days.</summary>
        public const int ROUND = 14;
    }
}
