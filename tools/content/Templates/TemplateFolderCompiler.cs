/*
 * Compiles a folder of templates into bundles. Compile fills the piece library, reads the XML and
 * TSV sources into one list and compiles them in turn, adding each result and the bundles it needs
 * to the folder's shared bundle or, for npc, to one of its own. Reading a file and compiling a
 * template each run in a job.Guard of their own.
 */
using Tolvan.Content.Building;
using Tolvan.Content.Glims;
using Tolvan.Engine;

namespace Tolvan.Content.Templates;

/// <summary>Every XML file is a template, every TSV file a family of them. Workers have a bundle each.</summary>
internal sealed class TemplateFolderCompiler : ICompiler
{
    private const string Pieces = "pieces";
    private const string Workers = "npc";

    public int Stage => 2;

    /// <summary>
    /// Only TSV families unfold glims, so the glim folder is an input just where such files exist.
    /// </summary>
    public IEnumerable<string> OtherInputs(string contentFolder, string folder) =>
        SourceFile.All(contentFolder, folder, "*.tsv").Any() ? [Pieces, GlimBook.Folder] : [Pieces];

    public void Compile(Job job)
    {
        // Comes before compiling, because TemplateCompiler creates engine objects for its check.
        Host.Start(new HostSetup());
        var library = new PieceLibrary();
        foreach (var file in SourceFile.All(job.ContentFolder, Pieces, "*.xml"))
            job.Guard(() => library.Add(TemplateReader.Read(File.ReadAllText(file.Path), file.Shown)));

        var compiler = new TemplateCompiler(library, job.Assets.Find) { AssetNames = job.Assets.NamesOf };
        var names = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        var shared = job.Folder == Workers ? null : job.AddBundle(job.Folder);
        foreach (var source in ReadAll(job))
            job.Guard(() =>
            {
                var template = compiler.Compile(source);
                // Case is ignored, so Shop and shop clash. The test comes before AddBundle, so a
                // duplicate gets no bundle.
                if (!names.Add(template.Name))
                    throw new TemplateException(source.Source, $"{template.Name} is here already");
                var bundle = shared ?? job.AddBundle($"{Workers}/{template.Name}");
                bundle.AddTemplate(template.Name, template.Xml);
                bundle.Needs.UnionWith(template.Dependencies);
            });
    }

    private static List<TemplateNode> ReadAll(Job job)
    {
        var sources = new List<TemplateNode>();
        var glims = new GlimBook(job.ContentFolder, job.Report);
        foreach (var file in job.Files("*.xml"))
            job.Guard(() => sources.Add(TemplateReader.Read(File.ReadAllText(file.Path), file.Shown)));
        // TemplateFamily.Read is lazy and does its work while AddRange runs through it, which
        // keeps its exceptions inside the guard.
        foreach (var file in job.Files("*.tsv"))
            job.Guard(() => sources.AddRange(TemplateFamily.Read(file.Path, glims)));
        return sources;
    }
}
