/*
 * Masks the first reward of the list, whose scrolling is frozen meanwhile, until a reward is
 * chosen.
 */
using OrvoFramework.Game;
using OrvoGame.Level;
using OrvoGame.UI.Level;

namespace OrvoGame.Guide;

public sealed class ClickNormalLevelReward() : MaskStep(GuideArrowDirection.Up)
{
    protected override bool IsNeedless => FindTarget()?.Find("Status/Selected") is { IsActive: true };

    protected override bool IsLost => UIManager.IsClosed<GuideLevelRewardUI>();

    /// <summary>
    /// Whichever reward the event is about counts. A reward found selected already finishes the
    /// step without the analytics call.
    /// </summary>
    protected override void Begin() => Listen<ChooseLevelRewardEvent>(_ =>
    {
        Analyzer.AEO.GuideFinishLevel3();
        Finish();
    });

    protected override SceneObject? FindTarget() =>
        FindIn<GuideLevelRewardUI>("Rewards/ScrollView/Viewport/Content/LevelRewardItem_0");

    protected override Action? Lock(SceneObject target) => Freeze(target.GetUpward<ScrollView>());
}
