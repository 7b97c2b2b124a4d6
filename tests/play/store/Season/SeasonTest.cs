using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Pass;

namespace Tolvan.Play.Tests;

/// <summary>On the fourth day of the first season.</summary>
public abstract class SeasonTest : OnlineTest
{
    protected const int Day = 86400;

    protected static PassSystem Pass => PlayerManager.PassSys;

    protected static int Orbs => HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList.Count;

    /// <summary>Without a restart: the game sees the new time at its next check.</summary>
    protected void LetPass(long seconds)
    {
        Player.Clock.UtcNow += TimeSpan.FromSeconds(seconds);
        Player.Wait(1.2f);
    }

    protected void AskServer()
    {
        Pass.RefreshPassData();
        Player.Wait(0.5f);
    }
}
