/*
 * Offers three ways out of a level: to the map, to the camp or starting over. The first two close
 * the dialog, report the quit and do the leaving inside a Ferry.Cross callback, where IsRunPaid is
 * set before LeaveLevel. The third only passes the question on to StartOver. Record and dead-end
 * flag are read once, on creation, and the callbacks use those same values later.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Data.Instruction;
using OrvoGame.Home;
using OrvoGame.Level;

namespace OrvoGame.UI.Level;

/// <summary>The ways out of a level. Only starting again gives up the run.</summary>
public sealed class ExitCommonLevelUI() : DialogUI(UIDepthMode.Top, 2)
{
    private const string Button = "Dialog/ButtonPanel/Button";

    private readonly LevelMapItemInfo _record = LevelManager.GetCurrentMapItemInfo()!;
    /// <summary>
    /// False for any controller but a NormalLevel, and for a NormalLevel that is not hopeless.
    /// </summary>
    private readonly bool _isLost = LevelManager.LevelController is NormalLevel { IsHopeless: true };

    private string DetailID => $"{ConfigManager.Level[_record.ID]!.DetailID}";

    public override void OnBack()
    {
        UIQueueHelper.Close(this);
        Analyzer.DlgLevelQuit.ClickClose(_record.PassCount, _record.PlayCount);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton(Button + 0, OnBtnBackToMap);
        this.AddButton(Button + 1, OnBtnBackToCamp);
        this.AddButton(Button + 2, OnBtnResetLevel);
        this.AddButton("Dialog/CloseButton", OnBack);
        SetActive(Button + 1, InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenLevelToCamp));
        // A dead end and a level without stars get this hint; otherwise the text already in the
        // layout stays.
        if (_isLost || !new LevelEntry(LevelManager.Info.CurrentLevelIndex).HasStars)
            this.SetText("Dialog/HintText", Lang.Get(TextId.IsleStaysAsLeft));
    }

    private void OnBtnBackToMap()
    {
        UIQueueHelper.Close(this);
        Analyzer.ActLevel.QuitLevel(_record.PassCount, _record.PlayCount, _record.ReportedTime);
        Ferry.Cross(() =>
        {
            // Only a hopeless run is marked as paid. Any other writes false, which also clears a
            // mark set earlier.
            LevelManager.Info.IsRunPaid = _isLost;
            LevelManager.LeaveLevel(true);
            Analyzer.DlgLevelQuit.ClickMap(_record.PassCount, _record.PlayCount);
            Analyzer.ScrMap.ShowFrom(DetailID);
        });
    }

    private void OnBtnBackToCamp()
    {
        UIQueueHelper.Close(this);
        Analyzer.DlgLevelQuit.ClickCamp(_record.PassCount, _record.PlayCount);
        Analyzer.ActLevel.QuitLevel(_record.PassCount, _record.PlayCount, _record.ReportedTime);
        Ferry.Cross(() =>
        {
            Analyzer.ScrCamp.ShowFrom(DetailID);
            LevelManager.Info.IsRunPaid = _isLost;
            LevelManager.LeaveLevel(false);
            // Home is entered only after the level has been left; false above is the way to the
            // camp, true the way to the map.
            HomeManager.EnterHome();
        });
    }

    private void OnBtnResetLevel()
    {
        Analyzer.DlgLevelQuit.ClickReset(_record.PassCount, _record.PlayCount);
        UIQueueHelper.Close(this);
        // Nothing is reset yet: StartOver does that only if the player picks the first button.
        StartOver.Ask(
            TextId.AskStartOver, Lang.Get(StartOver.IsFree ? TextId.FreshStartIsFree : TextId.StartingOverCosts));
    }
}
