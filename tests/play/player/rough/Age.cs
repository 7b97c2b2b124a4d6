using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Guide;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using Tolvan.Play.Habits;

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
        new("tutorial", Learn, IsBeginner: true) { Outgrow = FinishLessons },
        new("full camp", static (player, _) => FullCamp.Build(player)),
        Jumble,
        new("level", EnterLevel),
        new("end of a level", EndLevel),
        new("island", static (player, _) => Stage.Activity(player)),
    ];

    /// <summary>What must still be possible when the rough hands are done.</summary>
    public Action<TestPlayer>? Outgrow { get; private init; }

    public static Age Kept(string folder) => new(Path.GetFileName(folder), static (_, _) => { }, Folder: folder);

    /// <summary>Up to any moment of the first lessons.</summary>
    private static void Learn(TestPlayer player, int seed)
    {
        var until = new Random(seed).Next(420);
        new Pupil(player, seed) { LevelsToWin = 5, CampHabits = new HabitPlayer(player, seed).TakeTurn }
            .PlayUntil(() => player.PlayedSeconds >= until);
    }

    private static void FinishLessons(TestPlayer player)
    {
        player.Resize(720, 1280);
        new Pupil(player) { LevelsToWin = 3 }
            .PlayUntil(static () => GuideManager.IsGuideGroupFinished(Lesson.Orb));
    }

    /// <summary>In a moment it is won, or its time is up.</summary>
    private static void EndLevel(TestPlayer player, int seed)
    {
        var dice = new Dice(seed);
        PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Gem, dice.Next(100));
        var isChallenge = dice.OneIn(2);
        var rows = ConfigManager.Level.GetLineList().Values
            .Where(row => LevelManager.GetLevelCfgByID(row.ID) is ChallengeALevelCfgLine == isChallenge);
        Stage.Level(player, dice.Pick(rows)!.ID);
        var level = LevelManager.LevelController;
        if (level is ChallengeLevel challenge && !dice.OneIn(3))
            challenge.Record.ElapsedTime += challenge.GetRemainTime() - 1;
        else
            Tween.After(dice.NextSingle(), Win);

        void Win()
        {
            if (LevelManager.LevelController == level)
                Stage.WinLevel([.. Enumerable.Range(1, dice.Next(4))]);
        }
    }

    private static void EnterLevel(TestPlayer player, int seed) =>
        Stage.Level(player, new Random(seed).Next(LevelManager.LevelCount) + 1);
}
