namespace Tolvan.Content;

public static class ContentFolder
{
    /// <summary>The `content` folder of the tree this program was started in or built from.</summary>
    public static string Find()
    {
        foreach (var start in new[] { Directory.GetCurrentDirectory(), AppContext.BaseDirectory })
            for (var folder = new DirectoryInfo(start); folder is not null; folder = folder.Parent)
                if (File.Exists(Path.Combine(folder.FullName, "content/data/schema.txt")))
                    return Path.Combine(folder.FullName, "content");
        throw new DirectoryNotFoundException("No content/data/schema.txt above this folder.");
    }
}
