using OrvoGame.UI.Guide;

namespace OrvoGame.Guide;

public sealed class ClickElementUntilPop(int elementId, bool getLocked)
    : ClickElementStep(elementId, getLocked, HandMotionType.ClickElement);
