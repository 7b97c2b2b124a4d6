/*
 * Fills a small disk with a ballast file beside the player's folder, and checks that the program
 * plays on, keeps its last whole save and saves again once there is room. Play puts Fill and
 * MakeRoom around PlayInVain, and takes three starts through a full disk. Continue compares what
 * is loaded with the last save of an earlier program, so the order of the starts matters.
 */
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>The real program on a disk that is filled to its last byte: while it runs, and before it starts.</summary>
internal sealed class FullDiskRun(VirtualScreen screen, string place, int seed)
{
    /// <summary>
    /// 64 MiB, or 67,108,864 bytes; it bounds both the disk that is accepted and the ballast that
    /// is written.
    /// </summary>
    private const long LargestDisk = 64 << 20;

    private readonly PlayerFolder _folder = new(Path.Combine(place, "player"));
    private readonly string _ballast = Path.Combine(place, "ballast");

    public static bool Run(Options options)
    {
        if (options.Text("disk") is not { } disk || new DriveInfo(disk).TotalSize > LargestDisk)
        {
            Console.WriteLine("Needs --disk FOLDER, a small disk to fill: mount -t tmpfs -o size=4m tmpfs FOLDER");
            return false;
        }

        var place = Directory.CreateDirectory(Path.Combine(disk, Path.GetRandomFileName()));
        var hasHeld = VirtualScreen.Play(screen => new FullDiskRun(screen, place.FullName, options.Seed).Play());
        place.Delete(recursive: true);
        return hasHeld;
    }

    private void Play()
    {
        Fill();
        var first = RealPlayer.Settle(screen, _folder.Path);
        MakeRoom(first, "a new game on a full disk");

        Fill();
        PlayInVain(first);
        MakeRoom(first, "a disk that fills up during play");
        first.Close();

        Fill();
        var second = Continue(first);
        PlayInVain(second);
        Patience.Demand(second.Close("Can't save your game. Is the disk full?") == 1, "It ends as if all were well.");
        _folder.DemandNoLitter();
        Console.WriteLine("ok: a start and an end on a full disk");

        // Compared with the first one again: the second could save nothing, so the first one's
        // last save is still the last whole one.
        var third = Continue(first);
        PlayInVain(third);
        MakeRoom(third, "a second start on a full disk");
        third.Close();
        Continue(third).Quit();
        _folder.DemandNoLitter();
    }

    private RealProgram Continue(RealProgram earlier)
    {
        var program = new RealProgram(screen, _folder.Path);
        program.Until(static view => view.IsInCamp);
        Patience.Demand(program.Loaded == earlier.Saves.Last(), "It didn't start with the last whole save.");
        return program;
    }

    private void PlayInVain(RealProgram program)
    {
        Fill(); // a start gives back the room of its profile
        // Both are taken once the disk is full, as the state that the failing save must leave
        // untouched.
        var (save, count) = (_folder.Read(PlayerFolder.Save), program.Saves.Count);
        var player = new RealPlayer(program, new Random(seed));
        player.Shift();
        var errors = program.Errors.Count();
        program.Minimise();
        // Errors from before the minimising are skipped, so only a new failure ends the wait.
        Patience.Until(() => program.Errors.Skip(errors).Any(line => line.Contains("Save Error")), "the save fails");
        program.Restore();
        player.Shift();
        Patience.Demand(program.Saves.Count == count, "It calls a save done for which there is no room.");
        Patience.Demand(_folder.Read(PlayerFolder.Save).SequenceEqual(save), "The old save is spoiled.");
        _folder.DemandWholeRecords();
    }

    /// <summary>Nobody asks it to save.</summary>
    private void MakeRoom(RealProgram program, string what)
    {
        program.Minimise();
        program.Restore();
        // Counted after the restore, so the save waited for is one that the program makes unasked
        // once the ballast is gone.
        var count = program.Saves.Count;
        File.Delete(_ballast);
        Patience.Until(() => program.Saves.Count > count, "it saves again");
        var others = program.Errors.Where(line => !line.Contains("No space left") && !line.Contains("Archive - "));
        Patience.Demand(!others.Any(), string.Join('\n', others));
        Console.WriteLine($"ok: {what}");
    }

    private void Fill()
    {
        // Append lets a later call go on where an earlier one stopped. Without a buffer, the full
        // disk shows in the Write, inside the try, and not when the stream is closed.
        using var ballast = new FileStream(_ballast, FileMode.Append, FileAccess.Write, FileShare.None, bufferSize: 0);
        try
        {
            while (ballast.Length <= LargestDisk)
                ballast.Write(new byte[512]);
        }
        catch (IOException)
        {
            // A failing write is the aim; only a ballast beyond the limit gets to the exception
            // below.
            return;
        }

        throw new PlayException("The disk doesn't fill up.");
    }
}
