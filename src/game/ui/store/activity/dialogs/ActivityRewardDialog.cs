using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.UI.Activity;

/// <summary>The gifts that points have just won. They are in the camp already.</summary>
public sealed class ActivityRewardDialog() : DialogUI(UIDepthMode.Top, 20)
{
    private const int InView = 3;

    protected override void OnOpen(object?[] paramsList)
    {
        var (ids, counts) = ((int[])paramsList[0]!, (int[])paramsList[1]!);
        var content = FindChild("Dialog/Rewards/ViewPort/Content")!;
        foreach (var id in ids)
        {
            var cell = content.AddCell(ResDefine.UiActivity.ActivityRewardItem);
            cell.ShowIcon("Icon", id);
            var level = WorldHelper.GetElementOrNpcLevel(id);
            cell.SetText("Level", level > 0 ? RewardCell.FormatLevel(level) : WorldHelper.GetElementOrNpcName(id));
        }

        // The row lies in the middle; a longer one begins at its first gift.
        Host.Layout.Rebuild(UITransform);
        var hidden = Math.Max(ids.Length - InView, 0);
        content.AddRect().AnchoredPosition = new Vector2(hidden * content.Child(0).AddRect().Size.X / 2, 0);
        SetActive("Dialog/Desc/Left", hidden > 0);
        SetActive("Dialog/Desc/Right", hidden > 0);
        this.AddButton("Dialog/Button", OnBack);
        this.AddButton("Dialog/CloseButton", OnBack);
        this.SwallowDoubleClick();
        AudioManager.PlaySound(Configure.Audio.Home.DailyTradeRewardUri);
        Analyzer.EventDlgCollectionShow.Show(PlayerManager.ActivitySys.Info.CollectTierIndex - 1, ids, counts);
    }

    protected override void OnClose() => Analyzer.EventDlgCollectionShow.ClickClose();
}
