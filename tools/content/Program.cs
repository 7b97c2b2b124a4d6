/*
 * Picks the command by the first argument and the number of those after it, and returns its result
 * as the exit code; whatever fits no pattern ends in Usage.
 */
using Tolvan.Content;
using Tolvan.Content.Building;
using Tolvan.Content.Icons;

return args switch
{
    ["build", var content, var output] => BuildCommands.Build(content, output),
    ["icons", var content, var folder] => IconCommands.Save(content, folder),
    ["pages", var bundle, var folder] => Preview.SavePages(bundle, folder),
    ["sounds"] => Preview.MeasureSounds(ContentFolder.Find()),
    ["sounds", var folder] => Preview.SaveSounds(folder),
    ["lint", ..] => DataCommands.Lint(),
    ["tables", var folder] => DataCommands.WriteTables(folder),
    _ => DataCommands.Usage(),
};
