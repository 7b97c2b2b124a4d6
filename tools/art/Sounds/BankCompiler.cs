/*
 * Reads all banks of a folder before it records one, so that a single error keeps the whole bundle
 * from being made.
 */
using Tolvan.Content.Building;
using Tolvan.Engine;

namespace Tolvan.Content.Sounds;

/// <summary>Every *.bank file becomes a bank; the instruments of all stand in one file.</summary>
internal sealed class BankCompiler : ICompiler
{
    public void Compile(Job job)
    {
        var banks = ReadSources(job.ContentFolder, job.Folder, job.Report);
        if (job.Report.HasErrors)
            return;

        var bundle = job.AddBundle(job.Folder);
        var book = File.ReadAllText(BookIn(job.ContentFolder, job.Folder).Path);
        foreach (var (file, source) in banks)
        {
            var name = Path.GetFileName(file.Path);
            // The book belongs to the inputs, since a changed instrument changes the sound though
            // the bank's text stays the same.
            var inputs = book + File.ReadAllText(file.Path);
            bundle.Add(new RawData(name, job.Remember(name, inputs, () => Record(source))));
        }
    }

    public static List<(SourceFile File, BankSource Source)> ReadSources(
        string contentFolder, string folder, Report report)
    {
        var banks = new List<(SourceFile File, BankSource Source)>();
        var files = SourceFile.All(contentFolder, folder, "*.bank").ToArray();
        // Without banks the instrument file isn't read, so it may be missing.
        if (files.Length == 0)
            return banks;
        var instruments = InstrumentBook.Read(BookIn(contentFolder, folder), report);
        foreach (var file in files)
        {
            var source = new BankSource(instruments, report);
            source.Read(file);
            // A source with faults joins the list too; callers have to look at the report.
            banks.Add((file, source));
        }

        return banks;
    }

    private static SourceFile BookIn(string contentFolder, string folder) =>
        SourceFile.In(contentFolder, $"{folder}/instruments.txt");

    /// <summary>
    /// Sounds are recorded side by side but stay in the order of the file. They share the
    /// instruments, so recording must not change those.
    /// </summary>
    private static byte[] Record(BankSource source) =>
        new SoundBank(source.Buses, source.Sounds.AsParallel().AsOrdered().Select(Studio.Record).ToArray()).Write();
}
