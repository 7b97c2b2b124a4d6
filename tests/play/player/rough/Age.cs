using OrvoGame.Config;

namespace Tolvan.Play.Rough;

/// <summary>A game for rough hands to begin with.</summary>
/// <param name="Arrive">Brings the started game there, with the given seed.</param>
/// <param name="Folder">Of a kept game; without one it is new.</param>
public sealed record Age(string Name, Action<TestPlayer, int> Arrive, bool IsBeginner = false, string? Folder = null)
{
    public static Age Jumble { get; } = new("jumble", JumbledCamp.Build);

    /// <summary>Those that need no kept game.</summary>
    public static IReadOnlyList<Age> New { get; } =
    [
        new("tutorial", Learn, IsBeginner: true),
        new("full camp", static (player, _) => FullCamp.Build(player)),
        Jumble,
        new("level", EnterLevel),
        new("island", static (player, _) => Stage.Festival(player)),
    ];

    public static Age Kept(string folder) => new(Path.GetFileName(folder), static (_, _) => { }, Folder: folder);

    /// <summary>Up to any moment of the first lessons.</summary>
    private static void Learn(TestPlayer player, int seed)
    {
        var until = new Random(seed).Next(420);
        new Pupil(player, seed) { LevelsToWin = 5 }.PlayUntil(() => player.PlayedSeconds >= until);
    }

    private static void EnterLevel(TestPlayer player, int seed) =>
        Stage.Level(player, new Random(seed).Next(ConfigManager.Level.LineCount) + 1);
}
