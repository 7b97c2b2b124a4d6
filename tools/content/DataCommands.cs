/*
 * Runs the checks and the table export from the command line, with 0 for success, 1 for errors in
 * the data and 2 for wrong usage. Both commands find the content folder themselves, collect all
 * faults in one report and print it before they return.
 */
using Tolvan.Content.Catalogue;
using Tolvan.Content.Lint;
using Tolvan.Content.Tables;

namespace Tolvan.Content;

/// <summary>The commands for the game's tables. Each returns the exit code.</summary>
public static class DataCommands
{
    public static int Usage()
    {
        Console.Error.WriteLine("""
            lint                   check the game's data, and name the pictures that are still to be drawn
            tables FOLDER          write the binary tables
            pages BUNDLE FOLDER    write the pages of a bundle such as atlas/main or font as PNG files
            sounds                 tell how loud each sound is, beside what its bank wants
            sounds FOLDER          write all sounds as WAV files
            build CONTENT OUTPUT   what the build of the game does
            icons CONTENT FOLDER   pack the program's icon for Windows and macOS
            """);
        return 2;
    }

    public static int Lint()
    {
        var report = new Report();
        var content = ContentFolder.Find();
        Linter.Check(content, report);
        // The catalogue adds to the same report, so a missing asset fails the command just as a
        // bad cell does.
        CatalogueList.Check(content, new SourceNames(content, report).In, report);
        report.Print(Console.Out);
        return report.HasErrors ? 1 : 0;
    }

    public static int WriteTables(string folder)
    {
        var report = new Report();
        var tables = Linter.Check(ContentFolder.Find(), report);
        report.Print(Console.Out);
        // This comes before the folder is touched, so bad data leaves earlier output alone. The
        // linter has already run the writer on these tables, so its complaints are in the report
        // by now.
        if (report.HasErrors)
            return 1;
        Directory.CreateDirectory(folder);
        foreach (var table in tables)
            File.WriteAllBytes(
                Path.Combine(folder, table.Name + TableWriter.FileEnding), TableWriter.Write(table, report));
        return 0;
    }
}
