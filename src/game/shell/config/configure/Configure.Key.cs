namespace OrvoGame;

public static partial class Configure
{
    public static class Key
    {
        /// <summary>Where stars come from; reports write the names as they are.</summary>
        public enum From
        {
            mission,
            level,
            buy,
            hacker,
            update,
        }
    }
}
