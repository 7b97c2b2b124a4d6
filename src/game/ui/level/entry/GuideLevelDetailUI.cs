using OrvoGame.Config.Level;
using OrvoGame.Helper;

namespace OrvoGame.UI.Level;

/// <summary>Before one of the first levels, which have neither stars nor chests.</summary>
public sealed class GuideLevelDetailUI : LevelEntryUI<CommonALevelCfgLine>
{
    private const string Reward = "Dialog/Content/Reward";

    protected override void Fill(CommonALevelCfgLine row)
    {
        ShowBests();
        // Only a level that gives something promises it.
        this.SetText($"{Reward}/Text1", Lang.Get(row.IsReward ? TextId.YouCanFind : TextId.IsleNeedsLight));
        this.SetText($"{Reward}/Text2", Lang.Get(row.IsReward ? TextId.AndASurprise : TextId.LearnTheIsles));
        var prize = row.IsReward ? row.RewardShowList.FirstOrDefault() : 0;
        this.SetSprite($"{Reward}/Slot/Icon", WorldHelper.GetElementOrNpcIconUri(prize) ?? Entry.Icon);
    }
}
