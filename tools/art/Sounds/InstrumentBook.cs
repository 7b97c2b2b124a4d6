/*
 * Reads instruments by name: each heading opens one, and the lines below go to its own Read until
 * the next heading.
 */
using Tolvan.Content.Building;

namespace Tolvan.Content.Sounds;

internal static class InstrumentBook
{
    public static Dictionary<string, Instrument> Read(SourceFile file, Report report)
    {
        var instruments = new Dictionary<string, Instrument>();
        // Null until the first heading, so a line before that is reported.
        Instrument? current = null;
        foreach (var line in TextLine.Read(file))
            if (line.Words is ["instrument", var name])
            {
                // When a name comes twice the first instrument stays; lines below the second are
                // still checked but go nowhere.
                if (!instruments.TryAdd(name, current = new Instrument()))
                    report.Error(line.Place, $"{name} is here already");
            }
            else if (current?.Read(line) is not true)
                report.Error(
                    line.Place,
                    "`instrument NAME`, then tone, noise, attack, release, vibrato, bend or wide "
                    + "with their numbers wanted");
        return instruments;
    }
}
