namespace Tolvan.Demo;

public static class Files
{
    /// <summary>A bundle by its name, like "atlas/main".</summary>
    public static Bundle? Load(string name) => Host.Bundles.Load(Path.Combine(Host.Setup.Folders.Data, name));
}
