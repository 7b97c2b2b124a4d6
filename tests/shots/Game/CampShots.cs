using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class CampShots : GameShots
{
    public void NewCamp() => Player.Wait(1);

    public void CrowdedCamp()
    {
        FullCamp.Build(Player);
        Player.Wait(4);
    }
}
