using OrvoGame.UI.Guide;

namespace OrvoGame.Guide;

/// <summary>Darkens all but its target, and shows the tip of its row.</summary>
public abstract class MaskStep(GuideArrowDirection arrow) : PointingStep
{
    protected virtual GuideMaskShape Shape => GuideMaskShape.Circle;

    protected sealed override GuidePointerUI? ShowPointer(SceneObject target) =>
        GuideManager.ShowMask(target, arrow, ID, Shape);

    protected sealed override void HidePointer(GuidePointerUI pointer) => ((GuideMaskUI)pointer).CloseAfterEffect();
}
