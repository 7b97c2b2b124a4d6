namespace OrvoGame;

public static partial class Configure
{
    public static class Exp
    {
        /// <summary>Where the points of a world come from.</summary>
        public enum From : byte
        {
            Npc,
            Element,
            Cure,
            Quest,
            Update,
            Hacker,
            Collect,
        }
    }
}
