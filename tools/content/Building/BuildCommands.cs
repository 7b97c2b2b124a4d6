using Tolvan.Content.Catalogue;

namespace Tolvan.Content.Building;

/// <summary>Each returns the exit code.</summary>
public static class BuildCommands
{
    /// <param name="catalogueFile">The source file that names all assets.</param>
    public static int Build(string contentFolder, string outputFolder, string catalogueFile)
    {
        using var turn = BuildLock.Wait(outputFolder);
        var report = new Report();
        var bundles = new Builder(contentFolder, outputFolder, report).Build();
        if (!report.HasErrors)
            CatalogueList.Check(contentFolder, NamesIn, report);
        foreach (var error in report.Errors)
            Console.WriteLine(error);
        if (report.HasErrors)
            return 1;
        CatalogueWriter.Write(catalogueFile, bundles);
        return 0;

        IEnumerable<string>? NamesIn(string folder)
        {
            var inside = bundles.Where(bundle => bundle.Name == folder || bundle.Name.StartsWith($"{folder}/")).ToArray();
            return inside.Length == 0 ? null : inside.SelectMany(bundle => bundle.Assets)
                .Select(asset => Path.GetFileNameWithoutExtension(asset.Name));
        }
    }
}
