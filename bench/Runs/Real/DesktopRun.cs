/*
 * Takes a running program through window changes, broken-off drags, a long absence and restarts,
 * and fails at the first state that doesn't come or hold. Run calls the steps in a fixed order on
 * one window, and they build on the size and state that earlier ones left. Until waits for a view
 * that fits, Demand checks at once, and PickUp gives the drag steps an id and a count to compare
 * with afterwards. From CloseInADrag on, programs are ended and others started on the same folder.
 */
using System.Diagnostics;

namespace Tolvan.Bench.Runs;

/// <summary>All that a desktop does to the real program's window, and what the program costs while minimised.</summary>
internal sealed class DesktopRun(VirtualScreen screen, RealProgram program, int seed)
{
    private const double MostPercent = 1;

    /// <summary>On a busy virtual machine, a program that only sleeps is charged half a percent.</summary>
    private const int Tries = 3;

    /// <summary>The runtime still compiles what the first moments of a pause have made hot.</summary>
    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(3);

    /// <summary>
    /// The steps share this one Random, so a change in their order can change which moves a seed
    /// gives.
    /// </summary>
    private readonly RealPlayer _player = new(program, new Random(seed));

    public static bool Run(Options options) => VirtualScreen.Play(screen =>
    {
        var program = RealPlayer.Settle(screen, screen.Folder);
        var run = new DesktopRun(screen, program, options.Seed);
        run.Resize();
        run.InterruptDrags();
        run.MinimiseInADoubleClick();
        run.StayAway(TimeSpan.FromSeconds(options.Number("seconds", 20)));
        run.CloseInADrag();
        run.MoveToSmallerDesktop();
    });

    private void Resize()
    {
        // The last size stays: the waits below for 420, and for 420 by 700, end only if the window
        // comes back to it from maximised and from full screen.
        foreach (var (width, height) in ((int, int)[])[(240, 320), (900, 500), (420, 700)])
        {
            program.Manage("-e", $"0,50,30,{width},{height}");
            program.Until(view => (view.Width, view.Height) == (width, height));
            _player.Shift();
        }

        program.Manage("-b", "add,maximized_vert,maximized_horz");
        // 900 is the widest size set above, so only a window that has grown beyond them ends the
        // wait.
        program.Until(static view => view.Width > 900);
        _player.Shift();
        program.Minimise();
        program.Restore();
        _player.Shift();
        program.Manage("-b", "remove,maximized_vert,maximized_horz");
        program.Until(static view => view.Width == 420);
        Console.WriteLine("ok: it is played at any size, and maximised");
        foreach (var key in (string[])["F11", "alt+Return"])
        {
            program.Type(key);
            program.Until(static view => (view.Width, view.Height) == (VirtualScreen.Width, VirtualScreen.Height));
            _player.Shift();
            program.Type(key);
            program.Until(static view => (view.Width, view.Height) == (420, 700));
        }

        Console.WriteLine("ok: it fills the whole screen, and goes back");
    }

    private void InterruptDrags()
    {
        Interrupt("another window takes the focus", () =>
        {
            var other = screen.Start("xlogo", ["-geometry", "100x100+850+50"]);
            // The button is still down here, as Interrupt lets go only after this returns. The
            // program has to take it for released on losing the focus.
            program.Until(static view => !view.IsPressed);
            other.Kill();
            program.Activate();
        });
        Interrupt("the window is minimised, and misses the release", () =>
        {
            program.Minimise();
            // The release falls between minimising and restoring, so the window isn't there to get
            // it.
            program.SetButton(isDown: false);
            program.Restore();
        });
        Interrupt("the window changes its size", () =>
        {
            program.Manage("-e", "0,50,30,400,720");
            program.Until(static view => view.Width == 400);
        });
        Interrupt("the pointer leaves the window", () =>
        {
            // The case before has left the window 720 high, so a pixel at 735 lies below its lower
            // edge.
            program.PointAt(new Pixel(200, 735)); // the view follows, and has more land that way
            program.AfterFrames();
        });
    }

    /// <summary>Wherever the thing comes down, it is out of the hand, and the next drag works.</summary>
    private void Interrupt(string what, Action interrupt)
    {
        var (id, count) = PickUp();
        interrupt();
        _player.Release();
        // The count is from before the pick-up, the thing in the hand included: of 4 there must be
        // 4 again, none lost, doubled or merged.
        program.Until(view => !view.IsHolding && view.Count(id) == count, $"the thing is down after {what}");
        _player.Shift();
        Console.WriteLine($"ok: in a drag {what}");
    }

