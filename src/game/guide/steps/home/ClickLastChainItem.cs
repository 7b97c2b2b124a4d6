/*
 * Explains the last row that ChainUI finds, with the list frozen meanwhile; without ChainUI there
 * is no target.
 */
using OrvoFramework.Game;
using OrvoGame.UI.Home.Chain;

namespace OrvoGame.Guide;

public sealed class ClickLastChainItem(int guideId) : ExplainStep(guideId)
{
    protected override SceneObject? FindTarget() => UIManager.FindUI<ChainUI>()?.FindLastDetailItem();

    protected override Action? Lock(SceneObject target) => Freeze(target.GetUpward<ScrollView>());
}
