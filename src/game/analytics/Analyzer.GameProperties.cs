namespace OrvoGame;

public static partial class Analyzer
{
    /// <summary>Names of the game's own user properties.</summary>
    public static class GameProperties
    {
        public const string SCENE = "scene";
        public const string GameDay = "active_day";
    }
}
