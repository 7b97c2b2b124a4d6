using Tolvan.Content;

return args switch
{
    ["lint", ..] => DataCommands.Lint(),
    ["tables", var folder] => DataCommands.WriteTables(folder),
    _ => DataCommands.Usage(),
};