    /// <summary>So soon after a release, a press may be a worn mouse's, and waits.</summary>
    private void MinimiseInADoubleClick()
    {
        // One xdotool call does it all, since a process for each step would put time between the
        // presses and the minimising.
        screen.Run(
            "xdotool", "getactivewindow", "mousedown", 1, "mouseup", 1, "mousedown", 1, "windowminimize");
        program.Until(static view => view.IsPaused);
        program.SetButton(isDown: false);
        Patience.Demand(!program.Restore().IsPressed, "A button is down that nobody holds.");
        Console.WriteLine("ok: in a double click the window is minimised, and misses the release");
    }

    private void StayAway(TimeSpan span)
    {
        _player.Shift();
        program.Until(static view => !view.IsHolding);
        var saves = program.Saves.Count;
        var away = Stopwatch.StartNew();
        // This view is the measure for the countdown and the things below. The save has to be told
        // of by the time the call returns, as the next line doesn't wait.
        var before = program.Minimise();
        Patience.Demand(program.Saves.Count > saves, "It hasn't saved on being minimised.");

        Thread.Sleep(Settling);
        // Any stops at the first measurement below the limit, so a good run waits through one span
        // and a bad one through three; all of it counts as time away.
        Patience.Demand(Enumerable.Range(0, Tries).Any(_ => MeasurePercent(span) < MostPercent), "That is too much.");

        var after = program.Restore();
        var counted = before.SecondsLeft - after.SecondsLeft;
        // A countdown with less left than the absence can run out during it, and then the
        // difference proves nothing. Otherwise, with a span of 20 s and 23.5 s away, 600 before
        // and 577 after give 23, which lies between 20 and 25.5.
        Patience.Demand(
            before.SecondsLeft < away.Elapsed.TotalSeconds
            || (counted >= span.TotalSeconds && counted <= away.Elapsed.TotalSeconds + 2),
            $"Of {away.Elapsed.TotalSeconds:0} s away, it has counted {counted}.");
        // Pairs of tile and id are compared, so a thing that has moved or become another counts as
        // gone, while new ones are allowed.
        Patience.Demand(!before.Things.Except(after.Things).Any(), "Things are gone from their tiles.");
        _player.Shift();
        Console.WriteLine($"ok: it has saved, and is back whole with {counted} s caught up");
    }

    private double MeasurePercent(TimeSpan span)
    {
        var (spent, time) = (program.ProcessorTime, Stopwatch.StartNew());
        Thread.Sleep(span);
        // Processor time over elapsed time: 0.1 s spent in 20 s is 0.5 %, and one core kept busy
        // throughout is 100 %.
        var percent = 100 * (program.ProcessorTime - spent) / time.Elapsed;
        Console.WriteLine($"minimised, it uses {percent:0.00} % of a core, of {MostPercent}");
        return percent;
    }

    private void CloseInADrag()
    {
        program.Manage("-b", "add,maximized_vert,maximized_horz");
        var left = program.Until(static view => view.Width == VirtualScreen.Width);
        var (id, count) = PickUp();
        program.Quit();
        var next = new RealProgram(screen, screen.Folder);
        var after = next.Until(static view => view.IsInCamp);
        Patience.Demand(
            (after.Width, after.Height) == (left.Width, left.Height), "The window doesn't open as it was left.");
        Patience.Demand(after.Count(id) == count, $"Of {id} it had {count}, and now has {after.Count(id)}.");
        next.Minimise();
        next.Quit();
        Console.WriteLine("ok: it is closed in a drag, and while minimised, and opens as it was left");
    }

    /// <summary>To the next start it makes no difference which of the two has changed.</summary>
    private void MoveToSmallerDesktop()
    {
        const int Height = 2 * VirtualScreen.Height;
        var tall = new RealProgram(screen, screen.Folder);
        tall.Until(static view => view.IsInCamp);
        tall.Manage("-b", "remove,maximized_vert,maximized_horz");
        // Twice as high as the screen, so the size that is left behind can't fit at the next
        // start.
        tall.Manage("-e", $"0,50,30,400,{Height}");
        tall.Until(static view => view.Height == Height);
        tall.Quit();
        var whole = new RealProgram(screen, screen.Folder);
        var after = whole.Until(static view => view.IsInCamp);
        // Strictly less, as a window exactly as high as the screen would leave nothing for its
        // frame.
        Patience.Demand(after.Height < VirtualScreen.Height, "The desktop has no room for the window's frame.");
        whole.Quit();
        Console.WriteLine("ok: after a change to a smaller desktop it is there whole, with its frame");
    }

    /// <summary>Returns what is in the hand, and how many such the camp had.</summary>
    private (int Id, int Count) PickUp()
    {
        var (before, move) = _player.PickUp();
        program.Until(static view => view.IsHolding);
        // The id comes from the view before the move, in which the thing still lies on its tile.
        var id = before.Things[move.From.Tile];
        return (id, before.Count(id));
    }
}
