/*
 * Holds how long to wait between two checks of readiness.
 */
namespace OrvoGame;

public static partial class Configure
{
    public static class AD
    {
        /// <summary>In seconds.</summary>
        public const int CHECK_READY_INTERVAL = 5;
    }
}
