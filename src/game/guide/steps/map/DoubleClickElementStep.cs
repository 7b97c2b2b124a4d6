using OrvoGame.UI.Guide;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

public sealed class DoubleClickElementStep(int elementId, bool getLocked)
    : ClickElementStep(elementId, getLocked, HandMotionType.DoubleClickElement)
{
    protected override void RegisterEvent() => FinishOn<DoubleClickElementEvent>(evt => IsWanted(evt.Master));
}
