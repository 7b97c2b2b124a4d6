using Tolvan.Content.Building;
using Tolvan.Content.Templates;
using Tolvan.Engine;

namespace Tolvan.Content.Clips;

/// <summary>
/// Every XML file is a set of clips; pictures get their bundles, and each set is read once to check it.
/// </summary>
internal sealed class ClipCompiler : ICompiler
{
    public int Stage => 1;

    public void Compile(Job job)
    {
        var bundle = job.AddBundle(job.Folder);
        foreach (var file in job.Files("*.xml"))
            job.Guard(() =>
            {
                var node = TemplateReader.Read(File.ReadAllText(file.Path), file.Shown);
                ResolveSprites(node, job.Assets.Find, bundle.Needs);
                _ = new ClipSet(file.Name, () => node).Clips;
                bundle.AddClips(file.Name, TemplateWriter.Write(node));
            });
    }

    /// <summary>A sprite may stand behind its time, as in "0.2:glim-lids".</summary>
    private static void ResolveSprites(TemplateNode node, AssetLookup assets, ISet<string> needs)
    {
        for (var i = 0; i < node.Attributes.Count; i++)
        {
            var (name, value) = node.Attributes[i];
            if (name != "sprite")
                continue;
            var words = value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var word = 0; word < words.Length; word++)
            {
                var start = words[word].IndexOf(':') + 1;
                var key = assets.Resolve(node, name, typeof(Sprite), words[word][start..]);
                words[word] = words[word][..start] + key;
                needs.Add(key.Bundle);
            }

            node.Attributes[i] = new TemplateAttribute(name, string.Join(' ', words));
        }

        foreach (var child in node.Children)
            ResolveSprites(child, assets, needs);
    }
}
