/*
 * Looks a sprite up by name in a fixed list of atlases, so the first atlas that holds the name
 * wins, and throws when none does.
 */
namespace Tolvan.Shots;

/// <summary>Sprites by file name, whatever atlas they lie in.</summary>
internal static class Pictures
{
    private static readonly string[] Atlases =
        ["atlas/tile", "atlas/element", "atlas/main", "atlas/atlas", "atlas/sfx"];

    public static Sprite Get(string name)
    {
        foreach (var atlas in Atlases)
            if (Files.Load(atlas)?.Find<Sprite>(name) is { } sprite)
                return sprite;
        throw new ArgumentException($"There is no picture {name}.");
    }
}
