/*
 * Plays the first levels through a Pupil and photographs each line of talk once. Look runs before
 * every turn of the pupil, until the condition on levels and lesson step holds.
 */
using OrvoFramework.Game;
using OrvoGame.Level;
using OrvoGame.UI;
using Tolvan.Play;

namespace Tolvan.Shots;

/// <summary>What a new player is told, line by line, with what lies around it.</summary>
[Beginner, Online]
public sealed class FirstHourShots : GameShots
{
    private const float Glance = 1;

    public void FirstTalks()
    {
        var seen = new HashSet<int>();
        new Pupil(Player) { LevelsToWin = 5, BeforeTurn = Look }
            .PlayUntil(static () => LevelManager.Info.LatestLevelIndex > 4 && Graduate.StepOf(21) == 213);

        void Look()
        {
            // Add returns false for a line already seen, so a talk that stays open over several
            // turns gives one picture.
            if (UIManager.FindUI<TalkUI>()?.Line is not { } line || !seen.Add(line.ID))
                return;
            Player.Wait(Glance);
            Snap($"{line.ID}");
        }
    }
}
