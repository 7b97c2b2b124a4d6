/*
 * Points the hand at the row whose index ChainUI recorded, with the list frozen, and finishes
 * shortly after an item is unlocked. Begin chooses the row once for the other members to read.
 */
using OrvoFramework.Game;
using OrvoGame.Home;
using OrvoGame.UI.Home.Chain;

namespace OrvoGame.Guide;

/// <summary>The row that the almanac was opened for, when it has gems to give.</summary>
public sealed class ClickChainItem : HandStep
{
    private const float AfterglowTime = 1;

    private SceneObject? _row;

    protected override bool IsNeedless => _row is null || UIManager.IsClosed<ChainUI>();

    protected override void Begin()
    {
        var index = UIManager.FindUI<ChainUI>()?.WorldStatusChainClicked;
        var row = FindIn<ChainUI>($"Detail/LoopView/Viewport/Content/ChainDetailItem{index}");
        // A row without an active New mark is dropped, which makes the step needless.
        _row = row?.Find("Content/New") is { IsActive: true } ? row : null;
        OnEnd(() => _row = null);
        Listen<UnlockChainItemEvent>(_ => FinishAfter(AfterglowTime));
    }

    protected override SceneObject? FindTarget() => _row;

    protected override Action? Lock(SceneObject target) => Freeze(target.GetUpward<ScrollView>());
}
