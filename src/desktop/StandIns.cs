using OrvoGame;
using OrvoGame.Player.IAP;
using SDK.Firebase;
using Tolvan.Engine;
using Tolvan.Server;

namespace Tolvan.Desktop;

/// <summary>What a player of this program has in place of a game server, a store and an account.</summary>
public static class StandIns
{
    public static void StartHost(HostSetup setup)
    {
        var server = new ServerSetup(setup.Clock, setup.Folders, Configure.Http.SIGN_KEY, setup.IsDevelopment);
        Host.Start(setup with { Server = new BuiltInServer(server), Store = new PracticeStore(), HasThreads = true });
        FirebaseLoginManager.OfferPracticeAccount(setup.IsDevelopment && Configure.Http.BuiltInServer is not null);
    }
}
