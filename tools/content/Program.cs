using Tolvan.Content;
using Tolvan.Content.Building;

return args switch
{
    ["build", var content, var output] => BuildCommands.Build(content, output),
    ["pages", var bundle, var folder] => Preview.SavePages(bundle, folder),
    ["sounds"] => Preview.MeasureSounds(ContentFolder.Find()),
    ["sounds", var folder] => Preview.SaveSounds(folder),
    ["lint", ..] => DataCommands.Lint(),
    ["tables", var folder] => DataCommands.WriteTables(folder),
    _ => DataCommands.Usage(),
};
