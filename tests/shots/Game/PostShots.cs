/*
 * Plays through the settings, rating, social and mail windows as an online player. Open taps a
 * widget and waits 0.6 seconds, so that the next path can be found; a bare Tap stands where a
 * picture is wanted sooner. Mail is seen twice, once with what the game itself delivers and once
 * with letters put straight into the box.
 */
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Mail;
using OrvoGame.UI;
using OrvoGame.UI.Home;
using Tolvan.Play;

namespace Tolvan.Shots;

[Online]
public sealed class PostShots : GameShots
{
    private const string Rows = "MailUI/Dialog/MailItemContent/Viewport/Content/MailItem_";

    public void SettingUI()
    {
        Player.Hover(Vector2.One);
        Open("NavigationUI/Folder/Content/Setting");
        Snap("bare");
        Open("SettingUI/Dialog/CloseButton");
        // Made only after the bare picture, so the window has to be closed and opened again while
        // it is alive.
        using var addresses = new Addresses();
        Open("NavigationUI/Folder/Content/Setting");
        Open("SettingUI/Dialog/Sound/Button");
        Open("SettingUI/Dialog/Overlay/Button");
    }

    public void RateUI()
    {
        UIQueueHelper.Enqueue<RatePreUI>(0);
        Player.Wait(0.6f);
        Snap("first");
        Open("RatePreUI/Dialog/YesButton");
    }

    public void SocialUI()
    {
        using var addresses = new Addresses();
        UIQueueHelper.Enqueue<FaceBookUI>();
        Player.Wait(0.6f);
        Snap("invitation");
        Open("FaceBookUI/Dialog/ConnectButton");
        Snap("offline");
        Player.Device.IsOnline = true;
        // The invitation is queued while the error window is still up; confirming that one comes
        // before the second try to connect.
        UIQueueHelper.Enqueue<FaceBookUI>();
        Open("FaceBookErrUI/Dialog/ConfirmButton");
        Open("FaceBookUI/Dialog/ConnectButton");
    }

    public void MailUI()
    {
        Open("NavigationUI/Folder/Content/Mail");
        Open(Rows + 0);
        Snap("letter");
        Player.Tap("MailDetailUI/Dialog/ClaimButton");
        Player.Wait(0.4f);
        Snap("claimed");
        Player.Wait(3);
        Open("MailUI/Dialog/DeleteButton");
        Player.Wait(3);
        Snap("delete");
        Open("MessageBoxUI/Dialog/Button/Button2");
        Snap("empty");
        Open("MailUI/Dialog/CloseButton");
        Player.Wait(2);
    }

    public void MailFullUI()
    {
        var now = MiscHelper.GetNowTimeStamp();
        var box = HomeManager.GetMailInfo().MailList;
        // Twelve letters, each an edge case or filler: letter 1 asks for version 9.0.0 and letter
        // 2 has no rewards. Start times fall from now + 5 for letter 0 to now - 6 for letter 11,
        // and each letter ends a day from now.
        for (var i = 0; i < 12; i++)
            box.Add(new MailItemInfo
            {
                ID = $"{i}",
                Title = "A very long letter about nothing in particular, part " + i,
                Content = string.Concat(Enumerable.Repeat("The gull flew on and on. ", 40)),
                MinVersion = i == 1 ? "9.0.0" : "",
                RewardList = i == 2 ? [] : [1910201, 1023, 7001100, 3000201, 1001501, 1900501],
                RewardCountList = i == 2 ? [] : [120, 1, 3, 1, 10, 2],
                StartTime = now + 5 - i,
                EndTime = now + 86400,
            });
        Open("NavigationUI/Folder/Content/Mail");
        Snap("list");
        Open(Rows + 0);
    }

    private void Open(string button)
    {
        Player.Tap(button);
        Player.Wait(0.6f);
    }
}
