using OrvoGame.World.Element;

namespace OrvoGame.UI.World;

/// <summary>What a dragged worker would do here. Opened with the element.</summary>
public sealed class WorldWorkArrowUI : SceneUI
{
    protected override void OnOpen(object?[] paramsList) => this.SetText(
        "Text", paramsList[0] is ElementMainEntity { Kind: ElementKind.BuildSite } ? "Build" : "Collect");
}
