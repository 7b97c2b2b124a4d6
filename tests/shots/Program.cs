using System.Diagnostics;
using Tolvan.Desktop;
using Tolvan.Engine;
using Tolvan.Shots;

var shots = typeof(Shot).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Shot)) && !type.IsAbstract)
    .OrderBy(type => type.Name)
    .ToDictionary(type => type.Name, StringComparer.OrdinalIgnoreCase);

var names = new List<string>();
var (width, height, folder) = (720, 1280, "artifacts/shots");
int? frames = null;
var isLive = false;
for (var i = 0; i < args.Length; i++)
    switch (args[i])
    {
        case "--size":
            var size = args[++i].Split('x');
            (width, height) = (int.Parse(size[0]), int.Parse(size[1]));
            break;
        case "--frames":
            frames = int.Parse(args[++i]);
            break;
        case "--to":
            folder = args[++i];
            break;
        case "--live":
            isLive = true;
            break;
        default:
            names.Add(args[i]);
            break;
    }

if (names.Count == 0)
{
    Console.WriteLine($"""
        Draws scenes into pictures.
          tests/shots/run NAME... | all [--size 720x1280] [--frames 2] [--to artifacts/shots]
          tests/shots/run --live NAME     shows one in a window
        Scenes: {string.Join(' ', shots.Keys)}
        """);
    return 1;
}

Log.Subscribe((message, _, kind) => Console.Error.WriteLine($"{kind}: {message}"));
if (isLive)
{
    using var program = new GameProgram();
    program.Run(() => Make(names[0]).Build());
    return 0;
}

Directory.CreateDirectory(folder);
using var graphics = new Graphics(offscreen: true);
using var device = new DrawDevice(graphics.Device);
foreach (var name in names is ["all"] ? [.. shots.Keys] : names)
{
    var shot = Make(name);
    var time = Stopwatch.StartNew();
    Host.Start(new HostSetup { Window = new HeadlessWindow { Width = width, Height = height } });
    StartScene.Open();
    shot.Build();
    for (var i = frames ?? shot.Frames; i > 0; i--)
        Host.Step(1f / 60);
    var path = Path.Combine(folder, $"{shot.GetType().Name}.png");
    Host.Drawing.Save(device, path);
    Console.WriteLine($"{path}  {time.ElapsedMilliseconds} ms");
}

return 0;

Shot Make(string name) => shots.TryGetValue(name, out var type)
    ? (Shot)Activator.CreateInstance(type)!
    : throw new ArgumentException($"There is no scene {name}.");
