using System.Reflection;
using Tolvan.Play;

namespace Tolvan.Shots;

/// <summary>
/// Pictures of the real game. Each public method of a subclass in Game/ plays a new game up to something worth
/// seeing; its picture is called "Game." and the method's name.
/// </summary>
public abstract class GameShots
{
    private Action<string> _snap = null!;

    internal static IReadOnlyDictionary<string, MethodInfo> All { get; } = typeof(GameShots).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(GameShots)))
        .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        .OrderBy(method => method.Name)
        .ToDictionary(method => $"Game.{method.Name}");

    protected TestPlayer Player { get; private set; } = null!;

    internal static void Take(string name, Options options, Action<string> snap)
    {
        var type = All[name].DeclaringType!;
        using var player = new TestPlayer(
            options.Width, options.Height, isOnline: type.IsDefined(typeof(OnlineAttribute)),
            hasTools: type.IsDefined(typeof(WithToolsAttribute)),
            isBeginner: type.IsDefined(typeof(BeginnerAttribute)));
        var shots = (GameShots)Activator.CreateInstance(type)!;
        (shots.Player, shots._snap) = (player, moment => Check($"{name}.{moment}"));
        All[name].CreateDelegate<Action>(shots)();
        player.Step(options.Frames ?? 1);
        Check(name);

        void Check(string picture)
        {
            if (Widgets.MuteButtons().FirstOrDefault() is { } button)
                throw new PlayException($"{picture}: {Widgets.PathOf(button)} swallows clicks.");
            snap(picture);
        }
    }

    /// <summary>One more picture, on the way.</summary>
    protected void Snap(string moment) => _snap(moment);
}
