using Tolvan.Play;

namespace Tolvan.Shots;

/// <summary>What lights up under the mouse, beside how it looks at rest.</summary>
public sealed class MouseShots : GameShots
{
    public void MouseLight()
    {
        Snap("rest");
        Player.Hover(Hands.PlaceOf(Widgets.Get("NavigationUI/NavShop")));
        Snap("button");
        Player.Hover(Hands.ToScreen(new Vector3(Stage.Things.First().Middle, 0)));
        Snap("thing");
        Player.Tap("NavigationUI/NavShop");
        Player.Wait(1);
        Player.Hover(Hands.PlaceOf(Widgets.Get("ShopUI/Content/IAPUI/TitleButton")));
    }
}
