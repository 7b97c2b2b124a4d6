/*
 * Fills the star chest dialog once, on opening: the progress, a card for the latest level and one
 * for another level that still lacks stars. ShowCard fills either card and tells whether its level
 * exists, on which the report of showing it depends. Claiming goes through the badge on the map,
 * while playing closes this dialog and opens the level's own.
 */
using OrvoFramework.Game;
using OrvoGame.Level;
using OrvoGame.Player;

namespace OrvoGame.UI.Level;

/// <summary>How full the star chest is, and one or two levels in which to win more stars.</summary>
public sealed class StarChestUI() : DialogUI(UIDepthMode.Top, 0)
{
    protected override void OnOpen(object?[] paramsList)
    {
        var chest = PlayerManager.StarChestSys;
        Analyzer.DlgStarChest.Show(
            chest.CurrentLevelID(), chest.CurLevelReward(), chest.Stars(), chest.CurLevelTarget());
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/Content/ClaimButton", Claim);
        this.SetSprite("Dialog/Content/Icon", chest.CurLevelIcon());
        StarChestProgress.Show(FindChild("Dialog/Content")!, chest.Stars(), chest.CurLevelTarget());

        var next = new LevelEntry(LevelManager.Info.LatestLevelIndex);
        // The latest level is excepted, or both cards could show the same one. An entry without a
        // row hides the whole card "Pre" below, while the card "Next" shows its empty state.
        var old = new LevelEntry(chest.FindNotFullStarLevel(except: next.Index));
        var stars = Enumerable.Range(0, Configure.Level.MISSION_COUNT).Count(old.HasStar);
        if (ShowCard("Pre", old, () => Analyzer.DlgStarChest.ClickNoFull(old.Cost, old.ID, stars)))
            Analyzer.DlgStarChest.ShowNoFull(old.Cost, old.ID, stars);
        SetActive("Dialog/Content/Navigation/Pre", old.Row is not null);
        if (ShowCard("Next", next, () => Analyzer.DlgStarChest.ClickNew(next.Cost, next.ID)))
            Analyzer.DlgStarChest.ShowNew(next.Cost, next.ID);
    }

    /// <summary>False when there is no such level, which the card then says: the map has an end.</summary>
    private bool ShowCard(string name, LevelEntry level, Action reportClick)
    {
        var path = $"Dialog/Content/Navigation/{name}";
        SetActive($"{path}/Normal", level.Row is not null);
        SetActive($"{path}/Empty", level.Row is null);
        SetActive($"{path}/Des", level.Row is not null);
        if (level.Row is null)
            return false;
        for (var star = 0; star < Configure.Level.MISSION_COUNT; star++)
            SetActive($"{path}/Normal/Stars/Star{star}", level.HasStar(star));
        this.SetSprite($"{path}/Normal/Icon", level.Icon);
        this.SetText($"{path}/Normal/Name", level.Row.LangName);
        // A level that costs 5 shows "5" beside the image; one that costs nothing shows the word
        // for play and no image.
        this.SetText($"{path}/Normal/Button/Text", level.Cost > 0 ? $"{level.Cost}" : Lang.Get(TextId.Play));
        SetActive($"{path}/Normal/Button/Image", level.Cost > 0);
        this.AddButton($"{path}/Normal/Button", () =>
        {
            reportClick();
            UIQueueHelper.Close(this);
            UIManager.FindUI<LevelMapUI>()?.SetViewToLevel(level.Index);
            LevelEntry.OpenDialog(level.Index);
        });
        return true;
    }

    private void Claim()
    {
        // The badge checks again whether the chest can be claimed and starts the flight from its
        // own place, so both ways to claim share one path.
        UIManager.FindUI<StarChestEntranceUI>()?.Claim();
        UIQueueHelper.Close(this);
    }
}
