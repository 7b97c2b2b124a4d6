/*
 * Shows the reward of a rank tier, either as a preview or to be claimed. A null second parameter
 * means preview, as when a tier row opens it. With a finished event, the result line appears, the
 * button's label changes and pressing it claims the reward before closing.
 */
using Http.Data;
using OrvoFramework.Extend;
using OrvoFramework.Game;
using OrvoGame.Config.Activity;
using OrvoGame.DataHandler;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.UI.Activity;

/// <summary>The reward for a range of ranks. Opened with an event and a rank as well, it is claimed.</summary>
public sealed class ActivityRankRewardViewUI() : DialogUI(UIDepthMode.Top, 1)
{
    public override void OnBack()
    {
        Analyzer.EventDlgSettle.ClickClose();
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        var (tier, finished) = ((ActivityRankRewardCfgLine)paramsList[0]!, (ActivityData?)paramsList[1]);
        this.SetText("Dialog/NameText", Lang.Get(TextId.RewardTierNumber, tier.Tier));
        this.SetText("Dialog/HintText", Lang.Get(TextId.ForRank, ActivityRankRewardTierItem.FormatRanks(tier)));
        SetActive("Dialog/ResultText", finished is not null);
        // The third parameter, the rank, is read only in claim mode; a preview passes just two, so
        // reading it there would run past the array. Without a config row the line keeps its text.
        if (finished is not null && PlayerManager.ActivitySys.GetActivityCfg(finished.ID) is { } row)
            this.SetText(
                "Dialog/ResultText", Lang.Get(TextId.EventRankReached).Format(Lang.Get(row.NameID), paramsList[2]));
        // Each id and count pair gets a new cell, so the content grows with the tier's list.
        foreach (var pair in tier.RewardList!.Chunk(2))
            FindChild("Dialog/Content")!.AddCell(ResDefine.UiActivity.ActivityRankRewardItem)
                .ShowCard("ElementImage", pair[0], pair[1]);
        this.SetText(
            "Dialog/OkButton/TitleText", Lang.Get(finished is null ? TextId.MessageOK : TextId.ClaimRankReward));
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/OkButton", () =>
        {
            // Only this button claims; CloseButton goes through OnBack, which just reports and
            // closes.
            if (finished is not null)
                ActivityDataHandler.ClaimRankReward(finished, tier);
            UIManager.CloseUI(this);
        });
    }
}
