/*
 * Sorts the face sprites, groups them into rows by number and sets them out in as many columns as
 * keep the sheet's shape.
 */
namespace Tolvan.Shots;

/// <summary>The faces for slots and talks: ten of a family in a row, then whoever speaks.</summary>
public sealed class FaceShot : Shot
{
    private const int Rows = 14;

    public override void Build()
    {
        Film.Begin(new Color(1, 0.95f, 0.85f));
        // Ids 1 to 10 get key 0, 11 to 20 key 1; names without a number share one key and so one
        // row.
        var rows = Files.Load("atlas/icon/npc")!.All<Sprite>().OrderBy(face => face.Name, StringComparer.Ordinal)
            .GroupBy(static face =>
                int.TryParse(face.Name["icon_npc_".Length..], out var id) ? (id - 1) / 10 : int.MaxValue)
            .Select(static row => row.ToList()).ToList();
        // The camera grows both ways, so n columns hold n * n * 14 rows: 30 rows need 2.
        var columns = (int)Math.Ceiling(Math.Sqrt((double)rows.Count / Rows));
        Host.Camera!.OrthographicSize *= columns;
        for (var i = 0; i < rows.Count; i++)
            for (var k = 0; k < rows[i].Count; k++)
            {
                var face = rows[i][k];
                var (column, row) = Math.DivRem(i, Rows * columns);
                var place = new Vector2((column * 10 + k - columns * 5 + 0.5f) * 0.72f, 5.8f * columns - row * 0.9f);
                var item = new SceneObject("face") { LocalScale = new Vector3(0.68f / (face.Size.X / 100)) };
                // Shifts the sprite so that its middle, not its anchor, lands on the place.
                item.LocalPosition =
                    new Vector3(place - (face.Size / 2 - face.Anchor) / 100 * item.LocalScale.X, 0);
                item.Add<SpriteRenderer>().Sprite = face;
            }
    }
}
