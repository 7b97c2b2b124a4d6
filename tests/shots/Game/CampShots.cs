using OrvoGame.World.Element;
using Tolvan.Play;
using Tolvan.Play.Habits;

namespace Tolvan.Shots;

public sealed class CampShots : GameShots
{
    public void LoaderUI()
    {
        Player.Quit();
        Player.Launch();
        Snap("first");
        Player.Step(20);
    }

    public void NewCamp() => Player.Wait(1);

    /// <summary>A new player's camp after a few minutes.</summary>
    public void YoungCamp()
    {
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
}
