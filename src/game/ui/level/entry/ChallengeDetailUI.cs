/*
 * Fills the challenge part of the entry dialog after LevelEntryUI has checked the row and set
 * Entry. It shows the time for the current round, then one reward cell for each round, whose look
 * depends on whether its star is won and whether it is the round to play next.
 */
using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Helper;

namespace OrvoGame.UI.Level;

/// <summary>Before a challenge: the time for its next round, and the worker that each round brings.</summary>
public sealed class ChallengeDetailUI : LevelEntryUI<ChallengeALevelCfgLine>
{
    protected override void Fill(ChallengeALevelCfgLine row)
    {
        var used = Entry.IsContinue ? Entry.Record!.ElapsedTime : 0;
        // A continued run has used up part of its round: with 300 in TimeList and 120 elapsed, 180
        // is shown.
        this.SetText("Dialog/Content/Time/Text", MiscHelper.FormatDate((long)(row.TimeList[Entry.Round] - used)));
        SetActive("Dialog/Content/Time", !Entry.IsFinished);
        SetActive("Dialog/Content/Finished", Entry.IsFinished);
        for (var round = 0; round < Configure.Level.MAX_CHALLENGE_COUNT; round++)
            SetRewardItem(row, round);
    }

    private void SetRewardItem(ChallengeALevelCfgLine row, int round)
    {
        var path = $"Dialog/Content/Reward/Reward{round}";
        var (id, isWon) = (row.RewardList[round], Entry.HasStar(round));
        // Null for a reward that is not in the NPC table; this hides the dragon power and takes
        // the name from the element instead.
        var npc = ConfigManager.Npc[id];
        this.ShowThing($"{path}/RewardImage", id);
        SetActive($"{path}/Status/Yes", isWon);
        SetActive($"{path}/Status/No", !isWon);
        SetActive($"{path}/Status/No/Dragon", npc is not null);
        SetActive($"{path}/Next", !isWon && round == Entry.Round);
        this.SetText($"{path}/Status/Yes/Time", MiscHelper.FormatDate(row.TimeList[round]));
        this.SetText($"{path}/Status/No/Dragon", $"{npc?.DragonPower}");
        this.SetText($"{path}/Status/No/Name", npc is null ? WorldHelper.GetElementName(id) : Lang.Get(npc.RaceNameID));
        if (isWon)
            this.SetSprite(path, Configure.Level.ChallengeDetailBg);
    }
}
