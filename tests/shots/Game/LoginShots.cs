/*
 * Puts the login, notice and upgrade windows on screen through UIQueueHelper, for a player that
 * the attribute makes GameShots.Take start online.
 */
using OrvoGame.Http.Notify;
using OrvoGame.UI;

namespace Tolvan.Shots;

[Online]
public sealed class LoginShots : GameShots
{
    public void LoginUI()
    {
        UIQueueHelper.Enqueue<LoginUI>();
        Player.Wait(0.5f);
        Snap("out");
        Player.Tap("LoginUI/Dialog/Platform/Google");
        Player.Wait(3);
        // Queued a second time, so that the closing picture shows the window after the tap on a
        // platform.
        UIQueueHelper.Enqueue<LoginUI>();
        Player.Wait(0.5f);
    }

    public void NotifyUI()
    {
        UIQueueHelper.Enqueue<NotifyUI>(new NotifyData
        {
            ContentText = string.Concat(Enumerable.Repeat("The glims have found new isles, and swept the camp. ", 9)),
            NewestVersion = "2.0.0",
            CloseButtonIsShow = true,
            VersionButtonIsShow = true,
        });
        Player.Wait(0.5f);
    }

    public void NeedUpgradeUI()
    {
        UIQueueHelper.Enqueue<NeedUpgradeUI>();
        Player.Wait(0.5f);
    }
}
