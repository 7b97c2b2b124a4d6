namespace Tolvan.Shots;

/// <summary>
/// The workers of the camp, a family a row, from tiny to grand, the middle ones focused; below, the grumbles.
/// </summary>
public sealed class FamilyShot : Shot
{
    public override int Frames => 30;

    public override void Build()
    {
        Film.Begin(new Color(0.72f, 0.89f, 0.38f));
        foreach (var id in Enumerable.Range(1011, 80).Where(id => id % 10 is > 0 and < 6).Concat([8001, 8002, 8003]))
        {
            var worker = Files.Get<Template>($"npc/npc_{id}", $"npc_{id}").Create();
            var (row, level) = id > 8000 ? (8, id - 8001) : ((id - 1011) / 10, (id - 1011) % 10);
            worker.LocalPosition = new Vector3(-2.7f + level * 1.4f, 5.1f - row * 1.4f, 0);
            worker.LocalScale = new Vector3(0.72f);
            worker.Find("highlight")!.SetActive(level == 2);
            worker.Find("Canvas")!.SetActive(level == 2);
            worker.Find("Canvas/Name")!.Get<Label>()!.Text = "Pip";
        }
    }
}
