/*
 * Compiles the XML files embedded in the assembly once, when constructed, and afterwards makes
 * scene objects from them by name. The constructor reads the pieces into a library, compiles the
 * children of the other files with it, and Add keeps each result for Create. References to assets
 * are settled during compiling, through Find.
 */
using Tolvan.Content.Templates;

namespace Tolvan.Demo;

/// <summary>The demonstration's own windows and signs, written with the game's pieces in the XML files beside the code.</summary>
public sealed class Layouts
{
    private const string Pieces = "pieces/";

    /// <summary>Where their pictures and letters are; the first that knows a name counts.</summary>
    private static readonly string[] Homes =
        ["atlas/main", "atlas/element", "atlas/tile", "atlas/atlas", "atlas/sfx", "atlas/bg", "font", "material", "clips"];

    private readonly Dictionary<string, Template> _templates = [];

    public Layouts()
    {
        foreach (var home in Homes)
            Files.Load(home);
        var files = typeof(Layouts).Assembly.GetManifestResourceNames();
        var library = new PieceLibrary();
        // All pieces must be in the library before the first layout is compiled, as the order of
        // the resource names promises nothing.
        foreach (var file in files.Where(file => file.StartsWith(Pieces)))
            library.Add(Read(file));
        var compiler = new TemplateCompiler(library, Find);
        foreach (var file in files.Where(file => !file.StartsWith(Pieces)))
            foreach (var node in Read(file).Children)
                Add(compiler.Compile(node));
    }

    /// <summary>
    /// A name that no layout bears throws KeyNotFoundException.
    /// </summary>
    public SceneObject Create(string name, SceneObject parent)
    {
        var copy = _templates[name].Create();
        copy.SetParent(parent);
        return copy;
    }

    private static TemplateNode Read(string file)
    {
        using var text = new StreamReader(typeof(Layouts).Assembly.GetManifestResourceStream(file)!);
        return TemplateReader.Read(text.ReadToEnd(), file);
    }

    /// <summary>
    /// A home that can't be loaded is passed over. A name found in both atlas/main and atlas/tile
    /// gives the key in atlas/main; one found nowhere gives null.
    /// </summary>
    private static AssetKey? Find(Type type, string name) =>
        Homes.FirstOrDefault(home => Files.Load(home)?.Find(name, type) is not null) is { } found ? new AssetKey(found, name) : null;

    /// <summary>
    /// Two layouts of one name throw here, while the constructor runs.
    /// </summary>
    private void Add(CompiledTemplate template) =>
        _templates.Add(template.Name, new Template(template.Name, () => TemplateReader.Read(template.Xml, template.Name)));
}
