using OrvoFramework.Game;

namespace OrvoGame;

public static partial class Configure
{
    public static class Guide
    {
        /// <summary>The banner's missions that no type of mission can count.</summary>
        public const int WIN_LEVELS_GOAL = 39009, DO_MISSION_GOAL = 39010;

        public static AssetUri GetEffGuideTarget(string name) => new("sfx/eff_guide_target", name);
    }
}
