using Tolvan.Desktop;
using Tolvan.Engine;
using Main = OrvoGame.Main;

Log.Subscribe(static (message, _, kind) => Console.Error.WriteLine($"{kind}: {message}"));
try
{
    var folder = Folders.OfUser().Persistent;
    using var folderLock = FolderLock.Take(folder);
    if (folderLock is null)
    {
        StartFailure.Tell("Tolvan is already running.");
        return 1;
    }
    AtomicFile.DeleteDrafts(folder);
    StartProfile.Use(folder);
    using var program = new GameProgram(args);
    program.Run(static () => new SceneObject("Main").Add<Main>());
    return 0;
}
catch (Exception exception)
{
    StartFailure.Show(exception);
    return 1;
}
