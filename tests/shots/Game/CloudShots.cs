/*
 * Pictures saving to and loading from the cloud, a gift from a launch link, and the update window.
 * The sync shot makes local progress to save, confirms it, then takes the server's copy back.
 */
using OrvoFramework.AppUpdate;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using Tolvan.Play;

namespace Tolvan.Shots;

[Online]
public sealed class CloudShots : GameShots
{
    public void SyncMainUI()
    {
        UIQueueHelper.Enqueue<LoginUI>();
        Player.Tap("LoginUI/Dialog/Platform/Google");
        UIQueueHelper.Enqueue<SyncMainUI>();
        Player.Wait(2);
        Snap("empty");
        PlayerManager.GetInfo().GameTime = 2_000_000;
        PlayerManager.AddCurrency(CurrencySourceType.Orb, CurrencyType.Gem, 12_345);
        HomeManager.GetWorldInfo().Point = 123_456_789;
        Player.Tap("SyncMainUI/Dialog/Content/Data/Local/ConfirmButton");
        Player.Wait(0.5f);
        Snap("question");
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        // Two long frames of 0.2 seconds catch the save while it is busy. The usual length is set
        // again below, as the later waits depend on it.
        Player.FrameSeconds = 0.2f;
        Player.Step(2);
        Snap("busy");
        Player.FrameSeconds = Hands.FrameTime;
        Player.Wait(2);
        Snap("saved");
        // Clears the zips left on disk before the server's copy is asked for.
        foreach (var zip in Directory.GetFiles(Player.Folders.Persistent, "*.zip", SearchOption.AllDirectories))
            File.Delete(zip);
        Player.Tap("SyncMainUI/Dialog/Content/Data/Server/ConfirmButton");
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Player.Wait(0.5f);
    }

    public void LinkGift()
    {
        // The link is set before the restart, so that the new launch starts with it.
        Player.Link = new LaunchLink("tolvan://open/link?link_id=thank-you");
        Player.Restart();
        Player.Wait(1);
    }

    public void UpdateUI()
    {
        // Made and updated by hand, 20 frames long, without going through the window queue.
        var window = new UpdateUI();
        for (var frame = 0; frame < 20; frame++)
            window.Update(Hands.FrameTime);
    }
}
