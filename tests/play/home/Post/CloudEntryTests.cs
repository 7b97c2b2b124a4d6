/*
 * Follows the cloud button through a login: it asks for an account first, leads to the sync window
 * once one is linked, and is marked with a dot after a logout.
 */
using OrvoGame.Player;
using OrvoGame.Player.Login;

namespace Tolvan.Play.Tests.Post;

public sealed class CloudEntryTests : OnlineTest
{
    private const string Entry = "NavigationUI/Folder/Content/Setting";

    [Fact]
    public void TheCloudButtonAsksForAnAccountFirst()
    {
        Assert.False(Widgets.IsShown(Entry + "/RedDot"));
        Player.Tap(Entry);
        Player.Tap("SettingUI/Dialog/Bottom/Sync");
        Player.Tap("LoginUI/Dialog/Platform/Google");
        Player.WaitUntil(static () => PlayerManager.LoginSys.IsLogin(LoginEntityType.Firebase));
        Player.Restart();

        Player.Tap(Entry);
        Player.Tap("SettingUI/Dialog/Bottom/Sync");
        Player.WaitUntil(static () => Widgets.IsShown("SyncMainUI"));

        PlayerManager.LoginSys.Logout();
        // The camp is rebuilt so that the entry is shown afresh and takes account of the logout.
        Stage.Rebuild(static _ => { });
        Assert.True(Widgets.IsShown(Entry + "/RedDot"));
    }
}
