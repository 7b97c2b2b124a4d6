/*
 * Reads the command line into a record that each switch replaces with a changed copy.
 */
namespace Tolvan.Shots;

internal sealed record Options(
    List<string> Names, int Width, int Height, int? Frames, string Folder, bool IsLive, bool IsOverCamp)
{
    public static Options Read(string[] args)
    {
        // Frames stays null unless given, which leaves each picture its own number of frames.
        var options = new Options([], 720, 1280, null, "artifacts/shots", false, false);
        for (var i = 0; i < args.Length; i++)
            switch (args[i])
            {
                case "--size":
                    // The value is the next argument: "540x960" gives width 540 and height 960. A
                    // missing one throws.
                    var size = args[++i].Split('x');
                    options = options with { Width = int.Parse(size[0]), Height = int.Parse(size[1]) };
                    break;
                case "--frames":
                    options = options with { Frames = int.Parse(args[++i]) };
                    break;
                case "--to":
                    options = options with { Folder = args[++i] };
                    break;
                case "--live":
                    options = options with { IsLive = true };
                    break;
                case "--camp":
                    options = options with { IsOverCamp = true };
                    break;
                default:
                    // Any other word is a name to picture; the copies share this one list, so
                    // names survive later switches.
                    options.Names.Add(args[i]);
                    break;
            }

        return options;
    }
}
