using System.Diagnostics;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>Something that happens in the full camp, and must not make a frame late.</summary>
internal abstract class Moment(string name)
{
    public const double FrameLimit = 16;

    public string Name => name;

    /// <summary>Of the first time in a process, in milliseconds.</summary>
    public virtual double FirstLimit => FrameLimit;

    public virtual double LaterLimit => FrameLimit;

    /// <summary>Real seconds from the end of the loading screen to the first time.</summary>
    public float FirstLook { get; init; } = 4;

    public virtual bool IsOnline => true;

    /// <summary>Makes the game that is kept for the fresh process.</summary>
    public virtual void Build(TestPlayer player) => FullCamp.Build(player);

    /// <summary>Before the first look.</summary>
    public virtual void Arrive(TestPlayer player)
    {
    }

    /// <summary>Returns the milliseconds of its worst frame.</summary>
    /// <exception cref="PlayException">It didn't happen.</exception>
    public abstract double Play(TestPlayer player);

    /// <summary>So that it can be played again.</summary>
    public virtual void Reset(TestPlayer player)
    {
    }

    /// <summary>Plays at the pace of a screen, so that other threads get as far as they do in the program.</summary>
    /// <param name="begin">Counts to the first frame.</param>
    public static double WorstFrame(TestPlayer player, float seconds, Action? begin = null)
    {
        var worst = TimeSpan.Zero;
        for (var frame = 0; frame < seconds / Hands.FrameTime; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            if (frame == 0)
                begin?.Invoke();
            player.Step();
            var spent = Stopwatch.GetElapsedTime(start);
            worst = spent > worst ? spent : worst;
            Offscreen.Graphics.Device.Finish();
            Thread.Sleep(Math.Max(0, (int)(FrameLimit - spent.TotalMilliseconds)));
        }

        return worst.TotalMilliseconds;
    }

    protected static void Demand(bool hasHappened, string otherwise)
    {
        if (!hasHappened)
            throw new PlayException(otherwise);
    }
}
