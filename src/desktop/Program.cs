/*
 * Runs the game for the user's folder, which is guarded by a lock. With the lock, it sets up error
 * file, doorbell and start profile there and runs the program to its end. Without it, it rings the
 * doorbell with its arguments and leaves.
 */
using System.Globalization;
using OrvoGame;
using OrvoGame.Player;
using Tolvan.Desktop;
using Tolvan.Engine;

// Numbers read and write alike everywhere. The player's language is in the culture of the interface.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Log.Subscribe(static (message, _, kind) => Console.Error.WriteLine($"{kind}: {message}"));
ErrorFile? errors = null;
try
{
    var folder = Folders.OfUser().Persistent;
    var doorbell = new Doorbell(folder);
    var folderLock = FolderLock.Take(folder);
    // Ring may run the callback, which tries for the lock again. So heldLock is taken from
    // folderLock only afterwards, and this start can still go on.
    var isHeard = folderLock is null
        && doorbell.Ring(args, () => (folderLock = FolderLock.Take(folder)) is not null);
    using var heldLock = folderLock;
    if (heldLock is null)
    {
        if (isHeard && args.Length > 0)
            return 0;
        if (isHeard)
            Console.Error.WriteLine("Tolvan is already running.");
        else
            StartFailure.Tell("Tolvan is already running, but isn't responding.\n\nClose it, or restart the computer.");
        return 1;
    }
    errors = new ErrorFile(folder);
    StartFailure.Details = errors.Place;
    doorbell.Silence();
    AtomicFile.DeleteDrafts(folder);
    StartProfile.Use(folder);
    using var program = new GameProgram(args) { Doorbell = doorbell, FolderLock = heldLock };
    program.Run(static () => new SceneObject("Main").Add<Main>());
    // Falling through leads to the message at the end.
    if (PlayerManager.ArchiveSys is not { HasFailed: true })
        return 0;
}
catch (Exception exception)
{
    // Null when the start failed before the folder was locked.
    errors?.NoteLast(exception);
    StartFailure.Show(exception);
    return 1;
}
finally
{
    errors?.Dispose();
}

// Not before the folder is free: an open box would keep a new start out.
StartFailure.Tell(Lang.Get(TextId.SaveFailed));
return 1;
