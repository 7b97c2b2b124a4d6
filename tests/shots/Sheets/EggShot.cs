/*
 * Draws the family sprites of the element atlas in a grid, ten families to a row with their kinds
 * below each other, and sizes the camera to hold them all.
 */
namespace Tolvan.Shots;

/// <summary>Each family's egg, golden egg and nest.</summary>
public sealed class EggShot : Shot
{
    private const int Columns = 10;
    private const float Wide = 1.6f;
    private const float High = 1.9f;

    /// <summary>
    /// The order sets the lines within a row, and entry 1 also finds the families: one without an
    /// elder-egg- sprite is not shown.
    /// </summary>
    private static readonly string[] Kinds = ["egg-", "elder-egg-", "nest-"];

    public override void Build()
    {
        Film.Begin(new Color(0.72f, 0.89f, 0.38f));
        var sprites = Files.Load("atlas/element")!.All<Sprite>().ToDictionary(static sprite => sprite.Name);
        var families = sprites.Keys.Where(static name => name.StartsWith(Kinds[1])).Order()
            .Select(static name => name[Kinds[1].Length..]).ToList();
        // Rounds up to whole rows: 23 families give 3 rows of 3 lines, so 9.
        var rows = (families.Count + Columns - 1) / Columns * Kinds.Length;
        // Takes the larger of the height needed and the height at which 16 units fit across, then
        // halves it, as the size is half the visible height.
        Host.Camera!.OrthographicSize = Math.Max(
            High * rows, Wide * Columns * Host.Screen.Height / Host.Screen.Width) / 2;
        for (var i = 0; i < families.Count; i++)
            for (var kind = 0; kind < Kinds.Length; kind++)
                if (sprites.GetValueOrDefault(Kinds[kind] + families[i]) is { } sprite)
                {
                    var (row, column) = Math.DivRem(i, Columns);
                    // Columns are centred on zero, from -7.2 to 7.2; 0.75 sets the place a quarter
                    // of a line above its lower edge.
                    var place = new Vector2(
                        (column - Columns / 2f + 0.5f) * Wide, (rows / 2f - row * Kinds.Length - kind - 0.75f) * High);
                    new SceneObject(sprite.Name) { LocalPosition = new Vector3(place, 0) }
                        .Add<SpriteRenderer>().Sprite = sprite;
                }
    }
}
