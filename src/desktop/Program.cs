using Tolvan.Desktop;
using Tolvan.Engine;
using Main = OrvoGame.Main;

Log.Subscribe(static (message, _, kind) => Console.Error.WriteLine($"{kind}: {message}"));
try
{
    using var program = new GameProgram(args);
    program.Run(static () => new SceneObject("Main").Add<Main>());
    return 0;
}
catch (Exception exception)
{
    StartFailure.Show(exception);
    return 1;
}
