/*
 * Opens a window whose list shows 200 rows made from a small set of finds. Open creates the window
 * from its layout, hangs it into the normal canvas and hands the list two functions: one creates a
 * row from the Row template, the other, Fill, sets its content for an index. Callers get the list
 * and reach the window through its parent.
 */
using OrvoFramework.Extend;
using OrvoFramework.Helper;
namespace Tolvan.Shots;

/// <summary>A window with a list of 200 rows, each with a button.</summary>
internal static class ListWindow
{
    private const int Count = 200;

    private static readonly string[] Finds =
        ["sunbell-1", "sunbell-4", "sunbell-6", "egg-2", "egg-5", "crystal-2", "crystal-4", "crystal-6", "house-1", "seed-stump"];

    /// <summary>
    /// The window's width of 640 less 44 on both sides leaves 552, the width of a row. The
    /// item-size repeats the size of the ListRow image, so the two must be changed together.
    /// </summary>
    private static readonly Template Window = Read("ListWindow", """
        <image size="640 980" sprite="atlas/main(ui-panel)">
          <label top="44" size="500 60" font="font(font2)" font-size="44" text="All finds"/>
          <OrvoVerticalLoopView name="LoopView" left="44" right="44" top="120" bottom="48" item-size="552 132" item-space="12"
                                viewport="Viewport" content="Content">
            <mask name="Viewport" add="HitArea"><object name="Content" anchor="0 1 1 1" pivot="0.5 1" height="0"/></mask>
          </OrvoVerticalLoopView>
        </image>
        """);

    private static readonly Template Row = Read("ListRow", """
        <image size="552 132" sprite="atlas/main(ui-inset)">
          <image name="Slot" left="14" size="104 108" sprite="atlas/main(ui-slot)">
            <image name="Icon" size="84 84" at="0 4" keep-aspect="true"/>
          </image>
          <label name="Name" left="138" top="26" size="230 40" alignment="left" font="font(font0)" font-size="30"/>
          <label name="Number" left="138" bottom="28" size="230 32" alignment="left" font="font(font1)" font-size="22"/>
          <image name="Take" right="20" size="150 78" sprite="atlas/main(ui-button-green)" add="Button">
            <label at="0 4" font="font(font9)" font-size="28" text="Take"/>
          </image>
        </image>
        """);

    public static OrvoLoopView Open(int index = 0)
    {
        // The layouts name sprites of atlas/main and fonts by bundle, so the bundles are loaded
        // before Create needs them.
        foreach (var bundle in new[] { "atlas/main", "atlas/element", "font" })
            Files.Load(bundle);
        var window = Window.Create();
        window.SetParent(Host.Scene.FindActive("Canvas-Normal"));
        var list = UIHelper.GetComponent<OrvoLoopView>(window, "LoopView")!;
        list.Initialize(Count, index, static _ => new OrvoLoopViewItem(Row.Create(), null), null, Fill);
        return list;
    }

    /// <summary>
    /// Sets name, number and icon on each call, so a row object used again for another index keeps
    /// nothing of the earlier one.
    /// </summary>
    private static void Fill(int index, OrvoLoopViewItem row)
    {
        // As 7 and 10 share no factor, any ten rows in a run show all ten finds. Index 1 takes
        // entry 7, crystal-6, and reads Crystal 6, 2 of 200.
        var find = Finds[index * 7 % Finds.Length];
        UIHelper.GetComponent<Label>(row.Obj, "Name")!.Text = char.ToUpperInvariant(find[0]) + find[1..].Replace('-', ' ');
        UIHelper.GetComponent<Label>(row.Obj, "Number")!.Text = $"{index + 1} of {Count}";
        UIHelper.GetComponent<Image>(row.Obj, "Slot/Icon")!.Sprite = Pictures.Get(find);
    }

    private static Template Read(string name, string text) => new(name, () => TemplateReader.Read(text, name));
}
