/*
 * Sets how many daily and season tasks a pass offers.
 */
namespace OrvoGame;

public static partial class Configure
{
    public static class Pass
    {
        /// <summary>
        /// One more than DAILYTASK_UNBUY_COUNT.
        /// </summary>
        public const int DAILYTASK_MAX_COUNT = 3;

        /// <summary>Without a bought pass.</summary>
        public const int DAILYTASK_UNBUY_COUNT = 2;
        /// <summary>
        /// In days, so a week.
        /// </summary>
        public const int SEASONTASK_UNLOCK_DAY_INTERVAL = 7;
        public const int SEASONTASK_DEFAULT_COUNT = 9;
        public const int SEASONTASK_UNLOCK_PER_ROUND = 9;
    }
}
