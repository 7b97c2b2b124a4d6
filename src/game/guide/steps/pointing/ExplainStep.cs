using OrvoGame.Home;

namespace OrvoGame.Guide;

/// <summary>Shows a widget with the tip of a row, until the player taps anywhere. Needs its window open.</summary>
public abstract class ExplainStep(int guideId) : MaskStep(GuideArrowDirection.Down)
{
    protected override int MaskID => guideId;

    protected override bool CatchesTap => true;

    /// <summary>What there is to explain is mostly wide.</summary>
    protected override GuideMaskShape Shape => GuideMaskShape.Ellipse;

    protected override bool IsNeedless => FindTarget() is not { IsActive: true };

    protected override void Begin() => FinishOn<ClickMaskEvent>(evt => evt.GuideId == guideId);
}
