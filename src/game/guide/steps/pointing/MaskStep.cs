using OrvoGame.UI.Guide;

namespace OrvoGame.Guide;

/// <summary>Darkens all but its target, and shows the tip of its row.</summary>
public abstract class MaskStep(GuideArrowDirection arrow) : PointingStep
{
    /// <summary>The row of the tip.</summary>
    protected virtual int MaskID => ID;

    /// <summary>The mask itself takes the tap on the target.</summary>
    protected virtual bool CatchesTap => false;

    protected virtual GuideMaskShape Shape => GuideMaskShape.Circle;

    protected sealed override GuidePointerUI? ShowPointer(SceneObject target) =>
        GuideManager.ShowMask(target, arrow, MaskID, CatchesTap, Shape);

    protected sealed override void HidePointer(GuidePointerUI pointer) => GuideManager.HideMask((GuideMaskUI)pointer);
}
