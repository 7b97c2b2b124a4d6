/*
 * Points the hand at the fog window's close button. It finishes however the window closes, and is
 * needless if that is closed already.
 */
using OrvoFramework.Game;
using OrvoGame.UI.World;

namespace OrvoGame.Guide;

public sealed class ClickWorldFogInfoClose : HandStep
{
    protected override bool IsNeedless => UIManager.IsClosed<WorldFogInfoUI>();

    protected override void Begin() => FinishOnClose<WorldFogInfoUI>();

    protected override SceneObject? FindTarget() => FindIn<WorldFogInfoUI>("Dialog/CloseButton");
}
