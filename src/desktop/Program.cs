using Tolvan.Desktop;
using Tolvan.Engine;

Log.Subscribe(static (message, _, kind) => Console.Error.WriteLine($"{kind}: {message}"));
try
{
    using var program = new GameProgram(args);
    program.Run(() => { });
    return 0;
}
catch (Exception exception)
{
    StartFailure.Show(exception);
    return 1;
}
