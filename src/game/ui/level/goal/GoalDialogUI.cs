/*
 * Shows the first mission of the world as the goal of a level. OnOpen takes the seconds, the level
 * index and an optional callback; it fills in count, text and picture, then hands the first two to
 * the subclass through ShowTerms. Both buttons lead to OnBack, which closes the dialog and then
 * runs the callback.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Mission;

namespace OrvoGame.UI.Level;

/// <summary>What a level asks for. However it is dismissed, the level goes ahead.</summary>
public abstract class GoalDialogUI() : DialogUI(UIDepthMode.Top, 1)
{
    private Action? _onConfirm;

    public override void OnBack()
    {
        UIQueueHelper.Close(this);
        _onConfirm?.Invoke();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        // Callback and buttons are set before the goal is looked up, so without a mission the
        // dialog can still be dismissed and the level goes ahead.
        _onConfirm = (Action?)paramsList[2];
        this.AddButton("Dialog/ConfirmButton", OnBack);
        this.AddButton("Dialog/CloseButton", OnBack);
        if (WorldManager.GetWorld()?.MissionSys.GetMission(0) is not { } goal)
            return;
        this.SetText("Dialog/Target/BgImage/CountText", RewardCell.FormatCount(goal.CollectMaxCount));
        var isThing = IsThing(goal);
        this.SetText(
            "Dialog/DesText",
            isThing
                ? Lang.Get(TextId.ThingWanted, WorldHelper.GetElementOrNpcName(goal.ParamID))
                : Lang.Get(goal.Desc));
        this.SetSprite(
            "Dialog/Target/BgImage/Image",
            isThing ? WorldHelper.GetElementOrNpcIconUri(goal.ParamID) : WorldHelper.FormatIconMissionUri(goal.Res));
        ShowTerms((int)paramsList[0]!, (int)paramsList[1]!);
    }

    protected abstract void ShowTerms(int seconds, int levelIndex);

    /// <summary>
    /// One thing is to be merged or hatched, and nothing else passes for it. Any other goal is told in its own words.
    /// </summary>
    private static bool IsThing(MissionInfo goal)
    {
        if (goal.IsChainID)
            return false;
        // An element passes only if exactly one row has the ID as its TypeID and some merge makes
        // it. With two such rows more than one thing would do, so the mission's own text is shown.
        var things = ConfigManager.Element.GetLineList().Values;
        return goal.Type switch
        {
            MissionType.GetNpc or MissionType.HaveNpc or MissionType.HadNpc => WorldHelper.IsNpc(goal.ParamID),
            MissionType.GetElement or MissionType.HaveElement or MissionType.HadElement =>
                things.Count(thing => thing.TypeID == goal.ParamID) == 1
                && things.Any(thing => thing.Merge?.Items.Any(made => made.ID == goal.ParamID) == true),
            _ => false,
        };
    }
}
