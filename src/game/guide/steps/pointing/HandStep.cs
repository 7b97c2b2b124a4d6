using OrvoFramework.Game;
using OrvoGame.UI.Guide;

namespace OrvoGame.Guide;

/// <summary>A hand taps on its target; taps beside it come to nothing.</summary>
public abstract class HandStep : PointingStep
{
    protected sealed override GuidePointerUI? ShowPointer(SceneObject target) =>
        GuideManager.ShowHand(target, Vector2.Zero, blockEvent: true);

    protected sealed override void HidePointer(GuidePointerUI pointer) => UIManager.CloseUI(pointer);
}
