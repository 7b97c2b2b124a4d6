using Tolvan.Demo;

namespace Tolvan.Shots;

/// <summary>The templates of all bundles. Windows stand on their canvas, everything else at the origin.</summary>
internal static class TemplateShots
{
    public static IEnumerable<Template> All
    {
        get
        {
            var manifest = Files.Load(Manifest.FileName)!.All<Manifest>().Single();
            foreach (var bundle in manifest.Bundles.Where(name => name.Split('/')[0] is "ui" or "map" or "npc" or "sfx"))
            {
                foreach (var needed in manifest.DependenciesOf(bundle))
                    Files.Load(needed);
                foreach (var template in Files.Load(bundle)!.All<Template>())
                    yield return template;
            }
        }
    }

    public static SceneObject Open(Template template)
    {
        var item = template.Create();
        if (item.Rect is not null)
            item.SetParent(Host.Scene.FindActive("Canvas/UI/Canvas-Normal"));
        item.SetActive(true);
        return item;
    }
}
