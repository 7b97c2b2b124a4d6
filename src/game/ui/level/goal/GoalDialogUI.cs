using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World;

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
        _onConfirm = (Action?)paramsList[2];
        this.AddButton("Dialog/ConfirmButton", OnBack);
        this.AddButton("Dialog/CloseButton", OnBack);
        if (WorldManager.GetWorld()?.MissionSys.GetMission(0) is not { } goal)
            return;
        this.SetText("Dialog/Target/BgImage/CountText", RewardCell.FormatCount(goal.CollectMaxCount));
        // A goal such as healing land has no thing to name.
        var isThing = !goal.IsChainID && (WorldHelper.IsElement(goal.ParamID) || WorldHelper.IsNpc(goal.ParamID));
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
}
