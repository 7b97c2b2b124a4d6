using Tolvan.Content.Building;
using Tolvan.Engine;

namespace Tolvan.Content.Sounds;

/// <summary>Every *.bank file becomes a bank; the instruments of all stand in one file.</summary>
internal sealed class BankCompiler : ICompiler
{
    public void Compile(Job job)
    {
        var book = SourceFile.In(job.ContentFolder, $"{job.Folder}/instruments.txt");
        var instruments = InstrumentBook.Read(book, job.Report);
        var banks = new List<(SourceFile File, BankSource Source)>();
        foreach (var file in job.Files("*.bank"))
        {
            var source = new BankSource(instruments, job.Report);
            source.Read(file);
            banks.Add((file, source));
        }
        if (job.Report.HasErrors)
            return;

        var bundle = job.AddBundle(job.Folder);
        foreach (var (file, source) in banks)
        {
            var name = Path.GetFileName(file.Path);
            var inputs = File.ReadAllText(book.Path) + File.ReadAllText(file.Path);
            bundle.Add(new RawData(name, job.Remember(name, inputs, () => Record(source))));
        }
    }

    private static byte[] Record(BankSource source) =>
        new SoundBank(source.Buses, source.Sounds.AsParallel().AsOrdered().Select(Studio.Record).ToArray()).Write();
}
