/*
 * Fills the common part of the entry dialog: best time and score through the base class, progress
 * to the next present, and a preview of the chest. A level whose BoxReward has no row in the chest
 * table shows the lock instead and stops there.
 */
using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Helper;

namespace OrvoGame.UI.Level;

/// <summary>Before a common level: the best run so far, and what can be won.</summary>
public sealed class LevelDetailUI : LevelEntryUI<CommonALevelCfgLine>
{
    private const string Reward = "Dialog/Content/Reward";
    private const int PreviewCount = 3;

    protected override void Fill(CommonALevelCfgLine row)
    {
        ShowBests();
        this.ShowGift("Dialog/Content/History/Progress", Entry, Entry.Record?.SweepClaimIndex ?? 0);
        var chest = ConfigManager.LevelChest[row.BoxReward];
        SetActive($"{Reward}/Items", chest is not null);
        SetActive($"{Reward}/Chest", chest is not null);
        SetActive($"{Reward}/Lock", chest is null);
        if (chest is null)
            return;
        this.ShowIcon($"{Reward}/Chest/BgImage/Icon", chest.ElementID);
        this.SetText($"{Reward}/Chest/Text", WorldHelper.GetElementOrNpcName(chest.ElementID));
        // The cells are fixed in number, the list is not: two rewards fill cells 0 and 1 and hide
        // cell 2, while a fourth reward is left out.
        for (var i = 0; i < PreviewCount; i++)
        {
            if (i < row.RewardShowList.Length)
                this.ShowThing($"{Reward}/Items/ItemImage{i}/Icon", row.RewardShowList[i]);
            else
                SetActive($"{Reward}/Items/ItemImage{i}", false);
        }
    }
}
