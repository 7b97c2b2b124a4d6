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
        foreach (var id in ids)
        {
            var cell = FindChild("Dialog/Rewards/ViewPort/Content")!.AddCell(ResDefine.UiActivity.ActivityRewardItem);
            cell.ShowIcon("Icon", id);
            var level = WorldHelper.GetElementOrNpcLevel(id);
            cell.SetText("Level", level > 0 ? Lang.Get(1801, level) : WorldHelper.GetElementOrNpcName(id));
        }

        SetActive("Dialog/Desc/Left", ids.Length > InView);
        SetActive("Dialog/Desc/Right", ids.Length > InView);
        this.AddButton("Dialog/Button", OnBack);
        this.AddButton("Dialog/CloseButton", OnBack);
        this.SwallowDoubleClick();
        AudioManager.PlaySound(Configure.Audio.Home.DailyTradeRewardUri);
        Analyzer.EventDlgCollectionShow.Show(PlayerManager.ActivitySys.Info.CollectTierIndex - 1, ids, counts);
    }

    protected override void OnClose() => Analyzer.EventDlgCollectionShow.ClickClose();
}
