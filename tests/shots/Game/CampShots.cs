namespace Tolvan.Shots;

public sealed class CampShots : GameShots
{
    public void NewCamp() => Player.Wait(1);
}
