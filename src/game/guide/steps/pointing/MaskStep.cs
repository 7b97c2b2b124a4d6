using OrvoGame.UI.Guide;

namespace OrvoGame.Guide;

/// <summary>Darkens all but its target, and shows the tip of its row.</summary>
public abstract class MaskStep(GuideArrowDirection arrow) : PointingStep
{
    /// <summary>The row of the tip.</summary>
    protected virtual int MaskID => ID;

    /// <summary>The mask itself takes the tap on the target.</summary>
    protected virtual bool CatchesTap => false;

    /// <summary>False: it only shows the way, and all that is dark can be used.</summary>
    protected virtual bool HoldsPresses => true;

    protected virtual GuideMaskShape Shape => GuideMaskShape.Circle;

    protected sealed override GuidePointerUI? ShowPointer(SceneObject target)
    {
        var mask = GuideManager.ShowMask(target, arrow, MaskID, CatchesTap, Shape);
        if (!HoldsPresses)
            mask?.LetPressesThrough();
        return mask;
    }

    protected sealed override void HidePointer(GuidePointerUI pointer) => GuideManager.HideMask((GuideMaskUI)pointer);
}
