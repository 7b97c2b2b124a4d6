/*
 * Points a hand at an element and finishes on the first click on one of its ID.
 */
using OrvoGame.UI.Guide;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

public sealed class SingleClickElementStep(int elementId, bool getLocked)
    : ClickElementStep(elementId, getLocked, HandMotionType.ClickElement)
{
    protected override void RegisterEvent() => FinishOn<ClickElementEvent>(evt => IsWanted(evt.Master));
}
