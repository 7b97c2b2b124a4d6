/*
 * A dialog written as markup in a constant is read by TemplateReader, created like a template from
 * a bundle, and hung on the normal canvas of the start scene. Build first loads the bundles from
 * which the markup takes its sprites and fonts, then makes the template and its object. All layout
 * is in the markup: the code sets no place or size, so a new widget is tried by adding an element
 * there. The widgets run from top to bottom: header, counters, sliders, story, grid beside list,
 * and the large button with two lines of text.
 */
namespace Tolvan.Shots;

/// <summary>
/// Every widget in a dialog: nine-patches, bars, fills, wrapped and coloured text, groups, a grid, a list that scrolls.
/// </summary>
public sealed class WidgetShot : Shot
{
    /// <summary>
    /// The sizes are chosen to bring out edge cases. Three slots of 88 with gaps of 10 take 284 of
    /// the grid's 300, so the fourth breaks into a second row. Six list rows of 64 with gaps of 8
    /// need 424 in a view of 300, so the list has something to scroll. "Not possible" has 110 - 24
    /// = 86 units and must shrink. The slider at 0.04 fills only about 20 of its 502 units, which
    /// shows how a bar's end pieces look when squeezed. The raw string keeps \n as two characters,
    /// and the escaped color tags reach the label as text.
    /// </summary>
    private const string Dialog = """
        <object name="Dialog" size="720 1280">
          <image size="640 1180" sprite="atlas/main(ui-panel)"/>
          <image top="6" size="540 112" sprite="atlas/main(ui-ribbon)"/>
          <label top="20" size="500 60" text="Small widgets" font="font(font2)" fontSize="44"/>
          <image top="30" right="26" size="80" sprite="atlas/main(ui-close)"/>

          <horizontalGroup top="130" width="560" height="80" spacing="24">
            <image fill="true" sprite="atlas/main(ui-inset)" add="horizontalGroup" horizontalGroup.padding="16 8" horizontalGroup.spacing="10" horizontalGroup.alignment="left">
              <image size="56" sprite="atlas/main(icon-clock)"/>
              <label text="142s" font="font(font0)" fontSize="30"/>
            </image>
            <image fill="true" sprite="atlas/main(ui-inset)" add="horizontalGroup" horizontalGroup.padding="16 8" horizontalGroup.spacing="10" horizontalGroup.alignment="left">
              <image size="56" sprite="atlas/main(icon-star)"/>
              <label text="2,480" font="font(font0)" fontSize="30"/>
            </image>
          </horizontalGroup>

          <slider top="232" width="510" height="44" value="0.6" bar="Fill">
            <image fill="true" sprite="atlas/main(ui-bar-back)"/>
            <object name="Area" fill="6"><image name="Fill" fill="true" sprite="atlas/main(ui-bar-fill)"/></object>
            <label fill="true" text="3 / 5" font="font(font4)" fontSize="24"/>
          </slider>
          <slider top="286" width="510" height="24" value="0.04" bar="Fill">
            <image fill="true" sprite="atlas/main(ui-bar-back)"/>
            <object name="Area" fill="4"><image name="Fill" fill="true" sprite="atlas/main(ui-bar-fill)"/></object>
          </slider>

          <image name="Story" top="330" width="560" sprite="atlas/main(ui-inset)" add="verticalGroup contentFitter" contentFitter.fitWidth="false" verticalGroup.padding="24 20" verticalGroup.spacing="12">
            <label left="0" right="0" text="The lanterns of the isle went out, &lt;color=#7d5dd6&gt;lilac mist&lt;/color&gt; came in, and the land turned grey.\nMerge &lt;color=#148052&gt;three equal plants&lt;/color&gt; to wake it." font="font(font0)" fontSize="24" wrap="true" alignment="left" add="contentFitter" contentFitter.fitWidth="false"/>
            <horizontalGroup width="200" height="70" add="contentFitter" spacing="14" >
              <image width="150" height="66" sprite="atlas/main(ui-button-green)"><label fill="true" text="Wake" font="font(font9)" fontSize="26"/></image>
              <image width="200" height="66" sprite="atlas/main(ui-button-orange)" add="horizontalGroup" horizontalGroup.spacing="6" horizontalGroup.padding="0 0 0 6"><image size="40" sprite="atlas/main(icon-gem)"/><label text="1,250" font="font(font10)" fontSize="26"/></image>
              <image width="110" height="66" sprite="atlas/main(ui-button-grey)"><label fill="12" text="Not possible" shrink="true" font="font(font12)" fontSize="26"/></image>
            </horizontalGroup>
          </image>

          <gridGroup left="60" top="610" width="300" height="300" spacing="10" alignment="top">
            <image size="88 91" sprite="atlas/main(ui-slot)"><image fill="12" keepAspect="true" sprite="atlas/element(sunbell-3)"/></image>
            <image size="88 91" sprite="atlas/main(ui-slot)"><image fill="12" keepAspect="true" sprite="atlas/element(crystal-4)"/></image>
            <image size="88 91" sprite="atlas/main(ui-slot)"><image fill="12" keepAspect="true" sprite="atlas/element(egg-3)"/></image>
            <image size="88 91" sprite="atlas/main(ui-slot)"><image fill="12" filling="round" fillAmount="0.8" sprite="atlas/main(icon-clock)"/></image>
            <image size="88 91" sprite="atlas/main(ui-slot)"><image fill="12" filling="vertical" fillAmount="0.5" sprite="atlas/main(icon-star)"/></image>
          </gridGroup>
          <object left="60" top="830" width="300" height="100">
            <image fill="true" sprite="atlas/main(ui-inset)"/>
            <label fill="10" font="font(font1)" fontSize="20" text="top left" alignment="top-left"/>
            <label fill="10" font="font(font1)" fontSize="20" text="top right" alignment="top-right"/>
            <label fill="10" font="font(font1)" fontSize="20" text="center" alignment="center"/>
            <label fill="10" font="font(font1)" fontSize="20" text="bottom left" alignment="bottom-left"/>
            <image right="0" width="60" top="70" bottom="0" sprite="atlas/main(ui-white)" color="#241440a8"/>
            <image right="0" width="60" top="50" height="20" sprite="atlas/main(ui-white)" color="#241440a8"/>
          </object>

          <image left="376" top="610" width="284" height="320" sprite="atlas/main(ui-inset)">
            <scrollView fill="10" add="mask">
              <verticalGroup left="0" right="0" top="0" height="fit" spacing="8">
                <image width="250" height="64" sprite="atlas/main(ui-slot)"><label fill="16 0" text="Row 1" alignment="left" font="font(font0)" fontSize="24"/></image>
                <image width="250" height="64" sprite="atlas/main(ui-slot)"><label fill="16 0" text="Row 2" alignment="left" font="font(font0)" fontSize="24"/></image>
                <image width="250" height="64" sprite="atlas/main(ui-slot)"><label fill="16 0" text="Row 3" alignment="left" font="font(font0)" fontSize="24"/></image>
                <image width="250" height="64" sprite="atlas/main(ui-slot)"><label fill="16 0" text="Row 4" alignment="left" font="font(font0)" fontSize="24"/></image>
                <image width="250" height="64" sprite="atlas/main(ui-slot)"><label fill="16 0" text="Row 5" alignment="left" font="font(font0)" fontSize="24"/></image>
                <image width="250" height="64" sprite="atlas/main(ui-slot)"><label fill="16 0" text="Row 6" alignment="left" font="font(font0)" fontSize="24"/></image>
              </verticalGroup>
            </scrollView>
          </image>

          <image top="960" size="340 116" sprite="atlas/main(ui-button-green)">
            <label left="60" width="140" height="110" text="Play" font="font(font9)" fontSize="46"/>
            <image right="28" size="90 44" sprite="atlas/main(ui-pill)"><image left="-20" size="48" sprite="atlas/main(icon-energy)"/><label fill="20 0 0 0" text="5" font="font(font5)" fontSize="24"/></image>
          </image>
          <label top="1090" width="560" height="60" text="Secondary text, 20 high: 0123456789 AaBbGgQq" font="font(font1)" fontSize="20"/>
          <label top="1120" width="560" height="60" text="Body text, 24 high: fi ff Toby's 100 %" font="font(font0)" fontSize="24"/>
        </object>
        """;

    /// <summary>
    /// Only loads and builds; it starts no film and keeps the default number of frames, because
    /// nothing in the dialog has to play before the picture is taken. The start scene must already
    /// be there, as the dialog is hung on one of its canvases.
    /// </summary>
    public override void Build()
    {
        // The markup refers to its sprites and fonts as bundle(name), and these three are the
        // bundles it names. Keep the list in step with the markup when a widget takes something
        // from another bundle. The results aren't needed here: loading is enough.
        foreach (var bundle in new[] { "atlas/main", "atlas/element", "font" })
            Host.Bundles.Load(Path.Combine(Host.Setup.Folders.Data, bundle));
        // The template gets a function that reads the markup, and Create makes the object from it.
        // Going through Template lets the dialog take the same way as the ones that come from
        // bundles. The parent is looked up by its path in the scene, so renaming any part of that
        // path breaks this shot.
        new Template("Widgets", () => TemplateReader.Read(Dialog, "widgets")).Create()
            .SetParent(Host.Scene.FindActive("Canvas/UI/Canvas-Normal"));
    }
}
