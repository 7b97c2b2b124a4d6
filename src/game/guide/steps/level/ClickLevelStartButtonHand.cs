using OrvoFramework.Core.Event;
using OrvoGame.UI.Level;

namespace OrvoGame.Guide;

public sealed class ClickLevelStartButtonHand : HandStep
{
    protected override bool IsNeedless => LevelTargets.FindDialog() is null;

    /// <summary>The button would only offer energy, and what is said next belongs in the level.</summary>
    protected override bool IsLost =>
        LevelTargets.FindDialog() is ChallengeDetailUI dialog && !dialog.Entry.IsAffordable;

    protected override void Begin() => FinishOn<CloseUIEvent>(static evt => LevelTargets.IsDialog(evt.UIType));

    protected override SceneObject? FindTarget() => LevelTargets.FindStartButton();

    /// <summary>The hand would take every tap on the X, and darkens nothing.</summary>
    protected override Action? Lock(SceneObject target)
    {
        if (LevelTargets.FindDialog()?.FindChild("Dialog/CloseButton") is not { } close)
            return null;
        close.SetActive(false);
        return () => close.SetActive(true);
    }
}
