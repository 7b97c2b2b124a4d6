namespace Tolvan.Shots;

/// <summary>The templates of all bundles. Windows stand on their canvas, everything else at the origin.</summary>
internal static class TemplateShots
{
    public static IEnumerable<Template> All =>
        Files.Load(Manifest.FileName)!.Find<Manifest>(Manifest.FileName)!.Bundles
            .Where(name => name.Split('/')[0] is "ui" or "map" or "npc" or "sfx")
            .SelectMany(name => Files.Load(name)!.All<Template>());

    /// <summary>Above the map and its bars.</summary>
    private const int WindowOrder = 20000;

    public static SceneObject Open(Template template)
    {
        var item = template.Create();
        if (item.Rect is not null)
        {
            item.SetParent(Host.Scene.FindActive("Canvas/UI/Canvas-Normal"));
            var canvas = item.Get<Canvas>() ?? item.Add<Canvas>();
            (canvas.OverridesSorting, canvas.SortingOrder) = (true, WindowOrder);
        }

        item.SetActive(true);
        return item;
    }
}
