namespace Tolvan.Content.Building;

/// <summary>Lets one build at a time into a folder: two would write the same files.</summary>
internal static class BuildLock
{
    public static FileStream Wait(string folder)
    {
        Directory.CreateDirectory(folder);
        while (true)
            try
            {
                return new FileStream(
                    Path.Combine(folder, ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(50);
            }
    }
}
