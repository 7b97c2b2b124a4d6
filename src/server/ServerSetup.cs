namespace Tolvan.Server;

/// <param name="Folder">Where it keeps what it remembers.</param>
/// <param name="SignKey">The one that the game signs with.</param>
/// <param name="IsDevelopment">Such builds don't sign, and have a practice account.</param>
public sealed record ServerSetup(IClockSource Clock, string Folder, string SignKey, bool IsDevelopment)
{
    public ServerSetup(IClockSource clock, Folders folders, string signKey, bool isDevelopment)
        : this(clock, Path.Combine(folders.Persistent, "server"), signKey, isDevelopment)
    {
    }
}
