using Tolvan.Desktop;

try
{
    using var program = new GameProgram();
    program.Run(() => { });
    return 0;
}
catch (Exception exception)
{
    StartFailure.Show(exception);
    return 1;
}
