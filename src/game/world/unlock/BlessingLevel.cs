namespace OrvoGame.World.Unlock;

/// <summary>The five sizes in which blessing flies.</summary>
internal static class BlessingLevel
{
    /// <summary>The largest amount of each level, and the most that one light of it carries.</summary>
    private static readonly (int UpTo, int Load)[] Levels =
        [(16, 1), (256, 32), (4096, 300), (65000, 5000), (int.MaxValue, 70000)];

    public static int Of(int value)
    {
        var level = 0;
        while (value > Levels[level].UpTo)
            level++;
        return level;
    }

    /// <summary>Into as few equal loads as its level allows; what remains is split again.</summary>
    public static IEnumerable<int> Split(int value)
    {
        while (value > 0)
        {
            var count = (value - 1) / Levels[Of(value)].Load + 1;
            for (var i = 0; i < count; i++)
                yield return value / count;
            value %= count;
        }
    }
}
