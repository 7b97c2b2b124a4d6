using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.UI;

/// <summary>The water behind every map.</summary>
public sealed class WorldBgUI() : BaseUI(UIDepthMode.Bottom, -10)
{
    private const int Order = -100;

    /// <summary>Height by width of the picture.</summary>
    private const float Ratio = 1.625f;

    protected override void OnOpen(object?[] paramsList)
    {
        UICanvas.SortingOrder = Order;
        MiscHelper.FixedBackgroundScale(UITransform, Ratio);
    }
}
