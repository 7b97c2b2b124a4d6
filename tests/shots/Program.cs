/*
 * Reads the options, prints the help and returns 1 when no name is given, then shows the first
 * name in a window or photographs each name in turn. Without --live it returns 0 only if the takes
 * add up to more than zero and no error was logged.
 */
using Tolvan.Desktop;
using Tolvan.Shots;

var options = Options.Read(args);
if (options.Names.Count == 0)
{
    Console.WriteLine($"""
        Draws the game, its templates and sheets of its art into pictures. Names may hold *.
          tests/shots/run NAME... [--size 720x1280] [--frames 12] [--to artifacts/shots] [--camp]
          tests/shots/run --live NAME     shows one in a window
        --camp puts templates over the camp, as the player sees them.
        Sheets: {string.Join(' ', SheetShots.All.Keys)}
        The real game: {string.Join(' ', GameShots.All.Keys)}
        """);
    return 1;
}

var hasFaults = false;
// Messages that come while the photographer is playing are dropped: they neither print nor fail
// the run. Plain logs print only in live mode.
Log.Subscribe((message, _, kind) =>
{
    if (Photographer.IsPlaying)
        return;
    hasFaults |= kind is LogKind.Error or LogKind.Exception;
    if (kind != LogKind.Log || options.IsLive)
        Console.Error.WriteLine($"{kind}: {message}");
});
if (options.IsLive)
{
    using var program = new GameProgram();
    program.Run(() => Photographer.Open(options.Names[0]));
    return 0;
}

using var photographer = new Photographer(options);
return options.Names.Sum(photographer.Take) > 0 && !hasFaults ? 0 : 1;
