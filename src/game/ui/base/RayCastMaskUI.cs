using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>Shows nothing and lets no press through.</summary>
public sealed class RayCastMaskUI() : BaseUI(UIDepthMode.Top, 100);
