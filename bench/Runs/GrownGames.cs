using Tolvan.Play;
using Tolvan.Play.Rough;

namespace Tolvan.Bench.Runs;

/// <summary>A regular player's game on several evenings. The days are lived when the first is needed.</summary>
internal sealed class GrownGames(int seed) : IDisposable
{
    private static readonly int[] Days = [1, 4, 10];

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("tolvan-grown-");

    public IEnumerable<Age> Ages => Days.Select(day => Age.Kept(FolderOf(day)));

    /// <summary>Comes before a life of any age.</summary>
    public void Prepare(Age age)
    {
        if (age.Folder is null || KeptGame.IsIn(age.Folder))
            return;
        using var player = new TestPlayer(isBeginner: true, isOnline: true, seed: seed);
        var regular = new Regular(player, seed);
        for (var day = 1; day <= Days[^1]; day++)
        {
            regular.LiveDay();
            if (Days.Contains(day))
                KeptGame.Keep(player, FolderOf(day));
        }
    }

    public void Dispose() => _folder.Delete(recursive: true);

    private string FolderOf(int day) => Path.Combine(_folder.FullName, $"day{day}");
}
