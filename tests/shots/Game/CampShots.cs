/*
 * Pictures the game from its loading screen to a crowded camp. The loader shots quit and launch
 * again to catch the start itself; the others go on in the running game, played for a while by
 * HabitPlayer or filled by FullCamp.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.UI;
using OrvoGame.World.Element;
using Tolvan.Play;
using Tolvan.Play.Habits;

namespace Tolvan.Shots;

public sealed class CampShots : GameShots
{
    public void LoaderUI()
    {
        // The game is already running, so it has to quit before its first frame can be seen.
        Player.Quit();
        Player.Launch();
        Snap("first");
        Player.Step(20);
    }

    public void BrokenStart()
    {
        Player.Quit();
        Player.Launch();
        UIManager.FindUI<LoaderUI>()!.ShowError(
            "A piece of the game is missing or damaged.", "Load AssetBundle : ui/pass Failed", StartAdvice.Install);
        Player.Step(5);
    }

    public void NewCamp() => Player.Wait(1);

    /// <summary>A new player's camp after a few minutes.</summary>
    public void YoungCamp()
    {
        // Seven minutes, or 420 seconds, on the player's own clock, which the playing moves on.
        var end = Player.Clock.Seconds + 7 * 60;
        new HabitPlayer(Player).PlayUntil(() => Player.Clock.Seconds > end);
        Player.Wheel(Hands.ScreenMiddle, 4);
        Player.Wait(1);
        Player.LookAt(Stage.Things.First(static thing => thing.Kind == ElementKind.BuildHouse).Location.Position
            + new Vector2Int(0, 1));
        Player.Wait(4);
    }

    public void CrowdedCamp()
    {
        FullCamp.Build(Player);
        Player.Wait(4);
    }

    /// <summary>All that would merge with the held thing shines, also from afar.</summary>
    public void Twins()
    {
        FullCamp.Build(Player);
        foreach (var steps in new[] { 0, -20 })
        {
            Player.Wheel(Hands.ScreenMiddle, steps);
            Player.Wait(2);
            // Chosen anew in each round, because the zoom changes which things are in view.
            var tile = Stage.Things.Select(static thing => thing.Location.Position).First(CanBeTaken);
            Player.Carry(tile, tile + new Vector2Int(0, 1));
            Player.Wait(0.5f);
            Snap($"{steps}");
            // Back on its own tile, so that the second round finds the camp as the first did.
            Player.Drop(tile);
            Player.Wait(1);
        }
    }

    /// <summary>
    /// The last test asks what a touch there would hit, so a thing hidden behind another is not
    /// picked.
    /// </summary>
    internal static bool CanBeTaken(Vector2Int tile) =>
        Stage.Elements.GetMainElement(tile) is { } thing && thing.IsState(ElementState.Merge | ElementState.Moved)
        && TestPlayer.IsInView(tile) && Host.Input.Hit(TestPlayer.PlaceOf(tile)) == thing.GetTransform();
}
