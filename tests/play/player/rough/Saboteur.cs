using System.Reflection;
using OrvoFramework.Core.Event;
using OrvoGame;

namespace Tolvan.Play.Rough;

/// <summary>
/// Now and then a listener fails, of any type of event: before all others when the game has just started, later after
/// them. So does a report. Each time must leave an error in the log, and nothing else.
/// </summary>
internal sealed class Saboteur
{
    private const int FramesPerTrap = 8;
    private const int FramesPerReport = 20;
    private const string Reports = "com.drovane.engine.analytics.GameAnalytics";

    private static readonly MethodInfo[] Traps =
    [
        .. new[] { typeof(BaseEvent), typeof(Configure) }.SelectMany(static type => type.Assembly.GetTypes())
            .Where(static type => type.IsSubclassOf(typeof(BaseEvent)) && !type.IsAbstract)
            .OrderBy(static type => type.FullName, StringComparer.Ordinal)
            .Select(static type => typeof(Saboteur)
                .GetMethod(nameof(SetTrap), BindingFlags.Instance | BindingFlags.NonPublic)!.MakeGenericMethod(type)),
    ];

    private readonly TestPlayer _player;
    private readonly Dice _dice;
    private readonly Coverage _coverage;

    /// <param name="player">Not started yet.</param>
    public Saboteur(TestPlayer player, int seed, Coverage coverage)
    {
        (_player, _dice, _coverage) = (player, new Dice(seed), coverage);
        player.Launched += () =>
        {
            foreach (var trap in Traps)
                if (_dice.OneIn(3))
                    trap.Invoke(this, null);
        };
        player.Stepped += () =>
        {
            if (_dice.OneIn(FramesPerTrap))
                _dice.Pick(Traps)!.Invoke(this, null);
            if (Host.Clock.Frame % FramesPerReport == 0)
                Host.Bridge.Take(Reports, "send", FailToReport);
        };
    }

    private void SetTrap<T>()
        where T : BaseEvent
    {
        EventManager.Register<T>(Fail);

        void Fail(T heard)
        {
            EventManager.UnRegister<T>(Fail);
            throw Fault(heard.EventName);
        }
    }

    private void FailToReport(object?[] report)
    {
        Host.Bridge.Take(Reports, "send", static _ => { });
        throw Fault("a report");
    }

    private InvalidOperationException Fault(string place)
    {
        _coverage.Note("sabotage", place);
        var fault = $"Sabotage of {place}";
        _player.ExpectError(fault);
        return new InvalidOperationException(fault);
    }
}
