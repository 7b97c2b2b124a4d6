/*
 * Builds the dialog shown before a level and starts the level from it. The sealed OnOpen makes the
 * LevelEntry from the index, checks that its row is of the type this dialog handles, fills in the
 * shared parts and calls Fill last, so a subclass can rely on Entry there. The start button enters
 * the level or, if the player cannot afford it, queues the energy window.
 */
using OrvoFramework.Game;
using OrvoGame.Config.Level;
using OrvoGame.Helper;
using OrvoGame.Level;

namespace OrvoGame.UI.Level;

/// <summary>What the dialogs before a level share: name, stars and start button. Opened with its index.</summary>
public abstract class LevelEntryUI<TRow>() : DialogUI(UIDepthMode.Top, 2)
    where TRow : ALevelCfgLine
{
    private const string StartButton = "Dialog/Content/StartButton";
    private const int TEXT_PLAY = TextId.Play;
    private const int TEXT_CONTINUE = TextId.Continue;
    private const int TEXT_PLAYAGAIN = TextId.PlayAgain;

    public LevelEntry Entry { get; private set; }

    protected sealed override void OnOpen(object?[] paramsList)
    {
        Entry = new LevelEntry((int)paramsList[0]!);
        // A row of another type, or none, closes the dialog before a button is wired or Fill runs.
        if (Entry.Row is not TRow row)
        {
            UIQueueHelper.Close(this);
            return;
        }

        // An open run comes first: a level passed twice before still says continue while a run is
        // waiting.
        var start = Entry.IsContinue ? TEXT_CONTINUE : Entry.PassCount > 0 ? TEXT_PLAYAGAIN : TEXT_PLAY;
        this.SetText("Dialog/Name/Text", row.LangName);
        this.SetText($"{StartButton}/StartText", Lang.Get(start));
        this.SetText($"{StartButton}/Power/Text", $"{Entry.Cost}");
        SetActive($"{StartButton}/Power", Entry.Cost > 0);
        SetActive(StartButton, !Entry.IsFinished);
        SetActive("Dialog/Stars", Entry.HasStars);
        for (var star = 0; star < Configure.Level.MISSION_COUNT; star++)
            SetActive($"Dialog/Stars/Star{star}/Gold", Entry.HasStar(star));
        this.AddButton(StartButton, OnPlayClick);
        this.AddButton("Dialog/CloseButton", OnBack);
        Fill(row);
    }

    protected abstract void Fill(TRow row);

    protected void ShowBests()
    {
        // Without a record the time is 0 and the score null. As null > 0 is false, both texts
        // become a dash.
        var (time, score) = (Entry.Record?.GetBestTime(0) ?? 0, Entry.Record?.GetLevelBestScore());
        this.SetText("Dialog/Content/History/Score/TimeText", time > 0 ? MiscHelper.FormatDate(time) : "-");
        this.SetText("Dialog/Content/History/Score/ScoreText", score > 0 ? MiscHelper.FormatNumber(score.Value) : "-");
    }

    private void OnPlayClick()
    {
        UIQueueHelper.Close(this);
        // The ID goes along as the name of the asking place, which GetUserPowerUI reports.
        if (!Entry.IsAffordable)
            UIQueueHelper.Enqueue<GetUserPowerUI>($"{Entry.ID}");
        else
            Ferry.Cross(Entry.Enter);
    }
}
