/*
 * Gathers the lines of all text files in the folder into one bundle of materials. A line must have
 * exactly two words, the second a shading in upper or lower case; any other is reported at its
 * place and left out, and reading goes on.
 */
using Tolvan.Content.Building;
using Tolvan.Engine;

namespace Tolvan.Content.Data;

/// <summary>One line per material: its name and its shading.</summary>
internal sealed class MaterialCompiler : ICompiler
{
    public void Compile(Job job)
    {
        var bundle = job.AddBundle(job.Folder);
        foreach (var file in job.Files("*.txt"))
            foreach (var line in TextLine.Read(file))
                if (line.Words is [var name, var word]
                    && Enum.TryParse<Shading>(word, ignoreCase: true, out var shading))
                    bundle.Add(new Material(name, shading));
                else
                    job.Report.Error(
                        line.Place,
                        $"a name and one of {string.Join(", ", Enum.GetNames<Shading>()).ToLowerInvariant()} wanted");
    }
}
