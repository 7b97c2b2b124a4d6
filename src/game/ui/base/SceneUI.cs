using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>A window on the map, opened by <see cref="SceneHelper"/>. Shown when made, and when placed.</summary>
public abstract class SceneUI() : BaseUI(UIDepthMode.Bottom, 0)
{
    public override bool IsInWorld => true;

    public void OnAttachScene() => OnShow();
}
