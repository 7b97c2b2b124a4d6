using GameSDK;
using OrvoGame;
using OrvoGame.Player.IAP;
using SDK.Firebase;
using Tolvan.Engine;
using Tolvan.Server;

namespace Tolvan.Desktop;

/// <summary>What a player of this program has in place of a game server, a store, ads and an account.</summary>
public static class StandIns
{
    public static void StartHost(HostSetup setup)
    {
        var server = new ServerSetup(setup.Clock, setup.Folders, Configure.Http.SIGN_KEY, setup.IsDevelopment);
        Host.Start(setup with { Server = new BuiltInServer(server), Store = new PracticeStore(), HasThreads = true });
        if (!setup.IsDevelopment)
            return;
        PracticeAds.Install();
        if (Configure.Http.BuiltInServer is not null)
            PracticeAccount.Install();
    }
}
