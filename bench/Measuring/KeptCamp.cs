using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>A full camp on disk, for a fresh process to play on.</summary>
internal sealed class KeptCamp : IDisposable
{
    public KeptCamp(Action<TestPlayer> build)
    {
        using var player = new TestPlayer(isOnline: true);
        build(player);
        player.Quit();
        KeptGame.Keep(player, Folder);
    }

    public string Folder { get; } = Folders.Temporary().Persistent;

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
