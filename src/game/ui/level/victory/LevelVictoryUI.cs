using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.World;

namespace OrvoGame.UI.Level;

/// <summary>
/// Score and stars of a won level. Takes the best score before this run, the run's star bits, and how many presents for
/// repeated wins the level had given.
/// </summary>
public sealed class LevelVictoryUI : VictoryUI
{
    private const float CountTime = 1.3f;

    /// <summary>On to the rewards, or to the map when there are none.</summary>
    public override void OnBack()
    {
        base.OnBack();
        if (LevelManager.Info.DueReward is null)
            Ferry.LeaveWonLevel(this);
        else
            LevelWin.OfferReward();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        var (previous, starBits) = ((int)paramsList[0]!, (byte)paramsList[1]!);
        var record = LevelManager.GetCurrentMapItemInfo()!;
        var (best, points) = (record.GetLevelBestScore(), WorldManager.GetWorld()!.GetPoint());

        this.SetText("Dialog/HisScoreImage/HisScoreText", MiscHelper.FormatNumber(Math.Max(previous, best)));
        SetActive("Dialog/HighScoreImage", best > previous && best == points);
        CountUpTo(points);
        this.ShowGift("Dialog/Gift", new LevelEntry(LevelManager.Info.CurrentLevelIndex), (int)paramsList[2]!);
        FillBar();
        this.AddButton("Dialog/ConfirmButton", OnBack);
        Celebrate(record.ID <= Configure.Level.NO_STAR_LEVEL_COUNT
            ? Configure.Level.MISSION_COUNT
            : byte.PopCount(starBits));
    }

    private void CountUpTo(int points)
    {
        var label = GetComponent<Label>("Dialog/NewScoreImage/NewScoreText")!;
        Tween.On(label.Object).Value(
            static () => 0, share => label.Text = MiscHelper.FormatNumber((int)(points * (double)share)), 1, CountTime,
            Ease.OutCubic);
    }

    private void FillBar()
    {
        var bar = GetComponent<Slider>("Dialog/Gift/Bar")!;
        var end = bar.Value;
        bar.Value = 0;
        Tween.On(bar.Object).Value(() => bar.Value, share => bar.Value = share, end, CountTime, Ease.OutCubic);
    }
}
