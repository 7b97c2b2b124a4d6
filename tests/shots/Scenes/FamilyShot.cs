using Tolvan.Demo;

namespace Tolvan.Shots;

/// <summary>The workers of the camp, a family a row, from tiny to grand; the middle ones are focused.</summary>
public sealed class FamilyShot : Shot
{
    public override int Frames => 30;

    public override void Build()
    {
        Film.Begin(new Color(0.72f, 0.89f, 0.38f));
        for (var id = 1011; id <= 1085; id += id % 10 == 5 ? 6 : 1)
        {
            var worker = Files.Get<Template>($"npc/npc_{id}", $"npc_{id}").Create();
            var (row, level) = ((id - 1011) / 10, (id - 1011) % 10);
            worker.LocalPosition = new Vector3(-2.7f + level * 1.4f, 4.75f - row * 1.55f, 0);
            worker.LocalScale = new Vector3(0.8f);
            worker.Find("highlight")!.SetActive(level == 2);
            worker.Find("Canvas")!.SetActive(level == 2);
            worker.Find("Canvas/Name")!.Get<Label>()!.Text = "Pip";
        }
    }
}
