namespace Tolvan.Engine;

/// <summary>For the developers' memory pages.</summary>
/// <param name="Bytes">Pictures and files that it keeps; the objects themselves count as nothing.</param>
public readonly record struct LiveObject(EngineObject Object, string Name, long Bytes)
{
    /// <summary>Everything in the scene and in the loaded bundles.</summary>
    public static IEnumerable<LiveObject> All => Below(Host.Scene.Root).Concat(Host.Bundles.Loaded.SelectMany(In));

    private static IEnumerable<LiveObject> Below(SceneObject parent)
    {
        for (var i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.Child(i);
            yield return new LiveObject(child, child.Name, 0);
            foreach (var component in child.Components)
                yield return new LiveObject(component, child.Name, 0);
            foreach (var deeper in Below(child))
                yield return deeper;
        }
    }

    private static IEnumerable<LiveObject> In(Bundle bundle) =>
        bundle.Assets.Select(asset => new LiveObject(asset, asset.Name, asset is RawData data ? data.BytesInMemory : 0))
            .Concat(bundle.Pages.Select(page => new LiveObject(page, page.Name, page.DeviceTexture is null ? 0 : 4L * page.Width * page.Height)));
}
