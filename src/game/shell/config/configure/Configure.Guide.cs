using OrvoFramework.Game;

namespace OrvoGame;

public static partial class Configure
{
    public static class Guide
    {
        public static AssetUri GetEffGuideTarget(string name) => new("sfx/eff_guide_target", name);
    }
}
