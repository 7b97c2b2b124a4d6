/*
 * Takes the pictures that match a pattern and saves them as PNG files. Take goes through sheets,
 * then played games, then templates. Each sheet gets a freshly started host, each game its own
 * test player, and the templates share one scene: the running camp if IsOverCamp is set, otherwise
 * the start scene. All pictures end in Snap, which draws through the one offscreen device.
 */
using System.IO.Enumeration;
using Tolvan.Desktop;
using Tolvan.Play;

namespace Tolvan.Shots;

internal sealed class Photographer : IDisposable
{
    private readonly Options _options;
    private readonly Graphics _graphics = new(offscreen: true);
    private readonly DrawDevice _device;

    public Photographer(Options options)
    {
        ComponentTypes.Register(typeof(OrvoFramework.OrvoManager).Assembly);
        ComponentTypes.Register(typeof(OrvoGame.Lang).Assembly);
        _options = options;
        _device = new DrawDevice(_graphics.Device) { Background = new Microsoft.Xna.Framework.Color(110, 160, 130) };
        Directory.CreateDirectory(options.Folder);
    }

    /// <summary>Meanwhile the test player judges what is logged.</summary>
    public static bool IsPlaying { get; private set; }

    /// <summary>Opens the first thing of that name in the running engine.</summary>
    public static void Open(string name)
    {
        // Texts are loaded before anything is built, as in Start.
        Texts.Load();
        if (SheetShots.All.TryGetValue(name, out var type))
            SheetShots.Make(type).Build();
        else
            TemplateShots.Open(TemplateShots.All.First(template => Matches(name, template.Name)));
    }

    /// <summary>Returns how many pictures were taken.</summary>
    public int Take(string pattern)
    {
        var count = 0;
        foreach (var (name, type) in SheetShots.All)
            if (Matches(pattern, name))
            {
                Start();
                var shot = SheetShots.Make(type);
                shot.Build();
                Save(name, shot.Frames);
                Host.Quit();
                count++;
            }

        foreach (var name in GameShots.All.Keys.Where(name => Matches(pattern, name)))
        {
            Play(name, () => GameShots.Take(name, _options, Snap));
            // A game counts once, however many pictures it takes on the way.
            count++;
        }

        if (_options.IsOverCamp)
            Play(pattern, () =>
            {
                using var camp = new TestPlayer(_options.Width, _options.Height);
                camp.Wait(1);
                count += TakeTemplates(pattern);
            });
        else
        {
            Start();
            count += TakeTemplates(pattern);
        }

        if (count == 0)
            Console.Error.WriteLine($"Nothing is called {pattern}.");
        return count;
    }

    public void Dispose()
    {
        // The draw device was made from the graphics' device, so it goes first.
        _device.Dispose();
        _graphics.Dispose();
    }

    /// <summary>
    /// Takes * and ? as wildcards and ignores case: "game.shop*" matches Game.ShopTabs.
    /// </summary>
    private static bool Matches(string pattern, string name) => FileSystemName.MatchesSimpleExpression(pattern, name);

    private void Start()
    {
        Host.Start(new HostSetup
        {
            IsDevelopment = true,
            Window = new HeadlessWindow { Width = _options.Width, Height = _options.Height },
        });
        StartScene.Open();
        Texts.Load();
    }

    private int TakeTemplates(string pattern)
    {
        var templates = TemplateShots.All.Where(template => Matches(pattern, template.Name)).ToList();
        foreach (var template in templates)
        {
            var item = TemplateShots.Open(template);
            // Twelve frames are 0.2 seconds, unless the options give another number.
            Save(template.Name, 12);
            // Removed at once, or it would still stand in the next template's picture.
            item.DestroyNow();
        }

        return templates.Count;
    }

    /// <summary>
    /// Runs one game with IsPlaying set. An exception is logged and goes no further, so the
    /// remaining pictures are still taken; the flag is cleared first, so that the error is not
    /// logged as part of play.
    /// </summary>
    private static void Play(string name, Action play)
    {
        try
        {
            IsPlaying = true;
            play();
            IsPlaying = false;
        }
        catch (Exception exception)
        {
            IsPlaying = false;
            Log.Error($"{name}: {exception}");
        }
    }

    private void Save(string name, int frames)
    {
        // The option overrides the caller's count for every picture: 30 means half a second, 0 no
        // step at all.
        for (var i = _options.Frames ?? frames; i > 0; i--)
            Host.Step(1f / 60);
        Snap(name);
    }

    private void Snap(string name)
    {
        var path = Path.Combine(_options.Folder, $"{name}.png");
        Host.Drawing.Save(_device, path);
        // Only here does MonoGame free the textures of earlier games.
        _graphics.Device.Present();
        Console.WriteLine(path);
    }
}
