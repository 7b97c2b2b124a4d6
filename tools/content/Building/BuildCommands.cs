using Tolvan.Content.Catalogue;
using Tolvan.Content.Lint;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Building;

/// <summary>Each returns the exit code.</summary>
public static class BuildCommands
{
    /// <summary>The output gets the bundles, and the source files through which code names assets and texts.</summary>
    public static int Build(string contentFolder, string outputFolder)
    {
        using var turn = BuildLock.Wait(outputFolder);
        var report = new Report();
        var bundles = new Builder(contentFolder, outputFolder, report).Build();
        var texts = TableSource.Read(contentFolder, "lang", report);
        if (!report.HasErrors)
        {
            CatalogueList.Check(contentFolder, NamesIn, report);
            TemplateTexts.Check(contentFolder, texts!, report);
        }
        foreach (var error in report.Errors)
            Console.WriteLine(error);
        if (report.HasErrors)
            return 1;
        WriteCode("ResDefine", CatalogueWriter.Write(bundles));
        WriteCode("TextId", TextIdWriter.Write(texts!));
        return 0;

        IEnumerable<string>? NamesIn(string folder)
        {
            var inside = bundles.Where(bundle => bundle.Name == folder || bundle.Name.StartsWith($"{folder}/")).ToArray();
            return inside.Length == 0 ? null : inside.SelectMany(bundle => bundle.Assets)
                .Select(asset => Path.GetFileNameWithoutExtension(asset.Name));
        }

        // A file that already says so stays untouched, so that nothing is compiled anew.
        void WriteCode(string name, string text)
        {
            var path = Path.Combine(outputFolder, $"{name}.cs");
            if (!File.Exists(path) || File.ReadAllText(path) != text)
                File.WriteAllText(path, text);
        }
    }
}
