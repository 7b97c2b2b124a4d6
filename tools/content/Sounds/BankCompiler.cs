/*
 * Compiles a folder of sounds in two passes: it reads the instruments and every bank first, and
 * records and writes only once all are read.
 */
using Tolvan.Content.Building;
using Tolvan.Engine;

namespace Tolvan.Content.Sounds;

/// <summary>Every *.bank file becomes a bank; the instruments of all stand in one file.</summary>
internal sealed class BankCompiler : ICompiler
{
    public void Compile(Job job)
    {
        var instruments = InstrumentBook.Read(SourceFile.In(job.ContentFolder, $"{job.Folder}/instruments.txt"), job.Report);
        var banks = new List<(string Name, BankSource Source)>();
        foreach (var file in job.Files("*.bank"))
        {
            var source = new BankSource(instruments, job.Report);
            source.Read(file);
            banks.Add((Path.GetFileName(file.Path), source));
        }
        // Stands before AddBundle, so an error in one bank keeps all of them from being written.
        if (job.Report.HasErrors)
            return;

        var bundle = job.AddBundle(job.Folder);
        foreach (var (name, source) in banks)
        {
            // Recording runs in parallel, but AsOrdered keeps the events in the order of
            // source.Sounds.
            var events = source.Sounds.AsParallel().AsOrdered().Select(Studio.Record).ToArray();
            bundle.Add(new RawData(name, new SoundBank(source.Buses, events).Write()));
        }
    }
}
