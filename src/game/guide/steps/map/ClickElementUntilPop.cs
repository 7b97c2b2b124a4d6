using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

public sealed class ClickElementUntilPop(int elementId, bool getLocked)
    : ClickElementStep(elementId, getLocked, HandMotionType.ClickElement)
{
    /// <summary>At the hand's slow pace, every other tap would only let go of the thing.</summary>
    protected override void RegisterEvent() => Listen<ClickElementEvent>(evt =>
    {
        if (IsWanted(evt.Master))
            WorldManager.GetWorld()!.GetElementLayer().SetFocusElement(null);
    });
}
