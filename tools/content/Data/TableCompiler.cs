/*
 * Puts every table that the linter returns into one bundle, in binary form. Tables are added even
 * when the report holds errors, so the job's report decides whether the bundle is worth anything.
 */
using Tolvan.Content.Building;
using Tolvan.Content.Lint;
using Tolvan.Content.Tables;
using Tolvan.Engine;

namespace Tolvan.Content.Data;

/// <summary>All tables at once, since they are checked against each other.</summary>
internal sealed class TableCompiler : ICompiler
{
    /// <summary>
    /// The linter is given the whole content folder, not just the job's.
    /// </summary>
    public IEnumerable<string> OtherInputs(string contentFolder, string folder) => ["data", "store"];

    public void Compile(Job job)
    {
        var bundle = job.AddBundle(job.Folder);
        foreach (var table in Linter.Check(job.ContentFolder, job.Report))
            bundle.Add(new RawData(table.Name + TableWriter.FileEnding, TableWriter.Write(table, job.Report)));
    }
}
