/*
 * Writes the bundles and the manifest that the framework tests load. The static constructor does
 * it before the first use of the class: each call of Bundle writes one file and notes its
 * dependencies in Needs, and the manifest made from Needs comes last.
 */
namespace OrvoFramework.Tests;

/// <summary>A data folder with a few small bundles, written once per run.</summary>
internal static class TestContent
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "data");
    private static readonly Dictionary<string, string[]> Needs = [];

    static TestContent()
    {
        Bundle("atlas/icon", [], writer => writer.Add(Icon("Gem")));
        Bundle("data/cfg", [], writer =>
        {
            writer.Add(new RawData("good.ob", [1, 2, 0, .. "id"u8, 1, 7, 0, 0, 0]));
            // The same bytes as "good.ob" without the last three, so the data breaks off early.
            writer.Add(new RawData("bad.ob", [1, 2, 0, .. "id"u8, 1, 7]));
        });
        Bundle("ui/shop", ["atlas/icon"], writer => writer.AddTemplate("ShopUI", """
            <object fill="true">
              <object name="Title"/>
              <button name="CloseButton" size="80 80" add="HitArea"/>
            </object>
            """));
        Bundle("sfx/test", ["atlas/icon"], writer =>
        {
            writer.AddTemplate("spark", "<particles life=\"1\" burst=\"3\" sorting-order=\"2\"/>");
            writer.AddTemplate("chest", "<skeleton clips=\"sfx/test(chest)\"/>");
            writer.AddClips("chest", """
                <clips>
                  <part name="lid" sprite="atlas/icon(gem)"/>
                  <clip name="chest" length="1"><part name="lid" scale="0 1"/></clip>
                </clips>
                """);
        });
        // Names that differ only in case, with different contents, so that a test can tell which
        // one it got.
        Bundle("ui/twins", [], writer =>
        {
            writer.AddTemplate("TwinUI", "<object><object name=\"First\"/></object>");
            writer.AddTemplate("twinui", "<object/>");
            writer.Add(new RawData("note", [1]));
            writer.Add(new RawData("Note", [2]));
        });
        // Listed in the manifest, but its file is not written, so "ui/half" depends on a bundle
        // that cannot be found.
        Needs["ui/lost"] = [];
        Bundle("ui/half", ["ui/lost"], writer => writer.AddTemplate("HalfUI", "<object/>"));
        // Has to follow the last Bundle call, or the later entries of Needs would be missing from
        // it.
        var manifest = new BundleWriter(Manifest.FileName);
        manifest.Add(new Manifest(Manifest.FileName, Needs));
        manifest.Write(Path.Combine(Folder, Manifest.FileName));
    }

    /// <summary>
    /// Each read asks for temporary folders again and takes only the persistent one from them; the
    /// data folder stays the same.
    /// </summary>
    public static Folders Folders => new(Folders.Temporary().Persistent, Folder);

    private static void Bundle(string name, string[] needs, Action<BundleWriter> fill)
    {
        var writer = new BundleWriter(name);
        fill(writer);
        writer.Write(Path.Combine(Folder, name));
        Needs[name] = needs;
    }

    private static Sprite Icon(string name) => new(name, new TexturePage("page", 2, 2, () => new byte[16]))
    {
        Size = new Vector2(50, 40),
        Content = new Rect(0, 0, 50, 40),
        Uv = new Rect(0, 0, 1, 1),
    };
}
