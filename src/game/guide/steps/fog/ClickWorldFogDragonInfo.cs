/*
 * Explains the part of the fog window that GetRightGuideTrans returns; without that window there
 * is no target.
 */
using OrvoFramework.Game;
using OrvoGame.UI.World;

namespace OrvoGame.Guide;

public sealed class ClickWorldFogDragonInfo(int guideId) : ExplainStep(guideId)
{
    protected override SceneObject? FindTarget() => UIManager.FindUI<WorldFogInfoUI>()?.GetRightGuideTrans();
}
