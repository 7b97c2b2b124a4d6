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
    /// <summary>What the program does that a test, which is to be quick and repeatable, leaves out.</summary>
    internal static HostSetup AsProgram(HostSetup setup) => setup with
    {
        HasThreads = true,
        AfterLoading = static () =>
        {
            Heaps.Tidy();
            CodeWarmUp.Start();
        },
    };

    public static void StartHost(HostSetup setup)
    {
        var server = new ServerSetup(setup.Clock, setup.Folders, Configure.Http.SIGN_KEY, setup.IsDevelopment);
        Host.Start(AsProgram(setup) with { Server = new BuiltInServer(server), Store = new PracticeStore() });
        if (!setup.IsDevelopment)
            return;
        PracticeAds.Install();
        if (Configure.Http.BuiltInServer is not null)
            PracticeAccount.Install();
    }
}
