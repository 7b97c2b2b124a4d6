/*
 * Builds a market window out of code, with a panel, a title and a masked grid of goods. Open lays
 * out the frame and calls AddCell for each cell; AddPicture and AddText both stand on AddArea,
 * which makes the object and its rectangle. Places are relative to the parent, so moving a slot
 * moves all its parts.
 */
namespace Tolvan.Demo;

/// <summary>A window with a masked grid of 60 cells, each with slot, picture, count, button and price: 300 widgets.</summary>
public static class DemoWindow
{
    private static readonly string[] Goods = ["sunbell-2", "egg-3", "crystal-4", "icon-chest", "icon-gem", "icon-wood"];

    public static SceneObject Open(int cells = 60)
    {
        // The canvas at this path has to be active by now, as FindActive looks it up in the scene.
        var window = new SceneObject("DemoWindow", Host.Scene.FindActive("Canvas/UI/Canvas-Normal"));
        window.AddRect().Stretch();
        window.Add(new Canvas { OverridesSorting = true, SortingOrder = 5000 });
        window.Add<RayCaster>();
        var panel = AddPicture(window, "ui-panel", new Vector2(0, 0), new Vector2(640, 900)).Object;
        AddPicture(panel, "ui-ribbon", new Vector2(0, 430), new Vector2(540, 112));
        AddText(panel, "Market", "title", 44, new Vector2(0, 438));

        var view = AddArea(panel, "View", Vector2.Zero, new Vector2(580, 700));
        // Cuts off what reaches beyond the view: 60 cells make 15 rows, and the last lies at -2700
        // while the view is 700 high.
        view.Add<Mask>();
        var content = AddArea(view, "Content", Vector2.Zero, new Vector2(580, 700));
        // Four columns at -216, -72, 72 and 216, rows 210 apart from 240 downwards. Cell 5 comes
        // to -72 30.
        for (var i = 0; i < cells; i++)
            AddCell(content, i, new Vector2(-216 + i % 4 * 144, 240 - i / 4 * 210));
        // Gives back the grid, not the window; the window is found by going up through the
        // parents.
        return content;
    }

    /// <summary>
    /// Count and price follow from the index: the first cell shows x1 and 25, the sixtieth x60 and
    /// 1500. From the slot's top at 59 to the button's foot at -128 a cell takes 187 of the 210
    /// between rows.
    /// </summary>
    private static void AddCell(SceneObject parent, int index, Vector2 place)
    {
        var slot = AddPicture(parent, "ui-slot", place, new Vector2(114, 118)).Object;
        AddPicture(slot, Goods[index % Goods.Length], new Vector2(0, 4), new Vector2(86, 86)).KeepAspect = true;
        AddText(slot, $"x{index + 1}", "number", 22, new Vector2(30, -46));
        var button = AddPicture(slot, "ui-button-green", new Vector2(0, -98), new Vector2(120, 60)).Object;
        AddText(button, $"{25 * (index + 1)}", "button-green", 26, new Vector2(0, 3));
    }

    private static Image AddPicture(SceneObject parent, string sprite, Vector2 place, Vector2 size)
    {
        var image = AddArea(parent, sprite, place, size).Add<Image>();
        image.Sprite = Pictures.Get(sprite);
        return image;
    }

    /// <summary>
    /// The text also names the object. Its area is 300 by 60 whatever the text, so it can be wider
    /// than the slot or button it lies on.
    /// </summary>
    private static void AddText(SceneObject parent, string text, string font, float size, Vector2 place)
    {
        var label = AddArea(parent, text, place, new Vector2(300, 60)).Add<Label>();
        label.Font = Files.Get<Font>("font", font);
        label.FontSize = size;
        label.Text = text;
    }

    private static SceneObject AddArea(SceneObject parent, string name, Vector2 place, Vector2 size)
    {
        var area = new SceneObject(name, parent);
        // AddRect has to come first, since Rect is read right after it.
        area.AddRect().SizeDelta = size;
        area.Rect!.AnchoredPosition = place;
        return area;
    }
}
