/*
 * Reads the worker ids from the names of the face icons, gathers them into families of ten, and
 * creates each worker's own template at its family's row and its level's column.
 */
namespace Tolvan.Shots;

/// <summary>
/// The workers of the camp, a family a row, from tiny to grand and on to the elders, the middle ones focused; at the
/// end the grumbles.
/// </summary>
public sealed class FamilyShot : Shot
{
    private const int RowsInColumn = 12;
    private const float Wide = 1.75f;
    private const float High = 2.6f;

    public override int Frames => 30;

    public override void Build()
    {
        Film.Begin(new Color(0.72f, 0.89f, 0.38f));
        // The rest of each name must be a number, or Parse throws.
        var workers = Files.Load("atlas/icon/npc")!.All<Sprite>().Where(face => face.Name.StartsWith("icon_npc_"))
            .Select(face => int.Parse(face.Name["icon_npc_".Length..])).Order().ToList();
        // A family's index here is its place, so missing families leave no gaps.
        var families = workers.Select(Family).Distinct().ToList();
        var columns = (families.Count + RowsInColumn - 1) / RowsInColumn;
        // Takes the greater of the height needed and the height that the needed width asks for,
        // halved because the size counts from the middle.
        Host.Camera!.OrthographicSize = Math.Max(
            High * RowsInColumn, Wide * 10 * columns * Host.Screen.Height / Host.Screen.Width) / 2;
        foreach (var id in workers)
        {
            var worker = Files.Get<Template>($"npc/npc_{id}", $"npc_{id}").Create();
            var (column, row) = Math.DivRem(families.IndexOf(Family(id)), RowsInColumn);
            // Id 13 is family 1, level 2.
            var level = (id - 1) % 10;
            worker.LocalPosition = new Vector3(
                (column * 10 + level - columns * 5 + 0.5f) * Wide, (RowsInColumn / 2 - 0.8f - row) * High, 0);
            worker.Find("highlight")!.SetActive(level == 2);
            worker.Find("Canvas")!.SetActive(level == 2);
            worker.Find("Canvas/Name")!.Get<Label>()!.Text = "Pip";
        }
    }

    private static int Family(int id) => (id - 1) / 10;
}
