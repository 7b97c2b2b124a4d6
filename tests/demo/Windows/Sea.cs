using OrvoFramework;
using OrvoFramework.Helper;

namespace Tolvan.Demo;

/// <summary>The water behind the map: a window that lies below everything.</summary>
public static class Sea
{
    private const int Order = -100;

    public static void Open()
    {
        var root = Files.Get<Template>("ui/world", "WorldBgUI").Create();
        root.SetParent(Host.Scene.FindActive(OrvoConfigure.CanvasBottomName));
        root.SiblingIndex = -10;
        UIHelper.AddCanvasLayer(root, Order);
    }
}
